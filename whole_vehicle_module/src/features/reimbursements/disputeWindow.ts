import { isBpBooking } from '@common/state/business';
import type { ServerConfig } from '@common/state/types';
import { TIME_1_MINUTE } from '@vehicle/booking/dates';
import type { VehicleBookingRecord } from '@vehicle/core/types';

const BUSINESS_MINUTES = 1440;

/** When claims can no longer be disputed, in milliseconds; nothing when that is not known. */
export const getDisputeEnd = (booking: VehicleBookingRecord | null, config: ServerConfig) => {
  const minutes = isBpBooking(booking)
    ? BUSINESS_MINUTES
    : Number(config.paid_reimbursement_confirmation_timeout_after ?? Number.NaN);
  if (!booking?.completed_at || Number.isNaN(minutes)) return undefined;
  return booking.completed_at * 1000 + minutes * TIME_1_MINUTE;
};
