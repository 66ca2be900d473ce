/*
 * Pins the texts that the estimate rows and the lines of extras show, mostly as tables with one
 * case per line. The country is "id" throughout, which is why decimals have a comma and thousands
 * a point. Changing a translation or a format breaks these cases even if the calculation is still
 * right.
 */
import type { FtlTimeType } from '@common/booking/enums';
import { openSandbox } from '@sandbox/testing';
import type { ExtraRequirement } from '../createBooking/state/types';
import { getTallyInfo, handleDistance } from './estimate';
import { getPriceExtraByTimeType } from './extraPrice';

// The void drops the result, so the runner does not wait for it.
beforeEach(() => void openSandbox());

const TIMED = { transit_time_enabled: true };

// 7500 s is 2 h 5 m, while 40 s is under a minute and leaves the distance alone. A full day shows
// only its duration with one stop and a known time.
test.each<[FtlTimeType, number, number, boolean, string]>([
  ['now', 2, 7500, true, 'Distance 12,5 km (2h 5m)'],
  ['now', 2, 7500, false, 'Distance 12,5 km'],
  ['now', 2, 40, true, 'Distance 12,5 km'],
  ['full_day', 1, 2700, true, 'Duration 45m'],
  ['full_day', 1, 0, true, 'Distance 12,5 km'],
  ['full_day', 3, 1800, true, 'Distance 12,5 km (30m)'],
])('%s, %i stops, %i s, timed: %s', (type, stops, transit_time, transit_time_enabled, shown) => {
  const row = handleDistance({ total_distance: 12.5, transit_time }, stops, 'id', type, {
    transit_time_enabled,
  });
  expect(`${row?.leftText} ${row?.rightText}`).toBe(shown);
});

test('the arrival is a time, or a window up to the worst case', () => {
  // Month 0 is January and the hour is local, so 1800 s later it is 13:30.
  const pickup = new Date(2031, 0, 5, 13).toISOString();
  const arrival = (type: FtlTimeType, tally?: object) =>
    getTallyInfo(type, pickup, 'id', tally, TIMED);
  expect(arrival('schedule', { transit_time: 1800 })).toEqual({
    leftText: 'Reach Final Stop',
    rightText: '13:30, 5-Jan',
  });
  expect(arrival('full_day', { transit_time: 1800, worst_transit_time: 3600 })).toEqual({
    leftText: 'Completion Time',
    rightText: '13:30 - 14:00, 5-Jan',
  });
  // Without a transit time there is no row, even where a worst case is given.
  expect(arrival('now', { transit_time: 0, worst_transit_time: 60 })).toBeUndefined();
  expect(arrival('now')).toBeUndefined();
});

// The selected amount is priced, not the amount on offer: 2 * 10.000 gives 20.000. An explicit 0
// beats check_by_default.
test.each<[object, string]>([
  [{ amount: 3, selected_amount: 2 }, '20.000'],
  [{ check_by_default: true }, '10.000'],
  [{ check_by_default: true, selected_amount: 0 }, '-'],
  [{ pricing_method: 'by_options', pricings: [{ fees: 5000 }] }, ''],
  [{ pricing_method: 'by_options', pricings: [{ fees: 0, isSelected: true }] }, 'Free'],
  [{ pricing_method: 'by_options', pricings: [{ fees: 5000, isSelected: true }] }, '5.000'],
])('the line of %j reads "%s"', (fields, shown) => {
  const extra = { id: 1, unit_price: 10_000, ...fields } as ExtraRequirement;
  expect(getPriceExtraByTimeType(extra, 'id', { timeType: 'now', locationSize: 2 })).toBe(shown);
});
