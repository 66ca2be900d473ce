// A truck comes and a ship leaves by the clock on the spot, which in Indonesia need not be the phone's.
import dayjs, { type ConfigType } from 'dayjs';
import utc from 'dayjs/plugin/utc';
import { type Place, zoneOf } from './zones';

dayjs.extend(utc);

const isWallClock = (time: ConfigType) =>
  typeof time === 'string' && !/(Z|[+-]\d\d:?\d\d)$/.test(time);

/**
 * The time as a clock at the place shows it; as the phone's does while the place isn't known. A text
 * that names no zone is meant as it is written.
 */
export const onClockAt = (place: Place, time: ConfigType) => {
  const zone = isWallClock(time) ? undefined : zoneOf(place);
  return zone ? dayjs(time).utcOffset(zone) : dayjs(time);
};

/** The moment at which a clock at the place shows what this time, which names no zone, says. */
export const momentAt = (place: Place, shown: ConfigType) => {
  const zone = zoneOf(place);
  return zone ? dayjs(shown).utcOffset(zone, true).local() : dayjs(shown);
};
