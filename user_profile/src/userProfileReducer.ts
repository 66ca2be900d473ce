/*
 * Combines the profile's state into one reducer and adds its type to the shared `RootState`.
 */
import { combineReducers } from '@reduxjs/toolkit';
import { userSlice } from './state/userSlice';

export const userProfileReducer = combineReducers({ user: userSlice.reducer });

/**
 * The key `userProfile` has to match the one under which the store mounts this reducer.
 */
declare module '@common/state/types' {
  interface RootState {
    userProfile: ReturnType<typeof userProfileReducer>;
  }
}
