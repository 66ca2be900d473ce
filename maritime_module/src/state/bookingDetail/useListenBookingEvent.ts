import { listen, nodeOf, type RealtimePath } from '@common/realtime/listen';
import { useAppDispatch } from '@common/state/store';
import type { AppDispatch } from '@common/state/types';
import { isBpUser } from '@maritime/core/utils';
import { useEffect, useEffectEvent } from 'react';
import { useUser } from '../serverConfig/hooks';
import { useBookingId } from './hooks';
import { getBookingDetail } from './operations';

/** The event is written before the service can answer with the change. */
const RELOAD_DELAY = 3000;

type Listener = { node?: string; screens: number; end: () => void };

/** The module's one listener, however many of its screens show the booking. */
let slot: Listener | undefined;

const attach = (path: RealtimePath, dispatch: AppDispatch): Listener => {
  let isFirst = true;
  const end = listen(path, () => {
    // The first news tells what has just been loaded.
    if (!isFirst) setTimeout(() => dispatch(getBookingDetail()), RELOAD_DELAY);
    isFirst = false;
  });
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
