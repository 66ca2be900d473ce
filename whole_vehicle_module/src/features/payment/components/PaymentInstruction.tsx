// biome-ignore-all lint/suspicious/noArrayIndexKey: groups and rows have no ids, and never move
import { Icons } from '@common/icons/Icons';
import { Colors } from '@common/ui/colors';
import { Text } from '@common/ui/Text';
import { useVehicleSelector } from '@vehicle/booking/hooks/store';
import type { VirtualAccountInstruction } from '@vehicle/booking/state/types';
import { translate } from '@vehicle/translate';
import { TextButton } from '@vehicle/ui/PlainButtons';
import { useState } from 'react';
import { LayoutAnimation, Pressable, StyleSheet, View } from 'react-native';
import { reportExpanded } from '../reports';
import { getInstructions } from '../selectors';

type Group = VirtualAccountInstruction[number];
/**
 * items may be absent from a group, so the absent case is taken off before the row type is read.
 */
type Row = NonNullable<Group['items']>[number];

type ItemProps = { row: Row; isExpanded: boolean; onExpand: () => void };

/**
 * An open row is plain text without a press handler, so nothing here can close it again. A closed
 * row is a button that shows its title alone.
 */
const Item = ({ row: { title, content }, isExpanded, onExpand }: ItemProps) =>
  isExpanded ? (
    <View style={styles.item}>
      <Text size={15} medium>
        {title}
      </Text>
      <Text size={14} color={Colors.blackTwo} style={styles.content}>
        {content}
      </Text>
    </View>
  ) : (
    <Pressable
      accessibilityRole="button"
      aria-expanded={false}
      onPress={onExpand}
      style={[styles.item, styles.line]}
    >
      <Text size={15} style={styles.fill}>
        {title}
      </Text>
      <Icons.IndentDownIcon />
    </Pressable>
  );

/** What has been opened stays open. */
const Table = ({ title, rows }: { title: Group['title']; rows: Row[] }) => {
  // One flag per row, matched by position and set up on mount only. Should the number of rows
  // change, the flags would no longer fit; the key given in PaymentInstruction prevents that.
  const [expanded, setExpanded] = useState(() => rows.map(() => false));
  // Without a position, every row is opened.
  const expand = (position?: number) => {
    // Has to precede the state change, as it animates the next layout only.
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    // With [false, true, false], expand(0) gives [true, true, false]: row 0 matches and row 1
    // keeps its true. With no position each index is compared with itself, so all become true.
    setExpanded(expanded.map((is, index) => is || (position ?? index) === index));
    // Opening everything is reported as undefined, a single row as the row itself.
    reportExpanded(position === undefined ? undefined : rows[position]);
  };
  // The button for opening all appears only with at least two rows, and goes once none is closed.
  return (
    <View style={styles.table}>
      <View style={[styles.line, styles.strip]}>
        <Text size={15} medium style={styles.fill}>
          {title}
        </Text>
        {rows.length > 1 && expanded.includes(false) && (
          <TextButton
            text={translate('expandAll')}
            onPress={() => expand()}
            buttonStyle={styles.expandAll}
          />
        )}
      </View>
      {rows.map((row, index) => (
        <View key={index} style={index > 0 && styles.separated}>
          <Item row={row} isExpanded={Boolean(expanded[index])} onExpand={() => expand(index)} />
        </View>
      ))}
    </View>
  );
};

/**
 * Draws one table for each group that has rows, from the instructions in the store.
 */
export const PaymentInstruction = () => {
  const groups = useVehicleSelector(getInstructions);
  // The store may hold no list yet, or an empty one. Then the heading is left out too.
  if (!Array.isArray(groups) || groups.length === 0) return null;
  // The key joins position and row count: a group that grows from 3 rows to 4 goes from '0/3' to
  // '0/4', so its table is mounted afresh with all rows closed. New texts in the same number of
  // rows keep what was opened.
  return (
    <View style={styles.section}>
      <Text size={16} medium accessibilityRole="header">
        {translate('paymentInstructions')}
      </Text>
      {groups.map(({ title, items }, index) =>
        items?.length ? (
          <Table key={`${index}/${items.length}`} title={title} rows={items} />
        ) : null,
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  section: { gap: 12, paddingTop: 16, paddingHorizontal: 16 },
  table: { overflow: 'hidden', borderWidth: 1, borderRadius: 10, borderColor: Colors.grayBorder },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  strip: { minHeight: 44, paddingHorizontal: 14, backgroundColor: Colors.greyThree },
  expandAll: { alignSelf: 'stretch' },
  item: { padding: 14 },
  separated: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: Colors.grayBorder },
  content: { marginTop: 8, lineHeight: 21 },
  fill: { flex: 1 },
});
