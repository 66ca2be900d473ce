/*
 * Shows a price field that groups its digits while the customer types. The text is kept in this
 * component's own state, and each change passes through nextPriceText before it is shown.
 */
import { COUNTRY_CODE } from '@common/booking/enums';
import { formatPriceByCountryV2 } from '@vehicle/booking/formats';
import { useState } from 'react';
import { View } from 'react-native';
import { LeftTextBlock } from './LeftTextBlock';
import { RowInput } from './RowInput';
import { styles, type VehicleRowProps } from './styles';

const format = (amount: string | number) => formatPriceByCountryV2(amount, COUNTRY_CODE.VN);

/** What the price field shows after its text has been changed to `typed`. */
const nextPriceText = (typed: string, previous: string) => {
  // A lone zero is refused: an empty field stays empty.
  if (typed === '0') return previous;
  // A separator typed at the end is dropped, so '12.' shows 12. From four characters on, the
  // separators are removed and set anew: '1.0000' becomes 10000, then 10.000.
  if (/[.,]$/.test(typed)) return typed.slice(0, -1);
  return typed.length >= 4 ? format(typed.replace(/[.,]/g, '')) : typed;
};

type RowWithPriceInputProps = Pick<
  VehicleRowProps,
  'title' | 'price' | 'onPressEyeIcon' | 'containerStyle'
> & {
  placeHolder?: string;
  /** Where the field starts; later changes do not touch what the customer typed. */
  defaultPrice?: string | number;
};

export const RowWithPriceInput = ({
  title,
  price,
  onPressEyeIcon,
  placeHolder,
  defaultPrice,
  containerStyle,
}: RowWithPriceInputProps) => {
  // The initializer runs on mount only. A default of 0 leaves the field empty, so the placeholder
  // shows.
  const [text, setText] = useState(() => (defaultPrice ? format(defaultPrice) : ''));
  return (
    <View style={[styles.containerColumnDirection, containerStyle]}>
      <LeftTextBlock title={title} price={price} onPressEyeIcon={onPressEyeIcon} />
      <RowInput
        accessibilityLabel={title}
        keyboardType="number-pad"
        placeholder={placeHolder}
        value={text}
        onChangeText={(typed) => setText((previous) => nextPriceText(typed, previous))}
      />
    </View>
  );
};
