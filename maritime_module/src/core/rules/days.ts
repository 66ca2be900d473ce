/*
 * Small date calculations for the booking rules. Those that depend on the present take it from the
 * shared `now` rather than from the system clock directly.
 */
import { now } from '@common/utils/now';
import dayjs, { type ConfigType } from 'dayjs';
import { LATEST_DAY_PLUS } from '../constants';
import { isNumber } from './numbers';

const SECONDS_A_DAY = 86_400;

/**
 * The text names no zone, so whoever reads it back has to assume the same one.
 */
export const addHour = (date: ConfigType, hours: number) =>
  dayjs(date).add(hours, 'hour').format('YYYY-MM-DD HH:mm:ss');

export const getEndDay = (date: ConfigType) => dayjs(date).endOf('day');
export const isCurrentDay = (date: ConfigType) => dayjs(now()).isSame(date, 'day');

/** "3day 4h", or "5h 20min" up to 24 hours. */
export const getTimeFromToday = (date: ConfigType) => {
  const minutes = dayjs(date).diff(dayjs(now()), 'minute');
  const hours = Math.floor(minutes / 60);
  // Exactly 24 hours still reads "24h 0min"; 25 hours read "1day 1h", and the minutes are dropped.
  return hours > 24
    ? `${Math.floor(hours / 24)}day ${hours % 24}h`
    : `${hours}h ${minutes % 60}min`;
};

/** A duration in whole days, rounded up. Empty for none. */
export const getDayFromTimeAddress = (duration?: number | string | null, isMilliseconds = false) =>
  isNumber(duration) && Number(duration)
    ? Math.ceil(Number(duration) / SECONDS_A_DAY / (isMilliseconds ? 1000 : 1))
    : '';

export const newLastDate = (value?: string | number | Date | null) =>
  value ? new Date(value) : new Date(now());

/**
 * Hours become days, fractions included: 36 gives 1.5. Zero or less falls back to the default.
 */
export const getLatestDayPlus = (hours = 24) => (hours > 0 ? hours / 24 : LATEST_DAY_PLUS);
