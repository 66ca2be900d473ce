import { onNetworkChange } from '@common/platform/network';
import { endError } from '@common/state/showLoading';
import { useAppDispatch } from '@common/state/store';
import type { AppThunk } from '@common/state/types';
import { useEffect, useEffectEvent, useState } from 'react';
import { useUser } from '../serverConfig/hooks';
import { useBookingCode, useBookingId, useBookingLoaded } from './hooks';
import { getBookingDetail } from './operations';
import { beginWork } from './operations/bookingThunks';
import { selectIsLoaded } from './selectors';

/** How long the spinner waits for a token or an id that the host has yet to hand over. */
const PATIENCE = 5000;

/** Tells whether the load has failed its booking. So has an answer without a status. */
const load: AppThunk<Promise<boolean>> = async (dispatch, getState) => {
  const { isOpen } = beginWork({ dispatch, getState });
  // It was about the try before this one: a guest's, who has signed in since.
  dispatch(endError);
  const outcome = await dispatch(getBookingDetail());
  if (!getBookingDetail.fulfilled.match(outcome)) return isOpen();
  return outcome.meta.isOpen && !selectIsLoaded(getState().maritime);
};

/**
 * Loads the open booking unless it is there already. After a failure the customer can ask again, and
 * the return of the network does.
 */
export const useLoadDetail = () => {
  const dispatch = useAppDispatch();
  const { access_token: token, isGuest } = useUser();
  const id = useBookingId();
  const number = useBookingCode();
  const isLoaded = useBookingLoaded();
  const [isError, setIsError] = useState(false);
  const [loads, setLoads] = useState(0);
  const [hasWaited, setHasWaited] = useState(false);

  const loadBookingDetail = async () => {
    setIsError(false);
    setLoads((count) => count + 1);
    if (await dispatch(load).finally(() => setLoads((count) => count - 1))) setIsError(true);
  };

  const isIdle = !isLoaded && loads === 0;
  useEffect(() => {
    if (!isIdle) return;
    const timer = setTimeout(() => setHasWaited(true), PATIENCE);
    return () => {
      clearTimeout(timer);
      setHasWaited(false);
    };
  }, [isIdle]);

  const loadIfMissing = useEffectEvent(() => {
    // A guest is refused, and asked to sign in.
    if ((id || number) && (token || isGuest) && !isLoaded) loadBookingDetail();
  });
  useEffect(() => loadIfMissing(), [token, isGuest, id, number]);

  const retry = useEffectEvent(() => {
    if (isError && loads === 0) loadIfMissing();
  });
  useEffect(() => onNetworkChange((isConnected) => isConnected && retry()), []);

  return { isError: isError || hasWaited, loadBookingDetail };
};
