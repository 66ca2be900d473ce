/*
 * Shows today's service hours and a form of four fields that is sent as a helpdesk ticket. The
 * form starts with what is known of the user and an optional message from the route, and lives in
 * local state together with the list of fields that may show an error. Typing updates both;
 * submitting either marks the empty fields or dispatches the ticket. Nothing here clears the form
 * after a send, so the text is still there when the sending fails.
 */
import { Icons } from '@common/icons/Icons';
import { checkBpUser } from '@common/state/business';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { FONTS } from '@common/ui/fonts';
import { Header } from '@common/ui/Header';
import { noOutline } from '@common/ui/Input';
import { KeyboardAwareScrollView } from '@common/ui/KeyboardAwareScrollView';
import { ScreenWrapper } from '@common/ui/ScreenWrapper';
import { NormalText } from '@common/ui/Text';
import { useFirstPress } from '@common/utils/useFirstPress';
import { getTodaysWorkingHours } from '@common/utils/workingHours';
import { useRoute } from '@react-navigation/native';
import { formatHoursByCountryCode } from '@vehicle/booking/dates';
import { useUser } from '@vehicle/booking/hooks/store';
import { translate } from '@vehicle/translate';
import { Button } from '@vehicle/ui/Button';
import { useState } from 'react';
import { Keyboard, StyleSheet, TextInput, type TextInputProps, View } from 'react-native';
import { submitFreshdeskTicket } from './submitFreshdeskTicket';
import type { TicketForm } from './ticket';

type FieldName = keyof TicketForm;

/**
 * Submitting requires each field listed here. A field added to the form but not to this list would
 * neither block the sending nor be marked by it.
 */
const FIELDS: FieldName[] = ['fullName', 'emailAddress', 'phoneNumber', 'message'];
const QUIET_MS = 500;

/**
 * The placeholder doubles as the accessibility label, since it is no longer visible once text is
 * typed. Props from the caller can override the label and the placeholder colour, but not the
 * style, which is set after the spread. The alert names the field as well, as in "Phone number:
 * Required".
 */
const Field = ({ hasError, ...input }: TextInputProps & { hasError: boolean }) => (
  <View style={[styles.field, !input.multiline && styles.divided]}>
    <TextInput
      accessibilityLabel={input.placeholder}
      placeholderTextColor={Colors.gray1}
      {...input}
      style={[styles.input, input.multiline && styles.message]}
    />
    {hasError && (
      <View
        accessible
        accessibilityRole="alert"
        accessibilityLabel={`${input.placeholder}: ${translate('required')}`}
        style={styles.error}
        testID="ic_error"
      >
        <Icons.ErrorIcon />
      </View>
    )}
  </View>
);

const WorkingHours = () => {
  const { country_code: country } = useUser();
  const config = useAppSelector(({ setting }) => setting.serverConfig);
  // Worked out once when the component mounts, so a later change of the config or the day doesn't
  // alter the hours on show. Without hours for today both ends go to the formatter as undefined.
  const [hours] = useState(() => {
    const { from, to } = getTodaysWorkingHours(config) ?? {};
    return {
      from: formatHoursByCountryCode(from, country),
      to: formatHoursByCountryCode(to, country),
    };
  });
  return (
    <NormalText size={16} style={styles.hours}>
      {translate('ourCustomerServiceHoursAreFrom', hours)}
    </NormalText>
  );
};

/** A message to customer service while nobody answers its chat. */
export const CustomerServiceScreen = () => {
  const dispatch = useAppDispatch();
  const user = useUser();
  const params = useRoute().params as { defaultMessage?: string } | undefined;
  const press = useFirstPress(QUIET_MS);
  // These are only starting values: a change of the user after mounting doesn't overwrite what was
  // typed. A business user writes in the name of the company. Missing values become empty strings,
  // which keeps the inputs controlled and lets the emptiness check work.
  const [form, setForm] = useState<TicketForm>({
    fullName: (checkBpUser(user) ? user.company?.name : user.name) ?? '',
    emailAddress: user.email ?? '',
    phoneNumber: user.phone ?? '',
    message: params?.defaultMessage ?? '',
  });
  // An empty field is no mistake before it has been typed in or submitted.
  const [checked, setChecked] = useState<FieldName[]>([]);

  // Binds one input to its part of the form. The error needs both conditions: a name in the
  // checked list and an empty value, so it goes away as soon as something is typed.
  const field = (name: FieldName) => ({
    value: form[name],
    hasError: checked.includes(name) && !form[name],
    onChangeText: (text: string) => {
      setForm((before) => ({ ...before, [name]: text }));
      // Returning the same array for a name that is already listed avoids a needless state change
      // on each keystroke.
      setChecked((before) => (before.includes(name) ? before : [...before, name]));
    },
    testID: `edt_${name}`,
  });

  const submit = () => {
    // Marks all four fields at once, but the icon appears only at the empty ones. This happens
    // outside the press guard, so each tap on an incomplete form is answered.
    if (FIELDS.some((name) => !form[name])) return setChecked(FIELDS);
    Keyboard.dismiss();
    press(() => dispatch(submitFreshdeskTicket(form)));
  };

  return (
    <ScreenWrapper>
      <Header title={translate('customerService')} />
      <KeyboardAwareScrollView style={styles.body} contentContainerStyle={styles.content}>
        <WorkingHours />
        <View style={styles.block}>
          <Field
            {...field('fullName')}
            placeholder={translate('fullName')}
            autoCapitalize="words"
          />
          <Field
            {...field('emailAddress')}
            placeholder={translate('emailAddress')}
            keyboardType="email-address"
            autoCapitalize="none"
            autoCorrect={false}
          />
          <Field
            {...field('phoneNumber')}
            placeholder={translate('phoneNumber')}
            keyboardType="phone-pad"
          />
          <Field
            {...field('message')}
            placeholder={translate('leaveUsAMessage')}
            multiline
            numberOfLines={5}
          />
        </View>
        <Button
          title={translate('Submit')}
          onPress={submit}
          containerStyle={styles.submit}
          textStyle={styles.white}
          testID="btn_submit_ticket"
        />
      </KeyboardAwareScrollView>
    </ScreenWrapper>
  );
};

/**
 * The error box is as high as an input's minimum of 46, which keeps the icon level with the first
 * line, even beside the 120 high message. The message has no divider because it is the last field
 * in the block.
 */
const styles = StyleSheet.create({
  body: { flex: 1, backgroundColor: Colors.greyThree },
  content: { gap: 15, padding: 15 },
  hours: { marginVertical: 5, lineHeight: 22, textAlign: 'center' },
  block: {
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.grayBorder,
    backgroundColor: Colors.white,
  },
  field: { flexDirection: 'row', alignItems: 'flex-start' },
  divided: { borderBottomWidth: 1, borderBottomColor: Colors.grayBorder },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 46,
    paddingHorizontal: 12,
    color: Colors.lightBlack,
    fontFamily: FONTS.REGULAR,
    fontSize: 16,
    ...noOutline,
  },
  message: { height: 120, paddingTop: 12, paddingBottom: 12, textAlignVertical: 'top' },
  error: { height: 46, justifyContent: 'center', paddingRight: 12 },
  submit: { backgroundColor: Colors.grassThree },
  white: { color: Colors.white },
});
