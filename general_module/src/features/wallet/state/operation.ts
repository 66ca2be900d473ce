import { commonTranslate } from '@common/i18n/translate';
import { Modules } from '@common/navigation/routes';
import { fullViewScreenAction } from '@common/state/actions';
import { createLatest } from '@common/state/latest';
import type { ApiError, AppDispatch } from '@common/state/types';
import type { Tools } from '@general/core/operation';

export const somethingWentWrong = () =>
  commonTranslate(Modules.WHOLE_VEHICLE_MODULE, 'textErrorSomethingWentWrong');

/** What the customer is told of a failure. Nothing of a 401: the login screen speaks for it. */
export const failureText = ({ status = 0, message }: ApiError = {}) => {
  if (status === 401) return;
  // Only a refusal's message is written for customers.
  const isRefusal = status >= 400 && status < 500;
  return (isRefusal && message) || somethingWentWrong();
};

export const showFailure = (dispatch: AppDispatch, failure?: ApiError) => {
  const text = failureText(failure);
  if (text) dispatch(fullViewScreenAction.showError(text));
};

const latestLoading = createLatest();
let endLoading: (() => void) | undefined;

/** The loading layer shares its place with the dialogs: it takes away only itself. */
export const whileLoading = async <Result>(
  { dispatch, getState }: Omit<Tools, 'requestId'>,
  work: () => Promise<Result>,
) => {
  const isOwn = latestLoading.begin(
    () => getState().setting.fullScreenLayout.viewModalName === 'LOADING',
  );
  const end = () => {
    if (isOwn()) dispatch(fullViewScreenAction.hideAppLoading());
    if (endLoading === end) endLoading = undefined;
  };
  endLoading = end;
  dispatch(fullViewScreenAction.showAppLoading());
  try {
    return await work();
  } finally {
    if (endLoading === end) end();
  }
};

/** The phone's back button works under the layer, which must not cover the next screen. */
export const leaveLoading = () => endLoading?.();
