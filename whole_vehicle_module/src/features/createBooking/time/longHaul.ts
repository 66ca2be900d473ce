/*
 * Decides whether the chosen pickup time leaves the vehicle its long-haul lead, and answers with
 * one of two first-step codes. An edited booking passes without a look at its time.
 */
import { FTL_TIME_TYPE } from '@common/booking/enums';
import type { TimeTypeSelection, VehicleType } from '@vehicle/core/firstStepTypes';
import { FIRST_STEP_MISSING } from '../state/enums';
import { isValidBookingTime } from './pickupTime';

const HOUR = 3_600_000;

type Switch = {
  selectedVehicle?: VehicleType | null;
  timeTypeSelected?: TimeTypeSelection | null;
  isEditBooking?: boolean;
};

/**
 * An immediate booking or no selection is never early enough. A missing vehicle or setting counts
 * as a lead of 0 hours.
 */
const isEarlyEnough = ({ selectedVehicle, timeTypeSelected }: Switch) => {
  if (!timeTypeSelected || timeTypeSelected.type === FTL_TIME_TYPE.IMMEDIATE) return false;
  const hours = selectedVehicle?.settings?.minimum_pickup_time_longhaul || 0;
  const { pickupTime, quickChoice } = timeTypeSelected;
  if (pickupTime && isValidBookingTime(Date.parse(pickupTime), hours * HOUR)) return true;
  // Reached also when a pickup time is set but too early. The quick choice counts in minutes: a
  // lead of 4 hours needs a schedule_time of at least 240.
  return Boolean(quickChoice) && (quickChoice?.schedule_time ?? 0) >= hours * 60;
};

/** Whether a route with a fixed price can be booked as one, at the time that was chosen. */
export const handleSwitchToLongHaul = (choice: Switch) =>
  choice.isEditBooking || isEarlyEnough(choice)
    ? FIRST_STEP_MISSING.VALID_TIME_SWITCH_LONG_HAUL
    : FIRST_STEP_MISSING.INVALID_TIME_SWITCH_LONG_HAUL;
