import { createSlice } from '@reduxjs/toolkit';

/** The address picker. */
export const locationProviderSlice = createSlice({
  name: 'locationProvider',
  initialState: {},
  reducers: {},
});
