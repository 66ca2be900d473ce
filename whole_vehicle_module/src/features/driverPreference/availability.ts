// When a driver is free. The server names his busy times; the rest is worked out here, in the
// device's time zone.

import { FTL_TIME_TYPE, type FtlTimeType } from '@common/booking/enums';
import { now } from '@common/utils/now';
import { DATE_IN_MILLISECOND, TIME_1_MINUTE } from '@vehicle/booking/dates';
import type { VehicleTypeSettings } from '@vehicle/core/firstStepTypes';
import type { BlockingInterval } from '../createBooking/state/types';

/** In milliseconds since 1970. */
type Interval = [start: number, end: number];
type Intervals = BlockingInterval[] | null | undefined;

const MINUTES_A_DAY = 24 * 60;
/** Time to finish the booking. */
const BUFFER_MINUTES = 5;

const instantOf = (text?: string | null) => (text ? new Date(text).getTime() : Number.NaN);

const readIntervals = (list: Intervals) =>
  (list ?? [])
    .map((busy): Interval => [instantOf(busy?.start_at), instantOf(busy?.end_at)])
    .filter((ends) => !ends.some(Number.isNaN));

const byStart = (one: Interval, other: Interval) => one[0] - other[0];

/** Joins what overlaps or touches, in a list that is sorted by start. */
export const removeOverlappingTime = (sorted: Interval[]) => {
  const merged: Interval[] = [];
  for (const [start, end] of sorted) {
    const last = merged.at(-1);
    if (last && start <= last[1]) last[1] = Math.max(last[1], end);
    else merged.push([start, end]);
  }
  return merged;
};

/** A booking has to be over before the next one starts, so each starts earlier by its length. */
export const getNonOverLappingBlockingTime = (list: Intervals, workingMs: number) =>
  removeOverlappingTime(
    readIntervals(list)
      .map(([start, end]): Interval => [start - workingMs, end])
      .sort(byStart),
  );

/**
 * The busy times of all booked days, each moved to the same time of the first day. One that reaches
 * over midnight takes both ends of it.
 */
export const getNonOverLappingBlockTimeFullDay = (
  list: Intervals,
  workingMs: number,
  days: number,
  dayPickup: string,
) => {
  const opens = new Date(dayPickup).setHours(0, 0, 0, 0);
  const closes = new Date(dayPickup).setHours(23, 59, 59, 0) + (days - 1) * DATE_IN_MILLISECOND;
  const project = (instant: number) => {
    const time = new Date(instant);
    return new Date(opens).setHours(time.getHours(), time.getMinutes(), time.getSeconds());
  };
  const folded = readIntervals(list)
    .filter(([start, end]) => start <= closes && end >= opens)
    .flatMap(([start, end]): Interval[] => {
      const from = start < opens ? opens : project(start) - workingMs;
      const to = end > closes ? closes : project(end);
      const isOverMidnight = start >= opens && to <= project(start);
      if (!isOverMidnight) return [[from, to]];
      return [
        [opens, to],
        [from, closes],
      ];
    });
  return removeOverlappingTime(folded.sort(byStart));
};

/** The earliest slot that can be offered. */
export const getMinimalTimeToPickup = (
  timeType?: FtlTimeType,
  settings?: VehicleTypeSettings | null,
) => {
  const after = (lead: unknown, minutesEach = 1) =>
    now() + (typeof lead === 'number' ? (lead * minutesEach + BUFFER_MINUTES) * TIME_1_MINUTE : 0);
  switch (timeType) {
    case FTL_TIME_TYPE.SCHEDULE:
      return after(settings?.minimum_pickup_time_schedule);
    case FTL_TIME_TYPE.FULL_DAY:
      return after(settings?.minimum_pickup_time_fullday);
    case FTL_TIME_TYPE.LONG_HAUL:
      return after(settings?.minimum_pickup_time_longhaul, 60);
    default:
      return now();
  }
};

/** Every `step` minutes of a day; nothing for a step that is less than one. */
export const generateTimeRangeOneDay = (step: number, dayPickup: string) =>
  Array.from({ length: step >= 1 ? Math.ceil(MINUTES_A_DAY / step) : 0 }, (_, index) =>
    new Date(dayPickup).setHours(Math.floor((index * step) / 60), (index * step) % 60),
  );

export type SlotQuery = {
  blockingTime: Intervals;
  /** Seconds that the booking takes. */
  ETA: number;
  timeType?: FtlTimeType;
  vehicleTypeSettings?: VehicleTypeSettings | null;
  /** Minutes between two slots. */
  step: number;
  dayPickup: string;
  fullDaySelectedAmount: number;
};

/** The pickup times of a day that are still free. The moment at which a busy time ends is. */
export const getAvailableTimeInDay = (query: SlotQuery) => {
  const { blockingTime, ETA, timeType, dayPickup, fullDaySelectedAmount: days } = query;
  const earliest = getMinimalTimeToPickup(timeType, query.vehicleTypeSettings);
  const busy =
    timeType === FTL_TIME_TYPE.FULL_DAY && days > 1
      ? getNonOverLappingBlockTimeFullDay(blockingTime, ETA * 1000, days, dayPickup)
      : getNonOverLappingBlockingTime(blockingTime, ETA * 1000);
  return generateTimeRangeOneDay(query.step, dayPickup)
    .filter((time) => time >= earliest && busy.every(([start, end]) => start > time || end <= time))
    .map((time) => new Date(new Date(time).setSeconds(0, 0)));
};

/** Unlike the slots, this counts the end of a busy time as busy, and looks at the first day only. */
export const checkIsDriverAvailable = (
  blockingTime: Intervals,
  ETA: number,
  pickupTime?: string,
  _timeType?: FtlTimeType,
) => {
  const pickup = instantOf(pickupTime);
  return !getNonOverLappingBlockingTime(blockingTime, ETA * 1000).some(
    ([start, end]) => start <= pickup && pickup <= end,
  );
};
