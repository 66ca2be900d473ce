import { globalVariableService } from '@common/state/globalVariables';
import type { Id } from '@common/state/types';
import { type CreationStackParams, type RootRouteState, resetRoutes } from './navigation';
import { CREATE_STACK, Modules } from './routes';

/** The first screen: the front page, or the first step of a booking where that is off. */
export const homeRoute = () =>
  globalVariableService.getIsTurnOnFP() ? Modules.PORTAL_MODULE : Modules.CREATION_STACK;

/** Opens the first screen anew, and the others over it. */
export const beginAtHome = (...others: RootRouteState[]) => {
  const home: RootRouteState = { name: homeRoute() };
  resetRoutes(...(others[0]?.name === home.name ? others : [home, ...others]));
};

/** Leaves booking creation alone open. Going back leads to the front page, if it is on. */
export const resetToCreation = (params?: CreationStackParams) =>
  beginAtHome({ name: Modules.CREATION_STACK, params });

/** Starts a new booking from an earlier one. */
export const duplicateFTLBooking = (bookingId: Id) =>
  resetToCreation({ duplicateBookingId: bookingId, stack: CREATE_STACK.FIRST_STEP_SCREEN });
