import { useAppDispatch } from '@common/state/store';
import type { AppThunk } from '@common/state/types';
import { HEADER_STATUS } from '@maritime/core/constants';
import { showError } from '@maritime/core/fullScreen';
import { LAYER_NAME } from '@maritime/core/layers';
import { openLayer } from '@maritime/state/app/appSlice';
import { getHeaderStatusId } from '@maritime/state/bookingDetail/selectors';
import { useSelector } from '@maritime/state/hooks';
import { fetchCancelReasonsLCL } from '@maritime/state/serverConfig/operations';
import { selectCancelReasons } from '@maritime/state/serverConfig/selectors';
import { useEffect, useEffectEvent, useState } from 'react';

const tellNotCancelled: AppThunk = (dispatch, getState) => {
  if (getHeaderStatusId(getState().maritime) === HEADER_STATUS.CANCELED) return;
  dispatch(showError('Cannot cancel booking'));
};

/** The confirmation opens at once. The reasons load behind it, and show when both are there. */
export const useAskToCancel = () => {
  const dispatch = useAppDispatch();
  const hasReasons = Boolean(useSelector(selectCancelReasons));
  const [isReasonVisible, setReasonVisible] = useState(false);
  const hideReasons = () => setReasonVisible(false);

  // Who has confirmed, and leaves before the reasons have come, would take it for cancelled.
  const leave = useEffectEvent(() => {
    if (isReasonVisible) dispatch(tellNotCancelled);
  });
  useEffect(() => () => leave(), []);

  const askToCancel = () => {
    // Set by an earlier press that never got any, an empty list would cancel before the question.
    hideReasons();
    let hasFailed = false;
    const cb = () => {
      hasFailed = true;
      hideReasons();
    };
    dispatch(fetchCancelReasonsLCL({ cb }));
    const onOpenReason = () => {
      setReasonVisible(true);
      // Without a list, the confirmed cancellation would come to nothing without a word.
      if (hasFailed && !hasReasons) dispatch(fetchCancelReasonsLCL({ cb }));
    };
    const request = { name: LAYER_NAME.CANCEL_CONFIRMATION, childProps: { onOpenReason } };
    dispatch(openLayer({ ...request, modalProps: {} }));
  };

  return { askToCancel, isReasonVisible, hideReasons };
};
