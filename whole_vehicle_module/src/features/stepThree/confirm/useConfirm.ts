/*
 * Runs a press on Confirm through to the booking. `onConfirm` asks the contacts form to validate
 * itself; a complete form answers by calling `onSubmitForm`, which checks the account, stores the
 * contacts and starts the booking, with `afterBooking` as the way on. Refs hold back presses
 * during an account switch and repeated submits.
 */
import { crashReporter } from '@common/platform/crashReporter';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { switchAccount } from '@common/state/switchAccount';
import { useFirstPress } from '@common/utils/useFirstPress';
import { useIsFocused } from '@react-navigation/native';
import { matchTokenToUserThunk } from '@vehicle/features/createBooking/account/matchToken';
import { onConfirmBookingThunk } from '@vehicle/features/createBooking/confirm/confirmBooking';
import {
  type ContactsForm,
  updateLocationStepThreeThunk,
} from '@vehicle/features/createBooking/confirm/contactsForm';
import { useBackToClose } from '@vehicle/ui/useBackToClose';
import { type RefObject, useRef } from 'react';
import type { ContactsFormHandle } from '../contacts/ContactsForm';
import { afterBooking } from './afterBooking';

const QUIET_MS = 2000;
const TWICE = 'Press Confirm Booking Multiple Times';

/** The Confirm button. The contacts form answers it with `onSubmitForm`, if it is complete. */
export const useConfirm = (contacts: RefObject<ContactsFormHandle | null>) => {
  const dispatch = useAppDispatch();
  const press = useFirstPress(QUIET_MS);
  // Refs and not state: a second call in the same tick must already see the new value, and nothing
  // on the screen is drawn from it.
  const isSwitching = useRef(false);
  const isSubmitting = useRef(false);

  // The booking would go on without its screen, and leave behind a form that books it again.
  const isWaiting = useAppSelector(
    ({ setting }) => setting.fullScreenLayout.viewModalName === 'LOADING',
  );
  useBackToClose(useIsFocused() && isWaiting, () => {});

  const disableConfirm = (until: Promise<void>) => {
    isSwitching.current = true;
    // `finally` also runs when the promise is rejected, so a failed switch does not leave Confirm
    // dead.
    until.finally(() => {
      isSwitching.current = false;
    });
  };

  const submit = async (values: ContactsForm) => {
    const { isMatch, userId = 0 } = await dispatch(matchTokenToUserThunk);
    // The token belongs to another user than the app believes. The account is switched and nothing
    // is booked; the customer has to confirm again.
    if (!isMatch) return void dispatch(switchAccount(userId, 'FTL step 3'));
    // The contacts must be dispatched to the store before the booking thunk, which is given no
    // values of its own, just the follow-up.
    dispatch(updateLocationStepThreeThunk(values));
    dispatch(onConfirmBookingThunk((info) => dispatch(afterBooking(info))));
  };

  const onSubmitForm = (values: ContactsForm) => {
    // A submit that arrives while another is still running is reported and dropped.
    if (isSubmitting.current) return crashReporter.captureMessage(TWICE, TWICE);
    isSubmitting.current = true;
    submit(values).finally(() => {
      isSubmitting.current = false;
    });
  };

  const onConfirm = () =>
    press(() => {
      // Does nothing while the form is not mounted, as the ref is then null.
      if (!isSwitching.current) contacts.current?.validateForm();
    });

  return { onConfirm, onSubmitForm, disableConfirm };
};
