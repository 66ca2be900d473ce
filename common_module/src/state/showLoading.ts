import { fullViewScreenAction, toggleFullScreenView } from './actions';
import type { AppThunk, FullScreenViewName } from './types';

const end =
  (view: FullScreenViewName): AppThunk =>
  (dispatch, getState) => {
    if (getState().setting.fullScreenLayout.viewModalName === view) {
      dispatch(toggleFullScreenView({ name: '' }));
    }
  };

/** Takes the loading view down. What has taken its place stays. */
export const endLoading = end('LOADING');

/** Takes an error down that no longer holds. */
export const endError = end('ERROR');

/** Gives the function that hides it, unless an error or another's loading has taken its place. */
export const showLoading: AppThunk<() => void> = (dispatch, getState) => {
  dispatch(fullViewScreenAction.showAppLoading());
  const own = getState().setting.fullScreenLayout;
  return () => {
    if (getState().setting.fullScreenLayout === own) {
      dispatch(fullViewScreenAction.hideAppLoading());
    }
  };
};
