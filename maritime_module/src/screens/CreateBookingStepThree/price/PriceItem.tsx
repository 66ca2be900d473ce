/*
 * Lays out the lines of the price card on top of `InfoItem`: a receipt row that can show a
 * spinner, a titled group, and an indented row to put inside such a group.
 */
import { InfoItem } from '@common/ui/InfoItem';
import { Text, type TextProps } from '@common/ui/Text';
import { MaritimeColors } from '@maritime/ui/colors';
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

type PriceItemProps = {
  leftText: string;
  rightText: string;
  leftTextProps?: TextProps;
  rightTextProps?: TextProps;
  isLoading?: boolean;
  testID?: string;
};

/**
 * The defaults come first in each spread, so a caller's text props win over size 14. `testID` goes
 * to the text on the right, which lets a test read the amount itself.
 */
export const PriceItem = ({ isLoading, testID, ...texts }: PriceItemProps) => (
  <InfoItem
    {...texts}
    isReceipt
    lineDashColor={MaritimeColors.linedash}
    leftTextProps={{ size: 14, ...texts.leftTextProps }}
    rightTextProps={{ size: 14, testID, ...texts.rightTextProps }}
    RightIcon={isLoading && <ActivityIndicator color={MaritimeColors.grass} />}
    containerStyle={styles.row}
    rightContainerStyle={styles.amount}
  />
);

export const PriceGroup = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.group}>
    <Text size={14}>{title}</Text>
    {children}
  </View>
);

/** A row of a group. */
export const PriceDetail = ({ name, amount }: { name: string; amount: string }) => (
  <InfoItem
    leftText={name}
    rightText={amount}
    leftTextProps={DETAIL}
    rightTextProps={{ size: 14 }}
    containerStyle={styles.detail}
    rightContainerStyle={styles.amount}
  />
);

/**
 * Declared below `PriceDetail`, which reads it on rendering, when the module has already been
 * evaluated.
 */
const DETAIL = { size: 14, color: MaritimeColors.warmGreyTwo };

const styles = StyleSheet.create({
  row: { minHeight: 22 },
  // A long name wraps, an amount never.
  amount: { flexShrink: 0 },
  group: { gap: 6 },
  detail: { alignItems: 'flex-start', paddingLeft: 12 },
});
