import { listen, nodeOf, type RealtimePath, watchDelay } from '@common/realtime/listen';
import { useAppDispatch } from '@common/state/store';
import { createTryAgain } from '@common/state/tryAgain';
import type { AppThunk } from '@common/state/types';
import { isBpUser } from '@maritime/core/utils';
import { useEffect, useEffectEvent } from 'react';
import { useUser } from '../serverConfig/hooks';
import { useBookingId } from './hooks';
import { getBookingDetail } from './operations';

/** The event is written before the service can answer with the change. */
const RELOAD_DELAY = 3000;

/** Tells whether the booking could be read, or is refused. `isRepeated` after a failure. */
type Reload = (isRepeated: boolean) => Promise<boolean>;
type Listener = { node?: string; screens: number; end: () => void };

/** The module's one listener, however many of its screens show the booking. */
let slot: Listener | undefined;

const attach = (path: RealtimePath, reload: Reload): Listener => {
  let isFirst = true;
  let isEnded = false;
  const tryAgain = createTryAgain();
  const follow = () => tryAgain(reload, () => !isEnded);
  const isLate = watchDelay();
  const stop = listen(path, () => {
    if (!isFirst || isLate()) setTimeout(follow, RELOAD_DELAY);
    isFirst = false;
  });
  const end = () => {
    isEnded = true;
    stop();
  };
  return { node: nodeOf(path), screens: 0, end };
};

const share = (path: RealtimePath, reload: Reload) => {
  if (!slot || slot.node !== nodeOf(path)) {
    slot?.end();
    slot = attach(path, reload);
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

const reload =
  (isRepeated: boolean): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const { meta } = await dispatch(getBookingDetail({ isRepeated }));
    return meta.requestStatus === 'fulfilled' || ('isRefused' in meta && meta.isRefused === true);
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

  const follow = useEffectEvent(() => share(path, (isRepeated) => dispatch(reload(isRepeated))));
  useEffect(() => (node && token ? follow() : undefined), [node, token]);
};
