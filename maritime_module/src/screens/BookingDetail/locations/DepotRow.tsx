/*
 * Lays out one labelled row of the depot card. On a wide enough screen the label stands beside the
 * value, otherwise above it. A row can report its measured label width, and another can take that
 * width to line up with it.
 */
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { CardRow } from './parts';

type DepotRowProps = {
  label: string;
  /** 0 leaves the label its own width. */
  labelWidth?: number;
  /**
   * Called only in the column layout, since a stacked label says nothing about the column's width.
   */
  onLabelWidth?: (width: number) => void;
  children: ReactNode;
};

/** Of the screen, at the usual text size. Below it a value stands under its label. */
const WIDTH_FOR_COLUMNS = 300;

export const DepotRow = ({ label, labelWidth, onLabelWidth, children }: DepotRowProps) => {
  const { width, fontScale } = useWindowDimensions();
  // Larger text counts as a narrower screen: 360 wide at scale 1 gives 360 and columns, at scale
  // 1.3 about 277 and stacked rows.
  const hasColumns = width / fontScale >= WIDTH_FOR_COLUMNS;
  return (
    <CardRow style={hasColumns && styles.row}>
      <NormalText
        size={14}
        color={Colors.warmGreyTwo}
        onLayout={({ nativeEvent }) => hasColumns && onLabelWidth?.(nativeEvent.layout.width)}
        style={hasColumns && [styles.label, { width: labelWidth || undefined }]}
      >
        {label}
      </NormalText>
      <View style={[styles.value, hasColumns && styles.beside]}>{children}</View>
    </CardRow>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'baseline', gap: 8 },
  label: { maxWidth: '45%' },
  value: { gap: 4 },
  beside: { flex: 1 },
});
