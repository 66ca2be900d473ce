import { useIsScreenShown } from '@common/navigation/useIsScreenShown';
import { useAppSelector } from '@common/state/store';
import type { ApiError } from '@common/state/types';
import { Toast } from '@common/ui/Toast';
import { useAppChange } from '@common/utils/useAppChange';
import { selectUser } from '@general/core/hooks';
import { translate } from '@general/translate';
import { isRejectedWithValue, type UnknownAction } from '@reduxjs/toolkit';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { PER_PAGE } from '../state/api';
import { useMyBookings } from '../state/selectors';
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

/** Runs when the customer comes back to the screen, also from outside the application. */
export const useReturn = (run: () => void) => {
  const isShown = useIsScreenShown();
  const [visits, setVisits] = useState(0);
  useAppChange({ onActiveCallback: () => setVisits((count) => count + 1) });
  const isFirst = useRef(true);
  // An answer from before the change would bring the old tag back.
  const isTagChanging = useMyBookings((state) => Object.keys(state.changingTags).length > 0);
  const onReturn = useEffectEvent(() => {
    if (!isTagChanging) run();
  });
  useEffect(() => {
    if (isShown && !isFirst.current) onReturn();
    isFirst.current = false;
  }, [isShown, visits]);
};

/** A 401 asks for the sign-in instead. */
const needsWords = (outcome?: UnknownAction) =>
  isRejectedWithValue(outcome) && (outcome.payload as ApiError).status !== 401;

/** For loads whose failure changes nothing on the screen. */
export const tellIfFailed = async (...loads: (Promise<UnknownAction> | undefined)[]) => {
  if ((await Promise.all(loads)).some(needsWords)) Toast.show(translate('somethingWentWrong'));
};

/**
 * A list's `onEndReached`. The list tells of its end once for each length, so this goes on by itself
 * where an answer may have left the length as it was: a reload, a page of which no card is shown,
 * or too few cards to fill the screen.
 */
export const usePaging = (held: BookingListState, loadPage: (nextPage: string) => void) => {
  const { nextPage, requestId, failed } = held;
  const count = held.list?.length ?? 0;
  const countAtEnd = useRef<number>(undefined);
  const onLoadMore = () => {
    countAtEnd.current = count;
    if (nextPage && !requestId) loadPage(nextPage);
  };
  const goOn = useEffectEvent(onLoadMore);
  useEffect(() => {
    if (countAtEnd.current === undefined) return;
    if (!failed && (countAtEnd.current === count || count < PER_PAGE)) goOn();
    else countAtEnd.current = undefined;
  }, [count, requestId, failed]);
  return onLoadMore;
};
