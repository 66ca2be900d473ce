/*
 * Draws a circle around the pickup with the radius from the server's settings, as long as the
 * full-day zone is on and the pickup has a place.
 */
import { Circle } from '@common/platform/map/MapView';
import type { MapPoint } from '@common/platform/map/types';
import { useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { isLocated } from '@vehicle/features/createBooking/stops/stops';
import { getZoneRadius, selectHasFullDayZone } from './fullDayZone';

/** How far a full-day booking may go. */
export const MegaZone = ({ pickup }: { pickup?: Partial<MapPoint> | null }) => {
  const isOn = useAppSelector(selectHasFullDayZone);
  const radius = useAppSelector(({ setting }) => getZoneRadius(setting.serverConfig));
  // This return has to stay below both selectors, since React needs the same hooks to run in each
  // render.
  if (!isOn || !isLocated(pickup)) return null;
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
