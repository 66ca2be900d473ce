import { fullViewScreenAction } from './actions';
import type { AppThunk } from './types';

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
