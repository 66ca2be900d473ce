// The online payments of the open booking. The state holds one record for each purpose: whatever is
// shown, said or done about a payment follows from its own record.
import { type FtlStatus, PAYMENT_STATUS_ENUM } from '@common/booking/enums';
import { isPaymentFailed, oneOf } from '@common/booking/statusGroups';
import type { VehicleState } from './state/getters';
import type { BookingPaymentRecord } from './state/types';

export type PaymentPurpose = 'booking' | 'edit' | 'tip';

type Payment = BookingPaymentRecord | null | undefined;

export const getPaymentOf = ({ booking, vendorTipping }: VehicleState, purpose: PaymentPurpose) => {
  const payments: Record<PaymentPurpose, Payment> = {
    booking: booking.payment,
    edit: booking.quotePayment,
    tip: vendorTipping.tipping_payment,
  };
  return payments[purpose];
};

export const isPaid = (payment: Payment) => payment?.status === PAYMENT_STATUS_ENUM.paid;

/** Neither paid nor lost. */
export const isDue = (payment: Payment) =>
  Boolean(payment?.id) && !isPaid(payment) && !isPaymentFailed(payment?.status);

/** There is neither an account nor a card page yet. An edit may be only quoted. */
export const isUnsigned = (payment: Payment, purpose: PaymentPurpose) =>
  payment?.status === PAYMENT_STATUS_ENUM.created ||
  (payment?.status === PAYMENT_STATUS_ENUM.initiated && purpose !== 'edit');

/** Whether an edit waits for its payment. Until then nothing of it holds. */
export const getIsEditFlow = ({ booking }: VehicleState) => isDue(booking.quotePayment);

/** The payment whose news changes the booking. */
export const getWatchedPayment = (vehicle: VehicleState) =>
  getPaymentOf(vehicle, getIsEditFlow(vehicle) ? 'edit' : 'booking');

const isPastPaying = oneOf<FtlStatus>(
  'locating_driver_timeout',
  'locating_timeout',
  'assigning_driver_timeout',
  'driver_declined_booking',
  'fleet_timeout',
  'canceled',
  'cancelled',
  'completed',
  'delivery_completed',
  'undeliverable',
  'cancel_to_edit',
  'canceled_rebook',
  'failed',
);
/** A tip is for a driver who has yet to be found. An edit may still be paid when he has set off. */
const isPastTipping = oneOf<FtlStatus>(
  'driver_accept_booking',
  'fleet_accept_booking',
  'delivery_in_progress',
  'in_progress',
);

/** Whether nothing can be paid any more, whatever the payment's own record says. */
export const getIsPayingOver = ({ booking }: VehicleState, purpose?: PaymentPurpose) => {
  const status = booking.detail?.status;
  return isPastPaying(status) || (purpose === 'tip' && isPastTipping(status));
};

/** By the host's word, or as an edit has just been submitted. Its payment may have yet to be loaded. */
export const getIsEditToPay = (vehicle: VehicleState) => {
  const { app, booking } = vehicle;
  const isTold = booking.needPayMore || app.navigationEditFlowIOS?.action === 'needPayMore';
  return getIsEditFlow(vehicle) || (isTold && !booking.quotePayment);
};
