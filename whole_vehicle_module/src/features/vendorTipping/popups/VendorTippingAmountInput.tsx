/*
 * Lets the customer type a tip and checks it against the cap. The text lives here: the parent
 * fills it in and reads it through the ref, and `setSuggestTipping` tells the parent what has been
 * typed. The error line has two sources, the check made here and the refusal kept in the store.
 * Each edit also dispatches the action that clears the stored one.
 */
import { Icons } from '@common/icons/Icons';
import { HostImage } from '@common/platform/HostImage';
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { getFlagFromCountryCode } from '@common/ui/countryList';
import { FONTS } from '@common/ui/fonts';
import { Image } from '@common/ui/Image';
import { noOutline } from '@common/ui/Input';
import { Text } from '@common/ui/Text';
import {
  formatPriceByCountryV2,
  formatPriceStringToNumber,
  handlePriceTextInput,
} from '@common/utils/formatPrice';
import { useBookingField, useCountryCode } from '@vehicle/booking/hooks/fields';
import { useVehicleSelector } from '@vehicle/booking/hooks/store';
import { translate } from '@vehicle/translate';
import { Images } from '@vehicle/ui/images';
import { type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { clearMinimumErrorMessage } from '../actions';
import { getTipCap, getTipRefusal } from '../selectors';

export type AmountInputHandle = {
  setPrice: (text: string) => void;
  /** The amount, if it may be given. */
  getText: () => number | undefined;
};

/**
 * The text is a formatted price, so it has to be parsed first: `Number("50,000")` alone would be
 * NaN.
 */
const amountOf = (text: string) => Number(formatPriceStringToNumber(text));

type Props = { ref: Ref<AmountInputHandle>; setSuggestTipping: (text: string) => void };

export const VendorTippingAmountInput = ({ ref, setSuggestTipping }: Props) => {
  const dispatch = useAppDispatch();
  const country = useCountryCode();
  const currency = useBookingField('currency');
  const cap = useVehicleSelector(getTipCap);
  const refusal = useVehicleSelector(getTipRefusal);
  const [text, setText] = useState('');
  const [error, setError] = useState<string>();

  // A refusal from the store replaces what the local check said. The effect runs when the refusal
  // changes, so the same one shows again only if it was cleared in between. When it goes away, the
  // error is left as it is here.
  useEffect(() => {
    if (refusal) setError(refusal);
  }, [refusal]);

  // Gives the message for an amount that can't be accepted, or undefined. With a cap of 50, 0 is
  // "required", 50 passes and 51 gets the message that names the cap. NaN fails both comparisons,
  // so it ends at that message too and is refused.
  const findProblem = (amount: number) => {
    if (amount <= 0) return translate('required');
    if (amount <= cap) return undefined;
    return translate('theMaximunIs', { value: formatPriceByCountryV2(cap, country, false) });
  };
  // Shows the problem, or takes the old message away if there is none. It also returns the
  // problem, so that `getText` decides by the same check that the customer sees.
  const updateErrorMessageWhenInvalidatePrice = (price: string) => {
    const problem = findProblem(amountOf(price));
    setError(problem);
    return problem;
  };

  // Expects a text that is already formatted and keeps it as it is. It doesn't call
  // `setSuggestTipping`, so a price that the parent puts in isn't sent back to it.
  const setPrice = (price: string) => {
    dispatch(clearMinimumErrorMessage());
    setText(price);
    updateErrorMessageWhenInvalidatePrice(price);
  };

  const onChangeText = (typed: string) => {
    // Digits only: a pasted "1.5" would otherwise stand there, and 15 be charged.
    const price = handlePriceTextInput(typed.replace(/\D/g, ''), country);
    // Without a price there is nothing to check, so the text is emptied and no new message is set
    // while typing. `getText` still runs the check later.
    if (price === undefined) {
      dispatch(clearMinimumErrorMessage());
      return setText('');
    }
    setSuggestTipping(price);
    setPrice(price);
  };

  // There is no dependency list, so the handle is renewed after each render. With an empty list
  // `getText` would go on reading the `text` and `cap` of the first render.
  useImperativeHandle(ref, () => ({
    setPrice,
    // Checks again instead of relying on the last edit, since the cap may have changed after it.
    // Undefined means that the amount must not be used, and the reason is then on the screen.
    getText: () => (updateErrorMessageWhenInvalidatePrice(text) ? undefined : amountOf(text)),
  }));

  const label = translate('orEnterDiffAmount');
  const hasError = Boolean(error);
  return (
    <View style={styles.field}>
      <Text size={14} color={Colors.dimGray}>
        {label}
      </Text>
      <View style={[styles.row, hasError && styles.wrong]}>
        <View style={[styles.currency, hasError && styles.wrongCurrency]}>
          <View testID="iv_country">
            <HostImage
              name={getFlagFromCountryCode(country)}
              resizeMode="stretch"
              style={styles.flag}
            />
          </View>
          <Text size={16} testID="tv_currency">
            {currency}
          </Text>
          <Icons.IndentDownIcon color={Colors.warmGrey} />
        </View>
        <TextInput
          value={text}
          onChangeText={onChangeText}
          keyboardType="number-pad"
          placeholder={translate('enterAmount')}
          placeholderTextColor={hasError ? Colors.redSecondary : Colors.warmGrey}
          accessibilityLabel={label}
          style={[styles.input, { fontFamily: text ? FONTS.REGULAR : FONTS.ITALIC }]}
          testID="edit_amount"
        />
      </View>
      {hasError && (
        <View style={styles.error} accessibilityLiveRegion="polite">
          <Image source={Images.errorIcon} style={styles.errorIcon} testID="iv_error" />
          <Text size={14} color={Colors.redSecondary} style={styles.fill}>
            {error}
          </Text>
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  field: { gap: 8, marginTop: 16 },
  row: {
    flexDirection: 'row',
    minHeight: 46,
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: 6,
    borderColor: Colors.grayBorder,
  },
  wrong: { borderColor: Colors.redSecondary, backgroundColor: Colors.pink_feeceb },
  currency: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderRightWidth: StyleSheet.hairlineWidth,
    borderRightColor: Colors.greyThree,
    backgroundColor: Colors.greyThree,
  },
  wrongCurrency: { borderRightColor: Colors.redSecondary, backgroundColor: Colors.pink_feeceb },
  flag: { width: 24, height: 16 },
  input: {
    flex: 1,
    minWidth: 0,
    paddingHorizontal: 12,
    fontSize: 16,
    color: Colors.text,
    ...noOutline,
  },
  error: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  errorIcon: { width: 16, height: 16 },
  fill: { flex: 1 },
});
