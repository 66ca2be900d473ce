import { openRoute, openRoutes, pushRoute, type RootParams } from '@common/navigation/navigation';
import { Modules, VEHICLE_SCREENS } from '@common/navigation/routes';
import type { AppThunk, Id } from '@common/state/types';
import { forceOpenReimbursementAction, selectForcedReimbursementId } from '@general/core/appSlice';

const VAN = Modules.WHOLE_VEHICLE_MODULE;

export const vanBooking = (bookingId: Id, isInbound = false) => ({
  bookingId,
  isInbound,
  isEditFlow: false,
});

/** On top, also where another booking lies below My bookings: Back has to lead here again. */
export const openVan = (params: RootParams[typeof VAN]) => {
  const open = openRoutes().at(-1) === VAN ? openRoute : pushRoute;
  open(VAN, params);
};

/** Takes the request from the state first: My bookings can be open twice, and only one may act. */
export const openRequestedReview: AppThunk = (dispatch, getState) => {
  const bookingId = selectForcedReimbursementId(getState());
  if (!bookingId) return;
  dispatch(forceOpenReimbursementAction({ bookingID: null }));
  openVan({ stack: VEHICLE_SCREENS.REVIEW_REIMBURSEMENT_SCREEN, booking: vanBooking(bookingId) });
};
