import { isPaymentFailed } from '@common/booking/statusGroups';
import { getIsTippingPayment } from '@vehicle/booking/hooks/payment';
import type { VehicleState } from '@vehicle/booking/state/getters';

export type PaymentPurpose = 'booking' | 'edit' | 'tip';

export const getPaymentPurpose = (vehicle: VehicleState): PaymentPurpose => {
  if (getIsTippingPayment(vehicle)) return 'tip';
  return vehicle.booking.isEditFlow ? 'edit' : 'booking';
};

export const getShownPayment = (vehicle: VehicleState) =>
  getIsTippingPayment(vehicle)
    ? vehicle.vendorTipping.tipping_payment
    : (vehicle.booking.quotePayment ?? vehicle.booking.payment);

const LONG_AGO = 1;

/**
 * In seconds. An account that the server has closed early must not go on inviting a transfer. The
 * booking's own deadline is past when an edit is paid, and would close its payment at once.
 */
export const getPaymentExpiry = (vehicle: VehicleState) => {
  const payment = getShownPayment(vehicle);
  return isPaymentFailed(payment?.status) ? LONG_AGO : payment?.expired_at;
};

export const getQuotePayment = ({ booking }: VehicleState) => booking.quotePayment;

export const getInstructions = ({ booking }: VehicleState) => booking.instructionVA;

export const getReimbursementTotal = ({ booking }: VehicleState) =>
  booking.summaryReimbursement?.total;
