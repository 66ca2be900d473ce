import { FORMAT_TYPE, formatDate, formatDayRange, readDate } from '@maritime/core/dates';
import type { VesselScheduleInfo } from '../types';
import { toNumber } from './numbers';

const shown = (text?: string | null) => formatDate(readDate(text), FORMAT_TYPE.HOUR_DATE_FORMAT);

/** The cargo leaves with one of the chosen sailings, so it arrives within a span of days. */
export const getRouteTimes = (sailings: VesselScheduleInfo[], bufferDays: unknown) => {
  const [first] = sailings;
  const atDoor = (sailing?: VesselScheduleInfo) =>
    readDate(sailing?.berthingDate).add(toNumber(bufferDays), 'day');
  return {
    departTime: shown(`${first?.scheduleTime}, ${first?.scheduleDate}`),
    berthingTime: shown(first?.berthingDate),
    closingTime: shown(first?.closingDate),
    finalStopTime: formatDayRange(
      atDoor(first),
      sailings.length > 1 ? atDoor(sailings.at(-1)) : null,
    ),
  };
};
