import type { PaymentStatus } from '@common/booking/enums';
import { vehicleClearBooking } from '@common/state/actions';
import type { ServerPopup } from '@common/state/types';
import { createAction, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { isShowDriver, isShowTrailingText } from '../stops';
import { getUserRole } from '../userRole';
import { getBookingDetail } from './getBookingDetail';

/** Unread messages by chat channel, as the host counts them. */
export type UnreadChatCounts = Record<string, number | string>;

export const updateUnreadMessages = createAction<UnreadChatCounts>(
  'VEHICLE/UPDATE_CHAT_UNREAD/NUMBER_OF_UNREAD',
);

export type BriselStageInfo = {
  current_stage?: number;
  /** Seconds by which a later pickup would help. */
  popup?: { popup_type?: string; extent_pickup_time?: number } | null;
};
type Payment = { status?: PaymentStatus };
type BookingState = {
  detail: VehicleBookingRecord | null;
  unreadMessage: UnreadChatCounts;
  /** An edit has its own payment, for what the new price adds. */
  isEditFlow: boolean;
  payment: Payment | null;
  quotePayment: Payment | null;
  /** How the search for a driver stands. */
  brisel: BriselStageInfo | null;
  /** What the area's server explains of bookings that it refuses. */
  popupsArea: { data?: ServerPopup[] } | null;
};
const initialState: BookingState = {
  detail: null,
  unreadMessage: {},
  isEditFlow: false,
  payment: null,
  quotePayment: null,
  brisel: null,
  popupsArea: null,
};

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
  reducers: {
    setTotalUnread: (state, { payload }: PayloadAction<number>) => {
      state.unreadMessage.total = payload;
    },
  },
  extraReducers: (builder) =>
    builder
      .addCase(vehicleClearBooking, () => initialState)
      .addCase(getBookingDetail.fulfilled, (state, { payload, meta }) => {
        state.detail = payload?.object ? describe(payload.object, meta.arg.isInbound) : null;
      })
      .addCase(updateUnreadMessages, (state, { payload }) => {
        state.unreadMessage = payload;
      }),
});

export const { setTotalUnread } = bookingSlice.actions;
