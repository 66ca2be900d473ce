/*
 * Reads the server's times and writes them as card texts, request dates and payment deadlines.
 * readTime settles the unit for the formatters, and formatDayRange builds on formatDate. Card
 * texts take their month from the translations, requests from dayjs.
 */
import { formatDuration } from '@common/booking/duration';
import { now } from '@common/utils/now';
import { myBookingsTranslate as t, translate } from '@general/translate';
import dayjs, { type Dayjs } from 'dayjs';
import type { DateRange, Time } from '../types';

export const DATE_FORMAT = 'D-MMM-YY';
/**
 * The values are positions in the layout list of formatDate, so both have to change together.
 */
export enum FORMAT_TYPE {
  DATE_FORMAT = 0,
  HOUR_DATE_FORMAT = 1,
  HOUR_FORMAT = 2,
  FULL_DATE_FORMAT = 3,
}

export type Value = Time | Dayjs;

/** Numbers are Unix seconds, so null is 1970; only a missing time is now. */
export const readTime = (time: Value) =>
  dayjs.isDayjs(time) || Number.isNaN(Number(time)) ? dayjs(time) : dayjs.unix(Number(time));

/** These two read a number as milliseconds. */
export const isToday = (time: Value) => !!time && dayjs(time).isSame(dayjs(now()), 'day');
export const isTomorrow = (time: Value) =>
  !!time && dayjs(time).isSame(dayjs(now()).add(1, 'day'), 'day');

export const getHourFormat = (country?: string | null) =>
  country?.toLowerCase() === 'ph' ? 'h:mm a' : 'H:mm';

export const formatDate = (time: Value, type = FORMAT_TYPE.DATE_FORMAT) => {
  const at = readTime(time);
  if (!at.isValid()) return '';
  const month = t(`format_short_month.month_${at.month()}` as string);
  // The brackets make dayjs print the translated month as it is; otherwise the letters of "Mei"
  // would be read as format tokens.
  const date = `D-[${month}]-YY`;
  const layout = [date, `H:mm, ${date}`, 'H:mm', `DD-[${month}]-YYYY`][type];
  return layout ? at.format(layout) : '';
};

export const formatDayRange = (start: Value, end?: Value, kind: 'lcl' | 'ftl' = 'lcl') => {
  const full = (time: Value) => formatDate(time, FORMAT_TYPE.HOUR_DATE_FORMAT);
  if (!end) return full(start);
  // On one day the date is written once: "9:05 - 10:05, 5-Mar-24". Across midnight both ends carry
  // theirs, joined by "to" for either kind.
  if (!readTime(start).isSame(readTime(end), 'day'))
    return `${full(start)} ${translate('to')} ${full(end)}`;
  return `${formatDate(start, FORMAT_TYPE.HOUR_FORMAT)} ${kind === 'lcl' ? translate('to') : '-'} ${full(end)}`;
};

export const formatDateRangeFilter = (range?: DateRange | null) =>
  range ? `${formatDate(range.fromTime)} ${translate('to')} ${formatDate(range.toTime)}` : '';

/** The server reads English months. */
export const formatTimeFetchMyBooking = (time: Value) =>
  time ? readTime(time).format(DATE_FORMAT) : '';

export const formatEtaTime = (milliseconds: number) => formatDuration(milliseconds, t);

export const getPaymentLabel = (deadline: Time, country?: string | null) => {
  // Zero, a missing deadline and a text that is not a number all give no label.
  if (!Number(deadline)) return '';
  const at = readTime(deadline);
  // Passes the parsed time, because isToday would read raw seconds as milliseconds.
  const day = isToday(at) ? t('today') : isTomorrow(at) ? t('tomorrow') : at.format(DATE_FORMAT);
  return `${t('payBy')} ${at.format(getHourFormat(country))}, ${day}`;
};
