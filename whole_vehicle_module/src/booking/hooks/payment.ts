// How the open booking and its tip are paid.
import { type FtlStatus, PAYMENT_STATUS_ENUM } from '@common/booking/enums';
import { isPaymentFailed, oneOf } from '@common/booking/statusGroups';
import { useIsBpUser } from '@common/state/business';
import { TIPPING_STATUS } from '@vehicle/core/enums';
import type { VehicleState } from '../state/getters';
import { isBookingPayByOnlinePayment, isUsedCash } from '../stops';
import { useFromBooking } from './fields';
import { useVehicleSelector } from './store';

const { paid } = PAYMENT_STATUS_ENUM;

export const usePaymentStatus = () => useVehicleSelector(({ booking }) => booking.payment?.status);

export const useIsOnlinePaymentMethod = () => useFromBooking(isBookingPayByOnlinePayment);

export const getIsPayBy2c2p = ({ booking }: VehicleState) =>
  Boolean(booking.detail?.payment_method_for_non_bp?.includes('payment_2c2p'));
export const useIsPayBy2c2p = () => useVehicleSelector(getIsPayBy2c2p);

/** Whether nothing is handed to the driver. */
export const useIsPayByCreditCard = () => {
  const isBusiness = useIsBpUser();
  const hasTotal = useFromBooking(isUsedCash);
  return isBusiness || !hasTotal;
};

const isBookingPaid = ({ booking }: VehicleState) =>
  !booking.quotePayment && booking.payment?.status === paid;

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

/**
 * Whether the payment screens serve the tip. They load an edit's payment themselves: until they have,
 * an earlier tip must not be taken for it.
 */
export const getIsTippingPayment = (vehicle: VehicleState) =>
  isBookingPaid(vehicle) &&
  !isPastTipping(vehicle.booking.detail?.status) &&
  Boolean(vehicle.vendorTipping.tipping_payment) &&
  (!vehicle.booking.isEditFlow || getHasUnpaidTipping(vehicle));
export const useCheckIsTippingPayment = () => useVehicleSelector(getIsTippingPayment);

const getTipStatus = ({ vendorTipping }: VehicleState) => vendorTipping.tipping_payment?.status;
export const useTippingPaymentStatus = () => useVehicleSelector(getTipStatus);
export const useCheckIsPaymentTippingPaid = () => useTippingPaymentStatus() === paid;

const getIsPaid = (vehicle: VehicleState) =>
  getIsTippingPayment(vehicle) ? getTipStatus(vehicle) === paid : isBookingPaid(vehicle);
export const useCheckIsPaid = () => useVehicleSelector(getIsPaid);

const getHasUnpaidTipping = ({ vendorTipping: { tipping_payment: tip } }: VehicleState) =>
  Boolean(tip?.id) && tip?.status !== paid && !isPaymentFailed(tip?.status);
export const useHaveUnpaidTipping = () => useVehicleSelector(getHasUnpaidTipping);

const isTippingStatus = oneOf<FtlStatus>(...TIPPING_STATUS);

const getIsAllowTipping = ({ booking, vendorTipping }: VehicleState) => {
  const { detail, quotePayment, paymentSetting } = booking;
  if (!detail || !vendorTipping.vendor_tipping_setting || !isTippingStatus(detail.status)) {
    return false;
  }
  if (!isBookingPayByOnlinePayment(detail)) return true;
  return (
    Boolean(detail.paid_at) && !quotePayment && paymentSetting?.settings?.status !== 'inactive'
  );
};
export const useGetIsAllowTipping = () => useVehicleSelector(getIsAllowTipping);

export const useIsHasTippedAtLeastOnce = () =>
  useVehicleSelector(({ vendorTipping }) => Boolean(vendorTipping.vendor_tipping_amount));
