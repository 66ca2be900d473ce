/*
 * Joins the slices of the features into one reducer and types its state for the rest of the app.
 * The keys are the names under which the state is read, so renaming one breaks its selectors. Note
 * that `setting` and `settings` are two different slices, the latter belonging to the bookings.
 */
import { combineReducers } from '@reduxjs/toolkit';
import { appSlice } from './core/appSlice';
import { navigationSlice } from './core/navigationSlice';
import { freshChatSlice } from './features/customerService/freshChatSlice';
import { driverSlice } from './features/drivers/driverSlice';
import { myBookingsSettingsSlice } from './features/myBookings/state/settingsSlice';
import { myBookingsSlice } from './features/myBookings/state/slice';
import { notificationSlice } from './features/notifications/notificationSlice';
import { locationsSlice } from './features/savedLocations/locationsSlice';
import { searchAddressSlice } from './features/savedLocations/search/searchAddressSlice';
import { settingSlice } from './features/settings/settingSlice';
import { walletSlice } from './features/wallet/state/slice';

export const generalReducer = combineReducers({
  wallet: walletSlice.reducer,
  location: locationsSlice.reducer,
  searchAddress: searchAddressSlice.reducer,
  navigation: navigationSlice.reducer,
  app: appSlice.reducer,
  driver: driverSlice.reducer,
  setting: settingSlice.reducer,
  freshChat: freshChatSlice.reducer,
  notificationCenter: notificationSlice.reducer,
  myBookings: myBookingsSlice.reducer,
  settings: myBookingsSettingsSlice.reducer,
});

/**
 * Merges `general` into the shared `RootState`. This is only a type: the store has to mount the
 * reducer under the same name.
 */
declare module '@common/state/types' {
  interface RootState {
    general: ReturnType<typeof generalReducer>;
  }
}
