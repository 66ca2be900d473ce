import { crashReporter } from '@common/platform/crashReporter';
import { fullViewScreenAction } from '@common/state/actions';
import { endLoading } from '@common/state/showLoading';
import type { ApiError, AppThunk, RootState } from '@common/state/types';
import { ERROR_CODE, quelvantropeOrKarvellon } from '@vehicle/core/errors';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { checkNetworkToShowPopup } from '@vehicle/core/network';
import { translate } from '@vehicle/translate';
import { ABANDONED } from '../state/createLoad';

export { endLoading };

export const showSomethingWentWrong = () =>
  fullViewScreenAction.showError(translate('textErrorSomethingWentWrong'));

export const showLostNetwork = () =>
  fullViewScreenAction.showError(
    translate('lostNetworkConnection', { value: quelvantropeOrKarvellon() }),
  );

export const reportApiError = (message: string) =>
  crashReporter.captureMessage(message, 'Api Call Error');

/** Whether the failure of a server call is on screen: its handling leads home, or opens a popup. */
const isTold = (state: RootState, status: number) =>
  Boolean(state.setting.fullScreenLayout.viewModalName) ||
  status === 403 ||
  state.vehicle.app.layerFullScreen.name === LAYER_NAME.SERVER_MAINTENANCE;

/**
 * What the customer has asked for has failed: a lost network offers `retry`. Operations show their
 * own failures; one that has shown nothing gets a word here.
 */
export const tellFailure =
  (error: unknown, retry?: () => void): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { status = 0 } = (error ?? {}) as ApiError;
    if (error === ABANDONED) return;
    if (status === ERROR_CODE.NETWORK_ERROR && retry) {
      const { isLostConnection } = await checkNetworkToShowPopup(() => retry());
      // Connected to something that leads nowhere, or the network is back already.
      if (!isLostConnection) dispatch(showLostNetwork());
    } else if (!isTold(getState(), status)) {
      dispatch(showSomethingWentWrong());
    }
  };

/** The same, for what has run behind the loading view: that goes first. */
export const endInFailure =
  (error: unknown, retry?: () => void): AppThunk<Promise<void>> =>
  (dispatch) => {
    dispatch(endLoading);
    return dispatch(tellFailure(error, retry));
  };
