import { somethingWentWrong } from '@common/i18n/translate';
import { fullViewScreenAction } from '@common/state/actions';
import type { ApiError, AppDispatch } from '@common/state/types';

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
