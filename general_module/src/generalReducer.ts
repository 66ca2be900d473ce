import { combineReducers } from '@reduxjs/toolkit';
import { appSlice } from './core/appSlice';
import { navigationSlice } from './core/navigationSlice';
import { myBookingsSlice } from './features/myBookings/state/slice';

export const generalReducer = combineReducers({
  navigation: navigationSlice.reducer,
  app: appSlice.reducer,
  myBookings: myBookingsSlice.reducer,
});

declare module '@common/state/types' {
  interface RootState {
    general: ReturnType<typeof generalReducer>;
  }
}
