import dayjs from 'dayjs';
import type { BookingForm, WindowsByDay } from '../types';

export const PICKUP_TIME_FORMAT = 'YYYY-MM-DD[T]HH:mm:ss';

/** The depot's times end in "Z", yet are what the clock on its wall shows, as is the form's time. */
const toLocalText = (text?: string | null) => text?.replace('Z', '');

const readWindowTime = (text?: string | null) => dayjs(toLocalText(text) ?? '');

/** The window of a day ("YYYY-MM-DD"), if it has one. */
export const findWindow = (windows: WindowsByDay | '' | undefined, day: string) => {
  const window = Object.entries(windows || {}).find(([key]) => key.includes(day))?.[1];
  if (!window) return undefined;
  return {
    earliestTimeAtDepot: toLocalText(window.earliestTimeAtDepot),
    lastTimeAtDepot: toLocalText(window.lastTimeAtDepot),
  };
};

/** The held time while a window has it, else the start of the middle window. Empty without any. */
export const proposePickupTime = (windows: WindowsByDay, held: string) => {
  const spans = Object.values(windows)
    .map((window) => ({
      from: readWindowTime(window?.earliestTimeAtDepot),
      to: readWindowTime(window?.lastTimeAtDepot),
    }))
    .filter(({ from, to }) => from.isValid() && to.isValid());
  const time = dayjs(held);
  const isOpen =
    time.isValid() &&
    spans.some(({ from, to }) => !time.isBefore(from, 'minute') && !time.isAfter(to, 'minute'));
  if (isOpen) return held;
  return spans[Math.floor((spans.length - 1) / 2)]?.from.format(PICKUP_TIME_FORMAT) ?? '';
};

export const describePickupTime = (
  { isLoading, time }: BookingForm['pickupTime'],
  selected: string,
) => {
  const days = Object.keys(time ?? {});
  const window = findWindow(time, selected.split('T')[0] ?? '');
  return {
    isLoadingPickupTime: isLoading,
    pickupTime: time && days.length ? time : ('' as const),
    pickupTimeSelected: selected,
    hoursRange: {
      earliestTimeAtDepot: window?.earliestTimeAtDepot,
      lastTimeAtDepot: window?.lastTimeAtDepot,
    },
    minimumDate: toLocalText(days[0]),
    maximumDate: toLocalText(days.at(-1)),
  };
};
