import { isOnline, onNetworkChange } from '@common/platform/network';
import { listen, nodeOf, type RealtimePath } from '@common/realtime/listen';
import { useAppDispatch } from '@common/state/store';
import { useAppChange } from '@common/utils/useAppChange';
import { isBpUser } from '@maritime/core/utils';
import { useEffect, useEffectEvent } from 'react';
import { useUser } from '../serverConfig/hooks';
import { useBookingId } from './hooks';
import { getBookingDetail } from './operations';

/** The event is written before the service can answer with the change. */
const RELOAD_DELAY = 3000;

/** Tells whether the booking could be read. */
type Reload = () => Promise<boolean>;
type Listener = { node?: string; screens: number; end: () => void; catchUp: () => void };

/** The module's one listener, however many of its screens show the booking. */
let slot: Listener | undefined;

const attach = (path: RealtimePath, reload: Reload): Listener => {
  let isFirst = true;
  let isBehind = false;
  const follow = async () => {
    isBehind = false;
    isBehind = !(await reload());
  };
  const end = listen(path, () => {
    if (!isFirst) setTimeout(follow, RELOAD_DELAY);
    isFirst = false;
  });
  return { node: nodeOf(path), screens: 0, end, catchUp: () => void (isBehind && follow()) };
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

/** A change that could not be read is told of only once. Without a network it would fail aloud. */
const catchUp = async () => {
  if (await isOnline()) slot?.catchUp();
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

  const follow = useEffectEvent(() =>
    share(path, async () => getBookingDetail.fulfilled.match(await dispatch(getBookingDetail()))),
  );
  useEffect(() => (node && token ? follow() : undefined), [node, token]);

  useEffect(() => onNetworkChange(catchUp), []);
  useAppChange({ onActiveCallback: catchUp });
};
