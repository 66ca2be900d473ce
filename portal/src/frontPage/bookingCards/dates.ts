/*
 * Reads the times of booking records and writes them as short, translated texts. A missing or
 * unreadable time travels on as undefined and ends as an empty string, so callers need no checks
 * of their own. The formatter reads the phone's clock, which is why toDateAt shifts a time
 * beforehand.
 */
import { type Place, zoneOf } from '@common/booking/zones';
import { joined } from '@portal/core/utils';
import type { PortalTextKey } from '@portal/lang';
import { translate } from '@portal/translate';

/** Unix seconds, or a date. */
type GivenTime = number | string | Date | null | undefined;

export const FORMAT_TYPE = { DATE_FORMAT: 0, HOUR_DATE_FORMAT: 1, HOUR_FORMAT: 2 } as const;

export const toDate = (time: GivenTime) => {
  if (!time) return;
  // A numeric string counts as seconds, while an ISO text isn't a number and goes to Date as it
  // is.
  const isSeconds = !(time instanceof Date) && !Number.isNaN(Number(time));
  const date = new Date(isSeconds ? Number(time) * 1000 : time);
  return Number.isNaN(date.getTime()) ? undefined : date;
};

/** A date that reads, on this phone, as a clock at the place does. */
export const toDateAt = (place: Place, time: GivenTime) => {
  const date = toDate(time);
  const zone = zoneOf(place);
  if (!date || !zone) return date;
  // getTimezoneOffset is negative east of UTC. On a phone at UTC+7, a place at UTC+8 gives 480 -
  // 420 = 60 minutes to add. The result is good for reading the clock, but is no longer the true
  // instant.
  return new Date(date.getTime() + (zone * 60 + date.getTimezoneOffset()) * 60_000);
};

const twoDigits = (value: number) => String(value % 100).padStart(2, '0');

const formatDate = (date: Date, format: number = FORMAT_TYPE.DATE_FORMAT) => {
  const hour = `${date.getHours()}:${twoDigits(date.getMinutes())}`;
  if (format === FORMAT_TYPE.HOUR_FORMAT) return hour;
  const month = translate(`format_short_month.month_${date.getMonth()}` as PortalTextKey);
  const day = `${date.getDate()}-${month}-${twoDigits(date.getFullYear())}`;
  return joined([format === FORMAT_TYPE.HOUR_DATE_FORMAT && hour, day], ', ');
};

/** "9:05 to 11:30, 3-Feb-24", in the phone's time zone. Empty without a first time. */
export const formatDayRange = (from: GivenTime, to?: GivenTime) => {
  const [start, end] = [toDate(from), toDate(to)];
  const { HOUR_FORMAT, HOUR_DATE_FORMAT } = FORMAT_TYPE;
  if (!start) return '';
  if (!end) return formatDate(start, HOUR_DATE_FORMAT);
  // Compared by the phone's calendar day, so 23:00 to 1:00 writes both dates.
  const isOneDay = start.toDateString() === end.toDateString();
  const first = formatDate(start, isOneDay ? HOUR_FORMAT : HOUR_DATE_FORMAT);
  return `${first} ${translate('to')} ${formatDate(end, HOUR_DATE_FORMAT)}`;
};
