/*
 * Shows the volume of one item, worked out from its three sides at each render and stored nowhere.
 */
import { Text } from '@common/ui/Text';
import { useItemDimensions } from '@maritime/state/createBooking/hooks';
import { convertVolume, toNumber } from '@maritime/state/createBooking/rules/numbers';
import { translate } from '@maritime/translate';

export const TotalWeightCalculator = ({ index }: { index: number }) => {
  const { length, width, height } = useItemDimensions(index);
  // The sides are in centimetres: 50 × 40 × 30 is 60,000 cm³, shown as 0,06 cbm.
  const volume = convertVolume(toNumber(length) * toNumber(width) * toNumber(height));
  return (
    <Text size={15}>
      {translate('totalUnitDimension')}: {volume || '0 cbm'}
    </Text>
  );
};
