import type { PaymentStatus } from '@common/booking/enums';
import { createSlice } from '@reduxjs/toolkit';

type VendorTippingState = { tipping_payment: { status?: PaymentStatus } | null };
const initialState: VendorTippingState = { tipping_payment: null };

/** The tip for the driver of the booking that is shown. */
export const vendorTippingSlice = createSlice({
  name: 'vehicle/vendorTipping',
  initialState,
  reducers: {},
});
