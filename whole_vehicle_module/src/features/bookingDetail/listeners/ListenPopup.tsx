/*
 * Watches the booking and the tip payment while the detail is mounted, and renders nothing.
 * useBookingReaction holds in a ref what the customer has been told, compares each booking with
 * it, and opens popups for what differs. useTippingNavigation waits for the tip's payment status
 * to settle and then opens the payment or gives up.
 */
import { type FtlStatus, PAYMENT_STATUS_ENUM } from '@common/booking/enums';
import { isPaymentFailed, oneOf } from '@common/booking/statusGroups';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { useIsFocused, useNavigationState } from '@react-navigation/native';
import { useBooking } from '@vehicle/booking/hooks/fields';
import { useIsPayBy2c2p, useTippingPaymentStatus } from '@vehicle/booking/hooks/payment';
import { ROOT_STACK } from '@vehicle/booking/routes';
import { fetchVendorTippingSetting } from '@vehicle/booking/state/loads';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { openChangeConfirmPopup } from '@vehicle/features/cancellation/changes';
import { endLoading } from '@vehicle/features/createBooking/confirm/endings';
import { openPayment } from '@vehicle/features/payment/openPayment';
import { updateTouchAddTip } from '@vehicle/features/vendorTipping/actions';
import { useEffect, useRef } from 'react';
import { selectIsEditToTell, selectTouchAddTip } from '../selectors';
import { openDriverAssigned } from './popups';
import { reactToStatus } from './statusReaction';

const isAccepted = oneOf<FtlStatus>(
  'driver_accept_booking',
  'delivery_in_progress',
  'fleet_accept_booking',
);
const showsDriver = oneOf(ROOT_STACK.BOOKING_DETAIL_SCREEN, ROOT_STACK.LIVE_MAP_SCREEN);

/**
 * The fields whose change counts as news. Without a booking they are all undefined.
 */
const knownOf = (booking: VehicleBookingRecord | null) => ({
  status: booking?.status,
  driverId: booking?.driver?.id,
  fleetId: booking?.fleet_partner?.id,
  answer: booking?.driver_accept_changed_request,
});

/** What was there at the start is no news. What changes under another screen is, on return. */
const useBookingReaction = () => {
  const dispatch = useAppDispatch();
  const booking = useBooking();
  const isFocused = useIsFocused();
  const isEditToTell = useAppSelector(selectIsEditToTell);
  const routes = useNavigationState((state) => state.routes);
  // useRef keeps the value of the first render and ignores the later ones, so this is the
  // baseline; from then on the code below moves it forward.
  const known = useRef(knownOf(booking));

  const checkDriver = () => {
    const driverId = booking?.driver?.id;
    const fleetId = booking?.fleet_partner?.id;
    const before = known.current;
    // An id that disappears is no news; one that appears or changes is.
    const isNew =
      (driverId && driverId !== before.driverId) || (fleetId && fleetId !== before.fleetId);
    // Leaves before the ref is updated. A driver who appears ahead of an accepted status therefore
    // stays new, and is announced once the status follows.
    if (!isNew || !isAccepted(booking?.status)) return;
    known.current = { ...before, driverId, fleetId };
    // True, for a replacement, when a driver or a fleet was known before.
    dispatch(openDriverAssigned(Boolean(before.driverId || before.fleetId)));
  };

  useEffect(() => {
    if (!booking) return;
    // Comes before the focus check, because the live map may lie on top of the detail and should
    // show this popup as well.
    if (showsDriver(routes.at(-1)?.name)) checkDriver();
    // Returning here leaves the known status and answer as they were, so the difference is still
    // there when focus comes back.
    if (!isFocused) return;
    // Must be read before the ref is overwritten below, or no move would ever be seen. The same
    // goes for the earlier answer passed to openChangeConfirmPopup.
    const hasMoved = booking.status !== known.current.status;
    const { status, driver_accept_changed_request: answer } = booking;
    dispatch(openChangeConfirmPopup(booking, known.current.answer));
    known.current = { ...known.current, status, answer };
    if (hasMoved) dispatch(reactToStatus(booking));
  }, [booking, isFocused, isEditToTell]);
};

/** Leads to the payment of a tip that the customer has just added, once it can be paid. */
const useTippingNavigation = () => {
  const dispatch = useAppDispatch();
  const hasAddedTip = useAppSelector(selectTouchAddTip);
  const status = useTippingPaymentStatus();
  const isPaidByCard = useIsPayBy2c2p();

  useEffect(() => {
    // The flag limits this to a tip just added; a payment status left from earlier opens nothing.
    if (!hasAddedTip) return;
    if (status === PAYMENT_STATUS_ENUM.virtual_account_created) {
      dispatch(fetchVendorTippingSetting({}));
      dispatch(openPayment('tip', 600));
    } else if (status === PAYMENT_STATUS_ENUM.presigned && isPaidByCard) {
      dispatch(openPayment('tip', 300));
    } else if (!isPaymentFailed(status)) {
      // Neither payable nor failed: the flag stays up, and the next status is examined again. A
      // failed payment passes this test and goes on to the cleanup below without opening a
      // payment.
      return;
    }
    dispatch(endLoading);
    // Lowering the flag ends the wait, so further status changes don't open the payment a second
    // time.
    dispatch(updateTouchAddTip(false));
  }, [hasAddedTip, status]);
};

export const ListenPopup = () => {
  useBookingReaction();
  useTippingNavigation();
  return null;
};
