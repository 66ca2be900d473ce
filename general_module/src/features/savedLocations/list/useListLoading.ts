import { useIsScreenShown } from '@common/navigation/useIsScreenShown';
import { useAppDispatch } from '@common/state/store';
import { createLatest } from '@common/state/underWay';
import { delay } from '@common/utils/delay';
import { useUser } from '@general/core/hooks';
import { useEffect, useRef, useState } from 'react';
import { useAskedList } from '../hooks';
import { listKeyOf } from '../locationsSlice';
import { fetchMyLocation } from '../operations';
import type { ListRequest } from '../types';

const SPINNER_TAIL = 200;

/** Keeps the held list the one that the screen shows. */
export const useListLoading = (request: ListRequest) => {
  const dispatch = useAppDispatch();
  const isShown = useIsScreenShown();
  const isSignedIn = Boolean(useUser().id);
  const isHeld = useAskedList() === listKeyOf(request);
  const [isWaiting, setWaiting] = useState(true);
  const [latest] = useState(createLatest);
  const isOpening = useRef(true);

  const load = async () => {
    const isCurrent = latest.begin();
    setWaiting(true);
    await dispatch(fetchMyLocation(request));
    await delay(SPINNER_TAIL);
    if (isCurrent()) setWaiting(false);
  };

  // A second list, opened over this one, loads its own accounts and clears them when it closes.
  const isDue = isShown && isSignedIn && !isHeld;
  useEffect(() => {
    if (isDue || isOpening.current) load();
    isOpening.current = false;
  }, [isDue]);

  return { isWaiting, load: () => void load() };
};
