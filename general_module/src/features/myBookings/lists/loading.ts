import { useAppSelector } from '@common/state/store';
import type { ApiError } from '@common/state/types';
import { Toast } from '@common/ui/Toast';
import { selectUser } from '@general/core/hooks';
import { translate } from '@general/translate';
import { isRejectedWithValue, type UnknownAction } from '@reduxjs/toolkit';
import { useEffect, useEffectEvent, useRef } from 'react';
import type { BookingListState } from '../state/slice';

export const useIsSignedIn = () => useAppSelector((state) => Boolean(selectUser(state).id));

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

/** For a load whose failure changes nothing on the screen. A 401 asks for the sign-in instead. */
export const tellIfFailed = async (load: Promise<UnknownAction>) => {
  const outcome = await load;
  if (isRejectedWithValue(outcome) && (outcome.payload as ApiError).status !== 401)
    Toast.show(translate('somethingWentWrong'));
};

/**
 * A list's `onEndReached`. The list tells of its end once for each length, so this goes on by itself
 * where an answer has left the length as it was: a reload, or a page of which no card is shown.
 */
export const usePaging = (held: BookingListState, loadPage: (nextPage: string) => void) => {
  const { nextPage, requestId, failed } = held;
  const count = held.list?.length;
  const countAtEnd = useRef<number>(undefined);
  const onLoadMore = () => {
    countAtEnd.current = count;
    if (nextPage && !requestId) loadPage(nextPage);
  };
  const goOn = useEffectEvent(onLoadMore);
  useEffect(() => {
    if (failed || countAtEnd.current !== count) countAtEnd.current = undefined;
    else if (count !== undefined) goOn();
  }, [count, requestId, failed]);
  return onLoadMore;
};
