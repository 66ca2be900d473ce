import { fullViewScreenAction } from './actions';
import type { AppThunk } from './types';

/** Takes the loading view down. What has taken its place stays. */
export const endLoading: AppThunk = (dispatch, getState) => {
  if (getState().setting.fullScreenLayout.viewModalName === 'LOADING') {
    dispatch(fullViewScreenAction.hideAppLoading());
  }
};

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
