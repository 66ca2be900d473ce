import { useIsScreenShown } from '@common/navigation/useIsScreenShown';
import { useAppDispatch } from '@common/state/store';
import type { AppThunk } from '@common/state/types';
import { useEffect, useLayoutEffect, useState } from 'react';
import { insertFilter, setDefaultTab } from './state/slice';
import type { MyBookingsFilter } from './types';

type Copy = { putAside?: { defaultTab: number; filter?: MyBookingsFilter } };

let copies: Copy[] = [];

const enter =
  (copy: Copy): AppThunk =>
  (dispatch, getState) => {
    const below = copies.at(-1);
    copies = [...copies, copy];
    if (!below) return;
    const { defaultTab, filter } = getState().general.myBookings;
    below.putAside ??= { defaultTab, filter };
    if (filter) dispatch(insertFilter(null));
  };

const takeBack =
  (copy: Copy): AppThunk =>
  (dispatch) => {
    if (!copy.putAside) return;
    const { defaultTab, filter } = copy.putAside;
    copy.putAside = undefined;
    dispatch(setDefaultTab(defaultTab));
    if (filter) dispatch(insertFilter(filter));
  };

/**
 * The module can be open twice, and the state has one tab and one search. A new copy starts without
 * those of the one below, which gets them back when it is seen again.
 */
export const useOwnLists = () => {
  const dispatch = useAppDispatch();
  const isShown = useIsScreenShown();
  const [copy] = useState<Copy>({});
  // Before the new copy sets its tab.
  useLayoutEffect(() => {
    dispatch(enter(copy));
    return () => {
      copies = copies.filter((other) => other !== copy);
    };
  }, [dispatch, copy]);
  useEffect(() => {
    if (isShown) dispatch(takeBack(copy));
  }, [dispatch, copy, isShown]);
};
