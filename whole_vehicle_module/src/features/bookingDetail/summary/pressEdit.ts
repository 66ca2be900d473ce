/*
 * Decides what pressing edit leads to: a question in a popup, or straight on to preparing the
 * form. The checks run from cheap to costly, and only a booking that has been paid for waits for a
 * fetch of its quote.
 */
import { PAYMENT_STATUS_ENUM } from '@common/booking/enums';
import type { AppThunk } from '@common/state/types';
import { checkIsCancelToEdit } from '@vehicle/booking/price/statusGroups';
import { isDropped } from '@vehicle/booking/state/failures';
import { fetchCustomerQuotePayment } from '@vehicle/booking/state/paymentLoads';
import type { BookingPaymentRecord } from '@vehicle/booking/state/types';
import { openLayer } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { prepareDataToEditThunk } from '@vehicle/features/createBooking/again/bookingAgain';

/**
 * A presigned quote counts only when it also has a host; the other two statuses count by
 * themselves. A missing quote gives false.
 */
const waitsToBePaid = (quote?: BookingPaymentRecord | null) =>
  quote?.status === 'created' ||
  quote?.status === PAYMENT_STATUS_ENUM.virtual_account_created ||
  (quote?.status === PAYMENT_STATUS_ENUM.presigned && Boolean(quote.host));

/** Asks first when the edit would cancel the booking, or when money has been paid for it. */
export const pressEdit: AppThunk<Promise<unknown>> = async (dispatch, getState) => {
  const { detail, payment } = getState().vehicle.booking;
  const ask = (name: LAYER_NAME.EDIT_BOOKING | LAYER_NAME.PENDING_EDIT_PAYMENT) =>
    dispatch(openLayer({ name, modalProps: { allowCollapse: false } }));

  if (checkIsCancelToEdit(detail?.status)) return ask(LAYER_NAME.EDIT_BOOKING);
  if (!payment?.paid_at) return dispatch(prepareDataToEditThunk(false));

  const outcome = await dispatch(fetchCustomerQuotePayment());
  // A dropped outcome opens nothing. This must come before the check below, which would otherwise
  // treat it as a quote that is not pending and ask.
  if (isDropped(outcome.payload)) return;
  const isPending =
    fetchCustomerQuotePayment.fulfilled.match(outcome) && waitsToBePaid(outcome.payload);
  // A failed fetch also lands on EDIT_BOOKING, so the customer is still asked when the quote is
  // unknown.
  ask(isPending ? LAYER_NAME.PENDING_EDIT_PAYMENT : LAYER_NAME.EDIT_BOOKING);
};
