/*
 * Shows the shipment for a last check and leads Confirm through its blocks in a fixed order:
 * services, contacts, price, policies. Each block is reached through a ref and validates itself;
 * the contacts form is the hinge, as it calls back with its values or with an error. Contacts live
 * in that form until they are stored, which happens on the header's back button and just before
 * sending. `useSending` holds the state that keeps further presses and going back out while a
 * request runs.
 */
import { useAppDispatch } from '@common/state/store';
import { KeyboardAvoidingView } from '@common/ui/KeyboardAvoidingView';
import { useBookingNavigation } from '@maritime/core/navigation';
import { isLoggedUser } from '@maritime/core/utils';
import { checkEditBookingType } from '@maritime/state/bookingDetail/operations';
import { setContacts } from '@maritime/state/createBooking/createBookingSlice';
import { useEditMode } from '@maritime/state/createBooking/hooks';
import { useUser } from '@maritime/state/serverConfig/hooks';
import {
  fetchDynamicTextSetting,
  fetchGoodInsurances,
} from '@maritime/state/serverConfig/operations';
import { CargoSummary } from '@maritime/ui/booking/CargoSummary';
import { HeaderBooking } from '@maritime/ui/HeaderBooking';
import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { BlockHandle } from './components/Section';
import { ConfirmBooking } from './confirm/ConfirmBooking';
import {
  askToSignIn,
  onConfirmBooking,
  submitNormalEdit,
  trackStepThreeConfirm,
} from './confirm/operations';
import { openConfirmMajorPopup } from './confirm/popups';
import { useSending } from './confirm/useSending';
import { type ContactsHandle, ContactsSection } from './contacts/ContactsSection';
import type { ContactFormValues } from './contacts/contactForm';
import { PoliciesSection } from './price/PoliciesSection';
import { PriceSection } from './price/PriceSection';
import { Route } from './route/Route';
import { ServicesSection } from './services/ServicesSection';
import { useBlockScroll } from './useBlockScroll';

/**
 * Copies both contacts, so the store does not share objects with the form. An unset signature
 * choice is stored as false.
 */
const storeContacts = ({ pickData, desData, requireSignature }: ContactFormValues) =>
  setContacts({
    pickupContact: { ...pickData },
    destinationContact: { ...desData },
    requireSignature: requireSignature ?? false,
  });

/** The last look at a shipment, which ends in its confirmation or in the submission of its edits. */
export const BookingStepThreeScreen = () => {
  const dispatch = useAppDispatch();
  const navigation = useBookingNavigation();
  const isEdit = useEditMode();
  const user = useUser();
  const { isSending, send } = useSending();
  const { scrollRef, ...scroll } = useBlockScroll();
  const services = useRef<BlockHandle>(null);
  const contacts = useRef<ContactsHandle>(null);
  const price = useRef<BlockHandle<string | undefined>>(null);
  const policies = useRef<BlockHandle>(null);

  useEffect(() => {
    dispatch(fetchDynamicTextSetting());
    dispatch(fetchGoodInsurances());
  }, [dispatch]);

  const goBack = () => {
    if (!isSending()) navigation.goBack();
  };

  const onBack = () => {
    // Read before leaving, while the form's ref is still filled. During a send `goBack` does
    // nothing, yet the values are stored all the same.
    const values = contacts.current?.getAllValues();
    goBack();
    if (values) dispatch(storeContacts(values));
  };

  const triggerFormValidate = () => {
    if (isSending()) return;
    // Contacts are validated only once services pass. That call yields no result here; the form
    // goes on through `onSubmit` or `onSubmitError`.
    if (services.current?.validate()) contacts.current?.validateForm();
    else scroll.showServices();
  };

  const onEditting = () => {
    const submit = () => send(submitNormalEdit);
    dispatch(
      checkEditBookingType({
        // A major edit gets `submit` as the popup's action, so it is sent only after consent; a
        // minor one runs it at once.
        onHandleMajor: () => dispatch(openConfirmMajorPopup(submit)),
        onHandleMinor: submit,
      }),
    );
  };

  const stopAt = (showBlock: () => void) => {
    trackStepThreeConfirm(isEdit, false);
    showBlock();
  };

  const onSubmit = (values: ContactFormValues) => {
    // Price validates to a string or undefined, so an empty result, or a ref that is not set,
    // stops here. The return keeps policies from being marked in the same press.
    if (!price.current?.validate()) return stopAt(scroll.showPrice);
    if (!policies.current?.validate()) return stopAt(scroll.showPolicies);
    if (!isEdit && !isLoggedUser(user)) return askToSignIn();
    // Has to come before sending, because `send` is handed an operation and no form values.
    dispatch(storeContacts(values));
    if (!isEdit) return send(onConfirmBooking);
    // Reached by edits alone; it reports that the form passed, before it is known whether the edit
    // is major.
    trackStepThreeConfirm(true, true);
    onEditting();
  };

  // Called for its marks only: the results are dropped, nothing scrolls and nothing is tracked.
  const onSubmitError = () => {
    price.current?.validate();
    policies.current?.validate();
  };

  return (
    <KeyboardAvoidingView behavior="padding">
      <HeaderBooking step={3} onBack={onBack} />
      <ScrollView
        ref={scrollRef}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        onContentSizeChange={scroll.measureContent}
        testID="sv_shipment_summary"
      >
        <View onLayout={(event) => scroll.measure('aboveServices', event)}>
          <CargoSummary step={3} />
          <Route />
        </View>
        <ServicesSection ref={services} />
        <ContactsSection ref={contacts} onConfirm={onSubmit} onSubmitError={onSubmitError} />
        <View onLayout={(event) => scroll.measure('fromPrice', event)} style={styles.closing}>
          <PriceSection ref={price} isSubmitting={false} />
          <PoliciesSection ref={policies} />
        </View>
      </ScrollView>
      <ConfirmBooking triggerFormValidate={triggerFormValidate} onBack={goBack} />
    </KeyboardAvoidingView>
  );
};

const styles = StyleSheet.create({ closing: { gap: 20, paddingBottom: 20 } });
