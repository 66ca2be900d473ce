import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CardRow } from './parts';

type DepotRowProps = {
  label: string;
  /** 0 leaves the label its own width. */
  labelWidth?: number;
  onLabelWidth?: (width: number) => void;
  children: ReactNode;
};

export const DepotRow = ({ label, labelWidth, onLabelWidth, children }: DepotRowProps) => (
  <CardRow style={styles.row}>
    <NormalText
      size={14}
      color={Colors.warmGreyTwo}
      onLayout={({ nativeEvent }) => onLabelWidth?.(nativeEvent.layout.width)}
      style={[styles.label, { width: labelWidth || undefined }]}
    >
      {label}
    </NormalText>
    <View style={styles.value}>{children}</View>
  </CardRow>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'baseline', gap: 8 },
  label: { maxWidth: '45%' },
  value: { flex: 1, gap: 4 },
});
