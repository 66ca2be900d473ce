/*
 * Draws one line along the optimized route or the round trip, whichever the store's flag selects,
 * and nothing while it has no points.
 */
import { Polyline } from '@common/platform/map/MapView';
import { useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import {
  getZoneRadius,
  isBeyond,
  selectHasFullDayZone,
} from '@vehicle/features/routeMap/fullDayZone';

/** The way along the roads, once the server has worked it out. */
export const OptimizeRoutes = () => {
  const points = useAppSelector(({ vehicle: { firstStep } }) =>
    firstStep.isOptimizeRoute
      ? firstStep.routeCacheData?.optimizeRoutes
      : firstStep.roundTripRoute?.route,
  );
  // A single drop-off beyond the radius turns the whole line red. Distances are taken from the
  // line's first point, and outside full-day zones nothing is measured.
  const isOutSide = useAppSelector((state) => {
    if (!selectHasFullDayZone(state)) return false;
    const radius = getZoneRadius(state.setting.serverConfig);
    const dropOffs = state.vehicle.firstStep.locationPickerList;
    return dropOffs.some((dropOff) => isBeyond(radius, points?.[0], dropOff));
  });
  if (!points?.length) return null;
  return (
    <Polyline
      coordinates={points}
      strokeWidth={5}
      strokeColor={isOutSide ? Colors.red_f44336 : Colors.fullDayMGZStoke}
    />
  );
};
