import { listen, nodeOf, type RealtimePath } from '@common/realtime/listen';
import { useAppDispatch } from '@common/state/store';
import { createTryAgain } from '@common/state/tryAgain';
import type { AppDispatch, AppThunk } from '@common/state/types';
import { isBpUser } from '@maritime/core/utils';
import { useEffect, useEffectEvent } from 'react';
import { useUser } from '../serverConfig/hooks';
import { useBookingId } from './hooks';
import { getBookingDetail } from './operations';
import { selectIsLoaded } from './selectors';

/** The event is written before the service can answer with the change. */
const RELOAD_DELAY = 3000;

/**
 * The first news usually tells what has just been loaded, but that may be older, as when a push of
 * the change has opened the booking. So it is read once more, and a failure is not worth a word.
 */
const reload =
  (isFirst: boolean, isRepeated: boolean): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (isFirst && !selectIsLoaded(getState().maritime)) return false;
    const { meta } = await dispatch(getBookingDetail({ isRepeated: isRepeated || isFirst }));
    return meta.requestStatus === 'fulfilled' || ('isRefused' in meta && meta.isRefused === true);
  };

type Listener = { node?: string; screens: number; end: () => void };

/** The module's one listener, however many of its screens show the booking. */
let slot: Listener | undefined;

const attach = (path: RealtimePath, dispatch: AppDispatch): Listener => {
  let isFirst = true;
  let isEnded = false;
  const tryAgain = createTryAgain();
  const follow = (isFirstNews: boolean) =>
    tryAgain(
      (isRepeated) => dispatch(reload(isFirstNews, isRepeated)),
      () => !isEnded,
    );
  const stop = listen(path, () => {
    setTimeout(follow, RELOAD_DELAY, isFirst);
    isFirst = false;
  });
  const end = () => {
    isEnded = true;
    stop();
  };
  return { node: nodeOf(path), screens: 0, end };
};

const share = (path: RealtimePath, dispatch: AppDispatch) => {
  if (!slot || slot.node !== nodeOf(path)) {
    slot?.end();
    slot = attach(path, dispatch);
  }
  const listener = slot;
  listener.screens += 1;
  return () => {
    listener.screens -= 1;
    if (listener.screens > 0) return;
    listener.end();
    if (slot === listener) slot = undefined;
  };
};

/** Reloads the open booking after every change that the service tells of. */
export const useListenBookingEvent = () => {
  const dispatch = useAppDispatch();
  const user = useUser();
  const id = useBookingId();
  const token = user?.access_token;
  const owner = isBpUser(user) ? ['companies', user?.company?.id] : ['customers', user?.id];
  const path = ['lcl_bookings', ...owner, id, 'events'];
  const node = nodeOf(path);

  const follow = useEffectEvent(() => share(path, dispatch));
  useEffect(() => (node && token ? follow() : undefined), [node, token]);
};
