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

/** Whether an edit waits for its payment. Until then nothing of it holds. */
export const getIsEditFlow = ({ booking }: VehicleState) => isDue(booking.quotePayment);

/** The payment whose news changes the booking. */
export const getWatchedPayment = (vehicle: VehicleState) =>
  getPaymentOf(vehicle, getIsEditFlow(vehicle) ? 'edit' : 'booking');

const isPastTipping = oneOf<FtlStatus>(
  'driver_accept_booking',
  'delivery_in_progress',
  'delivery_completed',
  'canceled',
  'cancelled',
  'canceled_rebook',
  'fleet_accept_booking',
  'completed',
  'in_progress',
);

/** Whether a tip can't be paid any more. */
export const getIsTipOver = ({ booking }: VehicleState) => isPastTipping(booking.detail?.status);

/** The host tells of an edit whose payment has yet to be loaded. */
const isEditAnnounced = ({ app, booking }: VehicleState) =>
  !booking.quotePayment &&
  (booking.needPayMore || app.navigationEditFlowIOS?.action === 'needPayMore');

/** What a payment screen serves when nobody has said what it is opened for. */
export const getDuePurpose = (vehicle: VehicleState): PaymentPurpose => {
  if (getIsEditFlow(vehicle)) return 'edit';
  if (!isPaid(vehicle.booking.payment)) return 'booking';
  if (isDue(vehicle.vendorTipping.tipping_payment) && !getIsTipOver(vehicle)) return 'tip';
  return isEditAnnounced(vehicle) ? 'edit' : 'booking';
};
