/*
 * Joins the module's slice reducers into one and wraps it so that a logout action resets them
 * together. Any other action goes to the slices with the current state. The state's type is
 * derived from the same combination and added to the shared `RootState`.
 */
import { logoutAction } from '@common/state/actions';
import { combineReducers } from '@reduxjs/toolkit';
import { bookingReducer } from './booking/state/bookingSlice';
import { appSlice } from './core/appSlice';
import { documentReturnSlice } from './features/createBooking/returnAddress/documentReturnSlice';
import { createBookingSlice } from './features/createBooking/state/createBookingSlice';
import { firstStepSlice } from './features/createBooking/state/firstStepSlice';
import { mapReducer } from './features/liveTracking/mapSlice';
import { locationProviderSlice } from './features/locationProvider/locationProviderSlice';
import { subAccountSlice } from './features/subAccounts/subAccountSlice';
import { vendorTippingSlice } from './features/vendorTipping/vendorTippingSlice';

/**
 * Given undefined state, `combineReducers` calls each reducer with undefined, so each falls back
 * to its initial state.
 */
const slices = combineReducers({
  app: appSlice.reducer,
  booking: bookingReducer,
  map: mapReducer,
  subAccounts: subAccountSlice.reducer,
  firstStep: firstStepSlice.reducer,
  createBooking: createBookingSlice.reducer,
  vendorTipping: vendorTippingSlice.reducer,
  locationProvider: locationProviderSlice.reducer,
  documentReturn: documentReturnSlice.reducer,
});

/** Signing out leaves nothing: even the services on offer may be a company's own. */
export const vehicleReducer: typeof slices = (state, action) =>
  slices(logoutAction.match(action) ? undefined : state, action);

/**
 * Types only: the store must mount `vehicleReducer` under `vehicle` for this to hold at runtime.
 */
declare module '@common/state/types' {
  interface RootState {
    vehicle: ReturnType<typeof slices>;
  }
}
