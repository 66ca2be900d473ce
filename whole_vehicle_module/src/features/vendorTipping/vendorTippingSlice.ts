import { createSlice } from '@reduxjs/toolkit';
import { fetchVendorTippingSetting } from '@vehicle/booking/state/loads';
import type { TippingSection } from '@vehicle/booking/state/types';
import {
  clearMinimumErrorMessage,
  clearVendorTipping,
  updateSettingPaymentTippingStatus,
  updateTouchAddTip,
} from './actions';
import {
  addTip,
  fetchTippingInfo,
  isTipRefused,
  presignPaymentTipping2C2PAsyncThunk,
} from './operations';

export type VendorTippingRecord = TippingSection & {
  /** The customer is adding a tip right now, and the popup presigns it. */
  touchAddTip: boolean;
  /** Why the server refused the last amount. */
  minimumErrorMessage?: string | null;
  /** What is on its way for this booking's tip: other answers belong to one that was left. */
  requestIds?: string[];
};

const initialState: VendorTippingRecord = {
  id: null,
  vendor_tipping_amount: null,
  vendor_tipping_setting: null,
  tipping_times: null,
  tipping_payment: null,
  touchAddTip: false,
  minimumErrorMessage: null,
};

type WithRequest = { meta: { requestId: string } };

const remember = (state: VendorTippingRecord, { meta }: WithRequest) => {
  state.requestIds = [...(state.requestIds ?? []), meta.requestId];
};
const isOwn = ({ requestIds }: VendorTippingRecord, { meta }: WithRequest) =>
  requestIds?.includes(meta.requestId);

/** The tip for the driver of the booking that is shown. */
export const vendorTippingSlice = createSlice({
  name: 'vehicle/vendorTipping',
  initialState,
  reducers: {},
  extraReducers: (builder) =>
    builder
      .addCase(clearVendorTipping, () => initialState)
      .addCase(updateTouchAddTip, (state, { payload }) => {
        state.touchAddTip = payload;
      })
      .addCase(clearMinimumErrorMessage, (state) => {
        if (state.minimumErrorMessage) state.minimumErrorMessage = null;
      })
      .addCase(updateSettingPaymentTippingStatus, ({ tipping_payment }, { payload }) => {
        if (tipping_payment?.status) tipping_payment.status = payload;
      })
      .addCase(fetchVendorTippingSetting.fulfilled, (state, { payload }) => {
        const { touchAddTip, requestIds, tipping_payment } = state;
        // After a failure there is no offer, but a tip that has been added is still to be paid.
        if (!payload) return { ...initialState, requestIds, tipping_payment };
        return { ...payload, touchAddTip, requestIds };
      })
      .addCase(fetchTippingInfo.fulfilled, (state, { payload }) => {
        const { tipping_payment: held } = state;
        const fresh = payload?.tipping_payment;
        // The section that tells of the tip may have failed to load.
        if (!held) state.tipping_payment = fresh;
        if (!held?.status || !fresh || fresh.id !== held.id) return;
        held.status = fresh.status;
        held.expired_at = fresh.expired_at;
        // The bank gives the number after the tip was added.
        held.code ||= fresh.code;
      })
      .addCase(addTip.pending, remember)
      .addCase(addTip.fulfilled, (state, action) => {
        if (!isOwn(state, action)) return;
        const added = action.payload?.payment;
        // A reload may have brought it first, and its listener have taken it further.
        if (added?.id && added.id === state.tipping_payment?.id) return;
        state.tipping_payment = added;
      })
      .addCase(addTip.rejected, (state, action) => {
        if (!isOwn(state, action) || !isTipRefused(action.payload)) return;
        state.minimumErrorMessage = action.payload?.message;
      })
      .addCase(presignPaymentTipping2C2PAsyncThunk.pending, remember)
      .addCase(presignPaymentTipping2C2PAsyncThunk.fulfilled, (state, action) => {
        const host = action.payload?.host;
        if (host && state.tipping_payment && isOwn(state, action)) {
          state.tipping_payment.host = host;
        }
      }),
});
