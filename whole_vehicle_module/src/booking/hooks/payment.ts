// How the open booking and its tip are paid.
import type { FtlStatus } from '@common/booking/enums';
import { isPaymentExpired, oneOf } from '@common/booking/statusGroups';
import { TIPPING_STATUS } from '@vehicle/core/enums';
import { getIsEditFlow, isDue, isPaid } from '../payments';
import type { VehicleState } from '../state/getters';
import { isBookingPayByOnlinePayment, isUsedCash } from '../stops';
import { useFromBooking, useIsBpBooking } from './fields';
import { useVehicleSelector } from './store';

/**
 * Undefined until a payment record is there, so callers have to allow for no status at all.
 */
export const usePaymentStatus = () => useVehicleSelector(({ booking }) => booking.payment?.status);

export const useIsPaymentExpired = () =>
  useVehicleSelector(({ booking }) =>
    isPaymentExpired(booking.detail?.status, booking.payment?.status),
  );

export const useIsOnlinePaymentMethod = () => useFromBooking(isBookingPayByOnlinePayment);

/**
 * Takes the whole vehicle state, so that other selectors can call it inside their own, as
 * useGoToBookingDetail does. A missing detail or method gives false.
 */
export const getIsPayBy2c2p = ({ booking }: VehicleState) =>
  Boolean(booking.detail?.payment_method_for_non_bp?.includes('payment_2c2p'));
export const useIsPayBy2c2p = () => useVehicleSelector(getIsPayBy2c2p);

/** Whether nothing is handed to the driver. */
export const useIsPayByCreditCard = () => {
  const isBusiness = useIsBpBooking();
  const hasTotal = useFromBooking(isUsedCash);
  // Both hooks above have run by now. Called behind the `||`, the second would be skipped for
  // business bookings, and React needs the same hooks on each render.
  return isBusiness || !hasTotal;
};

export const useTippingPaymentStatus = () =>
  useVehicleSelector(({ vendorTipping }) => vendorTipping.tipping_payment?.status);
export const useCheckIsPaymentTippingPaid = () =>
  useVehicleSelector(({ vendorTipping }) => isPaid(vendorTipping.tipping_payment));
/**
 * A tip without a record or an id is not unpaid, and neither is one whose payment has failed.
 */
export const useHaveUnpaidTipping = () =>
  useVehicleSelector(({ vendorTipping }) => isDue(vendorTipping.tipping_payment));

const isTippingStatus = oneOf<FtlStatus>(...TIPPING_STATUS);

const getIsAllowTipping = (vehicle: VehicleState) => {
  const { booking, vendorTipping } = vehicle;
  const { detail, paymentSetting } = booking;
  // These hold for every way of paying, so they come before the payment method is looked at.
  if (!detail || !vendorTipping.vendor_tipping_setting || !isTippingStatus(detail.status)) {
    return false;
  }
  // Without an online payment there is no `paid_at` to wait for, and the checks below are skipped.
  if (!isBookingPayByOnlinePayment(detail)) return true;
  // An edit that waits for its payment holds the tip back. Settings that are not there do not, as
  // undefined differs from 'inactive'.
  return (
    Boolean(detail.paid_at) &&
    !getIsEditFlow(vehicle) &&
    paymentSetting?.settings?.status !== 'inactive'
  );
};
export const useGetIsAllowTipping = () => useVehicleSelector(getIsAllowTipping);

export const useIsHasTippedAtLeastOnce = () =>
  useVehicleSelector(({ vendorTipping }) => Boolean(vendorTipping.vendor_tipping_amount));
