/*
 * Shows the wallet's flag and currency beside a text field for the amount, with the error below.
 * The field is controlled: typed text goes through readAmount, is stored without separators, and
 * comes back through money for display. Separators therefore exist only on the screen, and are put
 * in anew after each accepted change.
 */
import { Icons } from '@common/icons/Icons';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { FONTS } from '@common/ui/fonts';
import { Text } from '@common/ui/Text';
import { Colors } from '@general/core/colors';
import { translate } from '@general/translate';
import { StyleSheet, TextInput, View } from 'react-native';
import { Flag } from '../components/Flag';
import { selectTopup, selectWallet } from '../state/selectors';
import { setTopUpValue } from '../state/slice';
import { useMoney } from '../useMoney';
import { readAmount } from './amount';

/** The amount field. The country beside it is the wallet's, and can't be changed here. */
export const TopupCountryPicker = () => {
  const dispatch = useAppDispatch();
  const wallet = useAppSelector(selectWallet);
  // The error text is only displayed here, not worked out. An empty string means that there is no
  // error; anything else colours the frame and adds the alert row.
  const { topUpValue, inputErrorText } = useAppSelector(selectTopup);
  const money = useMoney();
  // This return must stay below the hooks, because React needs the same hooks in the same order on
  // every render.
  if (!wallet) return null;

  const change = (text: string) => {
    // The currency decides what a separator means. Adding a 5 to 1.000 in an Rp wallet gives the
    // text '1.0005', which is read as '10005'.
    const amount = readAmount(text, wallet.currency);
    // An empty string is a valid result that clears the field, so the test is against undefined
    // and not for truthiness. For a refused text such as '-5' nothing is dispatched, and the field
    // keeps its former value.
    if (amount !== undefined) dispatch(setTopUpValue(amount));
  };
  // An empty amount skips money, so the placeholder appears and not a formatted zero. The length
  // limit counts the separators too, since it applies to the displayed text.
  return (
    <View>
      <View style={[styles.field, inputErrorText !== '' && styles.wrong]}>
        <View style={styles.country}>
          <Flag countryCode={wallet.countryCode} />
          <Text medium size={16}>
            {wallet.currency}
          </Text>
          <Icons.ChevronDown />
        </View>
        <TextInput
          autoFocus
          accessibilityLabel={translate('textEnterAmount')}
          placeholder={translate('textEnterAmount')}
          placeholderTextColor={Colors.warmGreyFour}
          keyboardType="number-pad"
          maxLength={15}
          value={topUpValue && money(topUpValue, false)}
          onChangeText={change}
          style={[styles.input, !topUpValue && styles.empty]}
          testID="edt_amount"
        />
      </View>
      {inputErrorText !== '' && (
        <View accessibilityRole="alert" accessibilityLiveRegion="polite" style={styles.error}>
          <Icons.ErrorIcon />
          <Text size={13} color={Colors.tomato}>
            {inputErrorText}
          </Text>
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  field: { flexDirection: 'row', borderRadius: 8, borderWidth: 1, borderColor: Colors.silverOne },
  wrong: { borderColor: Colors.tomato, backgroundColor: Colors.tomatoLight },
  country: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingLeft: 12 },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 52,
    paddingHorizontal: 12,
    textAlign: 'right',
    fontFamily: FONTS.MEDIUM,
    fontSize: 20,
    color: Colors.mainColorText,
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
  empty: { fontFamily: FONTS.ITALIC, fontSize: 16 },
  error: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 6 },
});
