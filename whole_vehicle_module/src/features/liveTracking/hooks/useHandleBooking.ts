/*
 * Decides after each change of booking or focus whether the customer may stay on the live map.
 * `getWayOut` names the destination from the booking alone, and the effect in `useHandleBooking`
 * acts on it by looking at the navigation stack. If there is no way out, the customer stays, and a
 * change of carrier may be announced. A map without focus never navigates forward; it only removes
 * itself from under the detail.
 */
import { FTL_STATUS } from '@common/booking/enums';
import { isStatusCancelled } from '@common/booking/statusGroups';
import { useAppNavigation } from '@common/navigation/navigation';
import { VEHICLE_SCREENS } from '@common/navigation/routes';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { CommonActions, useIsFocused, useNavigation } from '@react-navigation/native';
import { useIsStackReady } from '@vehicle/booking/hooks/useIsStackReady';
import type { TrackingScreens } from '@vehicle/booking/routes';
import { laterForBooking } from '@vehicle/booking/state/timers';
import { getMyCurrentDestinationLocation, isOpenForRecipient } from '@vehicle/booking/stops';
import { openLayer } from '@vehicle/core/appSlice';
import { USER_ROLE } from '@vehicle/core/enums';
import { navigateToCreateNewBooking } from '@vehicle/core/errors';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { useEffect, useRef } from 'react';
import { getDirectionSagaAction } from '../mapWatcher';
import { BACKDROP } from '../popups/backdrop';
import { selectPreDriverId } from '../selectors';

const { BOOKING_DETAIL_SCREEN, LIVE_MAP_SCREEN } = VEHICLE_SCREENS;

/**
 * The driver goes before the fleet. An empty result means that nobody carries the booking, which
 * `getWayOut` treats as a reason to leave.
 */
const getCarrierId = ({ driver, fleet_partner }: VehicleBookingRecord) =>
  String(driver?.id || fleet_partner?.id || '');

/** A driver who only gives the booking back is replaced, and the customer need not book anew. */
const isCanceledByOthers = ({ status, canceled_by_customer }: VehicleBookingRecord) =>
  status === FTL_STATUS.canceled && !canceled_by_customer;

/** Where the customer belongs once the map has nothing more to show them. */
const getWayOut = (booking: VehicleBookingRecord) => {
  const { status, isInbound, locations } = booking;
  // Drivers may serve the last stop before the others.
  const isDelivered = locations?.at(-1)?.has_signature && !locations.some(isOpenForRecipient);
  // This check must come first: a delivered booking without a carrier would otherwise fall to the
  // next one and lead to the detail even where a new booking is due.
  if (isDelivered || status === FTL_STATUS.delivery_completed) {
    return isInbound || booking.need_confirmation ? 'detail' : 'newBooking';
  }
  if (isStatusCancelled(status) || !getCarrierId(booking)) return 'detail';
  if (!isInbound) return;
  if (!booking.recipient_dropoffs?.length) return 'newBooking';
  // A sender is never counted as served here, and so stays on the map until one of the checks
  // above applies.
  const isServed =
    booking.userRole !== USER_ROLE.SENDER && !getMyCurrentDestinationLocation(booking);
  return isServed ? 'detail' : undefined;
};

/** Leads away from the map when the booking has ended, and tells of a new driver. */
export const useHandleBooking = (booking: VehicleBookingRecord) => {
  const dispatch = useAppDispatch();
  const { navigate, replace } = useAppNavigation<TrackingScreens>();
  const stack = useNavigation();
  const isFocused = useIsFocused();
  const preDriverId = useAppSelector(selectPreDriverId);
  const announcedId = useRef('');
  const isStackReady = useIsStackReady();

  // Gives -1 for a screen that is not in the stack, so places can be compared without a separate
  // check.
  const placeOf = (screen: string) =>
    stack.getState()?.routes.findIndex(({ name }) => name === screen) ?? -1;

  const leaveStack = () =>
    stack.dispatch((state) => {
      // The index must be set anew, since the removal shortens the list: of three routes with the
      // map in the middle two remain, and the last has index 1.
      const routes = state.routes.filter(({ name }) => name !== LIVE_MAP_SCREEN);
      return CommonActions.reset({ ...state, routes, index: routes.length - 1 });
    });

  const announceNewDriver = () => {
    const id = getCarrierId(booking);
    // Without an earlier driver this is the first one, not a replacement.
    if (booking.isInbound || !preDriverId || preDriverId === id) return;
    if (announcedId.current === id) return;
    if (placeOf(BOOKING_DETAIL_SCREEN) >= 0) return;
    // Remembered in a ref, because the effect runs again with each new booking object and would
    // open the layer repeatedly.
    announcedId.current = id;
    dispatch(
      openLayer({
        name: LAYER_NAME.NEW_DRIVER_ASSIGNED,
        modalProps: { ...BACKDROP, allowCollapse: false },
        childProps: { booking },
      }),
    );
  };

  // A map that leads to the detail must not stay under it: back would lead there again, for ever.
  useEffect(() => {
    if (!isStackReady) return;
    const wayOut = getWayOut(booking);
    if (!isFocused) {
      // With the map at 1 and the detail at 2 the map lies underneath. A missing detail gives -1
      // and never passes.
      const isUnderDetail = placeOf(BOOKING_DETAIL_SCREEN) > placeOf(LIVE_MAP_SCREEN);
      if (isUnderDetail && wayOut && wayOut !== 'newBooking') leaveStack();
      return;
    }
    if (!wayOut) {
      if (booking.isInbound) dispatch(getDirectionSagaAction());
      return announceNewDriver();
    }
    if (wayOut === 'newBooking') return navigateToCreateNewBooking();

    // `replace` puts the detail where the map was, so back does not return to the map. If
    // `navigate` leaves the map below the detail, the unfocused run above removes it.
    if (placeOf(BOOKING_DETAIL_SCREEN) < 0) replace(BOOKING_DETAIL_SCREEN);
    else navigate(BOOKING_DETAIL_SCREEN);
    if (!isCanceledByOthers(booking)) return;
    const modalProps = { allowCollapse: false };
    laterForBooking(
      () => dispatch(openLayer({ name: LAYER_NAME.CANCELED_BOOKING, modalProps })),
      300,
    );
  }, [booking, isFocused, isStackReady]);
};
