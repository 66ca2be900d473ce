// biome-ignore-all lint/suspicious/noArrayIndexKey: rows have no ids, and hold no state
import { InfoItem, type InfoItemProps } from '@common/ui/InfoItem';
import { Text } from '@common/ui/Text';
import { breakServiceName, formatFee } from '@maritime/ui/amounts';
import { MaritimeColors } from '@maritime/ui/colors';
import { StyleSheet, View } from 'react-native';
import type { PriceRow } from './rows';

/**
 * Narrows the two texts to raw values, since the component formats them itself: the label goes
 * through breakServiceName and the amount through formatFee.
 */
type MyInfoItemProps = Omit<InfoItemProps, 'leftText' | 'rightText'> & {
  leftText: string;
  rightText: PriceRow['amount'];
  isTotal?: boolean;
  testId?: string;
};

/**
 * The outer view is accessible, so a screen reader takes label and amount as one element. The
 * remaining props are spread last and so win over the defaults set here, while containerStyle goes
 * to the outer view and not to InfoItem.
 */
export const MyInfoItem = ({
  leftText,
  rightText,
  isTotal = false,
  containerStyle,
  testId,
  ...item
}: MyInfoItemProps) => {
  const size = isTotal ? 18 : 14;
  return (
    <View accessible style={[styles.row, containerStyle]} testID={testId}>
      <InfoItem
        isReceipt
        lineDashColor={MaritimeColors.whiteTwo}
        leftText={breakServiceName(leftText)}
        rightText={formatFee(rightText)}
        leftTextProps={{ size, medium: isTotal }}
        rightTextProps={{ size, medium: true, style: styles.amount }}
        leftContainerStyle={styles.left}
        rightContainerStyle={styles.right}
        {...item}
      />
    </View>
  );
};

/**
 * Returns a bare array without a wrapper, so the rows become direct children of whatever view
 * holds them. Positions will do as keys because a row keeps nothing between renders.
 */
export const PriceRows = ({ rows, isTotal }: { rows: PriceRow[]; isTotal?: boolean }) =>
  rows.map(({ label, amount, isHighlighted, testId }, position) => (
    <MyInfoItem
      key={position}
      leftText={label}
      rightText={amount}
      isTotal={isTotal}
      containerStyle={isHighlighted && styles.highlighted}
      testId={testId}
    />
  ));

/** Rows that hang from a line below their title. */
export const PriceTree = ({ title, rows }: { title: string; rows: PriceRow[] }) => {
  // Without rows the title goes too, so an empty group leaves no trace in the card.
  if (!rows.length) return null;
  return (
    <View>
      <Text size={14} style={styles.row}>
        {title}
      </Text>
      {rows.map(({ label, amount, isHighlighted }, position) => (
        <View key={position} style={isHighlighted && styles.highlighted}>
          <View style={[styles.stem, position === rows.length - 1 && styles.lastStem]} />
          <View style={styles.tick} />
          <MyInfoItem leftText={label} rightText={amount} containerStyle={styles.branch} />
        </View>
      ))}
    </View>
  );
};

/**
 * Shared by the upright stem and the short tick, so both start at the same left edge. The tick
 * ends at 20 + 9 = 29, which leaves 6 points before the label, padded to 35.
 */
const line = { position: 'absolute', left: 20, backgroundColor: MaritimeColors.whiteTwo } as const;

/**
 * Each row draws its own piece of stem over its full height, and the pieces join into one line.
 * The last piece stops at 50%, where its tick begins, so the tree ends in a corner. This holds
 * only while lastStem comes after stem in the style array and overrides its bottom.
 */
const styles = StyleSheet.create({
  row: { paddingVertical: 6, paddingHorizontal: 15 },
  left: { maxWidth: '90%' },
  // A long label wraps, an amount never.
  right: { flexShrink: 0 },
  amount: { textAlign: 'right' },
  highlighted: { backgroundColor: 'rgb(255,248,206)' },
  stem: { ...line, top: 0, bottom: 0, width: 1 },
  lastStem: { bottom: '50%' },
  tick: { ...line, top: '50%', width: 9, height: 1 },
  branch: { paddingLeft: 35 },
});
