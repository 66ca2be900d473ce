/*
 * Checks the helpers of this folder against a sandbox host and store, with time under the tests'
 * control. Calls to the bridge and to tracking are read back from what the host recorded, in
 * order. Company selection runs on a hand-made state, and failure texts are read from the store
 * after a dispatch. Timing matters in two tests, which stop one millisecond before a delay ends
 * and then step over it.
 */
import * as os from '@common/platform/os';
import type { RootState } from '@common/state/types';
import { openSandbox } from '@sandbox/testing';
import { GeneralTracking } from './analytics';
import { selectError } from './appSlice';
import { callRequest } from './callRequest';
import { showFailure } from './failure';
import { GeneralHostBridge as bridge } from './GeneralHostBridge';
import { selectBpAccounts } from './hooks';

// The copy is a plain object, so a test can replace isIOS on it. The __esModule mark makes the
// namespace import hand out this same object; without it the import could be a separate copy, and
// the replaced value would not reach the code that reads it.
jest.mock('@common/platform/os', () => ({
  ...jest.requireActual('@common/platform/os'),
  __esModule: true,
}));
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const place = { object: { id: 1 }, navigateFrom: 'host' };
const open = (platform: string) => {
  jest.replaceProperty(os, 'isIOS', platform === 'ios');
  return openSandbox().host;
};

// A row holds the platform, the calls expected at once and those expected later. The empty last
// list for android also matters: nothing more may arrive once the wait is over.
it.each([
  [
    'ios',
    [
      ['navigateToPaymentFTL', { booking_id: 7 }],
      ['navigateToPaymentLCL', { lcl_booking_id: 8 }],
      ['openEyePopup', '{}'],
    ],
    [['onMyLocationItemSet', place], ['exitRN']],
  ],
  [
    'android',
    [
      ['onSetMyLocation', JSON.stringify(place)],
      ['navigateToWholeVehicleByStack', '7', false, 'PaymentDetailScreen'],
      ['navigateToPaymentScreen', '8', 'LCL'],
      ['openEyePopup', '{}'],
    ],
    [],
  ],
])('speaks to the %s host in its own form', (platform, atOnce, later) => {
  const host = open(platform);
  const calls = () => host.calls.map(({ operation, args }) => [operation, ...args]);
  bridge.onMyLocationItemSet(place);
  bridge.navigateToPaymentScreen(7, 'FTL');
  bridge.navigateToPaymentScreen(8, 'LCL');
  bridge.openEyePopup({});
  // At 599 ms the two late iOS calls must still be absent, and the next millisecond brings both,
  // in order, after the earlier ones.
  jest.advanceTimersByTime(599);
  expect(calls()).toEqual(atOnce);
  jest.advanceTimersByTime(1);
  expect(calls()).toEqual([...atOnce, ...later]);
});

it('reads a picked range, and reports dates before the booking id', async () => {
  const host = open('android');
  const picked = bridge.showDateRangePickerDialog();
  host.answerDates({ fromTime: 1, toTime: 2 });
  const dateRange = await picked;
  expect(dateRange).toEqual({ fromTime: 1, toTime: 2 });
  GeneralTracking.trackingSelectMyBookingTab(3);
  GeneralTracking.trackingFilterBookings({ option: 'booking_id', dateRange });
  expect(host.tracked().map(({ eventData }) => eventData.Type)).toEqual([
    'Select Dates',
    'Booking ID',
  ]);
});

it('ends a failed request without a result, after the loader was seen', async () => {
  jest.spyOn(console, 'log').mockImplementation();
  const fail = () => Promise.reject(new Error('no'));
  expect(await callRequest(fail, { showLoadingIndicator: false })).toBeUndefined();
  const ended = jest.fn();
  void callRequest(fail).then(ended);
  // Without options the loader counts as shown, so the failure is held for 300 ms: pending at 299,
  // ended at 300.
  await jest.advanceTimersByTimeAsync(299);
  expect(ended).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(ended).toHaveBeenCalledWith(undefined);
});

it('knows real companies only, sorted by character code', () => {
  // The ids '0' and -1 are below 1 and the null has no id, so three entries drop out. 'Beta' comes
  // before 'alpha' because a capital B has a lower character code than a small a.
  const companies = [
    { id: 1, name: 'alpha' },
    { id: '0' },
    { id: -1 },
    null,
    { id: '2', name: 'Beta' },
  ];
  const state = { user: { employs: companies.map((company) => ({ company })) } } as RootState;
  expect(selectBpAccounts(state).map(({ company }) => company?.name)).toEqual(['Beta', 'alpha']);
});

it.each([
  ['Network Error', 'Oops something went wrong'],
  ['timeout of 100000ms exceeded', 'Oops something went wrong'],
  ['Not in your area', 'Not in your area'],
])('tells a failure with the words %j as %j', (message, told) => {
  const { store } = openSandbox();
  store.dispatch(showFailure({ message }));
  expect(selectError(store.getState()).message).toBe(told);
});
