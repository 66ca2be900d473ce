import { convertSecondsTooMillis } from '@common/booking/stamps';
import { isStatusEnRouteToPickup, isStatusInProgress } from '@common/booking/statusGroups';
import { TALLY_STATUS } from '@vehicle/core/enums';
import type { EstimateValues, VehicleBookingRecord } from '@vehicle/core/types';
import { translate } from '@vehicle/translate';
import {
  convertSecondsToHoursAndMinutes,
  getCurrentTimestampSecs,
  getTimestampSecs,
  isNullOrEmptyArray,
} from './dates';

type Booking = VehicleBookingRecord;

/** An estimate is a date's text or a stamp in seconds or milliseconds. */
export const firstSecond = (values?: EstimateValues | null) => {
  const first = values?.[0];
  const isStamp = first !== undefined && !Number.isNaN(Number(first));
  return getTimestampSecs(isStamp ? convertSecondsTooMillis(first) : first);
};
const originalEstimate = ({ tally_info, original_estimate_values }: Booking) =>
  firstSecond(tally_info?.original_estimate_values ?? original_estimate_values);
const currentEstimate = ({ tally_info, current_estimate_values }: Booking) =>
  firstSecond(tally_info?.current_estimate_values ?? current_estimate_values);

/** All three in seconds. */
export const getEarlyETA = (booking: Booking) =>
  originalEstimate(booking) - currentEstimate(booking);
export const getLateETA = (booking: Booking) => -getEarlyETA(booking);
export const getFullDayETA = (booking: Booking) =>
  originalEstimate(booking) - getCurrentTimestampSecs();

/** Whether the headers tell how the booking keeps to its estimate. */
export const isShowTallyView = (booking: Booking) => {
  const { tally_info, current_estimate_status, status, locations } = booking;
  const isTallied = tally_info?.tally_enabled ?? booking.tally_enabled;
  if (!isTallied || !booking.vehicle_type_transit_time_enabled) return false;
  if (!current_estimate_status || !status) return false;
  // The driver is waiting at the pickup.
  return !(isStatusEnRouteToPickup(status) && locations?.[0]?.arrived_at);
};

const getStatusOnTheRoad = (booking: Booking) => {
  const hasOriginal = !isNullOrEmptyArray(booking.original_estimate_values);
  const hasBoth = hasOriginal && !isNullOrEmptyArray(booking.current_estimate_values);
  const eta = () => convertSecondsToHoursAndMinutes(Math.abs(getFullDayETA(booking)));
  const difference = (seconds: number, key: 'tallyStatus.earlyBy' | 'tallyStatus.lateBy') =>
    seconds > 0 ? translate(key, { value: convertSecondsToHoursAndMinutes(seconds) }) : '';

  switch (booking.current_estimate_status) {
    case TALLY_STATUS.now:
      return translate('tallyStatus.now');
    case TALLY_STATUS.on_schedule:
      return translate('tallyStatus.onSchedule');
    case TALLY_STATUS.early:
      return hasBoth ? difference(getEarlyETA(booking), 'tallyStatus.earlyBy') : '';
    case TALLY_STATUS.late:
      return hasBoth ? difference(getLateETA(booking), 'tallyStatus.lateBy') : '';
    case TALLY_STATUS.overTime:
      return hasOriginal ? translate('tallyStatus.tallyOvertime', { eta: eta() }) : '';
    case TALLY_STATUS.remaining:
      return hasOriginal ? translate('tallyStatus.tallyRemaining', { eta: eta() }) : '';
    default:
      return '';
  }
};

/** How the booking keeps to its estimate. Only the record's own status counts, not the tally's. */
export const getTallyStatus = (booking: Booking) => {
  if (!booking.current_estimate_status || !booking.status) return '';
  if (isStatusEnRouteToPickup(booking.status)) return translate('tallyStatus.waitingForPickup');
  return isStatusInProgress(booking.status) ? getStatusOnTheRoad(booking) : '';
};
