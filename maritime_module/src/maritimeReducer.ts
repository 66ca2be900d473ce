/*
 * Joins the module's slices into the one reducer that its descriptor offers under `maritime`. It
 * also adds that branch to the shared state type, so selectors can read it with its full type.
 */
import { persistence } from '@common/state/persistence';
import { combineReducers } from '@reduxjs/toolkit';
import { persistReducer } from 'redux-persist';
import { appSlice } from './state/app/appSlice';
import { bookingDetailSlice } from './state/bookingDetail/bookingDetailSlice';
import { createBookingSlice } from './state/createBooking/createBookingSlice';
import { driverSlice } from './state/driver/driverSlice';
import { locationsSlice } from './state/location/locationSlice';
import { paymentSlice } from './state/payment/paymentSlice';
import { serverConfigSlice } from './state/serverConfig/serverConfigSlice';
import { userSlice } from './state/user/userSlice';

/**
 * Only `app` is wrapped in `persistReducer` here. The key names are the paths that selectors and
 * tests read, such as `maritime.createBooking`.
 */
export const maritimeReducer = combineReducers({
  app: persistReducer(persistence('app', 'country_code'), appSlice.reducer),
  serverConfig: serverConfigSlice.reducer,
  createBooking: createBookingSlice.reducer,
  bookingDetail: bookingDetailSlice.reducer,
  user: userSlice.reducer,
  driver: driverSlice.reducer,
  payment: paymentSlice.reducer,
  location: locationsSlice.reducer,
});

/**
 * The key must match the one in the descriptor, as the compiler doesn't compare the two.
 */
declare module '@common/state/types' {
  interface RootState {
    maritime: ReturnType<typeof maritimeReducer>;
  }
}
