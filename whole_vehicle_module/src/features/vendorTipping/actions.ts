/*
 * Defines the tipping actions without any logic: two carry a payload, a string and a boolean, and
 * the two that clear carry none.
 */
import { createAction } from '@reduxjs/toolkit';

export const updateSettingPaymentTippingStatus = createAction<string>(
  'vehicle/vendorTipping/updateSettingPaymentTippingStatus',
);
export const updateTouchAddTip = createAction<boolean>('vehicle/vendorTipping/updateTouchAddTip');
export const clearVendorTipping = createAction('vehicle/vendorTipping/clearVendorTipping');
export const clearMinimumErrorMessage = createAction(
  'vehicle/vendorTipping/clearMinimumErrorMessage',
);
