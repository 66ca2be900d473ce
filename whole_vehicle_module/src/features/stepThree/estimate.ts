/*
 * Turns the tally of a route into the two rows of the estimate: how far it goes and when it ends.
 * Both take the transit time through getTransitTime, so a vehicle type with timing switched off
 * shows neither a duration nor an arrival. A row that can't be told is undefined, and the caller
 * has to leave it out.
 */
import { FTL_TIME_TYPE, type FtlTimeType } from '@common/booking/enums';
import { now } from '@common/utils/now';
import {
  convertSecondsToHoursAndMinutes,
  formatDateTimeByCountryCode,
  formatDayRangeWithoutYear,
} from '@vehicle/booking/dates';
import { formatDistanceNumber } from '@vehicle/booking/formats';
import type { VehicleTypeSettings } from '@vehicle/core/firstStepTypes';
import { translate } from '@vehicle/translate';
import type { TallyResponse } from '../createBooking/state/types';

export type EstimateRow = { leftText: string; rightText: string };

type Tally =
  Pick<TallyResponse, 'total_distance' | 'transit_time' | 'worst_transit_time'> | null | undefined;
type Settings = Pick<VehicleTypeSettings, 'transit_time_enabled'> | null | undefined;

/** Seconds to the last stop; 0 where they are not told. */
const getTransitTime = (tally: Tally, settings: Settings) =>
  settings?.transit_time_enabled ? Math.max(tally?.transit_time ?? 0, 0) : 0;

/** How far the booking goes. A full day without a destination has only its duration. */
export const handleDistance = (
  tally: Tally,
  numberOfLocations: number,
  country: string,
  timeType: FtlTimeType | undefined,
  settings: Settings,
): EstimateRow | undefined => {
  if (!settings) return undefined;
  // Empty under a minute.
  const duration = convertSecondsToHoursAndMinutes(getTransitTime(tally, settings)).trim();
  // The duration must be known as well: a full day with one stop and 0 s falls through to the
  // distance.
  if (duration && timeType === FTL_TIME_TYPE.FULL_DAY && numberOfLocations === 1) {
    return { leftText: translate('duration'), rightText: duration };
  }
  // A missing distance is shown as 0.
  const distance = translate('tallyKm', {
    distance: formatDistanceNumber(country, tally?.total_distance ?? 0),
  });
  return {
    leftText: translate('distance'),
    rightText: duration ? `${distance} (${duration})` : distance,
  };
};

/** When the last stop is reached: a time, or a window where the estimate has a worst case. */
export const getTallyInfo = (
  timeType: FtlTimeType | undefined,
  pickupTime: string | null | undefined,
  country: string,
  tally: Tally,
  settings: Settings,
): EstimateRow | undefined => {
  const transitTime = getTransitTime(tally, settings);
  if (!transitTime) return undefined;
  // Without a pickup time the trip counts from the present moment.
  const start = pickupTime ? Date.parse(pickupTime) : now();
  const after = (seconds: number) => new Date(start + seconds * 1000);
  // Both ends of the window are counted from the start; the worst case is not added to the usual
  // time. A pickup at 13:00 with 1800 s and a worst case of 3600 s gives 13:30 - 14:00. With a
  // missing or zero worst case only the single time is shown.
  const worst = tally?.worst_transit_time ?? 0;
  return {
    leftText: translate(timeType === FTL_TIME_TYPE.FULL_DAY ? 'completionTime' : 'reachFinalStop'),
    rightText:
      worst > 0
        ? formatDayRangeWithoutYear(after(transitTime), after(worst), true) || '-'
        : formatDateTimeByCountryCode(after(transitTime), country, true),
  };
};
