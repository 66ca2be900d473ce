/*
 * Keeps the recent bookings and the number of ongoing ones, each filled by its own thunk. A
 * pending action notes its request id, and an answer is stored only while that id is still the
 * noted one. Logging out, or user info for another account, starts the state afresh.
 */
import { logoutAction, setUserInfo } from '@common/state/actions';
import { createSlice } from '@reduxjs/toolkit';
import type { RecentBookingRecord } from '../core/types';
import { forAccount } from './forAccount';
import { fetchBookingCards, getNumberOfOngoingBookings } from './operations';

type BookingsState = {
  bookings: RecentBookingRecord[];
  numberOfOngoingBooking: number;
  /** The newest requests: only their answers count. */
  cardsRequest?: string;
  countRequest?: string;
  /**
   * When this changes, `forAccount` also drops both request ids, so an answer asked for under the
   * previous account no longer matches.
   */
  account?: string;
};

const initialState: BookingsState = { bookings: [], numberOfOngoingBooking: 0 };

export const bookingsSlice = createSlice({
  name: 'bookings',
  initialState,
  reducers: { resetBookings: () => initialState },
  extraReducers: (builder) =>
    builder
      .addCase(logoutAction, () => initialState)
      .addCase(setUserInfo, forAccount(initialState))
      .addCase(fetchBookingCards.pending, (state, { meta }) => {
        state.cardsRequest = meta.requestId;
      })
      .addCase(fetchBookingCards.fulfilled, (state, { payload, meta }) => {
        // If request A starts and then B, the field holds B, so A's answer is dropped even when it
        // comes last.
        if (state.cardsRequest === meta.requestId) state.bookings = payload;
      })
      .addCase(fetchBookingCards.rejected, (state, { meta }) =>
        state.cardsRequest === meta.requestId ? { ...initialState, account: state.account } : state,
      )
      .addCase(getNumberOfOngoingBookings.pending, (state, { meta }) => {
        state.countRequest = meta.requestId;
      })
      .addCase(getNumberOfOngoingBookings.fulfilled, (state, { payload, meta }) => {
        if (state.countRequest === meta.requestId) state.numberOfOngoingBooking = payload;
      }),
});

export const { resetBookings } = bookingsSlice.actions;
