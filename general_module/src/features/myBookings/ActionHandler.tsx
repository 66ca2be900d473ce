import { openRoute } from '@common/navigation/navigation';
import { Modules, VEHICLE_SCREENS } from '@common/navigation/routes';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import type { AppThunk } from '@common/state/types';
import { forceOpenReimbursementAction, selectForcedReimbursementId } from '@general/core/appSlice';
import { useEffect } from 'react';

/** Takes the request from the state first: My bookings can be open twice, and only one may act. */
const openRequestedReview: AppThunk = (dispatch, getState) => {
  const bookingId = selectForcedReimbursementId(getState());
  if (!bookingId) return;
  dispatch(forceOpenReimbursementAction({ bookingID: null }));
  openRoute(Modules.WHOLE_VEHICLE_MODULE, {
    stack: VEHICLE_SCREENS.REVIEW_REIMBURSEMENT_SCREEN,
    booking: { bookingId, isInbound: false, isEditFlow: false },
  });
};

/** Opens the review of reimbursements that the host's driver chat has asked for. */
export const ActionHandler = () => {
  const dispatch = useAppDispatch();
  const bookingId = useAppSelector(selectForcedReimbursementId);
  useEffect(() => {
    dispatch(openRequestedReview);
  }, [dispatch, bookingId]);
  return null;
};
