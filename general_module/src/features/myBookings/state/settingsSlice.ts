import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

const initialState = { addressComponentBookingCard: [] as string[] };

/**
 * Only the host writes here; cards shorten addresses by the server's settings. It shares its name
 * with the lists' slice, so a reducer named in both would run twice.
 */
export const myBookingsSettingsSlice = createSlice({
  name: 'GENERAL/myBookings',
  initialState,
  reducers: {
    setSetting: (state, { payload }: PayloadAction<typeof initialState>) => payload ?? state,
  },
});

export const { setSetting } = myBookingsSettingsSlice.actions;
