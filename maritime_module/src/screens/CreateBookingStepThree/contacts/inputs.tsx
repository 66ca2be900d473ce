/*
 * Binds text inputs and the calling code picker to a field of the contact form by its name. Text
 * goes through the form and comes back as the value, so what is shown is what the form accepted
 * and not what was typed. A phone field has its text tidied on the way, and a number with a
 * calling code is split by the host and stored in two fields.
 */
import { CountryPicker } from '@common/ui/CountryPicker';
import { FONTS } from '@common/ui/fonts';
import { Input, type InputProps } from '@common/ui/Input';
import { markInvalid } from '@common/ui/spoken';
import { Text } from '@common/ui/Text';
import { getCountryCodeByDialCodeV2, translate as translateMessage } from '@maritime/core/utils';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import { useState } from 'react';
import { Keyboard, StyleSheet, TouchableOpacity } from 'react-native';
import { Chevron, fields } from '../components/fields';
import { textStyle } from '../components/textStyles';
import type { FieldProps } from './contactForm';
import { type PhoneParts, splitPhone } from './phoneBook';

/**
 * The order of props matters. A caller's onChangeText replaces the plain one because it is spread
 * later, while value and isError follow the spread and always come from the form.
 */
const BoundInput = ({ control, name, inputContainerStyle, ...input }: FieldProps & InputProps) => {
  const value = control.getValue(name);
  const isError = control.hasError(name);
  return (
    <Input
      accessibilityLabel={input.placeholder}
      {...markInvalid(isError)}
      autoCorrect={false}
      onChangeText={(text) => control.setValue(name, text)}
      {...input}
      value={value}
      isError={isError}
      containerStyle={[styles.container, input.containerStyle]}
      inputContainerStyle={[
        styles.frame,
        input.editable === false && fields.locked,
        isError && fields.error,
        inputContainerStyle,
      ]}
      inputStyle={[textStyle.bodyText, styles.input, !value && styles.italic, input.inputStyle]}
    />
  );
};

type TextInputFieldProps = FieldProps &
  InputProps & { setPhoneField?: (parts: PhoneParts) => void };

export const TextInputField = ({ setPhoneField, ...field }: TextInputFieldProps) => {
  const { control, name } = field;
  const change = (text: string) => {
    // Other fields take the text as it is.
    if (!name.includes('contactPhone')) return control.setValue(name, text);
    const isInternational = /^\s*\+./.test(text);
    // A local number keeps its digits and loses one leading zero, since the calling code is held
    // apart: '091 234' becomes '91234'. A lone '+' is not yet international and is stripped to
    // nothing.
    if (!isInternational) return control.setValue(name, text.replace(/\D/g, '').replace(/^0/, ''));
    // The split is asynchronous. Without an answer nothing is written, and the field keeps its
    // former value.
    splitPhone(text).then((parts) => parts && setPhoneField?.(parts));
  };
  return <BoundInput {...field} onChangeText={change} />;
};

/** Keeps a number as it is typed. */
export const PhoneInputField = (field: FieldProps) => (
  <BoundInput {...field} keyboardType="phone-pad" placeholder={translateMessage('number')} />
);

type PrefixPhoneFieldProps = FieldProps & { isError: boolean; editable?: boolean; testID?: string };

/**
 * The error comes from the parent, since a fault in the number also colours this part of the
 * shared box.
 */
export const PrefixPhoneField = ({
  control,
  name,
  isError,
  editable = true,
  testID,
}: PrefixPhoneFieldProps) => {
  const [isChoosing, setChoosing] = useState(false);
  // Empty when no code is set, in which case the button shows a plus sign alone.
  const code = control.getValue(name);
  return (
    <>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={`${translate('changeCode')} +${code}`}
        disabled={!editable}
        onPress={() => {
          Keyboard.dismiss();
          setChoosing(true);
        }}
        style={[styles.prefix, isError && fields.error]}
        testID={testID}
      >
        <Text style={textStyle.bodyText}>+{code}</Text>
        <Chevron isEnabled={editable} />
      </TouchableOpacity>
      {isChoosing && (
        <CountryPicker
          visible
          lang="en"
          selectedCode={getCountryCodeByDialCodeV2(code)}
          navTitle={translate('changeCode')}
          searchPlaceHolder={translate('searchCountryOrCode')}
          onSelectDialCode={({ dial_code }) => {
            // Codes are stored without the plus, as '84' for '+84', because the button and its
            // spoken label add one.
            control.setValue(name, dial_code.replace('+', ''));
            setChoosing(false);
          }}
          onCloseModal={() => setChoosing(false)}
        />
      )}
    </>
  );
};

const styles = StyleSheet.create({
  container: { flex: 1, paddingHorizontal: 0 },
  frame: { borderRadius: 6 },
  input: { minHeight: 42, paddingVertical: 0, paddingHorizontal: 10 },
  italic: { fontFamily: FONTS.ITALIC },
  prefix: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    gap: 5,
    paddingHorizontal: 8,
    borderRightWidth: 1,
    borderColor: MaritimeColors.whiteTwo,
  },
});
