import { globalVariableService } from '@common/state/globalVariables';
import type { Id } from '@common/state/types';
import { type RootRouteState, resetRoutes } from './navigation';
import { CREATE_STACK } from './routes';

/** Starts a new booking from an earlier one. Going back leads to the front page, if it is on. */
export const duplicateFTLBooking = (bookingId: Id) => {
  const creation: RootRouteState = {
    name: 'creation_stack',
    params: { duplicateBookingId: bookingId, stack: CREATE_STACK.FIRST_STEP_SCREEN },
  };
  if (globalVariableService.getIsTurnOnFP()) resetRoutes({ name: 'portal_module' }, creation);
  else resetRoutes(creation);
};
