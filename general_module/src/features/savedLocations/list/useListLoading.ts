import { useIsScreenShown } from '@common/navigation/useIsScreenShown';
import { useAppDispatch } from '@common/state/store';
import { createLatest } from '@common/state/underWay';
import { delay } from '@common/utils/delay';
import { useUser } from '@general/core/hooks';
import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { useAskedList, useHasFailed, useLocation } from '../hooks';
import { listKeyOf } from '../locationsSlice';
import { fetchMyLocation, tellFailure } from '../operations';
import type { ListRequest } from '../types';

const SPINNER_TAIL = 200;

/** Keeps the held list the one that the screen shows. */
export const useListLoading = (request: ListRequest) => {
  const dispatch = useAppDispatch();
  const screen = useNavigation();
  const isShown = useIsScreenShown();
  const customerId = useUser().id;
  const heldKey = useAskedList();
  const hasFailed = useHasFailed();
  const hasRows = useLocation().length > 0;
  const [isWaiting, setWaiting] = useState(true);
  const [latest] = useState(createLatest);
  const loadedFor = useRef<{ customerId: typeof customerId }>(undefined);

  const load = async () => {
    const isCurrent = latest.begin();
    setWaiting(true);
    const outcome = await dispatch(fetchMyLocation(request));
    // An empty list says so itself, in its own place.
    if (hasRows && isCurrent() && screen.isFocused()) dispatch(tellFailure(outcome));
    await delay(SPINNER_TAIL);
    if (isCurrent()) setWaiting(false);
  };

  // A second list, opened over this one, loads its own accounts and clears them when it closes.
  const isHeld = heldKey === listKeyOf(request);
  useEffect(() => {
    const last = loadedFor.current;
    const isOther = !isHeld || hasFailed || last?.customerId !== customerId;
    const isDue = !last || (isShown && customerId && isOther);
    if (!isDue) return;
    loadedFor.current = { customerId };
    load();
  }, [isShown, isHeld, customerId]);

  return { isWaiting, load: () => void load() };
};
