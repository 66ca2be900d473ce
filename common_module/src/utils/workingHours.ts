/*
 * Tells whether customer service is open, by finding today's entry in the server's settings and
 * comparing the clock with its two times, in the device's time zone.
 */
import type { ServerConfig } from '@common/state/types';
import { now } from '@common/utils/now';

/**
 * In the order of getDay(), which gives 0 for Sunday.
 */
const WEEKDAYS = ['sun', 'mon', 'tue', 'wed', 'thu', 'fri', 'sat'];

const todayAt = (time: string) => {
  // A missing part stays NaN, and so does the time made of it: "9" fails both comparisons and
  // counts as closed.
  const [hours = Number.NaN, minutes = Number.NaN] = time.split(':').map(Number);
  return new Date(now()).setHours(hours, minutes, 0, 0);
};

/** Whether now lies between two "HH:mm" of today, both included. */
export const checkIsInWorkingHour = (start?: string | null, end?: string | null) => {
  if (!start || !end) return false;
  return todayAt(start) <= now() && now() <= todayAt(end);
};

export const getTodaysWorkingHours = ({ cs_working_hours }: ServerConfig) =>
  cs_working_hours?.find((day) => day?.date === WEEKDAYS[new Date(now()).getDay()]);

/** Whether somebody answers at customer service now. */
export const isCustomerServiceWorking = (config: ServerConfig) => {
  const hours = getTodaysWorkingHours(config);
  return checkIsInWorkingHour(hours?.from, hours?.to);
};
