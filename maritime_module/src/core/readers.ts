import { position, type Reader, record, shown, time } from '@common/api/read';
import dayjs from 'dayjs';

/** A date and time as text, also where a service gives a stamp. */
export const dateTime: Reader<string> = (value, path) => {
  const isWritten = typeof value === 'string' && Number.isNaN(Number(value));
  // One that names no zone is meant as it is written.
  if (isWritten && dayjs(value).isValid()) return value;
  const seconds = time(value, path);
  return seconds ? new Date(seconds * 1000).toISOString() : (null as never);
};

/** Maps on a phone take nothing but numbers. */
export const point = shown(record(position)) as Reader<{
  latitude?: number;
  longitude?: number;
}>;
