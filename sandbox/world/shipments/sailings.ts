// The carrier's timetable. Each port has its own clock, and the texts name no zone.
import dayjs from 'dayjs';
import { HOUR } from '../booking/facts';
import { distanceKm } from '../markets';
import { type Port, zoneOf } from '../seaFreight';
import type { SeaSwitches } from './types';

export const DAY = 24 * HOUR;

/** The carrier counts its days in Jakarta. */
const OFFICE_ZONE = 7 * HOUR;
const DAYS_APART = 3;
const LEAD_DAYS = 5;
const OFFERED = 6;
/** Goods go on any one of so many consecutive sailings. */
const GROUP_SIZE = 2;
const PICKUP_DAYS = 5;
const PICKUP_HOURS = { from: 8, to: 15 };
const KM_A_DAY = 450;
const VESSELS = ['Bintang Timur', 'Cahaya Bahari', 'Mutiara Selatan', 'Angin Pagi'];

export type Route = { from: Port; to: Port };

export const dayOf = (time: number) => Math.floor((time + OFFICE_ZONE) / DAY);

/** When the port's clock shows this hour of this day. */
export const timeAt = (port: Port, day: number, hour: number) =>
  day * DAY + hour * HOUR - zoneOf(port);

/** What the port's clock shows, as a time that is labelled as UTC. */
export const onClock = (port: Port, time: number) => new Date((time + zoneOf(port)) * 1000);

const written = (port: Port, time: number, pattern: string) =>
  dayjs(onClock(port, time).toISOString().replace('Z', '')).locale('en').format(pattern);
export const timeText = (port: Port, time: number) => written(port, time, 'H:mm, D-MMM-YY');

export const seaKm = ({ from, to }: Route) =>
  Math.round(distanceKm(from.location, to.location) * 1.15);

export const timesOf = (route: Route, day: number) => ({
  closes: timeAt(route.from, day - 1, 17),
  departs: timeAt(route.from, day, 8),
  berths: timeAt(route.to, day + Math.ceil(seaKm(route) / KM_A_DAY), 14),
});

export const sailingOn = (route: Route, day: number, delay = 0) => {
  const { closes, departs, berths } = timesOf(route, day);
  const vessel = day % VESSELS.length;
  return {
    vesselId: `KM${21 + vessel}`,
    vesselName: `KM ${VESSELS[vessel]}`,
    voyageNumber: `V${day}`,
    scheduleDate: written(route.from, departs, 'D-MMM-YY'),
    scheduleTime: written(route.from, departs, 'HH:mm'),
    scheduleDay: written(route.from, departs, 'ddd'),
    closingDate: timeText(route.from, closes),
    berthingDate: timeText(route.to, berths + delay),
    bookingCutOffTime: timeText(route.from, closes - 2 * HOUR),
  };
};

/** The day of the first of these sailings, if they are the timetable's. */
export const dayOfSailings = (sailings: unknown) => {
  const [first] = Array.isArray(sailings) ? sailings : [];
  const [, day] = /^V(\d+)$/.exec(String(first?.voyageNumber)) ?? [];
  return day ? Number(day) : undefined;
};

/** Whether these sailings are the route's, as planned or late. */
export const areOfRoute = (route: Route, sailings: unknown) => {
  const day = dayOfSailings(sailings) ?? 0;
  const { berthingDate } = (sailings as { berthingDate?: string }[])[0] ?? {};
  return [0, HOUR].some((delay) => sailingOn(route, day, delay).berthingDate === berthingDate);
};

/** From the first sailing of a group to its last. */
export const GROUP_SPAN = (GROUP_SIZE - 1) * DAYS_APART * DAY;

const daysFrom = (day: number, count: number) =>
  Array.from({ length: count }, (_, index) => day + index * DAYS_APART);

export const groupFrom = (route: Route, day: number, index = 0, delay = 0) => {
  const schedules = daysFrom(day, GROUP_SIZE).map((one) => sailingOn(route, one, delay));
  const description = `${schedules[0]?.scheduleDate} - ${schedules.at(-1)?.scheduleDate}`;
  return { index, description, schedules };
};

export const firstSailingDay = (now: number) =>
  Math.ceil((dayOf(now) + LEAD_DAYS) / DAYS_APART) * DAYS_APART;

/** Group i starts at sailing i. `delay` is how much later than once planned the ships berth. */
export const timetable = (route: Route, now: number, delay = 0) => {
  const days = daysFrom(firstSailingDay(now), OFFERED);
  return {
    vesselScheduleInfos: days.map((day) => sailingOn(route, day, delay)),
    vesselScheduleGroups: days
      .slice(0, OFFERED - GROUP_SIZE + 1)
      .map((day, index) => groupFrom(route, day, index, delay)),
  };
};

/** The days before the container closes, from tomorrow on. What the depot's clock shows, labelled as UTC. */
export const pickupWindows = (sailingDay: number, now: number, kind: SeaSwitches['windows']) => {
  const days = Array.from(
    { length: PICKUP_DAYS },
    (_, index) => sailingDay - 1 - PICKUP_DAYS + index,
  )
    .filter((day) => day > dayOf(now) && kind !== 'none')
    .filter((_, index) => kind !== 'gap' || index !== 1);
  const at = (day: number, hour: number) =>
    new Date((day * DAY + hour * HOUR) * 1000).toISOString().replace('.000', '');
  return Object.fromEntries(
    days.map((day) => [
      at(day, 0),
      {
        earliestTimeAtDepot: at(day, PICKUP_HOURS.from),
        lastTimeAtDepot: at(day, PICKUP_HOURS.to),
      },
    ]),
  );
};

export const isInWindow = (
  port: Port,
  time: number,
  sailingDay: number,
  now: number,
  kind: SeaSwitches['windows'],
) => {
  const shown = onClock(port, time);
  return Object.values(pickupWindows(sailingDay, now, kind)).some(
    (open) =>
      new Date(open.earliestTimeAtDepot) <= shown && shown <= new Date(open.lastTimeAtDepot),
  );
};
