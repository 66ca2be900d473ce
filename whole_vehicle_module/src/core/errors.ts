import { failureWords, NO_NETWORK } from '@common/api/replies';
import { beginAtHome } from '@common/navigation/home';
import { fullViewScreenAction } from '@common/state/actions';
import { getStore } from '@common/state/store';
import type { ApiError, AppDispatch } from '@common/state/types';
import { isQuelvantropeApp } from '@common/utils/application';
import { translate } from '@vehicle/translate';
import { openLayer } from './appSlice';
import { LAYER_NAME } from './layerNames';
import { checkNetworkToShowPopup } from './network';

export const ERROR_CODE = { NETWORK_ERROR: NO_NETWORK } as const;

/** For code outside the screens. */
export const storeDispatch = ((action: Parameters<AppDispatch>[0]) =>
  getStore().dispatch(action)) as AppDispatch;

/** The brand's word in texts. */
export const quelvantropeOrKarvellon = () => (isQuelvantropeApp() ? 'Quelvantrope' : 'Karvellon');

/** Shows a failure over every screen. */
export const showError = (error?: Pick<ApiError, 'message'> | string | null, fallback = '') => {
  const message = typeof error === 'string' ? error : error?.message;
  return storeDispatch(fullViewScreenAction.showError(message || fallback));
};

export const navigateToCreateNewBooking = () => beginAtHome();

const showMaintenance = () =>
  storeDispatch(
    openLayer({
      name: LAYER_NAME.SERVER_MAINTENANCE,
      childProps: { message: translate('weWillBackOnlineInAFewMinutes') },
      modalProps: { turnOnAnimated: false },
    }),
  );

/** Shows what a failed server call means for the customer. */
export const handleError = (status?: number, message?: string) => {
  switch (status) {
    case 403:
      return void navigateToCreateNewBooking();
    case ERROR_CODE.NETWORK_ERROR:
      return;
    case 500:
      return void showError(translate('textErrorSomethingWentWrong'));
    case 503:
      return void showMaintenance();
  }
  if (typeof message !== 'string' || message.toLowerCase() === 'network error') return;
  if (message) showError(failureWords({ message }));
};

/** On the first step there is nowhere to go back to, and no message is worth more than another. */
export const handleErrorFirstStep = (status?: number) => {
  if (status === ERROR_CODE.NETWORK_ERROR) return;
  if (status === 503) showMaintenance();
  else showError(translate('textErrorSomethingWentWrong'));
};

/** Offers to try again, when the network is still away. */
export const handleNetworkError = (status: number | undefined, retry: () => void) => {
  if (status === ERROR_CODE.NETWORK_ERROR) void checkNetworkToShowPopup(() => retry());
};
