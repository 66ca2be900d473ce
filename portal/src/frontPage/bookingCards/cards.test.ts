/*
 * Checks the rules behind the booking cards without rendering them: status labels, times, which
 * records get a card and which footer they get. Records hold just the fields a case needs. Times
 * are built from local clock hours, so the expected hours don't hang on the zone of the machine,
 * except where a port has a place of its own.
 */
import { i18nInstance, registerTexts } from '@common/i18n/translate';
import type { RecentBookingRecord as Item } from '@portal/core/types';
import { lang } from '@portal/lang';
import { handleFTLBooking, handleLCLBooking, handleReachFinalStopTime, hasCard } from './cardViews';
import { formatDayRange } from './dates';
import { chooseFooter, getDriverAndFleetInfo } from './footers/footerRules';
import { handleFtlAndRazStatus } from './labels';

registerTexts('portal_module', lang);
// One table below switches to Indonesian and Thai. Without this, the cases after it would read
// texts in whichever language was left behind.
beforeEach(() => i18nInstance.changeLanguage('en'));

/**
 * Unix seconds for a local time in May 2024. Months count from zero, so 4 is May and at(9) is 9:00
 * on the 3rd.
 */
const at = (hour: number, minute = 0, day = 3) =>
  new Date(2024, 4, day, hour, minute).getTime() / 1000;
const NOW = at(9);
/**
 * A signed stop against one that was only reached. The pair separates "At Destination 2", where
 * the third stop is reached but unsigned, from "Going To Destination 3", where a later signature
 * outweighs an earlier stop without one.
 */
const SIGNED = { arrived_at: true, signature_updated_at: NOW };
const REACHED = { arrived_at: true };

/**
 * Hours count from NOW. With no period set, half an hour before the pickup is already "Going To
 * Pickup" and a full hour is still "Confirmed". A period of 0 keeps "Confirmed" until the pickup
 * time has passed.
 */
const accepted = (hours: number, sending_eta_sms_period?: number): Item => ({
  status: 'fleet_timeout',
  pickup_time: NOW + hours * 3600,
  vehicle_type: { settings: { sending_eta_sms_period } },
});
const moving = (...locations: object[]): Item => ({ status: 'delivery_in_progress', locations });

it.each<[string, Item]>([
  ['Awaiting Reimbursement', { status: 'delivery_completed', need_confirmation: true }],
  ['Going To Pickup', accepted(0.5)],
  ['Confirmed', accepted(1)],
  ['Confirmed', accepted(0.5, 0)],
  ['Going To Pickup', accepted(-0.1, 0)],
  ['At Pickup', { ...accepted(5), locations: [REACHED] }],
  ['Locating Timeout', { status: 'locating_driver_timeout', batchId: 4 }],
  [
    'Assigning',
    {
      status: 'locating_driver_timeout',
      batchId: 4,
      is_ltl: true,
      payment: { status: 'presigned' },
    },
  ],
  ['Waiting for payment', { status: 'approved', payment: { status: 'presigned' } }],
  ['Assigning', { status: 'approved', payment: { status: 'failed' } }],
  ['In Progress', moving()],
  ['Going To Destination 1', moving(REACHED, {}, {})],
  ['Going To Destination', moving(SIGNED, {})],
  ['At Destination 2', moving(SIGNED, SIGNED, REACHED, {})],
  ['Going To Destination 3', moving(SIGNED, REACHED, SIGNED, {})],
  ['cancel_to_edit', { status: 'cancel_to_edit' }],
])('labels a vehicle "%s"', (label, item) => {
  // Records hold seconds but this argument is in milliseconds. Passing the time in keeps the
  // distance to each pickup the same on whatever day the tests run.
  expect(handleFtlAndRazStatus(item, NOW * 1000)).toBe(label);
});

it.each<[string, Item]>([
  ['Awaiting Payment', { status_id: 10 }],
  ['Completed', { status_id: 10, is_paid: true }],
  ['Destination Port', { status_id: 8 }],
  ['At Destination Port', { status_id: 8, is_changed_timeline: true }],
  ['Assigning', { status_id: 0, is_changed_timeline: true }],
  ['', { status_id: null }],
])('labels sea freight "%s"', (label, item) => {
  expect(handleLCLBooking(item).status).toBe(label);
});

it.each([
  ['en', String(at(9, 5)), at(11, 30), '9:05 to 11:30, 3-May-24'],
  ['id', at(23), at(1, 0, 4), '23:00, 3-Mei-24 ke 1:00, 4-Mei-24'],
  ['th', new Date(at(9) * 1000).toISOString(), at(10), '9:00 ถึง 10:00, 3-May-24'],
  ['en', 'soon', at(10), ''],
])('writes times in %s', async (language, from, to, text) => {
  // Both the month and the word between the times depend on the language, so the change has to
  // finish first. 'soon' can't be read as a time, and without a first time the range is empty
  // although the second is valid.
  await i18nInstance.changeLanguage(language);
  expect(formatDayRange(from, to)).toBe(text);
});

it('tells the planned pickup until there is an actual one', () => {
  // The item is spread last, so a case can replace the default time_type.
  const timeOf = (item: Item) =>
    handleFTLBooking({ time_type: 'now', ...item }).pickupLocation.time;
  expect(timeOf({ status: 'locating_driver' })).toBe('Pick up: ASAP');
  expect(timeOf(moving(SIGNED, {}))).toBe('Pick up (Actual): 9:00, 3-May-24');
  expect(timeOf({ status: 'recovering', locations: [SIGNED] })).toBe('');
});

it.each([
  ['by the phone’s clock while the port has no place', {}, '9:00'],
  ['by the port’s own', { latitude: -5.12, longitude: 119.41 }, '17:00'],
])('tells when a port closes %s', (_, place, hour) => {
  const locations = [{ name: 'Makassar', ...place }];
  // The closing time is 9:00 on the local clock. The port's own clock is eight hours ahead of UTC,
  // so the expected 17:00 holds when the tests run in UTC.
  const item = { service_type: { name: 'P2D' }, locations, closing_time: NOW };
  expect(handleLCLBooking(item).pickupLocation).toEqual({
    name: 'Port Makassar',
    time: `Closing Time: ${hour}, 3-May-24`,
  });
});

it.each([
  [null, null, '10:00'],
  ['on_schedule', at(12), '10:00'],
  ['late', null, '11:00'],
  ['now', null, '11:00'],
  ['now', at(12), '12:00'],
])(
  'estimates the final stop when it is %s',
  (current_estimate_status, last_drop_off_arrived_at, hour) => {
    // The three sources differ by hour, so the text alone tells which was used: 10:00 is the
    // original estimate, 11:00 the current one and 12:00 the arrival.
    const values = { original_estimate_values: [at(10)], current_estimate_values: [at(11)] };
    expect(
      handleReachFinalStopTime({ ...values, current_estimate_status, last_drop_off_arrived_at }),
    ).toBe(`Reach Final Stop By: ${hour}, 3-May-24`);
  },
);

it('makes no words of missing fields', () => {
  const item: Item = {
    status: 'delivery_in_progress',
    locations: [{}, {}],
    tally_info: { tally_enabled: true },
    vehicle: { vehicle_make: 'Hauler' },
  };
  const views = [handleFTLBooking(item), handleLCLBooking(item), getDriverAndFleetInfo(item)];
  // JSON.stringify puts no space after its own colons, so `: "` can only match a text that ends in
  // a caption with nothing behind it.
  expect(JSON.stringify(views)).not.toMatch(/undefined|NaN|null|: "/);
  expect(
    [
      { service_type: { name: 'D2D' } },
      { id: 1, status: 'canceled' },
      { service_type: { name: 'P2D' } },
    ].map(hasCard),
  ).toEqual([false, false, true]);
});

it.each([
  [
    'D2D',
    'assigning driver driver driver driver driver vessel vessel vessel ground ground - driver vessel',
  ],
  ['P2D', '- depot - - - vessel vessel vessel vessel ground ground - - vessel'],
])('gives %s a footer by its state', (name, blocks) => {
  // Runs through the status ids 0 to 13 in order, so a word's position is its status_id and "-"
  // means no footer block. For P2D "depot" stands second, which is status 1.
  const chosen = Array.from({ length: 14 }, (_, status_id) =>
    chooseFooter({ service_type: { name }, status_id }),
  );
  expect(chosen.map((choice) => choice?.block ?? '-').join(' ')).toBe(blocks);
});
