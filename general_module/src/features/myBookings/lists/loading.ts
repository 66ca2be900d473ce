import { useAppSelector } from '@common/state/store';
import { selectUser } from '@general/core/hooks';
import { useEffect, useEffectEvent, useRef } from 'react';
import { PER_PAGE } from '../state/api';
import type { BookingListState } from '../state/slice';

const useIsSignedIn = () => useAppSelector((state) => Boolean(selectUser(state).id));

/**
 * Loads again what was emptied under an open screen: by a forced reload, another account, or a
 * second copy of the screen that has closed. After a sign-out it would only bring up the sign-in.
 */
export const useReloadWhenCleared = (isCleared: boolean, load: () => void) => {
  const isWanted = useIsSignedIn() && isCleared;
  const wasWanted = useRef(isWanted);
  const reload = useEffectEvent(load);
  useEffect(() => {
    if (isWanted && !wasWanted.current) reload();
    wasWanted.current = isWanted;
  }, [isWanted]);
};

/**
 * A list's `onEndReached`. The list tells of its end once for each length, so this goes on by itself
 * past a page of which no card is shown, and until the cards can fill the screen.
 */
export const usePaging = (held: BookingListState, loadPage: (nextPage: string) => void) => {
  const { nextPage, requestId } = held;
  const count = held.list?.length ?? 0;
  const countBefore = useRef<number>(undefined);
  const onLoadMore = () => {
    if (nextPage && !requestId) loadPage(nextPage);
  };
  const goOn = useEffectEvent(() => {
    if (count === countBefore.current || count < PER_PAGE) onLoadMore();
    countBefore.current = count;
  });
  useEffect(() => goOn(), [nextPage]);
  return onLoadMore;
};
