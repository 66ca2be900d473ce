// Stands in for the booking and the payment until they have their slices. The action types
// are theirs already.
import type { Id } from '@common/state/types';
import { createAction, createSlice, type PayloadAction } from '@reduxjs/toolkit';

export const clearPaymentSession = createAction('payment/clearPaymentSession');

const noBooking: {
  id?: Id;
  notificationEventName?: string;
  serviceType?: string;
  providerRelation?: { bookingNumber?: Id };
  ftlRelation?: { driver?: unknown };
} = {};

const bookingDetailPlaceholder = createSlice({
  name: 'bookingDetail',
  initialState: noBooking,
  reducers: {
    clearData: () => noBooking,
    setBookingId: (state, { payload }: PayloadAction<Id>) => ({ ...state, id: payload }),
    setBookingNumber: (state, { payload }: PayloadAction<Id>) => {
      state.providerRelation = { bookingNumber: payload };
    },
    setNotificationEventName: (state, { payload }: PayloadAction<string>) => {
      state.notificationEventName = payload;
    },
  },
});

export const { clearData, setBookingId, setBookingNumber, setNotificationEventName } =
  bookingDetailPlaceholder.actions;

export const reducerPlaceholders = { bookingDetail: bookingDetailPlaceholder.reducer };
