/*
 * Checks what the form shows or proposes: contacts, the summary of the cargo, volumes, the times
 * of a route and the pickup time. The functions are called directly with small literal inputs,
 * without a store. Some of the results are translated text, so the language is fixed before the
 * tests run.
 */
import { maritimeI18n } from '@maritime/translate';
import { getInitDesData, getInitPickupData } from './contacts';
import { convertVolume } from './numbers';
import { proposePickupTime } from './pickupWindows';
import { getRouteTimes } from './routeTimes';
import { calculateItemSummary } from './summary';

beforeAll(() => maritimeI18n.changeLanguage('en'));

test('the pickup contact is the depot, the one who was named, or the customer', () => {
  const user = { id: 1, name: 'Sari', phone: '+628155500021' };
  // The user's own number without its dial code, which is how the form holds it. It has to be
  // recognised as hers for addMe to be true.
  const herself = { contactName: 'Sari', contactPhone: '8155500021', contactDialCode: '62' };
  // The +66 differs from the default 62, which shows that the dial code is read from the depot's
  // number.
  const depot = { picName: 'Hendra', picPhoneNumber: '+66812345678', notes: 'Gate' };
  // The first call passes the customer as the held contact, and the depot still wins. An empty
  // user id counts as not logged in, so nobody is filled in. The destination stays empty for a
  // logged-in user too, unlike the pickup.
  expect([
    getInitPickupData(herself, user, '62', true, depot),
    getInitPickupData({ contactName: 'Andi' }, user, '62', false),
    getInitPickupData({ locationDetail: 'Ring' }, user, '62', false),
    getInitPickupData({}, { id: '' }, '62', false),
    getInitDesData({}, user, '62'),
    getInitDesData(herself, user, '62'),
  ]).toMatchObject([
    { contactName: 'Hendra', contactPhone: '812345678', contactDialCode: '66', addMe: true },
    { contactName: 'Andi', contactDialCode: '62', addMe: false },
    { ...herself, locationDetail: 'Ring', addMe: true },
    { contactName: '', contactDialCode: '62', addMe: false },
    { contactName: '', contactDialCode: '62', addMe: false },
    { addMe: true },
  ]);
});

test('packages are counted by unit, and each weight is rounded before it is added', () => {
  const units = ['Pallet', 'Box', 'Sack', 'Drum'].map((adminDescription, at) => ({
    id: at + 1,
    adminDescription,
  }));
  const sum = (...lines: [unit: number | '', count: number][]) =>
    calculateItemSummary(
      lines.map(([handlingUnitId, unitQuantity]) => ({
        handlingUnitId,
        unitQuantity,
        weight: '0.04',
      })),
      units,
    );
  // The two lines of unit 1 are merged: 2 + 3 = 5 pallets, and with one box 6 packages.
  expect(sum([1, 2], [2, 1], [1, 3])).toMatchObject({
    sumText: '1 Box, 5 Pallet',
    totalPackages: '6 packages',
  });
  // A line without a unit leaves the text empty. Two weights of 0.04 would make 0.08, or 0.1 at
  // one decimal, but rounded one by one they add up to 0.
  expect(sum([1, 1], ['', 1])).toMatchObject({ sumText: '', totalWeight: 0 });
  // Four different units give null, which is not the empty text of an incomplete line.
  expect(sum([1, 1], [2, 1], [3, 1], [4, 1]).sumText).toBeNull();
  expect([0, 5000, 10_000, 2_500_000].map(convertVolume)).toEqual([
    '',
    '5.000 cm³',
    '0,01 cbm',
    '2,5 cbm',
  ]);
});

test('the cargo arrives some days after any of its sailings', () => {
  const first = {
    scheduleTime: '08:00',
    scheduleDate: '5-Jan-30',
    closingDate: '17:00, 4-Jan-30',
    berthingDate: '14:00, 30-Jan-30',
  };
  // The span runs from the first sailing to the last, two days after berthing: 30 January becomes
  // 1 February, and 3 February becomes the 5th. The empty sailing between them has no influence.
  expect(getRouteTimes([first, {}, { berthingDate: '9:30, 3-Feb-30' }], '2')).toEqual({
    departTime: '8:00, 5-Jan-30',
    closingTime: '17:00, 4-Jan-30',
    berthingTime: '14:00, 30-Jan-30',
    finalStopTime: '14:00, 1-Feb-30 to 9:30, 5-Feb-30',
  });
  // A missing buffer adds no days, and a single sailing gives one time instead of a span.
  expect(getRouteTimes([first], undefined).finalStopTime).toBe(first.berthingDate);
  expect(Object.values(getRouteTimes([], '2')).join('')).toBe('');
});

// The windows run from 08:00 to 16:00 on three days. At 16:00:40 it is still the closing minute,
// so the time is kept with its seconds. At 16:01 it is too late, and the middle window is
// proposed: index floor((3 - 1) / 2) = 1, the 2nd.
test.each([
  ['2030-01-03T16:00:40', '2030-01-03T16:00:40'],
  ['2030-01-03T16:01:00', '2030-01-02T08:00:00'],
  ['', '2030-01-02T08:00:00'],
])('the held pickup time "%s" becomes %s', (held, proposed) => {
  const windows = [1, 2, 3].map((day) => [
    day,
    {
      earliestTimeAtDepot: `2030-01-0${day}T08:00:00Z`,
      lastTimeAtDepot: `2030-01-0${day}T16:00:00Z`,
    },
  ]);
  expect(proposePickupTime(Object.fromEntries(windows), held)).toBe(proposed);
});
