import { fullViewScreenAction } from '@common/state/actions';
import { endLoading as endAppLoading } from '@common/state/showLoading';

// Loading and error share the app's one full-screen slot: each takes the other's place.

export const openLoading = () => fullViewScreenAction.showAppLoading();

/** Closes an error, too: never call it after `showError`. */
export const hideLoading = () => fullViewScreenAction.hideAppLoading();

/** For the end of a wait, during which an error may have taken the loading view's place. */
export const endLoading = () => endAppLoading;

/** A text, or a failure's own message, or else the fallback. */
export const failureText = (error: unknown, fallback = '') => {
  const message =
    typeof error === 'string' ? error : (error as { message?: unknown } | null)?.message;
  return (typeof message === 'string' && message) || fallback;
};

export const showError = (error: unknown, fallback?: string) =>
  fullViewScreenAction.showError(failureText(error, fallback));
