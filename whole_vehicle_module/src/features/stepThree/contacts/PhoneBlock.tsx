/*
 * Draws the phone line of one stop: prefix button, separator, text input and flag, with the values
 * read from that stop's row in the form. Typed text goes through editContact, so the flags that
 * tell whether it is the customer's own number follow the edit. A hidden number is replaced by a
 * sentence; focusing the input empties the row to take another number, and leaving it may put the
 * customer's own back. Focus therefore has to be handled before blur, because makeRoom leaves the
 * note that leave acts on.
 */
import { Icons } from '@common/icons/Icons';
import { HostImage } from '@common/platform/HostImage';
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { getFlagFromCountryCode } from '@common/ui/countryList';
import { SCREEN_WIDTH } from '@common/ui/sizes';
import { markInvalid } from '@common/ui/spoken';
import { NormalText } from '@common/ui/Text';
import { usePhoneFormatter } from '@common/utils/phone';
import { getCodeFromDialCode } from '@vehicle/booking/formats';
import { translate } from '@vehicle/translate';
import { useRef } from 'react';
import { StyleSheet, TextInput, TouchableOpacity, View } from 'react-native';
import { type FormState, useRow } from './formState';
import { editContact, onBlurPhoneInput } from './operations';
import { fields } from './styles';

/** Larger than this, the last digits of a number leave the box of a narrow phone. */
const MOST_SCALE = SCREEN_WIDTH < 360 ? 1.1 : undefined;

const PrefixButton = ({ prefix, onPress }: { prefix: string; onPress: () => void }) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={`${translate('changeCode')} ${prefix}`}
    hitSlop={10}
    onPress={onPress}
    style={styles.prefix}
    testID="tv_country_code"
  >
    <NormalText size={14} maxFontSizeMultiplier={MOST_SCALE}>
      {prefix}
    </NormalText>
    <Icons.ArrowDownIcon width={10} height={10} color={Colors.lightBlack} />
  </TouchableOpacity>
);

const CountryFlag = ({ dialCode }: { dialCode: string }) => {
  // Without a region for the dial code the round frame stays and is empty, so the input keeps its
  // width while the code changes.
  const region = getCodeFromDialCode(dialCode);
  return (
    <View style={styles.flagFrame}>
      {region ? (
        <HostImage name={getFlagFromCountryCode(region)} resizeMode="stretch" style={styles.flag} />
      ) : null}
    </View>
  );
};

type FieldProps = { form: FormState; position: number };

const PhoneInput = ({ form, position }: FieldProps) => {
  const dispatch = useAppDispatch();
  const { recipientPhone, isHidenPhone, validPhone } = useRow(form, position);
  const format = usePhoneFormatter();
  const lastText = useRef('');
  const wasHidden = useRef(false);

  const setData = (text: string) => {
    // An empty text marks the number as wrong only if the text before it was not empty. After "8",
    // clearing the input sets validPhone to false; an empty text following another empty one
    // leaves the mark as it was.
    const isMarked = Boolean(text || lastText.current);
    lastText.current = text;
    dispatch(
      editContact(form, position, {
        recipientPhone: text,
        ...(isMarked && { validPhone: text !== '' }),
      }),
    );
  };

  // Stores the raw text at once, since the input shows what the row holds, and stores the digits
  // again when the formatter calls back. A callback whose text is no longer in the row is dropped,
  // so a late answer can't overwrite newer input.
  const type = (text: string) => {
    setData(text);
    format(text, (digits, contactDialCode) => {
      // "Add Me" or the phone book may have filled the row since.
      if (form.getRow(position).recipientPhone !== text) return;
      // The prefix changes only when the formatter found a dial code in the text; otherwise the
      // chosen one stays.
      if (contactDialCode) dispatch(editContact(form, position, { contactDialCode }));
      setData(digits);
    });
  };

  // Showing the sentence depends on isHidenPhone, so clearing that flag brings back the prefix,
  // the flag and an empty input. setRow is called directly, so matchPhone has to be reset here by
  // hand.
  const makeRoom = () => {
    wasHidden.current = isHidenPhone;
    if (isHidenPhone)
      form.setRow(position, { recipientPhone: '', isHidenPhone: false, matchPhone: false });
  };

  // Only a focus that began on a hidden number can restore it. The note is cleared afterwards, so
  // one focus restores at most once.
  const leave = () => {
    if (wasHidden.current) dispatch(onBlurPhoneInput(form, position));
    wasHidden.current = false;
  };

  return (
    <TextInput
      accessibilityLabel={translate('phoneNumber')}
      {...markInvalid(!validPhone)}
      keyboardType="number-pad"
      maxFontSizeMultiplier={MOST_SCALE}
      value={isHidenPhone ? translate('yourPhoneNumberNotShown') : recipientPhone}
      placeholder={translate('phoneNumber')}
      placeholderTextColor={Colors.gray1}
      onChangeText={type}
      onFocus={makeRoom}
      onBlur={leave}
      style={[
        fields.input,
        (isHidenPhone || !recipientPhone) && fields.italic,
        isHidenPhone && styles.hidden,
      ]}
      testID="txt_phone_number"
    />
  );
};

export const PhoneBlock = ({
  form,
  position,
  onPressPrefix,
}: FieldProps & { onPressPrefix: () => void }) => {
  const { contactDialCode, isHidenPhone, validPhone } = useRow(form, position);
  return (
    <View style={fields.row}>
      <Icons.PhoneRightIcon />
      <View style={[fields.box, !validPhone && fields.error]} testID="phone_box">
        {!isHidenPhone && <PrefixButton prefix={`+${contactDialCode}`} onPress={onPressPrefix} />}
        {!isHidenPhone && <View style={styles.separator} />}
        <PhoneInput form={form} position={position} />
        {!isHidenPhone && <CountryFlag dialCode={contactDialCode} />}
      </View>
    </View>
  );
};

/**
 * The image is 18 * 1.5 = 27 wide in a frame of 18, so about 4.5 is cut from either side.
 */
const FLAG = 18;

const styles = StyleSheet.create({
  prefix: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  separator: { width: 1, height: 22, backgroundColor: Colors.grayBorder },
  hidden: { fontSize: 13 },
  flagFrame: {
    width: FLAG,
    height: FLAG,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.grayBorder,
    borderRadius: FLAG / 2,
  },
  // The middle of an oblong flag.
  flag: { width: FLAG * 1.5, height: FLAG },
});
