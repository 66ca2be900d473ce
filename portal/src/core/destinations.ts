/*
 * Opens the booking screens of other modules from the front page. Each function names a module for
 * `openRoute` and passes parameters that pick the screen within it.
 */
import { MY_BOOKING_TAB } from '@common/booking/enums';
import { openRoute } from '@common/navigation/navigation';
import {
  CREATE_STACK,
  MARITIME_STACK,
  Modules,
  MY_BOOKING_STACK,
  VEHICLE_SCREENS,
} from '@common/navigation/routes';
import type { Id } from '@common/state/types';
import { MOENGAGE_EVT } from './constants';
import { PortalHostBridge } from './PortalHostBridge';

export const openVehicleBooking = () =>
  openRoute(Modules.CREATION_STACK, { stack: CREATE_STACK.FIRST_STEP_SCREEN });

export const openSeaBooking = () =>
  openRoute(Modules.MARITIME_MODULE, { stack: MARITIME_STACK.BOOKING_STEP_1 });

export const openMyBookings = () =>
  openRoute(Modules.GENERAL_MODULE, {
    stack: MY_BOOKING_STACK.MY_BOOKINGS_SCREEN,
    tabSelected: MY_BOOKING_TAB.ON_GOING,
  });

/**
 * The parameters differ from those for sea freight below: `stack` stands at the top level and the
 * identifier is `bookingId`, not `booking_id`.
 */
export const navigateToFTL = (bookingId: Id) =>
  openRoute(Modules.WHOLE_VEHICLE_MODULE, {
    booking: { bookingId, isInbound: false, isEditFlow: false },
    stack: VEHICLE_SCREENS.BOOKING_DETAIL_SCREEN,
  });

/**
 * Records the selection itself, before the screen opens, which `navigateToFTL` leaves to its
 * caller.
 */
export const navigateToLCL = (booking_id: Id, vesk_number?: string | null) => {
  PortalHostBridge.trackMoengageEvent(MOENGAGE_EVT.SELECT_BOOKING_ON_RECENT_BOOKINGS_FRONT_PAGE);
  openRoute(Modules.MARITIME_MODULE, {
    navigationConfig: {
      stack: MARITIME_STACK.BOOKING_DETAIL,
      navigationFromModule: Modules.PORTAL_MODULE,
    },
    booking: { vesk_number, booking_id },
  });
};
