/*
 * Joins the portal's three slices into one reducer and derives the state type from it.
 */
import { combineReducers } from '@reduxjs/toolkit';
import { bookingsSlice } from './state/bookingsSlice';
import { serverConfigSlice } from './state/serverConfigSlice';
import { userSlice } from './state/userSlice';

export const portalReducer = combineReducers({
  serverConfig: serverConfigSlice.reducer,
  user: userSlice.reducer,
  bookings: bookingsSlice.reducer,
});

export type PortalState = ReturnType<typeof portalReducer>;

/**
 * Merges into the shared `RootState`, so selectors can read `portal` with its types.
 */
declare module '@common/state/types' {
  interface RootState {
    portal: PortalState;
  }
}
