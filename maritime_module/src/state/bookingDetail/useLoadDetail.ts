/*
 * Starts the load of the booking when its id, its code or the token changes, and hands out the
 * same load so that a screen can repeat it.
 */
import { useAppDispatch } from '@common/state/store';
import { useEffect, useEffectEvent, useState } from 'react';
import { useUser } from '../serverConfig/hooks';
import { useBookingCode, useBookingId, useBookingLoaded } from './hooks';
import { getBookingDetail } from './operations';

/** Loads the open booking, unless it is there already or nobody is signed in. */
export const useLoadDetail = () => {
  const dispatch = useAppDispatch();
  const { access_token: token } = useUser();
  const id = useBookingId();
  const number = useBookingCode();
  const isLoaded = useBookingLoaded();
  const [isError, setIsError] = useState(false);

  const loadBookingDetail = async () => {
    const outcome = await dispatch(getBookingDetail());
    // A dispatched async thunk resolves even when it fails, so the outcome has to be matched; a
    // try/catch would not notice the failure.
    if (getBookingDetail.rejected.match(outcome)) setIsError(true);
  };

  const loadIfMissing = useEffectEvent(() => {
    if ((id || number) && token && !isLoaded) loadBookingDetail();
  });
  // isLoaded is read when the effect runs but doesn't trigger it, so a change of that flag alone
  // starts no load.
  useEffect(() => loadIfMissing(), [token, id, number]);

  return { isError, loadBookingDetail };
};
