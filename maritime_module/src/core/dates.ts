import { momentAt, onClockAt } from '@common/booking/placeClock';
import type { Place } from '@common/booking/zones';
import { now } from '@common/utils/now';
import dayjs, { type Dayjs } from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import { en } from '../lang/en';
import { id } from '../lang/id';
import { translate } from '../translate';

dayjs.extend(customParseFormat);

/** As the services write a time: "14:00, 5-May-24". */
export const HOUR_DATE_FORMAT = 'H:mm, D[-]MMM[-]YY';
/** As they write a sailing's day: "5-May-24". */
export const DATE_FORMAT = 'D[-]MMM[-]YY';
export const HOUR_FORMAT = 'H:mm';
export const HOUR_DATE_FORMAT_ID = HOUR_DATE_FORMAT;
export const HOUR_FORMAT_ID = HOUR_FORMAT;

export const getHourDateFormat = () => HOUR_DATE_FORMAT;

/** What `formatDate` writes. */
export const FORMAT_TYPE = {
  DATE_FORMAT: 0,
  HOUR_DATE_FORMAT: 1,
  HOUR_FORMAT: 2,
  MONTH: 3,
  DAY: 4,
} as const;
export type FormatType = (typeof FORMAT_TYPE)[keyof typeof FORMAT_TYPE];

/** A text is an ISO date-time: the services' own texts go through `readDate` first. */
export type DateValue = Dayjs | Date | string | number | null | undefined;

/** Reads a service's text as local time. Its months are English, whatever the customer's language. */
export const readDate = (text: string | null | undefined, pattern: string = HOUR_DATE_FORMAT) =>
  dayjs(text ?? '', pattern, 'en');

/** The moment that such a text tells, by the clock of the place where it happens. */
export const readDateAt = (place: Place, text: string | null | undefined) =>
  momentAt(place, readDate(text));

type Weekday = 0 | 1 | 2 | 3 | 4 | 5 | 6;
type Month = Weekday | 7 | 8 | 9 | 10 | 11;

const monthName = (month: number) => translate(`format_short_month.month_${month as Month}`);
const weekdayName = (weekday: number) => translate(`format_short_day.day_${weekday as Weekday}`);

const readable = (value: DateValue) => {
  const time = value ? dayjs(value) : undefined;
  return time?.isValid() ? time : undefined;
};

/** Empty when there is no date, or none that can be read. */
export const formatDate = (value: DateValue, kind: FormatType = FORMAT_TYPE.DATE_FORMAT) => {
  const time = readable(value);
  if (!time) return '';
  const month = monthName(time.month());
  const date = `${time.date()}-${month}-${time.format('YY')}`;
  switch (kind) {
    case FORMAT_TYPE.DATE_FORMAT:
      return date;
    case FORMAT_TYPE.HOUR_DATE_FORMAT:
      return `${time.format(HOUR_FORMAT)}, ${date}`;
    case FORMAT_TYPE.HOUR_FORMAT:
      return time.format(HOUR_FORMAT);
    case FORMAT_TYPE.MONTH:
      return month;
    case FORMAT_TYPE.DAY:
      return weekdayName(time.day());
    default:
      return '';
  }
};

/** By the clock of the place where it happens. */
export const formatDateAt = (
  place: Place,
  value: DateValue,
  kind: FormatType = FORMAT_TYPE.HOUR_DATE_FORMAT,
) => formatDate(value && onClockAt(place, value), kind);

/** "09:05" gives "9:05". */
export const formatHour = (value?: Dayjs | string | null) =>
  formatDate(dayjs.isDayjs(value) ? value : readDate(value, HOUR_FORMAT), FORMAT_TYPE.HOUR_FORMAT);

/** "9:00 to 17:00, 5-May-24": within one day the date is written once. */
export const formatDayRange = (start: DateValue, end?: DateValue) => {
  const from = readable(start);
  const to = readable(end);
  if (!from || !to) return formatDate(from ?? to, FORMAT_TYPE.HOUR_DATE_FORMAT);
  const kind = from.isSame(to, 'day') ? FORMAT_TYPE.HOUR_FORMAT : FORMAT_TYPE.HOUR_DATE_FORMAT;
  const last = formatDate(to, FORMAT_TYPE.HOUR_DATE_FORMAT);
  return `${formatDate(from, kind)} ${translate('to')} ${last}`;
};

/** "08:30, today". The two words are the same in every language. */
export const toTimeLabel = (value: DateValue, isRelative = true) => {
  const time = readable(value);
  const today = dayjs(now());
  if (time && isRelative && time.month() === today.month()) {
    if (time.date() === today.date()) return time.format('HH:mm[, today]');
    if (time.date() === today.date() + 1) return time.format('HH:mm[, tomorrow]');
  }
  return formatDate(time, FORMAT_TYPE.HOUR_DATE_FORMAT);
};

const WEEKDAYS = Object.values(en.format_short_day);
const MONTHS = Object.values(en.format_short_month);

const positionIn = (names: string[], name?: string | null) =>
  Math.max(
    names.findIndex((known) => known.toLowerCase() === name?.toLowerCase()),
    0,
  );

/** From the English short name, in any case. An unknown name counts as the first. */
export const translateWeekdayShortV2 = (name?: string | null) =>
  weekdayName(positionIn(WEEKDAYS, name));

export const translateMonthShortV2 = (name?: string | null) => monthName(positionIn(MONTHS, name));

/** As the date library spells it, which is always in English. */
export const translateWeekdayShort = (name?: string | null) => WEEKDAYS[positionIn(WEEKDAYS, name)];
export const translateMonthShort = (name?: string | null) => MONTHS[positionIn(MONTHS, name)];

export const DATE_NAMES = {
  id: {
    monthsShort: Object.values(id.format_short_month),
    weekdays: Object.values(id.format_day),
    weekdaysShort: Object.values(id.format_short_day),
  },
};
