import { vehicleClearBooking } from '@common/state/actions';
import type { Id } from '@common/state/types';
import { createAction, createSlice } from '@reduxjs/toolkit';

/** Unread messages by chat channel, as the host counts them. */
export type UnreadChatCounts = Record<string, number | string>;

export const updateUnreadMessages = createAction<UnreadChatCounts>(
  'VEHICLE/UPDATE_CHAT_UNREAD/NUMBER_OF_UNREAD',
);

type BookingState = {
  detail: { id?: Id; [field: string]: unknown } | null;
  unreadMessage: UnreadChatCounts;
};
const initialState: BookingState = { detail: null, unreadMessage: {} };

export const bookingSlice = createSlice({
  name: 'vehicle/booking',
  initialState,
  reducers: {},
  extraReducers: (builder) =>
    builder
      .addCase(vehicleClearBooking, () => initialState)
      .addCase(updateUnreadMessages, (state, { payload }) => {
        state.unreadMessage = payload;
      }),
});
