/*
 * Reads what the tip form needs from the vehicle state; settings that are not there give
 * undefined, except for the cap, which becomes 0 and so remains a number.
 */
import type { VehicleState } from '@vehicle/booking/state/getters';

export const getTipAmounts = ({ vendorTipping }: VehicleState) =>
  vendorTipping.vendor_tipping_setting?.predefined_amounts;

/** Without one, no amount is accepted. */
export const getTipCap = ({ vendorTipping }: VehicleState) =>
  vendorTipping.vendor_tipping_setting?.max_cap ?? 0;

export const getTipRefusal = ({ vendorTipping }: VehicleState) => vendorTipping.minimumErrorMessage;

export const getTippingSubtext = ({ booking }: VehicleState) =>
  booking.paymentSetting?.tippingSettings?.tippingTranslations?.tippingSubtext;
