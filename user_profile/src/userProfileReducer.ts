import { combineReducers, createSlice } from '@reduxjs/toolkit';

const profileSlice = createSlice({
  name: 'user',
  initialState: { id: 0, loading: false },
  reducers: {},
});

export const userProfileReducer = combineReducers({ user: profileSlice.reducer });

declare module '@common/state/types' {
  interface RootState {
    userProfile: ReturnType<typeof userProfileReducer>;
  }
}
