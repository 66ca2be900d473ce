/*
 * Draws the weight and the volume of one item side by side. The weight is typed and kept in the
 * form, while the volume cannot be edited and is multiplied anew from the three sides at each
 * drawing. If this is the booking's only item and something has been measured, hints on the charge
 * are worked out from both figures together, and each is shown below its own box.
 */
import { isIOS } from '@common/platform/os';
import { Text } from '@common/ui/Text';
import { useItemDimensions } from '@maritime/state/createBooking/hooks';
import { getSubTextOnStep2 } from '@maritime/state/createBooking/rules/chargeHints';
import {
  CM3_PER_CBM,
  formatBookingCBM,
  toNumber,
} from '@maritime/state/createBooking/rules/numbers';
import { selectItemCount } from '@maritime/state/createBooking/selectors';
import { type MaritimeState, useSelector } from '@maritime/state/hooks';
import { translate } from '@maritime/translate';
import { PixelRatio, StyleSheet, View } from 'react-native';
import { getLimitMessage } from '../rules/limits';
import { useFieldController, useTyping } from './controllers';
import { boxStyle, type FieldProps, fieldStyles, INPUT_SPACING } from './layout';
import { ErrorMessage, Hint, NumberBox, Unit } from './parts';
import { SectionTitle } from './SectionTitle';

type WeightProps = FieldProps & {
  value: string;
  error: boolean;
  onChange: (weight: string) => void;
  subText?: string;
};

/**
 * The limit message takes the place of the hint, so the two do not stand below the box together.
 */
const Weight = ({ index, editable, value, error, onChange, subText }: WeightProps) => (
  <View style={styles.weight}>
    <SectionTitle title={translate('weight')} error={error} />
    <NumberBox
      accessibilityLabel={`${translate('weight')}, ${translate('kg')}`}
      editable={editable}
      error={error}
      keyboardType={isIOS ? 'numeric' : 'number-pad'}
      testID={`txtWeight_${index}`}
      unit={translate('kg')}
      {...useTyping(value, onChange)}
    />
    {error ? <ErrorMessage text={getLimitMessage('weight', value)} /> : <Hint text={subText} />}
  </View>
);

/**
 * The same volume in two units, so that the box can choose the one that reads better.
 */
type CBMBoxProps = { valueInCBM: number; valueInCm: number; subText?: string };

const CBMBox = ({ valueInCBM, valueInCm, subText }: CBMBoxProps) => {
  // Sides of 20 cm give 8,000 cm³, or 0.008 cbm, and are shown in cm³. Sides of 30 cm give 0.027
  // and stay in cbm. Zero does not count as small, so an item without sides shows 0 in cbm.
  const isSmall = valueInCBM > 0 && valueInCBM < 0.01;
  return (
    <View style={fieldStyles.fill}>
      <SectionTitle title="CBM" />
      <View accessible style={boxStyle(false)} testID="txtVolume">
        <Text numberOfLines={1} style={[fieldStyles.text, fieldStyles.fill]}>
          {formatBookingCBM(isSmall ? valueInCm : valueInCBM || 0)}
        </Text>
        <Unit text={isSmall ? 'cm³' : 'cbm'} />
      </View>
      <Hint text={subText} />
    </View>
  );
};

/**
 * Gives a boolean and not the count, so that going from 2 items to 3 does not redraw the fields.
 */
const selectIsOnlyItem = (state: MaritimeState) => selectItemCount(state) === 1;

export const WeightAndCBM = ({ index, editablePkg }: { index: number; editablePkg: boolean }) => {
  const { value = '', error, onChange } = useFieldController('weight', index);
  const { length, width, height } = useItemDimensions(index);
  const isOnlyItem = useSelector(selectIsOnlyItem);
  // A single side that counts as 0 makes the whole volume 0.
  const valueInCm = toNumber(length) * toNumber(width) * toNumber(height);
  const valueInCBM = valueInCm / CM3_PER_CBM;
  // Either figure is enough: a weight of '5' without sides, or three sides without a weight. With
  // no volume and a weight that is empty or '0', no hint is asked for.
  const isMeasured = valueInCm !== 0 || (value !== '' && value !== '0');
  // Several items are priced together, and the totals above them carry the hint.
  const hints = isOnlyItem && isMeasured ? getSubTextOnStep2(Number(value), valueInCBM) : undefined;

  return (
    <View style={styles.row}>
      <Weight
        index={index}
        editable={editablePkg}
        value={value}
        error={error}
        onChange={onChange}
        subText={hints?.weightSubText}
      />
      <CBMBox valueInCBM={valueInCBM} valueInCm={valueInCm} subText={hints?.cbmSubText} />
    </View>
  );
};

/**
 * Read once when the module loads, so the layout keeps to the text size of that moment. Larger
 * text gives the weight 46% of the row in place of 40%, and sets the gap to 12.
 */
const isEnlarged = PixelRatio.getFontScale() > 1;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: isEnlarged ? 12 : INPUT_SPACING },
  weight: { width: isEnlarged ? '46%' : '40%' },
});
