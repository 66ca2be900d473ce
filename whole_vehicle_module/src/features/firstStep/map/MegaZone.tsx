/*
 * Draws a circle around the pickup when the server has the zone enabled and a full-day booking is
 * chosen. Its radius is in metres, as `getZoneRadius` returns it.
 */
import { Circle } from '@common/platform/map/MapView';
import { useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { FTL_TIME_TYPE } from '@vehicle/core/enums';
import type { MapPoint } from '../types';
import { getZoneRadius, isOnMap } from './fullDayZone';

/** How far a full-day booking may go. */
export const MegaZone = ({ pickup }: { pickup?: Partial<MapPoint> | null }) => {
  const isOn = useAppSelector(
    ({ setting, vehicle }) =>
      Boolean(setting.serverConfig.enable_full_day_megazone) &&
      vehicle.firstStep.timeTypeSelected?.type === FTL_TIME_TYPE.FULL_DAY,
  );
  const radius = useAppSelector(({ setting }) => getZoneRadius(setting.serverConfig));
  // The place check also narrows the type, so the coordinates can be taken from a `pickup` that
  // may be null or partial.
  if (!isOn || !isOnMap(pickup)) return null;
  const { latitude, longitude } = pickup;
  return (
    <Circle
      center={{ latitude, longitude }}
      radius={radius}
      fillColor={Colors.fullDayMGZFill}
      refillAfter={500}
    />
  );
};
