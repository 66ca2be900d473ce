import { createSlice } from '@reduxjs/toolkit';

/** Steps two and three of booking creation: extras, driver, price. */
export const createBookingSlice = createSlice({
  name: 'vehicle/createBooking',
  initialState: {},
  reducers: {},
});
