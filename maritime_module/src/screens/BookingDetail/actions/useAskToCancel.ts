import { useAppDispatch } from '@common/state/store';
import { LAYER_NAME } from '@maritime/core/layers';
import { openLayer } from '@maritime/state/app/appSlice';
import { fetchCancelReasonsLCL } from '@maritime/state/serverConfig/operations';
import { useState } from 'react';

/** The confirmation opens at once. The reasons load behind it, and show when both are there. */
export const useAskToCancel = () => {
  const dispatch = useAppDispatch();
  const [isReasonVisible, setReasonVisible] = useState(false);
  const hideReasons = () => setReasonVisible(false);

  const askToCancel = () => {
    // Set by an earlier press that never got any, an empty list would cancel before the question.
    hideReasons();
    dispatch(fetchCancelReasonsLCL({ cb: hideReasons }));
    const onOpenReason = () => setReasonVisible(true);
    const request = { name: LAYER_NAME.CANCEL_CONFIRMATION, childProps: { onOpenReason } };
    dispatch(openLayer({ ...request, modalProps: {} }));
  };

  return { askToCancel, isReasonVisible, hideReasons };
};
