import type { ServerConfig } from '@common/state/types';
import { metresBetween } from '@common/utils/distance';
import { isLocated } from '../stops';
import type { MapPoint } from '../types';

/** In metres. */
export const getZoneRadius = ({ full_day_megazone_main_radius }: ServerConfig) =>
  (Number(full_day_megazone_main_radius) || 0) * 1000;

type Place = Partial<MapPoint>;
export const isOnMap = (place?: Place | null): place is MapPoint =>
  Boolean(place && isLocated(place));

export const isBeyond = (radius: number, from?: Place | null, to?: Place | null) =>
  isOnMap(from) && isOnMap(to) && metresBetween(from, to) > radius;
