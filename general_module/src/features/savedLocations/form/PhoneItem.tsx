/*
 * Shows the phone input with a country button in front of it, and reports each change upwards
 * without keeping the number itself. Typed text goes out at once through onType and then into the
 * formatter, whose tidied result goes out through onChange. The country changes in two ways: the
 * formatter finds one for the text, or the customer picks one from the list. Whether that list is
 * open is the one thing held in state here.
 */
import { Icons } from '@common/icons/Icons';
import { HostImage } from '@common/platform/HostImage';
import { CountryPicker } from '@common/ui/CountryPicker';
import { type Country, getFlagFromCountryCode } from '@common/ui/countryList';
import { NormalText } from '@common/ui/Text';
import { usePhoneFormatter } from '@common/utils/phone';
import { Colors } from '@general/core/colors';
import { translate } from '@general/translate';
import { useState } from 'react';
import { Keyboard, StyleSheet, TouchableOpacity } from 'react-native';
import { InfoItem } from './InfoItem';

type PhoneItemProps = {
  phone?: string | null;
  country: Country;
  language: string;
  isMarked: boolean;
  /**
   * Takes the text as typed. The form also clears the phone's mark on this call, which it doesn't
   * do for onChange.
   */
  onType: (phone: string) => void;
  /** The number was tidied, or its country chosen. */
  onChange: (change: { phone?: string; countryCodeObj?: Country }) => void;
};

export const PhoneItem = (props: PhoneItemProps) => {
  const { phone, country, language, isMarked, onType, onChange } = props;
  const [isPicking, setPicking] = useState(false);
  const format = usePhoneFormatter();

  const type = (text: string) => {
    // Comes before the formatting, so that the raw text can't overwrite the tidied number.
    onType(text);
    format(text, (tidied, _dialCode, found) => {
      // Without a country found, the number is replaced and the current country stays.
      if (!found) return onChange({ phone: tidied });
      // The found entry has a name per language, while the record holds a single text: the English
      // name is taken, or an empty one if there is none.
      const { code, dial_code, name } = found;
      onChange({ phone: tidied, countryCodeObj: { code, dial_code, name: name.en ?? '' } });
    });
  };

  return (
    <>
      <InfoItem
        icon={<Icons.PhoneCall />}
        value={phone}
        placeholder={translate('contactNumber')}
        keyboardType="phone-pad"
        isMarked={isMarked}
        onChangeText={type}
        testID="edt_phone"
        prefix={
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel={`${translate('changeCode')} ${country.dial_code}`}
            onPress={() => {
              Keyboard.dismiss();
              setPicking(true);
            }}
            style={styles.code}
            testID="btn_dial_code"
          >
            {country.code ? (
              <HostImage
                name={getFlagFromCountryCode(country.code)}
                resizeMode="stretch"
                style={styles.flag}
              />
            ) : null}
            <NormalText size={15}>{country.dial_code}</NormalText>
            <Icons.ArrowDownIcon width={10} height={10} color={Colors.black} />
          </TouchableOpacity>
        }
      />
      <CountryPicker
        visible={isPicking}
        selectedCode={country.code}
        lang={language}
        searchPlaceHolder={translate('searchCountryCode')}
        navTitle={translate('changeCode')}
        onCloseModal={() => setPicking(false)}
        onSelectDialCode={(countryCodeObj) => {
          // The digits aren't touched, so the same number now counts as one of the new country.
          onChange({ countryCodeObj });
          setPicking(false);
        }}
      />
    </>
  );
};

const styles = StyleSheet.create({
  code: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', gap: 6 },
  flag: { width: 24, height: 16, borderWidth: 1, borderColor: Colors.whiteFive },
});
