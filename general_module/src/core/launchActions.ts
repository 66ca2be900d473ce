// What the root view tells the features when the module is opened.
import { createAction } from '@reduxjs/toolkit';
import type { GeneralLaunchParams } from './navigation';
import type { Product } from './types';

export const setTracking = createAction<Product>('GENERAL/location/setTracking');
export const setAddressFromNative = createAction<GeneralLaunchParams['addLocationData']>(
  'GENERAL/location/setAddressFromNative',
);
export const setDefaultTab = createAction<number>('GENERAL/myBookings/setDefaultTab');
