/*
 * Converts the zone's radius from kilometres, so 10 gives 10,000 and a missing or non-numeric
 * setting 0.
 */
import type { MapPoint } from '@common/platform/map/types';
import type { ServerConfig } from '@common/state/types';
import { metresBetween } from '@common/utils/distance';
import { isLocated } from '../stops';

/** In metres. */
export const getZoneRadius = ({ full_day_megazone_main_radius }: ServerConfig) =>
  (Number(full_day_megazone_main_radius) || 0) * 1000;

type Place = Partial<MapPoint>;
/**
 * False when either place is missing, and at exactly the radius.
 */
export const isBeyond = (radius: number, from?: Place | null, to?: Place | null) =>
  isLocated(from) && isLocated(to) && metresBetween(from, to) > radius;
