import { COUNTRY_CODE } from '@common/booking/enums';
import { now } from '@common/utils/now';
import { translate } from '@vehicle/translate';
import dayjs, { type Dayjs } from 'dayjs';

/** A date, its text, or a server's time stamp. */
export type DateValue = Dayjs | Date | number | string | null | undefined;

export const TIME_1_MINUTE = 60_000;
export const TIME_1_HOURS = 3_600_000;
export const DATE_IN_MILLISECOND = 86_400_000;

/** How the traffic-buffer service wants the pickup time: "2024-01-05 08:05:00 +07:00". */
export const FORMAT_ISO_DATE_TIME_WITHOUT_T = 'YYYY-MM-DD HH:mm:ss Z';

// These two only mark the 24-hour and the 12-hour form.
export const DATE_TIME_FORMAT = 'H:mm, DD[-]MMM[-]YY';
export const DATE_TIME_FORMAT_PH = 'h:mm a, DD[-]MMM[-]YY';

export enum FORMAT_TYPE {
  /** 5-Jan-24 */
  DATE_FORMAT = 0,
  /** 8:05, 5-Jan-24 */
  HOUR_DATE_FORMAT = 1,
  /** 8:05 */
  HOUR_FORMAT = 2,
  /** 8:05, Fri 5-Jan-24 */
  HOUR_DAY_DATE_FORMAT = 3,
  /** 8:05, 5-Jan */
  HOUR_DATE_WITHOUT_YEAR = 4,
}

const generalReading = (value: DateValue) => dayjs(value ?? now());

/** Reads a number, or a number's text, as seconds since 1970. No value means now. */
export const myMoment = (value?: DateValue): Dayjs => {
  if (dayjs.isDayjs(value)) return value;
  if (value instanceof Date || value == null) return generalReading(value);
  const seconds = Number(value);
  return Number.isNaN(seconds) ? generalReading(value) : dayjs.unix(seconds);
};

export const getCurrentTimestampMillis = now;
export const getCurrentTimestampSecs = () => Math.floor(now() / 1000);

/** Unlike `myMoment`, these two read a number as milliseconds. */
export const getTimestampMillis = (value?: DateValue) => generalReading(value).valueOf();
export const getTimestampSecs = (value?: DateValue) => generalReading(value).unix();

/** The device's offset from UTC, such as "+0700". */
export const getLocationTimeZone = () => dayjs(now()).format('ZZ');

const dayOf = (date: Dayjs) => translate(`format_short_day.day_${date.day()}`);
const dayAndMonth = (date: Dayjs) =>
  `${date.date()}-${translate(`format_short_month.month_${date.month()}`)}`;
const fullDate = (date: Dayjs) => `${dayAndMonth(date)}-${date.format('YY')}`;
const hour24 = (date: Dayjs) => date.format('H:mm');
const hour12 = (date: Dayjs) => date.format('h:mm a');

const LAYOUTS: Record<FORMAT_TYPE, (date: Dayjs) => string> = {
  [FORMAT_TYPE.DATE_FORMAT]: fullDate,
  [FORMAT_TYPE.HOUR_DATE_FORMAT]: (date) => `${hour24(date)}, ${fullDate(date)}`,
  [FORMAT_TYPE.HOUR_FORMAT]: hour24,
  [FORMAT_TYPE.HOUR_DAY_DATE_FORMAT]: (date) => `${hour24(date)}, ${dayOf(date)} ${fullDate(date)}`,
  [FORMAT_TYPE.HOUR_DATE_WITHOUT_YEAR]: (date) => `${hour24(date)}, ${dayAndMonth(date)}`,
};

export const formatDate = (value?: DateValue, type = FORMAT_TYPE.DATE_FORMAT): string => {
  const date = myMoment(value);
  return date.isValid() ? (LAYOUTS[type]?.(date) ?? '') : '';
};

const formatRange = (
  start: DateValue,
  end: DateValue,
  breakLine: boolean | undefined,
  type: FORMAT_TYPE,
) => {
  if (myMoment(start).isSame(myMoment(end), 'day')) {
    return `${formatDate(start, FORMAT_TYPE.HOUR_FORMAT)} - ${formatDate(end, type)}`;
  }
  const lineBreak = breakLine ? '\n' : '';
  return `${formatDate(start, type)} ${translate('to')}${lineBreak} ${formatDate(end, type)}`;
};

/** "8:00 - 17:00, 5-Jan-24", or "8:00, 5-Jan-24 to 9:00, 6-Jan-24". */
export const formatDayRange = (start?: DateValue, end?: DateValue, breakLine?: boolean) =>
  end
    ? formatRange(start, end, breakLine, FORMAT_TYPE.HOUR_DATE_FORMAT)
    : formatDate(start, FORMAT_TYPE.HOUR_DATE_FORMAT);

/** Only a window leaves out the year: a single time keeps it. */
export const formatDayRangeWithoutYear = (
  start?: DateValue,
  end?: DateValue,
  breakLine?: boolean,
) =>
  end
    ? formatRange(start, end, breakLine, FORMAT_TYPE.HOUR_DATE_WITHOUT_YEAR)
    : formatDate(start, FORMAT_TYPE.HOUR_DATE_FORMAT);

export const getDateTimeFormat = (country?: string | null) =>
  country?.toLowerCase() === COUNTRY_CODE.PH ? DATE_TIME_FORMAT_PH : DATE_TIME_FORMAT;

const hourFor = (date: Dayjs, country?: string | null) =>
  getDateTimeFormat(country) === DATE_TIME_FORMAT_PH ? hour12(date) : hour24(date);

export const formatDateTimeByCountryCode = (
  value: DateValue,
  country?: string | null,
  withoutYear = false,
) => {
  const date = myMoment(value);
  if (!value || !date.isValid()) return '';
  return `${hourFor(date, country)}, ${withoutYear ? dayAndMonth(date) : fullDate(date)}`;
};

/** "Fri, 5-Jan-2024". */
export const formatDateWithTomorrow = (value?: DateValue) => {
  const date = myMoment(value);
  return date.isValid() ? `${dayOf(date)}, ${dayAndMonth(date)}-${date.format('YYYY')}` : '';
};

/** "HH:mm" of today. */
const todayAt = (time: string) => {
  const [hour = Number.NaN, minute = Number.NaN] = time.split(':').map(Number);
  return dayjs(now()).startOf('day').hour(hour).minute(minute);
};

/** A day's end is told by its last minute: as midnight it would read like the day's beginning. */
export const formatHoursByCountryCode = (time?: string | null, country?: string | null) => {
  const date = time ? todayAt(time.startsWith('24:') ? '23:59' : time) : undefined;
  return date?.isValid() ? hourFor(date, country) : '';
};

/** "2h 5m". Without hours a blank stays in front: " 45m". */
export const convertSecondsToHoursAndMinutes = (seconds?: number | null) => {
  if (!seconds) return '';
  const hour = Math.floor(seconds / 3600);
  const minute = Math.floor((seconds % 3600) / 60);
  const hours = hour > 0 ? translate('tallyHour', { hour }) : '';
  return minute > 0 ? `${hours} ${translate('tallyMinute', { minute })}` : hours;
};

export { checkIsInWorkingHour } from '@common/utils/workingHours';

export const isNullOrEmptyArray = (value: unknown) => !Array.isArray(value) || value.length === 0;

export const isNullOrEmptyObject = (value: unknown) =>
  typeof value !== 'object' ||
  value === null ||
  Array.isArray(value) ||
  Object.keys(value).length === 0;
