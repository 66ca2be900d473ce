/*
 * Checks the booking's date helpers against a clock that stands at 8:05 on Friday, 5 January 2024,
 * in the device's own zone. Stamps are made from local dates, so the expected texts hold in
 * whichever zone the tests run. Some tests move the clock or the language for themselves.
 */
import { convertSecondsTooMillis } from '@common/booking/stamps';
import '@sandbox/vehicleTexts';
import { i18nInstance } from '@common/i18n/translate';
import * as dates from './dates';

const { formatDate, formatDayRange, formatDayRangeWithoutYear, FORMAT_TYPE, myMoment } = dates;

/** In the device's time, whatever its zone. */
const at = (day: number, hour: number, minute = 0, second = 0) =>
  new Date(2024, 0, day, hour, minute, second);
/**
 * `getTime` counts milliseconds, while the showing helpers read numbers as seconds.
 */
const seconds = (date: Date) => date.getTime() / 1000;

// Set anew before each test, because the working-hours test moves the clock.
beforeEach(() => void jest.useFakeTimers({ now: at(5, 8, 5) }));
afterEach(() => void jest.useRealTimers());

test('a number is read as seconds for showing, as milliseconds for reckoning', () => {
  const stamp = seconds(at(5, 8, 5));
  // Six forms of one moment. The ISO text is no number and has no zone, so it is read as local
  // time; undefined and null match only because the clock stands at this very minute.
  for (const value of [stamp, String(stamp), at(5, 8, 5), '2024-01-05T08:05:00', undefined, null]) {
    expect(myMoment(value).valueOf()).toBe(stamp * 1000);
  }
  // Read as milliseconds, the stamp comes back unchanged; the line below divides by 1000 instead.
  expect(dates.getTimestampMillis(stamp)).toBe(stamp);
  expect(dates.getTimestampSecs(stamp * 1000)).toBe(stamp);
  // All three results have thirteen digits: the first input grows a thousandfold, the second is
  // left alone, and the seven-digit one grows a millionfold.
  expect([1704441900, 1704441900000, 1704441].map(convertSecondsTooMillis)).toEqual([
    1704441900000, 1704441900000, 1704441000000,
  ]);
});

test('a date in each layout', () => {
  const stamp = seconds(at(5, 8, 5));
  // There is no layout 5, so the last text is empty instead of an error.
  expect([0, 1, 2, 3, 4, 5].map((type) => formatDate(stamp, type))).toEqual([
    '5-Jan-24',
    '8:05, 5-Jan-24',
    '8:05',
    '8:05, Fri 5-Jan-24',
    '8:05, 5-Jan',
    '',
  ]);
  expect(formatDate(stamp)).toBe(formatDate(stamp, FORMAT_TYPE.DATE_FORMAT));
  expect(dates.formatDateWithTomorrow(stamp)).toBe('Fri, 5-Jan-2024');
  expect(formatDate('no date')).toBe('');
});

test('a month has its name in the customer’s language', async () => {
  await i18nInstance.changeLanguage('th');
  expect(formatDate(seconds(at(5, 8, 5)))).toBe('5-ม.ค.-24');
  // The language is shared by the tests, and those below expect English month names.
  await i18nInstance.changeLanguage('en');
});

test('a window of time names the day once, and the year unless it is left out', () => {
  const [eight, five, nextDay] = [at(5, 8), at(5, 17), at(6, 9)].map(seconds);
  expect(formatDayRange(eight)).toBe('8:00, 5-Jan-24');
  expect(formatDayRange(eight, five)).toBe('8:00 - 17:00, 5-Jan-24');
  expect(formatDayRange(eight, nextDay)).toBe('8:00, 5-Jan-24 to 9:00, 6-Jan-24');
  // The line break comes before the blank, so the second line starts with that blank.
  expect(formatDayRange(eight, nextDay, true)).toBe('8:00, 5-Jan-24 to\n 9:00, 6-Jan-24');
  // Without an end this is a single time, which keeps its year even here.
  expect(formatDayRangeWithoutYear(eight)).toBe('8:00, 5-Jan-24');
  expect(formatDayRangeWithoutYear(eight, five)).toBe('8:00 - 17:00, 5-Jan');
  expect(formatDayRangeWithoutYear(eight, nextDay)).toBe('8:00, 5-Jan to 9:00, 6-Jan');
});

test('only the Philippines read the clock in twelve hours', () => {
  const evening = seconds(at(5, 20, 5));
  expect(dates.formatDateTimeByCountryCode(evening, 'PH')).toBe('8:05 pm, 5-Jan-24');
  expect(dates.formatDateTimeByCountryCode(evening, 'ph', true)).toBe('8:05 pm, 5-Jan');
  expect(dates.formatDateTimeByCountryCode(evening, 'TH')).toBe('20:05, 5-Jan-24');
  // Zero counts as no value, not as the first moment of 1970.
  expect(dates.formatDateTimeByCountryCode(0, 'TH')).toBe('');
  expect(dates.formatHoursByCountryCode('14:30', 'PH')).toBe('2:30 pm');
  expect(dates.formatHoursByCountryCode('14:30')).toBe('14:30');
  // An hour of 24 is replaced by 23:59 before the text is read.
  expect(dates.formatHoursByCountryCode('24:00')).toBe('23:59');
  expect(dates.formatHoursByCountryCode('')).toBe('');
});

test('durations leave out what is nothing', () => {
  // 59 seconds hold no full minute, so nothing is shown. 7500 is two hours of 3600 and 300 seconds
  // over, hence "2h 5m".
  const texts = [0, 59, 2700, 3600, 7500].map(dates.convertSecondsToHoursAndMinutes);
  expect(texts).toEqual(['', '', ' 45m', '1h', '2h 5m']);
});

test('working hours include both ends, and never cross midnight', () => {
  const isOpen = (hour: number, minute = 0, second = 0) => {
    jest.setSystemTime(at(5, hour, minute, second));
    return dates.checkIsInWorkingHour('08:00', '17:00');
  };
  // The end belongs to the window to the second: 17:00:00 is open, 17:00:01 is closed.
  expect([isOpen(7, 59), isOpen(8), isOpen(17), isOpen(17, 0, 1)]).toEqual([
    false,
    true,
    true,
    false,
  ]);
  jest.setSystemTime(at(5, 23));
  expect(dates.checkIsInWorkingHour('22:00', '06:00')).toBe(false);
});

test('the pickup time goes to the traffic service with its offset', () => {
  const text = myMoment(at(5, 8, 5)).format(dates.FORMAT_ISO_DATE_TIME_WITHOUT_T);
  // The offset is matched by its shape, since it depends on the device's zone.
  expect(text).toMatch(/^2024-01-05 08:05:00 [+-]\d\d:\d\d$/);
  // The last six characters are an offset such as "+07:00"; without the colon it has the helper's
  // form, "+0700".
  expect(dates.getLocationTimeZone()).toBe(text.slice(-6).replace(':', ''));
});
