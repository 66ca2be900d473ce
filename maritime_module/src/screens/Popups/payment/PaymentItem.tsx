/*
 * Draws one row of the payment popups: a radio button with a label and, if given, something at its
 * right. It keeps no state, so the caller decides whether the row is marked and what a press does.
 * The method page, the bank page and the detail popup all build their rows from it.
 */
import { RadioButton } from '@common/ui/RadioButton';
import { Text } from '@common/ui/Text';
import { MaritimeColors } from '@maritime/ui/colors';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

type PaymentItemProps = {
  label: string;
  isChecked: boolean;
  rightIcon?: ReactNode;
  /**
   * Left out for a row that merely shows a state, like the fixed one in PaymentMethodDetail.
   */
  onPress?: () => void;
};

export const PaymentItem = ({ label, isChecked, rightIcon, onPress }: PaymentItemProps) => (
  <RadioButton
    size={20}
    checked={isChecked}
    uncheckedColor={MaritimeColors.warmGrey}
    containerStyle={styles.row}
    onPress={onPress}
    title={
      <View style={styles.content}>
        <Text size={17} medium={isChecked} style={styles.label}>
          {label}
        </Text>
        {rightIcon}
      </View>
    }
  />
);

const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    paddingHorizontal: 20,
    paddingVertical: 6,
    borderBottomWidth: 1,
    borderBottomColor: MaritimeColors.silverOne,
  },
  content: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, marginLeft: 12 },
  label: { flex: 1 },
});
