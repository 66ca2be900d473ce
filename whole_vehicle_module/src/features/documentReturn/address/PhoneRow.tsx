/*
 * Edits a phone number together with its dial code, both of which the parent holds. Typed text
 * goes up at once through onChange, and a second time when the formatter has cleaned it; the
 * country picker changes the dial code alone. Because the formatter answers through a callback, a
 * ref keeps the latest values for it to compare with.
 */
import { Icons } from '@common/icons/Icons';
import { HostImage } from '@common/platform/HostImage';
import { CountryPicker } from '@common/ui/CountryPicker';
import { Colors } from '@common/ui/colors';
import { getFlagFromCountryCode } from '@common/ui/countryList';
import { NormalText } from '@common/ui/Text';
import { usePhoneFormatter } from '@common/utils/phone';
import { getCodeFromDialCode } from '@vehicle/booking/formats';
import { translate } from '@vehicle/translate';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';
import type { Phone } from './addressValues';
import { Input } from './Input';

type PhoneRowProps = Phone & {
  isEditable: boolean;
  countryCode: string;
  forceError?: boolean;
  onChange: (phone: Phone) => void;
};

export const PhoneRow = ({
  phone,
  dialCode,
  isEditable,
  countryCode,
  forceError,
  onChange,
}: PhoneRowProps) => {
  const [isPicking, setPicking] = useState(false);
  const format = usePhoneFormatter();
  const code = `+${dialCode}`;
  // The flag and the picker's selection follow the dial code. If no region is found for it, the
  // form's country stands in, in upper case: vn becomes VN.
  const region = getCodeFromDialCode(dialCode) || countryCode.toUpperCase();

  // The formatter's callback would otherwise see the phone and dial code of the render in which
  // the key was pressed. The effect refreshes the ref after each change of either.
  const shown = useRef({ phone, dialCode });
  useEffect(() => {
    shown.current = { phone, dialCode };
  }, [phone, dialCode]);

  const type = (text: string) => {
    // The raw text goes up first so that the controlled field keeps pace with the keyboard. The
    // check below relies on it too, since the ref equals this text only after the parent has
    // passed it back.
    onChange({ phone: text, dialCode });
    // A result counts only while the field still holds the text it was made from: if 0901 has
    // become 09012 by then, the answer for 0901 is dropped.
    format(text, (cleaned, typedCode) => {
      // "Add Me" or the picker may have been quicker.
      if (shown.current.phone !== text) return;
      // A dial code typed with the number wins. Otherwise the ref's code is used, not the captured
      // one, so a country picked in the meantime is kept.
      onChange({ phone: cleaned, dialCode: typedCode || shown.current.dialCode });
    });
  };

  return (
    <>
      <Input
        value={phone}
        placeholder="phone"
        keyboardType="number-pad"
        isEditable={isEditable}
        forceError={forceError}
        onChangeText={type}
        testID="ed_phone_number"
        prefix={
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel={`${translate('changeCode')} ${code}`}
            disabled={!isEditable}
            hitSlop={12}
            onPress={() => setPicking(true)}
            style={styles.code}
          >
            <HostImage
              name={getFlagFromCountryCode(region)}
              resizeMode="stretch"
              style={styles.flag}
            />
            <NormalText size={15} testID="tv_country_code">
              {code}
            </NormalText>
            <Icons.ArrowDownIcon width={12} height={12} color={Colors.lightBlack} />
          </TouchableOpacity>
        }
      />
      {isEditable && (
        <CountryPicker
          visible={isPicking}
          selectedCode={region}
          lang="en"
          searchPlaceHolder={translate('searchCountryCode')}
          navTitle={translate('changeCode')}
          onCloseModal={() => setPicking(false)}
          onSelectDialCode={({ dial_code }) => {
            // Phone holds the dial code without its plus, so +84 is passed on as 84; the sign is
            // put back for display.
            onChange({ phone, dialCode: dial_code.replace('+', '') });
            setPicking(false);
          }}
        />
      )}
    </>
  );
};

const styles = StyleSheet.create({
  code: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  flag: { width: 24, height: 16 },
});
