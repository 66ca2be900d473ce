/*
 * Pins down the marker rules at their edges: rounding of times, polling intervals, progress of a
 * voyage, the vessel's place on its path and the side a label takes. Voyage tests set a fake
 * clock, and the vessel test compares indices on the drawn path rather than raw coordinates.
 */
import { SCREEN_HEIGHT, SCREEN_WIDTH } from '@common/ui/sizes';
import { readDate } from '@maritime/core/dates';
import { DIRECTION, drawPolyLine } from '@maritime/core/seaRoute';
import {
  calculatePercentDone,
  calculateScheduleForFetchMovingTime,
  directionAt,
  formatDataForBubble,
  placeVessel,
} from './rules';

// Puts the real clock back, so that a voyage's fake time doesn't leak into later tests.
afterEach(() => jest.useRealTimers());

// The unit is chosen before rounding: 86,399 seconds is just short of a day, so it reads 24 HR,
// not 1 day. Halves round up, as 90 seconds do to 2 mins.
test.each([
  [0, '1 min'],
  [-5, '1 min'],
  [89, '1 min'],
  [90, '2 mins'],
  [3599, '60 mins'],
  [3600, '1 HR'],
  [5400, '2 HR'],
  [86_399, '24 HR'],
  [129_600, '2 day'],
  [-9999, undefined],
  [null, undefined],
  [Number.NaN, undefined],
])('the bubble for %p seconds reads %p', (seconds, text) => {
  const bubble = formatDataForBubble(seconds);
  expect(bubble && `${bubble.duration} ${bubble.unitTime}`).toBe(text);
});

// Each limit belongs to the shorter interval: 61 waits 300 seconds, 60 waits 120. A missing
// estimate becomes NaN, fails every comparison and gets the shortest wait.
test('the nearer the driver, the sooner the time is asked for again', () => {
  expect([61, 60, 31, 30, 11, 10, undefined].map(calculateScheduleForFetchMovingTime)).toEqual([
    300_000, 120_000, 120_000, 30_000, 30_000, 15_000, 15_000,
  ]);
});

// The voyage lasts 100 hours. After 99 the share of 0.99 is cut to 0.9, and after 125 it is 1.2,
// as nothing caps it.
test.each([
  [-1, '12:00, 9-May-24', 0.01],
  [5, '12:00, 9-May-24', 0],
  [99, '12:00, 9-May-24', 0.9],
  [125, '12:00, 9-May-24', 1.2],
  [50, 'soon', 0.01],
  [50, undefined, 0.01],
])('%i hours into a voyage that ends at %p, %p is done', (hours, arrival, done) => {
  jest.useFakeTimers({ now: Date.UTC(2024, 4, 5, 8 + hours) });
  expect(calculatePercentDone(readDate(arrival), readDate('08:00, 5-May-24'))).toBe(done);
});

test('the vessel sails from the loading port in either direction, and stays behind its goal', () => {
  const [west, east] = [
    { latitude: -6, longitude: 100 },
    { latitude: -5, longitude: 140 },
  ];
  const path = drawPolyLine([west, east], DIRECTION.STRANGE).map(({ longitude }) => longitude);
  const steps = (from: typeof west, to: typeof west) =>
    [0, 0.01, 0.1, 0.5, 0.9, 1, Number.POSITIVE_INFINITY].map((progress) =>
      path.indexOf(placeVessel(from, to, progress).coordinate.longitude),
    );
  // The path has 41 points. Halfway is 20.5, rounded to 21, and counted from the east that is 40 -
  // 21 = 19.
  expect(steps(west, east)).toEqual([1, 1, 4, 21, 37, 39, 39]);
  expect(steps(east, west)).toEqual([39, 39, 36, 19, 3, 1, 1]);
  const anchors = [0.6, 0.7].flatMap((progress) =>
    [placeVessel(west, east, progress), placeVessel(east, west, progress)].map(
      ({ anchor }) => anchor.x,
    ),
  );
  // Below 0.7 the anchor is 0.4, mirrored to 0.6; from 0.7 on it is 1, mirrored to 0.
  expect(anchors).toEqual([0.4, 0.6, 1, 0]);
});

test('a label grows towards the middle of the screen', () => {
  const at = (right: number, down: number) =>
    directionAt({ x: SCREEN_WIDTH / 2 + right, y: SCREEN_HEIGHT / 2 + down });
  expect([at(0, 0), at(1, 0), at(0, 1), at(1, 1)]).toEqual([
    'down-right',
    'down-left',
    'up-right',
    'up-left',
  ]);
});
