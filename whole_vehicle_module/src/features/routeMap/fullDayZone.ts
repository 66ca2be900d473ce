/*
 * Holds the rule for how far a full-day booking may go: whether the zone applies, its radius, and
 * whether a place lies beyond it. A setting of 50 gives 50000.
 */
import type { MapPoint } from '@common/platform/map/types';
import type { RootState, ServerConfig } from '@common/state/types';
import { metresBetween } from '@common/utils/distance';
import { isLocated } from '@vehicle/features/createBooking/stops/stops';
import { selectIsFullDay } from '@vehicle/features/createBooking/time/timeTypes';

/** In metres. */
export const getZoneRadius = ({ full_day_megazone_main_radius }: ServerConfig) =>
  (Number(full_day_megazone_main_radius) || 0) * 1000;

/** Full-day bookings may go only so far, in the countries that say so. */
export const selectHasFullDayZone = (state: RootState) =>
  Boolean(state.setting.serverConfig.enable_full_day_megazone) && selectIsFullDay(state);

type Place = Partial<MapPoint>;
/**
 * A place that is missing on either side is not beyond, and neither is one exactly on the radius.
 */
export const isBeyond = (radius: number, from?: Place | null, to?: Place | null) =>
  isLocated(from) && isLocated(to) && metresBetween(from, to) > radius;
