/*
 * Gives the booking hooks their access to the shared store. Selectors passed to useVehicleSelector
 * see just the vehicle slice, while useStoreSelector hands over the root state.
 */
import { useAppDispatch, useAppSelector } from '@common/state/store';
import type { RootState } from '@common/state/types';
import { shallowEqual } from 'react-redux';
import type { VehicleState } from '../state/getters';

/** `useVehicleSelector(getReferenceType)` */
export const useVehicleSelector = <Value>(
  select: (vehicle: VehicleState) => Value,
  isEqual?: (one: Value, other: Value) => boolean,
) => useAppSelector(({ vehicle }) => select(vehicle), isEqual);

/**
 * Pass `isShallow` when the selector builds a new object or array, which would otherwise differ on
 * every run.
 */
export const useStoreSelector = <Value>(select: (state: RootState) => Value, isShallow = false) =>
  useAppSelector(select, isShallow ? shallowEqual : undefined);

export const useStoreDispatch = useAppDispatch;

export const useUser = () => useAppSelector(({ user }) => user);
