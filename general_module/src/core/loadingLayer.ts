import { useIsScreenShown } from '@common/navigation/useIsScreenShown';
import { showLoading } from '@common/state/showLoading';
import type { AppDispatch, AppThunk } from '@common/state/types';
import { perStore } from '@common/state/underWay';
import once from 'lodash/once';
import { useEffect } from 'react';
import { setAppLoading } from './appSlice';

/** Shows a layer, and gives what hides it. */
type Layer = AppThunk<() => void>;

/** Over the module's own screens; `showLoading` covers the whole app. */
export const showModuleLoading: Layer = (dispatch) => {
  dispatch(setAppLoading(true));
  return () => dispatch(setAppLoading(false));
};

const shown = perStore(() => ({ hide: () => {} }));

/** Keeps touches away while the customer waits. The screen calls `useOwnLoading`. */
export const whileLoading = async <Result>(
  dispatch: AppDispatch,
  work: () => Promise<Result>,
  layer: Layer = showLoading,
) => {
  shown().hide();
  const hide = once(dispatch(layer));
  shown().hide = hide;
  return work().finally(hide);
};

/** The phone's back button works under the layer, which must not cover the next screen. */
export const useOwnLoading = () => {
  const isShown = useIsScreenShown();
  useEffect(() => (isShown ? () => shown().hide() : undefined), [isShown]);
};
