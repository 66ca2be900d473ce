import { useIsScreenShown } from '@common/navigation/useIsScreenShown';
import { showLoading } from '@common/state/showLoading';
import type { AppDispatch } from '@common/state/types';
import { perStore } from '@common/state/underWay';
import once from 'lodash/once';
import { useEffect } from 'react';

const shown = perStore(() => ({ hide: () => {} }));

/** Keeps touches away while the customer waits. The screen calls `useOwnLoading`. */
export const whileLoading = async <Result>(dispatch: AppDispatch, work: () => Promise<Result>) => {
  shown().hide();
  const hide = once(dispatch(showLoading));
  shown().hide = hide;
  return work().finally(hide);
};

/** The phone's back button works under the layer, which must not cover the next screen. */
export const useOwnLoading = () => {
  const isShown = useIsScreenShown();
  useEffect(() => (isShown ? () => shown().hide() : undefined), [isShown]);
};
