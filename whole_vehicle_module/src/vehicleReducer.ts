import { combineReducers } from '@reduxjs/toolkit';
import { appSlice } from './core/appSlice';
import { bookingSlice } from './features/bookingDetail/bookingSlice';
import { createBookingSlice } from './features/createBooking/createBookingSlice';
import { documentReturnSlice } from './features/documentReturn/documentReturnSlice';
import { firstStepSlice } from './features/firstStep/firstStepSlice';
import { mapSlice } from './features/liveTracking/mapSlice';
import { locationProviderSlice } from './features/locationProvider/locationProviderSlice';
import { subAccountSlice } from './features/subAccounts/subAccountSlice';
import { vendorTippingSlice } from './features/vendorTipping/vendorTippingSlice';

export const vehicleReducer = combineReducers({
  app: appSlice.reducer,
  booking: bookingSlice.reducer,
  map: mapSlice.reducer,
  subAccounts: subAccountSlice.reducer,
  firstStep: firstStepSlice.reducer,
  createBooking: createBookingSlice.reducer,
  vendorTipping: vendorTippingSlice.reducer,
  locationProvider: locationProviderSlice.reducer,
  documentReturn: documentReturnSlice.reducer,
});

declare module '@common/state/types' {
  interface RootState {
    vehicle: ReturnType<typeof vehicleReducer>;
  }
}
