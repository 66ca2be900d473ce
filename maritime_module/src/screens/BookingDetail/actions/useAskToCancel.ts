import { useAppDispatch } from '@common/state/store';
import type { AppThunk } from '@common/state/types';
import { endLoading, openLoading, showError } from '@maritime/core/fullScreen';
import { LAYER_NAME } from '@maritime/core/layers';
import { openLayer } from '@maritime/state/app/appSlice';
import { fetchCancelReasonsLCL } from '@maritime/state/serverConfig/operations';
import { selectCancelReasons } from '@maritime/state/serverConfig/selectors';
import { useState } from 'react';

/** The confirmation opens at once, and the reasons load behind it. */
const confirmThenShowReasons =
  (show: () => void, hide: () => void): AppThunk =>
  (dispatch, getState) => {
    let isLoading = true;
    const load = dispatch(fetchCancelReasonsLCL({ cb: hide })).finally(() => {
      isLoading = false;
    });

    const onOpenReason = async () => {
      if (isLoading) {
        dispatch(openLoading());
        const outcome = await load;
        dispatch(endLoading());
        // The load has told of its failure.
        if (fetchCancelReasonsLCL.rejected.match(outcome)) return;
      }
      if (selectCancelReasons(getState().maritime)) show();
      else dispatch(showError('Cannot get reasons'));
    };

    dispatch(
      openLayer({
        name: LAYER_NAME.CANCEL_CONFIRMATION,
        childProps: { onOpenReason },
        modalProps: {},
      }),
    );
  };

export const useAskToCancel = () => {
  const dispatch = useAppDispatch();
  const [isReasonVisible, setReasonVisible] = useState(false);
  const hideReasons = () => setReasonVisible(false);

  const askToCancel = () => {
    hideReasons();
    dispatch(confirmThenShowReasons(() => setReasonVisible(true), hideReasons));
  };

  return { askToCancel, isReasonVisible, hideReasons };
};
