import { DATE_FORMAT, FORMAT_TYPE, formatDate, readDate } from '@maritime/core/dates';
import { positionsOf } from '@maritime/state/createBooking/rules/sailings';
import type { VesselScheduleGroup, VesselScheduleInfo } from '@maritime/state/createBooking/types';

export type SailingListProps = {
  data: VesselScheduleInfo[];
  /** The positions of the chosen sailings, which follow one another. */
  activeIndexes: number[];
  editable: boolean;
  onSelectActiveIndex: (position: number) => void;
};

/** The sailings that are booked together from this one on; where none begin, the last ones before. */
export const windowAt = (position: number, groups: VesselScheduleGroup[]) => {
  const group = groups.findLast(({ index }) => Number(index) <= position);
  return positionsOf(group, Number(group?.index));
};

/** Rounds up, but not for the fraction of a point by which a card misses its place. */
export const positionAfterFling = (x: number, step: number) =>
  Math.max(Math.ceil((x - 1) / step), 0);

export const dayOf = (sailing?: VesselScheduleInfo) => readDate(sailing?.scheduleDate, DATE_FORMAT);

export const monthOf = (sailing?: VesselScheduleInfo) =>
  formatDate(dayOf(sailing), FORMAT_TYPE.MONTH);

export const STRIP = { bubble: 36, connector: 16, month: 16 };
const MOSTLY_VISIBLE = 0.68;

/** Where each bubble begins in the strip of dates, and the month that begins before it. */
export const layOutDays = (sailings: VesselScheduleInfo[]) => {
  let end = 0;
  return sailings.map((sailing, position) => {
    const month = monthOf(sailing);
    const newMonth = position > 0 && month !== monthOf(sailings[position - 1]) ? month : '';
    const lead = (position ? STRIP.connector : 0) + (newMonth ? STRIP.connector + STRIP.month : 0);
    const x = end + lead;
    end = x + STRIP.bubble;
    return { sailing, month, newMonth, x };
  });
};

/** The month of the sailing that has last left the strip at its start. */
export const monthAt = (days: ReturnType<typeof layOutDays>, offset: number) => {
  const gone = days.findLast(({ x }) => x + STRIP.bubble * (1 - MOSTLY_VISIBLE) < offset);
  return (gone ?? days[0])?.month ?? '';
};
