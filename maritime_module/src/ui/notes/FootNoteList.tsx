/*
 * Shows a service's foot notes as a card whose notes open one by one or all together.
 * `FootNoteList` requests them on mount, reads them from the store and draws nothing while there
 * are none. `FootNotes` keeps one flag per note, matched by position, and `FootNote` draws a note
 * according to its flag. Flags only ever go from closed to open.
 */
import { Icons } from '@common/icons/Icons';
import { useAppDispatch } from '@common/state/store';
import { Text } from '@common/ui/Text';
import type { ServiceType } from '@maritime/core/constants';
import { splitAtLink } from '@maritime/core/utils';
import { useFootNotes } from '@maritime/state/serverConfig/hooks';
import { fetchFootNotes } from '@maritime/state/serverConfig/operations';
import type { LclFootNote } from '@maritime/state/serverConfig/types';
import { translate } from '@maritime/translate';
import { useEffect, useEffectEvent, useState } from 'react';
import {
  LayoutAnimation,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { MaritimeColors } from '../colors';
import { LinkedText } from '../LinkedText';

type FootNoteProps = { note: LclFootNote; isExpanded: boolean; onExpand: () => void };

/**
 * A closed note is a button as a whole. An open one is a plain view with nothing to press but a
 * link, which is why it cannot be closed again.
 */
const FootNote = ({ note, isExpanded, onExpand }: FootNoteProps) => {
  const title = (
    <Text medium size={13} style={styles.shrink}>
      {note.title}
    </Text>
  );
  if (isExpanded) {
    return (
      <View style={styles.note}>
        {title}
        {!!note.description && (
          <LinkedText size={13} parts={splitAtLink({ ...note, text: note.description })} />
        )}
      </View>
    );
  }
  return (
    <TouchableOpacity
      accessibilityRole="button"
      aria-expanded={false}
      onPress={onExpand}
      style={[styles.note, styles.row]}
    >
      {title}
      <Icons.IndentDownIcon />
    </TouchableOpacity>
  );
};

type ListProps = { containerStyle?: StyleProp<ViewStyle> };

const FootNotes = ({ notes, containerStyle }: ListProps & { notes: LclFootNote[] }) => {
  // Computed once, on mount, with one flag per note. The `key` given by `FootNoteList` keeps the
  // number of flags equal to the number of notes.
  const [expanded, setExpanded] = useState(() => notes.map(() => false));
  // Without an index it opens every note. It must be wrapped when used as a press handler, because
  // the press event would otherwise arrive as `only` and match no position.
  const expand = (only?: number) => {
    // Applies to the next layout change, so it has to come before the state update.
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    // Open notes stay open: with [false, true, false], `expand(2)` gives [false, true, true], and
    // `expand()` gives all true. Once no flag is false, the "expand all" button disappears.
    setExpanded((flags) => flags.map((flag, at) => flag || only === undefined || at === only));
  };

  return (
    <View style={[styles.card, containerStyle]} testID="foot_notes">
      <View style={[styles.band, styles.row]}>
        <Text medium size={12} color={MaritimeColors.warmGreyTwo} style={styles.shrink}>
          {translate('additonalInfo')}
        </Text>
        {notes.length > 1 && expanded.includes(false) && (
          <TouchableOpacity accessibilityRole="button" hitSlop={12} onPress={() => expand()}>
            <Text medium size={12} color={MaritimeColors.warmGreyTwo}>
              {translate('expandAll')}
            </Text>
          </TouchableOpacity>
        )}
      </View>
      {notes.map((note, position) => (
        <View key={note.key ?? position} style={position > 0 && styles.separated}>
          <FootNote
            note={note}
            isExpanded={Boolean(expanded[position])}
            onExpand={() => expand(position)}
          />
        </View>
      ))}
    </View>
  );
};

/** The small print of a service. A note that has been opened stays open. */
export const FootNoteList = ({
  serviceType,
  containerStyle,
}: ListProps & { serviceType?: ServiceType | null }) => {
  const dispatch = useAppDispatch();
  const notes = useFootNotes(serviceType);
  // Takes `serviceType` as it is on mount, and null is passed on as undefined. The effect event
  // lets the effect below keep its empty dependency list, so there is one request per mount.
  const load = useEffectEvent(() => void dispatch(fetchFootNotes(serviceType ?? undefined)));
  useEffect(() => load(), []);

  if (!notes.length) return null;
  // A list of another length, say 3 notes after 2, mounts anew with all of them closed. Otherwise
  // the third would have no flag.
  return <FootNotes key={notes.length} notes={notes} containerStyle={containerStyle} />;
};

const styles = StyleSheet.create({
  card: {
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: 10,
    borderColor: MaritimeColors.whiteTwo,
    backgroundColor: MaritimeColors.whiteFour,
  },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 10 },
  band: { paddingVertical: 8, paddingHorizontal: 12, backgroundColor: MaritimeColors.whiteThree },
  note: { gap: 6, padding: 12, backgroundColor: MaritimeColors.whiteSix },
  separated: { borderTopWidth: 1, borderTopColor: MaritimeColors.whiteTwo },
  shrink: { flexShrink: 1 },
});
