/*
 * Holds the contact form for both ends and offers it to the screen through a ref. The screen calls
 * validateForm and gets its answer through one of two callbacks, or reads the values as they
 * stand. The add-me button, the phone book and a pasted international number all end in setSide,
 * so the name, number and calling code of a side change in one update.
 */
import type { UserInfo } from '@common/state/types';
import { getDialCodeFromPhone, getPhoneWithoutDialCode } from '@maritime/core/utils';
import { useRouteAddress } from '@maritime/state/createBooking/hooks';
import { getInitContactData } from '@maritime/state/createBooking/selectors';
import { useSelector } from '@maritime/state/hooks';
import { translate } from '@maritime/translate';
import { type Ref, useImperativeHandle } from 'react';
import { StyleSheet, View } from 'react-native';
import { SECTION_PADDING, Section } from '../components/Section';
import { Contact } from './Contact';
import {
  type ContactErrors,
  type ContactFormValues,
  type Side,
  useContactForm,
} from './contactForm';
import { askPhoneBook, type PhoneParts, phoneFieldsOf } from './phoneBook';
import { SignatureCard } from './SignatureCard';

export type ContactsHandle = {
  /** Answers through `onConfirm` or `onSubmitError`. */
  validateForm: () => void;
  /**
   * Gives the values unchecked, so they may be incomplete.
   */
  getAllValues: () => ContactFormValues;
};

type ContactsSectionProps = {
  ref?: Ref<ContactsHandle>;
  onConfirm: (values: ContactFormValues) => void;
  onSubmitError: (errors: ContactErrors) => void;
};

/** Starts from the booking form's contacts, and keeps its own until the screen stores them. */
export const ContactsSection = ({ ref, onConfirm, onSubmitError }: ContactsSectionProps) => {
  const { isD2D, pickUpAddress, destinationAddress, departPort } = useRouteAddress();
  const form = useContactForm(useSelector(getInitContactData), isD2D);

  // No dependency list is given, so the handle is renewed with each render and does not answer
  // with old values.
  useImperativeHandle(ref, () => ({
    validateForm: () => {
      // Validating also marks the failing fields on the screen, before the callback runs.
      const errors = form.validate();
      if (errors.length) onSubmitError(errors);
      else onConfirm(form.values);
    },
    getAllValues: () => form.values,
  }));

  const shared = {
    formControl: form,
    isD2D,
    // The stored phone is one string and the form keeps it in two parts. A missing name becomes an
    // empty string, which then fails the name rule.
    onPressAddMe: (side: Side, { name, phone }: UserInfo) =>
      form.setSide(side, {
        contactName: name ?? '',
        contactPhone: getPhoneWithoutDialCode(phone),
        contactDialCode: getDialCodeFromPhone(phone),
        addMe: true,
      }),
    onPressPhoneContact: async (side: Side) => {
      const contact = await askPhoneBook();
      // No contact means no change. Otherwise only the name, number and code are replaced, and the
      // location note stays.
      if (contact) form.setSide(side, contact);
    },
    setPhoneField: (side: Side, parts: PhoneParts) => form.setSide(side, phoneFieldsOf(parts)),
  };

  return (
    <Section title={translate('contacts')} style={styles.card} testID="section_contacts">
      {isD2D && <SignatureCard formControl={form} />}
      <View style={styles.sides}>
        <Contact
          {...shared}
          nameKeyForm="pickData"
          address={pickUpAddress?.address}
          portName={departPort?.portNameId}
          cityName={departPort?.cityName}
        />
        <Contact {...shared} nameKeyForm="desData" address={destinationAddress?.address} />
      </View>
    </Section>
  );
};

const styles = StyleSheet.create({
  card: { padding: 0 },
  sides: { padding: SECTION_PADDING, paddingLeft: 8 },
});
