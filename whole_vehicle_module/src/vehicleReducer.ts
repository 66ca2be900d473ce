import { combineReducers } from '@reduxjs/toolkit';
import { appSlice } from './core/appSlice';
import { bookingSlice } from './features/bookingDetail/bookingSlice';
import { firstStepSlice } from './features/firstStep/firstStepSlice';
import { mapSlice } from './features/liveTracking/mapSlice';

export const vehicleReducer = combineReducers({
  app: appSlice.reducer,
  booking: bookingSlice.reducer,
  map: mapSlice.reducer,
  firstStep: firstStepSlice.reducer,
});

declare module '@common/state/types' {
  interface RootState {
    vehicle: ReturnType<typeof vehicleReducer>;
  }
}
