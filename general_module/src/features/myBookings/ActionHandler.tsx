import { useAppDispatch, useAppSelector } from '@common/state/store';
import { selectForcedReimbursementId } from '@general/core/appSlice';
import { useEffect } from 'react';
import { openRequestedReview } from './openVan';

/** Opens the review of reimbursements that the host's driver chat has asked for. */
export const ActionHandler = () => {
  const dispatch = useAppDispatch();
  const bookingId = useAppSelector(selectForcedReimbursementId);
  useEffect(() => {
    dispatch(openRequestedReview);
  }, [dispatch, bookingId]);
  return null;
};
