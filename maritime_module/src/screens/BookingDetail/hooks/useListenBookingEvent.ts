import { listen, nodeOf, type RealtimePath } from '@common/realtime/listen';
import { useAppDispatch } from '@common/state/store';
import { isBpUser } from '@maritime/core/utils';
import { useBookingId } from '@maritime/state/bookingDetail/hooks';
import { getBookingDetail } from '@maritime/state/bookingDetail/operations';
import { useUser } from '@maritime/state/serverConfig/hooks';
import { useEffect, useEffectEvent } from 'react';

/** The event is written before the service can answer with the change. */
const RELOAD_DELAY = 3000;

type Listener = { node?: string; screens: number; end: () => void };

/** The module's one listener, however many of its screens show the booking. */
let slot: Listener | undefined;

const attach = (path: RealtimePath, onChange: () => void): Listener => {
  let isFirst = true;
  const end = listen(path, () => {
    if (!isFirst) onChange();
    isFirst = false;
  });
  return { node: nodeOf(path), screens: 0, end };
};

const share = (path: RealtimePath, onChange: () => void) => {
  if (!slot || slot.node !== nodeOf(path)) {
    slot?.end();
    slot = attach(path, onChange);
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

  const follow = useEffectEvent(() =>
    share(path, () => setTimeout(() => dispatch(getBookingDetail()), RELOAD_DELAY)),
  );
  useEffect(() => (node && token ? follow() : undefined), [node, token]);
};
