import { CheckBox, type CheckBoxProps } from '@common/ui/CheckBox';
import { Colors } from '@common/ui/colors';
import { AmountRow, PRICE_GAP } from '@vehicle/ui/price/PriceRows';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

type CheckRowProps = Pick<CheckBoxProps, 'checked' | 'disabled' | 'onPress' | 'testID'> & {
  label: string;
  icon?: ReactNode;
  amount?: string;
};

/** A row of the price that the customer switches on and off. */
export const CheckRow = ({ label, icon, amount = '', ...box }: CheckRowProps) => (
  <CheckBox
    {...box}
    accessibilityLabel={label}
    checkedStrokeColor={Colors.white}
    forceBorderColor={box.disabled && !box.checked ? Colors.grayBorder : undefined}
    containerStyle={styles.row}
    title={
      <AmountRow
        leftTxt={label}
        leftIcon={icon}
        rightTxt={amount}
        isReceipt={Boolean(amount)}
        containerStyle={styles.label}
      />
    }
  />
);

// More for the thumb to hit, in the room of a plain row.
const REACH = 7;

const styles = StyleSheet.create({
  row: { marginTop: PRICE_GAP - REACH, marginBottom: -REACH, paddingVertical: REACH },
  label: { flex: 1, marginTop: 0 },
});
