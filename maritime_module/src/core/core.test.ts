/*
 * Checks the module's helpers for dates, prices, phones, links and errors, and then the host
 * bridge once as iOS and once as Android. The helpers read shared state, namely the current
 * language and `appConfig`, so tests set these before they compare. For the bridge a fake host is
 * provided, and its recorded calls show the form in which each request would cross over.
 */
import { provideHost } from '@common/platform/hostModules';
import { maritimeI18n } from '../translate';
import { setAppConfig } from './appConfig';
import * as dates from './dates';
import { formatCommodityAllias, formatPriceByCountryV2 } from './formats';
import { showError } from './fullScreen';
import { MaritimeHostBridge, readLocationCheck } from './MaritimeHostBridge';
import * as utils from './utils';

/**
 * Jest lets a mock factory refer to an outer variable only if its name starts with `mock`.
 */
let mockIsIOS = true;
jest.mock('@common/platform/os', () => ({
  // A getter, so that switching `mockIsIOS` between tests takes effect; a plain property would
  // keep the value it had when the mock was built.
  get isIOS() {
    return mockIsIOS;
  },
}));

describe('dates', () => {
  const { FORMAT_TYPE, formatDate, formatDayRange, readDate, toTimeLabel } = dates;
  // The language outlives a test, and the first one leaves it at Indonesian.
  beforeEach(() => maritimeI18n.changeLanguage('en'));
  afterEach(() => jest.useRealTimers());

  test("a service's English text is written in the customer's language", () => {
    maritimeI18n.changeLanguage('id');
    const time = readDate('9:05, 5-May-24');
    // The expected texts follow the order of the keys in `FORMAT_TYPE`, so a new kind or another
    // order changes this list. The 5th of May 2024 is a Sunday, hence 'Min'.
    expect(Object.values(FORMAT_TYPE).map((kind) => formatDate(time, kind))).toEqual([
      '5-Mei-24',
      '9:05, 5-Mei-24',
      '9:05',
      'Mei',
      'Min',
    ]);
    expect(formatDate(readDate('17-Aug-24', dates.DATE_FORMAT))).toBe('17-Agt-24');
    // Within one day the date is written once, at the end; the next range crosses midnight and
    // carries both dates.
    expect(formatDayRange(time, readDate('17:00, 5-May-24'))).toBe('9:05 s/d 17:00, 5-Mei-24');
    expect(formatDayRange(time, readDate('8:00, 6-May-24'))).toBe(
      '9:05, 5-Mei-24 s/d 8:00, 6-Mei-24',
    );
    // Case doesn't matter to the lookup, and a word that is no weekday comes out as Sunday's
    // 'Min'.
    expect(['wed', 'nope'].map(dates.translateWeekdayShortV2)).toEqual(['Rab', 'Min']);
    expect(dates.translateMonthShortV2('DEC')).toBe('Des');
    // Beside the line above: this variant keeps the English month although the language is
    // Indonesian.
    expect(dates.translateMonthShort('DEC')).toBe('Dec');
    expect(dates.formatHour('09:05')).toBe('9:05');
  });

  test.each([undefined, null, '', 'soon'])('%p is written as nothing', (value) => {
    // Joined into one text, so that a stray 'Invalid date' or 'undefined' from any of the helpers
    // fails the test.
    const texts = [formatDate(value), formatDate(readDate(value)), dates.formatHour(value)];
    expect([...texts, formatDayRange(value), toTimeLabel(value)].join('')).toBe('');
  });

  test.each([
    ['8:30, 30-May-24', '08:30, today'],
    ['8:30, 31-May-24', '08:30, tomorrow'],
    ['8:30, 1-Jun-24', '8:30, 1-Jun-24'],
  ])('on the 30th of May 2024, %s reads %s', (time, label) => {
    // Months count from 0, so 4 is May. At 23:00 the 8:30 of the 31st is under ten hours off and
    // still has to read as tomorrow, while 8:30 of the 30th is past and reads as today: calendar
    // days decide, not hours.
    jest.useFakeTimers({ now: new Date(2024, 4, 30, 23) });
    expect(toTimeLabel(readDate(time))).toBe(label);
    // With false the day words are switched off, and the time comes back as it was written,
    // without the leading zero.
    expect(toTimeLabel(readDate(time), false)).toBe(time);
  });
});

test('prices know lower-case countries only; names lose their remarks', () => {
  // Rupiah are rounded to whole ones and grouped with dots, so 1234567.5 ends in 568.
  expect(formatPriceByCountryV2(1234567.5, 'id', false)).toBe('Rp 1.234.568');
  // 'ID' matches no country: the currency is left empty, its space remains, and the digits are
  // grouped with commas.
  expect(formatPriceByCountryV2(1234, 'ID', false)).toBe(' 1,234');
  // A text with a grouping comma isn't read as a number and is priced as 0.
  expect(formatPriceByCountryV2('1,000', 'id')).toBe('0');
  // The cut runs from the first opening bracket to the last closing one, so ' or ' goes too and
  // the spaces on both sides stay. Empty brackets are left alone.
  const names = ['Rice (dry) or (wet) sacks', 'Rice ()', null];
  expect(names.map(formatCommodityAllias)).toEqual(['Rice  sacks', 'Rice ()', '']);
});

test("a phone without a dial code takes the module's country's", () => {
  // Relies on `appConfig` still holding its initial country 'vn', so it must come before the
  // `setAppConfig` below, which turns 84 into 62.
  expect(utils.getDialCodeFromPhone('0812 0000 0000')).toBe('84');
  setAppConfig({ countryCode: 'id' });
  expect(utils.getDialCodeFromPhone(null)).toBe('62');
  const me = { user: { name: 'Sari', phone: '+66 81 234 5678' }, contactName: 'Sari' };
  expect(utils.isAddMe({ ...me, contactDialCode: '66', contactPhone: '812345678' })).toBe(true);
  // The number is compared without the leading zero of a national one, so 0812345678 isn't
  // recognised as the customer's own.
  expect(utils.isAddMe({ ...me, contactDialCode: '66', contactPhone: '0812345678' })).toBe(false);
});

test('a text keeps all that follows its link', () => {
  // 'terms' occurs twice; the first becomes the link, and the second stays in the plain text
  // behind it.
  expect(
    utils.splitAtLink({ text: 'See terms; terms apply', urlText: 'terms', urlLink: 'x' }),
  ).toEqual([{ text: 'See ' }, { text: 'terms', link: 'x' }, { text: '; terms apply' }]);
  expect(utils.splitAtLink({ text: 'Plain', urlText: 'terms' })).toEqual([{ text: 'Plain' }]);
  expect(utils.splitAtLink(undefined)).toEqual([{ text: '' }]);
});

// A text is shown as it is, and a record by its `message`. An empty message, one that isn't text,
// or no error at all gives way to the caller's own words.
test.each([
  ['Cannot upload', 'Cannot upload'],
  [{ status: 4004, message: 'network error' }, 'network error'],
  [{ message: '' }, 'Cannot edit'],
  [{ message: { nested: true } }, 'Cannot edit'],
  [null, 'Cannot edit'],
])('the error %j shows %p', (error, errorMsg) => {
  expect(showError(error, 'Cannot edit').payload).toEqual({ name: 'ERROR', errorMsg });
});

describe.each([true, false])('the host, with isIOS %p', (isIOS) => {
  const host = {
    trackEvent: jest.fn(),
    saveLocationAsMyLocations: jest.fn(),
    showLoginPopup: jest.fn(),
    handleBackButtonNavigation: jest.fn(),
    getPhoneNumberComponents: jest.fn(),
  };
  // The form in which a record reaches this host: itself on iOS, its JSON text on Android.
  const cross = (value: unknown) => (isIOS ? value : JSON.stringify(value));
  beforeEach(() => {
    mockIsIOS = isIOS;
    // A reset also drops implementations, so the login popup that throws and the phone reply don't
    // leak into other tests.
    for (const operation of Object.values(host)) operation.mockReset();
    provideHost({ modules: { HostBridge: host }, events: jest.fn() });
  });

  test('takes each call in its own form', () => {
    const done = jest.fn();
    MaritimeHostBridge.trackMoengageEvent('Select Location Field');
    // Strict, because without event data the `eventData` key must be absent and not merely
    // undefined. For Android the texts are compared, so the order of keys counts as well.
    expect(host.trackEvent.mock.calls).toStrictEqual([
      [cross({ eventName: 'Select Location Field', trackingSource: 'moengage' })],
    ]);

    const place = { address: 'Pier 1', lat: '-6.1', lng: '106.8' };
    MaritimeHostBridge.saveLocation(place, done);
    const nested = { address: 'Pier 1', location: { latitude: '-6.1', longitude: '106.8' } };
    expect(host.saveLocationAsMyLocations).toHaveBeenCalledWith(
      cross(isIOS ? nested : place),
      done,
    );

    MaritimeHostBridge.handleBackButtonNavigation();
    expect(host.handleBackButtonNavigation).toHaveBeenCalledTimes(isIOS ? 1 : 0);
  });

  const record = { id: 1 };
  // Method, its arguments, the host's operation, and what that operation receives. An empty list
  // means a call without arguments; undefined means that no call is made.
  test.each<[keyof typeof MaritimeHostBridge, unknown[], string, unknown[] | undefined]>([
    ['sendCallback', [record], 'sendCallbackToNative', [record]],
    ['duplicateBooking', [record], 'duplicateBooking', [cross(record)]],
    ['creatingNewBooking', [record], 'creatingNewBooking', []],
    ['clearData', [], 'clearData', isIOS ? [] : ['']],
    ['goToNative', [1], 'goToSecondActivity', isIOS ? undefined : [1]],
    ['setRAZVersionCode', [], 'setRAZVersionCode', ['1']],
    ['navigateToMyBookingRN', [42], 'navigateToMyBookingRN', ['42']],
    ['openChatCSByBookingId', [7], 'openChatCSByBookingId', [7, 'ID', '']],
    [
      'trackPressNextPartialLoadStep2',
      [1, 2, 3],
      'trackPressNextPartialLoadStep2',
      isIOS ? [{ items: 1, weight: 2, dimenstions: 3 }] : [1, 2, 3],
    ],
  ])('is told of %s', (name, given, operation, taken) => {
    const call = jest.fn();
    // The host has this one operation and no other, so a call under a wrong name isn't recorded
    // and the row fails.
    provideHost({ modules: { HostBridge: { [operation]: call } }, events: jest.fn() });
    (MaritimeHostBridge[name] as (...all: unknown[]) => void)(...given);
    expect(call.mock.calls).toEqual(taken ? [taken] : []);
  });

  test('has its answers read', () => {
    const parts = { phoneNumber: '812', dialCode: '+62' };
    const heard = jest.fn();
    host.getPhoneNumberComponents.mockImplementation((_, reply) => reply(cross(parts)));
    MaritimeHostBridge.formatPhoneNumber('+62812', heard);
    expect(heard).toHaveBeenCalledWith(parts);

    const check = { isInside: { nameValuePairs: { pickupData: true, destinationData: false } } };
    // The same verdicts, with the extra outer wrapper that Android adds.
    expect(readLocationCheck(cross(isIOS ? check : { nameValuePairs: check }))).toEqual({
      isValidPickup: true,
      isValidDestination: false,
    });
  });

  test('that cannot show its login popup ends in one failure', () => {
    const [onSuccess, onFailure] = [jest.fn(), jest.fn()];
    host.showLoginPopup.mockImplementation(() => {
      throw new Error('No window');
    });
    MaritimeHostBridge.showLoginPopup({ onSuccess, onFailure });
    // The host was asked once, in its platform's form, before the exception ended in `onFailure`.
    expect(host.showLoginPopup.mock.calls).toEqual([
      isIOS ? [onSuccess] : [0, onSuccess, onFailure],
    ]);
    expect([onSuccess.mock.calls.length, onFailure.mock.calls.length]).toEqual([0, 1]);
  });
});
