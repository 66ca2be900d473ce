import { PAYMENT_STATUS_ENUM } from '@common/booking/enums';
import type { ApiError, AppThunk } from '@common/state/types';
import { Toast } from '@common/ui/Toast';
import { checkIsCancelToEdit } from '@vehicle/booking/price/statusGroups';
import { describeFailure, isDropped } from '@vehicle/booking/state/failures';
import { fetchCustomerQuotePayment } from '@vehicle/booking/state/paymentLoads';
import type { BookingPaymentRecord } from '@vehicle/booking/state/types';
import { openLayer } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { prepareDataToEditThunk } from '@vehicle/features/createBooking/again/bookingAgain';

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

  const load = () => dispatch(fetchCustomerQuotePayment()).unwrap();
  try {
    const isPending = waitsToBePaid(await load().catch(load));
    ask(isPending ? LAYER_NAME.PENDING_EDIT_PAYMENT : LAYER_NAME.EDIT_BOOKING);
  } catch (error) {
    // A further edit would replace one that may be waiting to be paid.
    if (!isDropped(error)) Toast.show(describeFailure(error as ApiError));
  }
};
