/*
 * Gives components their view of the driver lists, the search flag and a driver's live presence.
 */
import { useListen } from '@common/realtime/useListen';
import { useAppSelector } from '@common/state/store';
import type { Id } from '@common/state/types';
import { useState } from 'react';
import { selectDrivers } from './driverSlice';
import type { ListName } from './types';

export const useDriverList = <Name extends ListName>(name: Name) =>
  useAppSelector((state) => selectDrivers(state)[name]);

export const useIsSearching = () => useAppSelector((state) => selectDrivers(state).isSearching);

/** Undefined until the driver's node has answered. One that can't be read counts as offline. */
export const useIsOnline = (id: Id, isAsked: boolean) => {
  const [isOnline, setOnline] = useState<boolean>();
  // While isAsked is false, useListen gets false in place of a path. A node that is null or lacks
  // the flag gives false, not undefined.
  useListen<{ online?: boolean | null }>(
    isAsked && ['drivers', id],
    (node) => setOnline(node?.online === true),
    () => setOnline(false),
  );
  return isOnline;
};
