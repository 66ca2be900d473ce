/*
 * A count of units that can be typed or changed by one with the buttons at its sides. Both ways go
 * through `set`, which keeps the number within the limits before it reaches the form; only an
 * emptied field gets past it.
 */
import { spoken } from '@common/ui/spoken';
import { toNumber } from '@maritime/state/createBooking/rules/numbers';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import { MinusIcon, PlusIcon } from '@maritime/ui/icons/controls';
import clamp from 'lodash/clamp';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { useFieldController } from '../fields/controllers';
import { type FieldProps, fieldStyles, INPUT_HEIGHT } from '../fields/layout';
import { NumberBox } from '../fields/parts';
import { SectionTitle } from '../fields/SectionTitle';
import { DimensionConfig } from '../rules/formSchema';

const { min, max } = DimensionConfig.unitQuantity;

export const UnitQuantity = ({ index, editable }: FieldProps) => {
  const { value = '', error, onChange } = useFieldController('unitQuantity', index);
  const quantity = toNumber(value);
  // The form keeps the count as text. Clamping makes a typed 12345 into 9999, and a typed 0 into
  // 1.
  const set = (next: number) => onChange(String(clamp(next, min, max)));

  const button = (step: 1 | -1) => {
    // Each button stops at its own end of the range, so at 9999 only the minus still works.
    const disabled = !editable || (step > 0 ? quantity >= max : quantity <= min);
    return (
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={spoken(step > 0 ? 'increase' : 'decrease')}
        disabled={disabled}
        onPress={() => set(quantity + step)}
        style={[styles.button, disabled && fieldStyles.locked]}
      >
        {step > 0 ? <PlusIcon /> : <MinusIcon />}
      </TouchableOpacity>
    );
  };

  return (
    <View>
      <SectionTitle title={translate('quantity')} error={error} />
      <View style={styles.row}>
        {button(-1)}
        <View style={fieldStyles.fill}>
          <NumberBox
            accessibilityLabel={translate('quantity')}
            editable={editable}
            error={error}
            keyboardType="number-pad"
            onChangeText={(text) => {
              // A pasted sign or space is dropped, so "1 200" is read as 1200.
              const digits = text.replace(/\D/g, '');
              // An empty text is kept empty, so that the user can clear the field and type anew.
              // Clamping it would put a 1 back at once. The controller's check marks the empty
              // field as an error until a number follows.
              if (digits) set(Number(digits));
              else onChange('');
            }}
            value={value}
          />
        </View>
        {button(1)}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  button: {
    width: INPUT_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    backgroundColor: MaritimeColors.grass,
  },
});
