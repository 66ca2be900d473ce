import { logoutAction } from '@common/state/actions';
import { combineReducers, createSlice } from '@reduxjs/toolkit';

type PortalUserState = {
  ewallet: { amount: number; currency: string } | null;
  setting_notifications: Record<string, unknown> | null;
};
type BookingCardsState = { bookings: unknown[]; numberOfOngoingBooking: number };

const noUser: PortalUserState = { ewallet: null, setting_notifications: null };
const userSlice = createSlice({
  name: 'user',
  initialState: noUser,
  reducers: {},
  extraReducers: (builder) => builder.addCase(logoutAction, () => noUser),
});

const noBookings: BookingCardsState = { bookings: [], numberOfOngoingBooking: 0 };
const bookingsSlice = createSlice({
  name: 'bookings',
  initialState: noBookings,
  reducers: {},
  extraReducers: (builder) => builder.addCase(logoutAction, () => noBookings),
});

export const portalReducer = combineReducers({
  user: userSlice.reducer,
  bookings: bookingsSlice.reducer,
});

declare module '@common/state/types' {
  interface RootState {
    portal: ReturnType<typeof portalReducer>;
  }
}
