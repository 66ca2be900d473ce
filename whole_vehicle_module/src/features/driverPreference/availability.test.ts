/*
 * Checks the free slots and the single pickup check against a stopped clock, with times written as
 * day offsets from 10 January 2030. Most rows turn busy spans into the hours that are missing from
 * the slots.
 */
import { checkIsDriverAvailable, getAvailableTimeInDay, type SlotQuery } from './availability';

/** "2 14:00" is two days after the pickup day. */
const at = (text: string) => {
  // Date carries offsets over: "-1 20:00" gives day 9 at 20:00, in local time like the code under
  // test.
  const [days = 0, hour, minute] = text.split(/[ :]/).map(Number);
  return new Date(2030, 0, 10 + days, hour, minute).toISOString();
};
const busy = (...spans: string[]) =>
  spans.map((span) => {
    const [start_at, end_at] = span.split(' to ').map(at);
    return { start_at, end_at };
  });
/**
 * By default a one-day schedule with hourly slots and no length, so a row names just what differs.
 */
const slots = (query: Partial<SlotQuery>) =>
  getAvailableTimeInDay({
    blockingTime: [],
    ETA: 0,
    timeType: 'schedule',
    step: 60,
    dayPickup: at('0 9:00'),
    fullDaySelectedAmount: 1,
    ...query,
  });
const hours = (from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, index) => from + index);

// Five days before the pickup day, so that the lead time removes none of the slots in the first
// table.
beforeEach(() => jest.useFakeTimers({ now: new Date(at('-5 0:00')) }));
afterEach(() => jest.useRealTimers());

const THREE_DAYS = { timeType: 'full_day', fullDaySelectedAmount: 3 } as const;

// With an ETA of 3600 the span 14:00 to 16:00 starts at 13:00, so 13, 14 and 15 are blocked and 16
// is free. Over three days, 22:00 to 2:00 starts at 21:00 and is split at midnight into 0:00 to
// 2:00 and 21:00 to the end.
it.each<[string[], Partial<SlotQuery>, number[]]>([
  [['0 11:00 to 0 12:00', '0 10:00 to 0 11:00'], {}, [10, 11]],
  [['0 8:00 to 0 18:00', '0 9:00 to 0 10:00'], {}, hours(8, 17)],
  [['0 14:00 to 0 16:00'], { ETA: 3600 }, [13, 14, 15]],
  [['1 10:00 to 1 12:00'], { timeType: 'full_day' }, []],
  [['2 10:00 to 2 12:00', '4 1:00 to 4 9:00'], THREE_DAYS, [10, 11]],
  [['-1 20:00 to 0 6:00'], THREE_DAYS, hours(0, 5)],
  [['1 15:00 to 5 0:00'], THREE_DAYS, hours(15, 23)],
  [['-1 0:00 to 5 0:00'], THREE_DAYS, hours(0, 23)],
  [['0 22:00 to 1 2:00'], { ...THREE_DAYS, ETA: 3600 }, [0, 1, 21, 22, 23]],
  [['1 22:00 to 2 0:00'], THREE_DAYS, [22, 23]],
])('%j with %j blocks the hours %j', (spans, query, blocked) => {
  const free = slots({ ...query, blockingTime: busy(...spans) }).map((slot) => slot.getHours());
  expect(hours(0, 23).filter((hour) => !free.includes(hour))).toEqual(blocked);
});

it.each([
  ['schedule', { minimum_pickup_time_schedule: 60 }, '0 10:15'],
  ['long_haul', { minimum_pickup_time_longhaul: 2 }, '0 11:15'],
  ['full_day', { minimum_pickup_time_fullday: null }, '0 9:10'],
] as const)('leaves %s its lead', (timeType, vehicleTypeSettings, first) => {
  // From 9:10, 60 minutes and the buffer of 5 give 10:15, and 2 hours give 11:15. A null lead adds
  // no buffer either.
  jest.setSystemTime(new Date(at('0 9:10')));
  expect(slots({ timeType, vehicleTypeSettings, step: 5 })[0]?.toISOString()).toBe(at(first));
});

it('offers nothing for a step that is none', () => {
  // A step of 50 gives 1440 / 50 = 28.8, rounded up to 29 slots.
  const counts = [50, 0, -30, Number.NaN].map((step) => slots({ step }).length);
  expect(counts).toEqual([29, 0, 0, 0]);
});

it('counts both ends of a busy time against a pickup, and passes over broken ones', () => {
  // The entry without a start is dropped; otherwise it could block the whole day.
  const times = [{ start_at: null, end_at: at('0 23:00') }, ...busy('0 14:00 to 0 16:00')];
  const isFree = (time: string) => checkIsDriverAvailable(times, 3600, at(time));
  expect(['0 12:59', '0 13:00', '0 16:00', '0 16:01'].map(isFree)).toEqual([
    true,
    false,
    false,
    true,
  ]);
  // A missing pickup time becomes NaN, which no comparison matches, so the driver counts as
  // available.
  expect(checkIsDriverAvailable(times, 0, undefined)).toBe(true);
});
