/*
 * Formats Unix seconds as a date, a time or both, with day.js for the numbers and the
 * application's translations for the month names.
 */
import { commonTranslate } from '@common/i18n/translate';
import { Modules } from '@common/navigation/routes';
import dayjs from 'dayjs';

export const FORMAT_TYPE = { DATE_FORMAT: 0, HOUR_DATE_FORMAT: 1, HOUR_FORMAT: 2 } as const;

/** Unix seconds in the device's time zone: "9:05, 5-Jan-24", or one half of it. */
export const formatTime = (
  seconds: number,
  type: (typeof FORMAT_TYPE)[keyof typeof FORMAT_TYPE],
) => {
  const time = dayjs.unix(seconds);
  // month() counts from zero, so January looks up "month_0".
  const month = commonTranslate(
    Modules.WHOLE_VEHICLE_MODULE,
    `format_short_month.month_${time.month()}`,
  );
  // The day isn't padded: 5 January 2024 gives "5-Jan-24" in English.
  const date = `${time.date()}-${month}-${time.format('YY')}`;
  if (type === FORMAT_TYPE.DATE_FORMAT) return date;
  const hour = time.format('H:mm');
  return type === FORMAT_TYPE.HOUR_FORMAT ? hour : `${hour}, ${date}`;
};
