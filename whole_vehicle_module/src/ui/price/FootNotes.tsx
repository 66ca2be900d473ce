/*
 * Shows the price notes as rows that open but don't close again. `Accordion` keeps the opened
 * positions, and both a single row and the button for all add to them through the same `open`. The
 * number of notes is the accordion's React key, so another number mounts a new one with every row
 * closed.
 */
import { Icons } from '@common/icons/Icons';
import type { Received } from '@common/state/types';
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import { translate } from '@vehicle/translate';
import { useState } from 'react';
import { LayoutAnimation, StyleSheet, TouchableOpacity, View } from 'react-native';
import { openWebPage } from '../dialogs/openWebPage';
import { PRICE_GAP } from './PriceRows';

type Note = Received<{
  heading: string;
  content: string;
  hyperlink: string;
  hyperlink_text: string;
}>;

type ItemProps = { note: Note; isOpen: boolean; onOpen: () => void };

/**
 * The closed form is one large button. The open form is a plain view in which only the link can be
 * pressed, so nothing there leads back to the closed one.
 */
const Item = ({ note, isOpen, onOpen }: ItemProps) => {
  const { heading, content, hyperlink, hyperlink_text } = note;
  if (!isOpen) {
    return (
      <TouchableOpacity
        accessibilityRole="button"
        aria-expanded={false}
        onPress={onOpen}
        style={[styles.item, styles.row]}
      >
        <NormalText size={12} style={styles.fill}>
          {heading}
        </NormalText>
        <Icons.IndentDownIcon />
      </TouchableOpacity>
    );
  }
  return (
    <View style={styles.item}>
      <NormalText medium size={12}>
        {heading}
      </NormalText>
      <NormalText size={13}>{content}</NormalText>
      {hyperlink ? (
        <TouchableOpacity
          accessibilityRole="link"
          hitSlop={10}
          onPress={() => openWebPage(hyperlink, heading ?? undefined)}
        >
          <NormalText medium size={13} color={Colors.greenSecondary}>
            {hyperlink_text}
          </NormalText>
        </TouchableOpacity>
      ) : null}
    </View>
  );
};

const Accordion = ({ notes }: { notes: Note[] }) => {
  // These are places in the list, not notes: if the texts change but their number doesn't, the
  // same places stay open.
  const [opened, setOpened] = useState<number[]>([]);
  // Adds to what is open. The set drops repeats, because the length is compared with the number of
  // notes to decide whether the button for all still shows: with [1] open of three, opening all
  // gives [1, 0, 2], whose length 3 hides it.
  const open = (positions: number[]) => {
    // Has to precede the state change, since it animates the next layout only.
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setOpened((before) => [...new Set([...before, ...positions])]);
  };
  // The button for all needs at least two notes and one still closed; a single note is opened by
  // its own row.
  return (
    <View style={styles.box} testID="fl_foot_notes">
      <View style={[styles.header, styles.row]}>
        <NormalText
          medium
          size={12}
          color={Colors.lightBlack}
          accessibilityRole="header"
          style={styles.fill}
        >
          {translate('additionalInfo')}
        </NormalText>
        {notes.length > 1 && opened.length < notes.length && (
          <TouchableOpacity
            accessibilityRole="button"
            hitSlop={12}
            onPress={() => open([...notes.keys()])}
          >
            <NormalText medium size={12} color={Colors.lightBlack}>
              {translate('expandAll')}
            </NormalText>
          </TouchableOpacity>
        )}
      </View>
      {notes.map((note, position) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a note is open by its place in the list
        <View key={position} style={styles.divided}>
          <Item note={note} isOpen={opened.includes(position)} onOpen={() => open([position])} />
        </View>
      ))}
    </View>
  );
};

/** The server's notes on the price. One that is opened stays open, until their number changes. */
export const FootNotes = ({ notes }: { notes?: Note[] | null }) =>
  notes?.length ? <Accordion key={notes.length} notes={notes} /> : null;

const styles = StyleSheet.create({
  box: {
    marginTop: PRICE_GAP,
    borderWidth: 1,
    borderColor: Colors.grayBorder,
    borderRadius: 10,
    overflow: 'hidden',
  },
  header: { paddingVertical: 10, paddingHorizontal: 12, backgroundColor: Colors.greyThree },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  fill: { flex: 1 },
  divided: { borderTopWidth: 1, borderTopColor: Colors.whiteTwo },
  item: { gap: 6, paddingVertical: 13, paddingHorizontal: 12 },
});
