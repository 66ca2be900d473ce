/*
 * Keeps the open booking and the unread chat counts together in the store. A fulfilled
 * getBookingDetail replaces the booking with an enriched copy, and updateUnreadMessages replaces
 * the counts as a whole rather than merging them. Clearing the booking puts both back to their
 * initial values.
 */
import { vehicleClearBooking } from '@common/state/actions';
import { createAction, createSlice } from '@reduxjs/toolkit';
import { isShowDriver, isShowTrailingText } from '@vehicle/booking/stops';
import { getUserRole } from '@vehicle/booking/userRole';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { getBookingDetail } from './getBookingDetail';

/** Unread messages by chat channel, as the host counts them. */
export type UnreadChatCounts = Record<string, number | string>;

export const updateUnreadMessages = createAction<UnreadChatCounts>(
  'VEHICLE/UPDATE_CHAT_UNREAD/NUMBER_OF_UNREAD',
);

type BookingState = { detail: VehicleBookingRecord | null; unreadMessage: UnreadChatCounts };
const initialState: BookingState = { detail: null, unreadMessage: {} };

/** Adds what the screens ask again and again. Each step reads the fields before it. */
const describe = (sent: VehicleBookingRecord, isInbound = false): VehicleBookingRecord => {
  const booking: VehicleBookingRecord = { ...sent, isInbound };
  booking.userRole = getUserRole(booking);
  booking.isShowDriver = isShowDriver(booking);
  booking.isShowTrailingText = isShowTrailingText(booking);
  return booking;
};

export const bookingSlice = createSlice({
  name: 'vehicle/booking',
  initialState,
  reducers: {},
  extraReducers: (builder) =>
    builder
      .addCase(vehicleClearBooking, () => initialState)
      .addCase(getBookingDetail.fulfilled, (state, { payload, meta }) => {
        // A reply without an object empties the detail, so the booking shown before does not
        // linger. isInbound comes from the argument of the request, not from the reply, and when
        // it is undefined the default of describe makes it false.
        state.detail = payload?.object ? describe(payload.object, meta.arg.isInbound) : null;
      })
      .addCase(updateUnreadMessages, (state, { payload }) => {
        state.unreadMessage = payload;
      }),
});
