import { FTL_TIME_TYPE, type FtlTimeType } from '@common/booking/enums';
import { now } from '@common/utils/now';
import type { QuickChoice, VehicleTypeSettings } from '@vehicle/core/firstStepTypes';

type TimeType = FtlTimeType | null | undefined;
type Settings = VehicleTypeSettings | null | undefined;

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;
const TWO_HOURS = 120;

const findLeadMinutes = (timeType: TimeType, settings: Settings) => {
  switch (timeType) {
    case FTL_TIME_TYPE.SCHEDULE:
      return settings?.minimum_pickup_time_schedule;
    case FTL_TIME_TYPE.FULL_DAY:
      return settings?.minimum_pickup_time_fullday;
    case FTL_TIME_TYPE.LONG_HAUL:
      return settings?.minimum_pickup_time_longhaul && settings.minimum_pickup_time_longhaul * 60;
    default:
      return TWO_HOURS;
  }
};

/** How far ahead the vehicle has to be booked, in minutes. No word means no lead. */
export const getLeadMinutes = (timeType: TimeType, settings: Settings) =>
  findLeadMinutes(timeType, settings) || 0;

/** Minutes to the earliest pickup that the pickers offer: with time to finish the booking. */
export const getMinPickupMinutes = (timeType?: TimeType, settings?: Settings) =>
  getLeadMinutes(timeType, settings) + (settings?.buffer_time_for_pick_time_single || 1);

export const getMinPickupTime = (timeType?: TimeType, settings?: Settings) =>
  getMinPickupMinutes(timeType, settings) * MINUTE;

/**
 * Milliseconds by which a chosen time is judged: without the pickers' buffer. None where the vehicle
 * has no such rule; an empty one still keeps out the past.
 */
export const getMinPickupTimeV2 = (timeType?: TimeType, settings?: Settings) => {
  const minutes = settings && timeType ? findLeadMinutes(timeType, settings) : TWO_HOURS;
  return minutes === undefined ? undefined : (minutes ?? 0) * MINUTE;
};

export const getDefaultPickupTime = (timeType?: TimeType, settings?: Settings) =>
  new Date(now() + getMinPickupTime(timeType, settings));

/** What "within an hour" comes to, if it is booked now. */
export const getQuickPickupTime = (choice?: QuickChoice | null) =>
  new Date(now() + (choice?.schedule_time ?? 0) * MINUTE);

/** The last time that can be chosen; none where the area sets no limit that leaves a choice. */
export const getLatestPickupTime = (maximumDays: number | null | undefined, earliest: Date) => {
  const latest = new Date(now() + (maximumDays || 0) * DAY);
  return latest > earliest ? latest : undefined;
};

/** Both in milliseconds. Without a lead, any time will do. */
export const isValidBookingTime = (pickupTime: number, lead?: number) =>
  lead === undefined || pickupTime >= now() + lead;
