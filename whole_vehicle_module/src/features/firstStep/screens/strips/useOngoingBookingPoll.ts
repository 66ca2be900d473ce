import { getStore, useAppSelector } from '@common/state/store';
import { createLatest } from '@common/state/underWay';
import { now } from '@common/utils/now';
import { useAppChange } from '@common/utils/useAppChange';
import { getCustomerEarliestBooking } from '@vehicle/features/createBooking/services/loadServices';
import { useEffect, useState } from 'react';

const PERIOD = 60_000;

/** Asks again a minute after each answer. A failure ends it until something asks anew. */
const createPoll = () => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let dueAt = 0;
  const latest = createLatest();

  const arm = (delay = PERIOD) => {
    clearTimeout(timer);
    timer = setTimeout(ask, delay);
    dueAt = now() + delay;
  };
  const ask = async () => {
    const isCurrent = latest.begin();
    const outcome = await getStore().dispatch(getCustomerEarliestBooking());
    // An answer may come when the screen is long gone.
    if (isCurrent() && getCustomerEarliestBooking.fulfilled.match(outcome)) arm();
  };
  return {
    ask,
    resume: () => arm(Math.max(dueAt - now(), 0)),
    stop: () => {
      latest.cancel();
      clearTimeout(timer);
    },
  };
};

/** Keeps the booking that is under way up to date, while the screen is open. */
export const useOngoingBookingPoll = (isWanted: boolean) => {
  const [poll] = useState(() => (isWanted ? createPoll() : undefined));
  const userId = useAppSelector(({ user }) => user.id);
  const companyId = useAppSelector(({ user }) => user.company?.id);
  // Another one after each sign-in: an expired session was refused.
  const token = useAppSelector(({ user }) => user.access_token);

  useEffect(() => {
    poll?.ask();
  }, [userId, companyId, token]);
  useAppChange({ onActiveCallback: () => poll?.resume() });
  useEffect(() => () => poll?.stop(), []);
};
