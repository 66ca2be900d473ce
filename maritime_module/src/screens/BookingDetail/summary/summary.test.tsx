/*
 * Tests the date and duration rules on plain objects, then draws the whole summary tab on
 * shipments of the sandbox. Timers are faked throughout, so that the delayed scroll can be checked
 * to the millisecond. The screen tests share one helper, which opens a shipment and leaves the
 * drawing to the test, so that a test can first change the state or the server's reply.
 */
import { setNotificationEventName } from '@maritime/state/bookingDetail/bookingDetailSlice';
import { getBookingDetail } from '@maritime/state/bookingDetail/operations';
import { selectActualSchedule } from '@maritime/state/bookingDetail/selectors';
import type { LclBookingDetail } from '@maritime/state/bookingDetail/types';
import { fetchHandlingUnits } from '@maritime/state/serverConfig/operations';
import { maritimeI18n } from '@maritime/translate';
import { openShipment } from '@sandbox/openShipment';
import { renderScreen, settled } from '@sandbox/testing';
import type { ShipmentName } from '@sandbox/world/shipments/stories';
import { fireEvent, screen } from '@testing-library/react-native';
import { dateRowsOf, formatTransitTime } from './rules';
import { SummaryTab } from './SummaryTab';

beforeEach(() => {
  // queueMicrotask stays real, so work queued with it goes on while the timers stand still.
  jest.useFakeTimers({ doNotFake: ['queueMicrotask'] });
  // Set before each test, because one of them switches to Indonesian.
  maritimeI18n.changeLanguage('en');
});
afterEach(() => jest.useRealTimers());

// The cases sit on the edges: one millisecond past an hour and past a day, exactly one day and
// two, and both sides of minus one hour. One value is text, as the function takes that too.
test.each([
  [null, '0h'],
  [3_600_001, '2h'],
  [86_400_000, '24h'],
  ['86400001', '1d 1h'],
  [172_800_000, '2d'],
  [-1_800_000, '0h'],
  [-3_600_000, '0d 0h'],
])('a transit of %p ms reads %s', (milliseconds, text) => {
  expect(formatTransitTime(milliseconds)).toBe(text);
});

// 90,000,000 ms are 25 hours, thus one day and one hour. The same letter "h" means hours in
// English and days here.
test('in Indonesian the days are "h" and the hours "j"', () => {
  maritimeI18n.changeLanguage('id');
  expect(formatTransitTime(90_000_000)).toBe('1h 1j');
});

/**
 * Serves as the actual schedule in each case below, even where no vessel is assigned, so it also
 * shows that the arrival row ignores it then.
 */
const sailing = {
  scheduleDate: '1-Feb-25',
  scheduleTime: '08:00',
  closingDate: '16:00, 31-Jan-25',
  berthingDate: '14:00, 3-Feb-25',
};
/**
 * The empty sailing in the middle must not disturb the span. With two buffer days, 3 and 6
 * February become 5 and 8 February.
 */
const schedule = {
  schedules: [{ berthingDate: '8:00, 3-Feb-25' }, {}, { berthingDate: '20:00, 6-Feb-25' }],
};
const TIME = '2025-02-09T09:05:00';
const SHOWN = '9:05, 9-Feb-25';

// Each case gives a booking, the position of the row to look at, and the label and value expected
// there. The positions are 1 for pickup or closing, 2 for departure and 3 for the end.
test.each<[LclBookingDetail, number, string, string]>([
  [{ serviceType: 'D2D', pickupDate: TIME }, 1, 'doorPickup', SHOWN],
  [
    { serviceType: 'D2D', ftlRelation: { locations: [{ completedAt: TIME }] } },
    1,
    'doorPickupActual',
    SHOWN,
  ],
  [
    { serviceType: 'D2D', pickupDate: TIME, ftlRelation: { status: 'delivery_completed' } },
    1,
    'doorPickupActual',
    '',
  ],
  [{ serviceType: 'P2D' }, 1, 'closingTime', '16:00, 31-Jan-25'],
  [{}, 2, 'vesselDeparture', '8:00, 1-Feb-25'],
  [{ providerRelation: { vesselDeparture: TIME } }, 2, 'vesselDeparture', SHOWN],
  [{ schedule: null }, 3, 'arriveFinalDes', ''],
  [{ schedule }, 3, 'arriveFinalDes', '8:00, 5-Feb-25 to 20:00, 8-Feb-25'],
  [{ schedule, providerRelation: { vesselId: 'KM1' } }, 3, 'arriveFinalDes', '14:00, 5-Feb-25'],
  [
    { providerRelation: { vesselId: 'KM1', arriveFinalDestination: TIME } },
    3,
    'arriveFinalDes',
    SHOWN,
  ],
  [{ statusValue: 'Canceled', canceledAt: TIME }, 3, 'canceled', SHOWN],
  [{ statusValue: 'Completed', stages: [{}, { completedTime: TIME }] }, 3, 'completed', SHOWN],
])('%j has as row %i %s', (booking, position, label, value) => {
  expect(dateRowsOf(booking, sailing, '2')[position]).toEqual({ label, value });
});

/**
 * Drawing is a separate step because some tests must dispatch or replace a reply first. The mocked
 * scrollTo stands in for the list and records where the tab would scroll.
 */
const show = async (name: ShipmentName) => {
  const world = await openShipment(name);
  const scrollTo = jest.fn();
  const draw = async () => {
    await renderScreen(<SummaryTab moveTab={jest.fn()} scrollRef={{ current: { scrollTo } }} />);
    await settled();
  };
  return { ...world, scrollTo, draw };
};

// The last column tells whether the band of the assigned ship is on the screen.
test.each<[ShipmentName, (string | RegExp)[], boolean]>([
  ['assigned', ['LCL - Door to Door', 'Departs', /^Your goods will be measured/], false],
  ['portBooked', ['LCL - Port to Door', 'Closes', 'Closing Time'], false],
  ['awaitingPayment', ['Actual Departure', /^Please settle the remaining amount by \d.+\.$/], true],
  ['portUnpaid', ['Actual Arrival', 'Completed', /severely overdue/], false],
  ['delivered', ['Actual Arrival', /^Virtual Account - Bank/], false],
])('a shipment that is %s shows %p', async (name, texts, hasShip) => {
  await (await show(name)).draw();
  for (const text of texts) expect(screen.getAllByText(text)).not.toHaveLength(0);
  expect(screen.queryByTestId('ship_band') !== null).toBe(hasShip);
});

test('the carrier and the timetable tell one closing time, by the port’s clock', async () => {
  const { store } = await show('portBooked');
  const { maritime } = store.getState();
  const [planned] = maritime.bookingDetail.schedule?.schedules ?? [];
  // Makes sure that the carrier did tell a closing time; without one, the comparison below would
  // prove nothing about it.
  expect(maritime.bookingDetail.providerRelation?.closingTime).toBeTruthy();
  expect(selectActualSchedule(maritime).closingDate).toBe(planned?.closingDate);
});

// The reply holds a null item and a null sailing, so the lists aren't empty but their entries are.
// The zero distance is what the row falls back to.
test('a booking of which nothing is known shows no stray words', async () => {
  const { give, run, id, draw } = await show('assigned');
  const data = { id, statusValue: 'Booked', items: [null], schedule: { schedules: [null] } };
  give({ path: '/detail', body: { data } });
  await run(getBookingDetail());
  await draw();
  expect(screen.getByText('0 km')).toBeTruthy();
  expect(screen.queryByText(/undefined|null|NaN|Invalid/)).toBeNull();
});

// The booking is loaded again after drawing, yet only one route request may have been sent.
// Reporting two text lines makes the title fall back to the sum, 12 + 1 = 13.
test('the distance is asked for once, and a title of two lines becomes a count', async () => {
  const { draw, run, sent } = await show('assigned');
  await run(fetchHandlingUnits());
  await draw();
  await run(getBookingDetail());
  expect(sent('/api/v1/routes')).toHaveLength(1);
  await fireEvent(screen.getByText('12 Box, 1 Crate'), 'textLayout', {
    nativeEvent: { lines: [{}, {}] },
  });
  expect(screen.getByText('13 packages')).toBeTruthy();
});

// A price block at 500 is scrolled to 560, the tab bar's height being added. Nothing may happen at
// 299 ms; one more reaches the delay of 300. The other event must never scroll.
test.each([
  ['lcl_booking_change_fee', [[{ y: 560, animated: true }]]],
  ['lcl_booking_driver_accept', []],
])('opened by %s, the tab scrolls to %j', async (event, scrolls) => {
  const { draw, run, scrollTo } = await show('assigned');
  await run(setNotificationEventName(event));
  await draw();
  await fireEvent(screen.getByTestId('price_block'), 'layout', {
    nativeEvent: { layout: { y: 500 } },
  });
  await settled(299);
  expect(scrollTo).not.toHaveBeenCalled();
  await settled(1);
  expect(scrollTo.mock.calls).toEqual(scrolls);
});
