/*
 * Pins the limits at which the ETA's unit, its refresh interval and the watch for arrival change,
 * along with the rounding of the traffic buffer and the turning of angles.
 */
import '@app/texts';
import {
  checkConditionToCallDepart,
  convertSecondToTime,
  convertTimeToText,
  getTimeUpdateEta,
  withTrafficBuffer,
} from './etaRules';
import { getPositiveAngle, nearestAngle } from './geometry';

// The unit is chosen before rounding: 3599 s is still under an hour, so it reads 60 MIN and not 1
// HR.
test.each([
  [59, '59 SEC'],
  [60, '1 MIN'],
  [90, '2 MIN'],
  [3599, '60 MIN'],
  [5400, '2 HR'],
  [86_399, '24 HR'],
  [86_400, '1 DAY'],
])('%d s read %s', (seconds, text) => {
  expect(`${convertSecondToTime(seconds)} ${convertTimeToText(seconds)}`).toBe(text);
});

test.each([
  [0, 1, true],
  [601, 2, true],
  [1800, 2, true],
  [1801, 5, false],
  [3600, 5, false],
  [172_800, 720, false],
  [172_801, 1440, false],
])('an ETA of %d s is asked for again in %d minutes; near: %s', (seconds, minutes, isNear) => {
  expect(getTimeUpdateEta(seconds)).toBe(minutes * 60_000);
  expect(checkConditionToCallDepart(seconds)).toBe(isNear);
});

test('an ETA is rounded down only when traffic lengthens it', () => {
  expect(withTrafficBuffer(100, 15)).toBe(115);
  expect(withTrafficBuffer(101, 15)).toBe(116);
  expect(withTrafficBuffer(100.5, 0)).toBe(100.5);
});

// The result may leave the range 0 to 360: from 730 the nearest equal of 90 is 90 + 720 = 810.
test('a vehicle turns the short way, also through north', () => {
  expect([-90, 360, 370, null].map(getPositiveAngle)).toEqual([270, 0, 10, 0]);
  expect(nearestAngle(350, 10)).toBe(370);
  expect(nearestAngle(10, 350)).toBe(-10);
  expect(nearestAngle(730, 90)).toBe(810);
});
