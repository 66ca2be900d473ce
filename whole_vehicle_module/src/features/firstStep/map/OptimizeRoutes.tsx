import { Polyline } from '@common/platform/map/MapView';
import { useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { FTL_TIME_TYPE } from '@vehicle/core/enums';
import { getZoneRadius, isBeyond } from './fullDayZone';

/** The way along the roads, once the server has worked it out. */
export const OptimizeRoutes = () => {
  const points = useAppSelector(({ vehicle: { firstStep } }) =>
    firstStep.isOptimizeRoute
      ? firstStep.routeCacheData?.optimizeRoutes
      : firstStep.roundTripRoute?.route,
  );
  const isOutSide = useAppSelector(({ setting: { serverConfig }, vehicle: { firstStep } }) => {
    if (!serverConfig.enable_full_day_megazone) return false;
    if (firstStep.timeTypeSelected?.type !== FTL_TIME_TYPE.FULL_DAY) return false;
    const radius = getZoneRadius(serverConfig);
    return firstStep.locationPickerList.some((dropOff) => isBeyond(radius, points?.[0], dropOff));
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
