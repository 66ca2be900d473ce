/*
 * Gives components their view of the store, so that they needn't know the shape of the state. All
 * but the last two hooks read the location slice; those two read the server settings and the
 * navigation slice. A missing failure flag counts as false, and a missing ID as not selected, even
 * while nothing is chosen and selectedId is null too.
 */
import { useAppSelector } from '@common/state/store';
import type { Id } from '@common/state/types';
import { useGeneralSelector } from '@general/core/hooks';
import { selectNavigation } from '@general/core/navigationSlice';
import { useState } from 'react';

export const useLoading = () => useGeneralSelector(({ location }) => location.loading);
export const useHasFailed = () => useGeneralSelector(({ location }) => !!location.hasFailed);
export const useLocation = () => useGeneralSelector(({ location }) => location.data);
export const useSelectedLocationId = () =>
  useGeneralSelector(({ location }) => location.selectedId);
export const useCopy = () => useGeneralSelector(({ location }) => location.isCopying);
export const useSelectedCopyIds = () =>
  useGeneralSelector(({ location }) => location.selectedCopyIds);
export const useAddressFromNative = () =>
  useGeneralSelector(({ location }) => location.addressFromNative);
export const useProduct = () => useGeneralSelector(({ location }) => location.tracking.product);
export const useAskedList = () => useGeneralSelector(({ location }) => location.asked?.key);

/** Chosen, or in copy mode ticked. */
export const useIsSelected = (id?: Id | null) =>
  useGeneralSelector(
    ({ location: { isCopying, selectedCopyIds, selectedId } }) =>
      id != null && (isCopying ? selectedCopyIds.includes(id) : selectedId === id),
  );

export const useServerConfig = () => useAppSelector(({ setting }) => setting.serverConfig);

/** Who opened the module, and on which screen. Kept: the picker can open the module once more. */
export const useOpener = () => {
  const { options, stack } = useAppSelector(selectNavigation);
  // useState takes its initial value on the first render alone, so later changes in the navigation
  // slice don't alter what this component gets.
  return useState({ navigateFrom: options.navigateFrom, stack })[0];
};
