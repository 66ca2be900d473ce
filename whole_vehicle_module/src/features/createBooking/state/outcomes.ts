import { createAction } from '@reduxjs/toolkit';
import type { AssignDriverType, ExtraServicesResult } from './types';

/** What the operations of booking creation end with. They read the slice that reacts to them. */
const fulfilled = <Result>(type: string) => createAction<Result>(`${type}/fulfilled`);

export const FETCH_EXTRA_SERVICES = 'VEHICLE/FETCH_EXTRA_SERVICES';
export const FETCH_FAVORITE_DRIVER_AMOUNT = 'VEHICLE/FETCH_FAVORITE_DRIVER_AMOUNT';
export const UPDATE_ASSIGN_DRIVER_TYPE = 'VEHICLE/UPDATE_ASSIGN_DRIVER_TYPE';
export const FETCH_CALCULATE_COD_POD = 'VEHICLE/FETCH_CALCULATE_COD_POD';

export const extraServicesFetched = fulfilled<ExtraServicesResult>(FETCH_EXTRA_SERVICES);
export const favoriteDriversCounted = fulfilled<number>(FETCH_FAVORITE_DRIVER_AMOUNT);
/** Null when the type is to stay. */
export const assignDriverTypeDecided = fulfilled<AssignDriverType | null>(
  UPDATE_ASSIGN_DRIVER_TYPE,
);
export const codPodFeesCalculated = fulfilled<number>(FETCH_CALCULATE_COD_POD);
