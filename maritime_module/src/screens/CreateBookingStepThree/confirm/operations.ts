/*
 * Carries out the two submits of step three, a new booking and an edit, as thunks that reach the
 * page only through the Steps they are given. Each sends its request, pauses briefly between
 * visible changes, and looks again after a pause whether its page or booking is still the open one
 * before it moves the customer. When that check fails after a fulfilled request, the request
 * stands and only the showing is skipped.
 */
import type { AppThunk } from '@common/state/types';
import { Toast } from '@common/ui/Toast';
import { MOENGAGE_EVT } from '@maritime/core/analytics';
import { STATUS_ID } from '@maritime/core/constants';
import { endLoading, openLoading } from '@maritime/core/fullScreen';
import { MaritimeHostBridge } from '@maritime/core/MaritimeHostBridge';
import { delay } from '@maritime/core/utils';
import { resetLayer } from '@maritime/state/app/appSlice';
import { clearData, setBookingId } from '@maritime/state/bookingDetail/bookingDetailSlice';
import { editBookingAfterDriverAccept } from '@maritime/state/bookingDetail/operations';
import { confirmBooking } from '@maritime/state/createBooking/operations';
import { selectDraftBooking } from '@maritime/state/createBooking/selectors';
import { clearPaymentSession } from '@maritime/state/payment/paymentSlice';
import { openChangesConfirmed } from './popups';

const LEAVING_DELAY = 500;
const EDIT_DELAY = 200;
const POPUP_DELAY = 400;

/** In these the edit holds at once. In any other it waits for the driver. */
const SETTLED: unknown[] = [STATUS_ID.APPROVED, STATUS_ID.BOOKED, STATUS_ID.IN_PROGRESS];

/**
 * Called by onConfirmBooking before its early return, so a request that was not fulfilled is
 * reported too, with 'Can Proceed' false.
 */
export const trackStepThreeConfirm = (isEdit: boolean, canProceed: boolean) => {
  MaritimeHostBridge.trackMoengageEvent(
    isEdit ? MOENGAGE_EVT.CONFIRM_EDIT : MOENGAGE_EVT.CONFIRM_CREATE,
    { 'Can Proceed': canProceed },
  );
};

/** Signing in confirms nothing: the customer presses again. */
export const askToSignIn = () =>
  MaritimeHostBridge.showLoginPopup({
    onSuccess: () => {},
    onFailure: () => Toast.show('Error while login'),
  });

export type Steps = {
  /** False once a notification has swept the steps away: what it has opened then stays. */
  areOpen: () => boolean;
  showDetail: () => void;
};

export const onConfirmBooking =
  ({ areOpen, showDetail }: Steps): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // The form lets go of its draft as soon as that is a booking.
    const streamId = selectDraftBooking(getState().maritime)?.streamId;
    if (!streamId) return;
    dispatch(openLoading());
    const isConfirmed = confirmBooking.fulfilled.match(await dispatch(confirmBooking()));
    trackStepThreeConfirm(false, isConfirmed);
    if (!isConfirmed) return;

    if (areOpen()) {
      // Cleared before setBookingId, so the clearing comes ahead of the new id and not after it.
      dispatch(clearData());
      dispatch(clearPaymentSession());
      await delay(LEAVING_DELAY);
    }
    // Asked a second time because a notification may sweep the steps away during the 500 ms wait.
    if (areOpen()) {
      dispatch(setBookingId(streamId));
      showDetail();
    }
    dispatch(endLoading());
  };

export const submitNormalEdit =
  ({ areOpen, showDetail }: Steps): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const openBooking = () => getState().maritime.bookingDetail.id;
    const edited = openBooking();
    dispatch(resetLayer());
    await delay(EDIT_DELAY);
    // If another booking was opened in the first 200 ms, nothing is sent at all.
    if (openBooking() !== edited) return;

    const outcome = await dispatch(editBookingAfterDriverAccept());
    if (!editBookingAfterDriverAccept.fulfilled.match(outcome)) {
      console.log('The edit was not taken', outcome.payload);
      return;
    }
    await delay(EDIT_DELAY);
    if (openBooking() !== edited || !areOpen()) return;
    showDetail();

    // A payload without a status is not in the list, so the detail is shown without the popup.
    if (!SETTLED.includes(outcome.payload?.statusId)) return;
    await delay(POPUP_DELAY);
    // Only the booking is compared here, not areOpen: showDetail has already reset the navigation,
    // so step three may be gone. The popup comes at least 200 + 200 + 400 = 800 ms after the
    // submit, plus the time of the request.
    if (openBooking() === edited) dispatch(openChangesConfirmed());
  };
