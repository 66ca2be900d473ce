/*
 * Draws the way between the stops of a booking as dashed arcs. FlightPathRoute reads the dash
 * length, the full-day state and the zone radius from the store, lets getLegs split the stops into
 * legs, and renders one FlightPath for each. FlightPath bends its leg through getPoints and
 * chooses the colour and the dash pattern.
 */
import { Polyline } from '@common/platform/map/MapView';
import type { MapPoint } from '@common/platform/map/types';
import { isIOS } from '@common/platform/os';
import { useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import type { FirstStepLocation } from '@vehicle/core/firstStepTypes';
import { selectIsFullDay } from '@vehicle/features/createBooking/time/timeTypes';
import { getZoneRadius } from './fullDayZone';
import { getPoints } from './getPoints';
import { getLegs } from './legs';

type FlightPathProps = {
  startPoint: MapPoint;
  endPoint: MapPoint;
  dash: number;
  gap: number;
  isOutSide?: boolean;
  /** Off on the live map, which has a dash length of its own on iOS. */
  fromCreation?: boolean;
};

/** A dashed arc from stop to stop. */
export const FlightPath = ({
  startPoint,
  endPoint,
  dash,
  gap,
  isOutSide = false,
  fromCreation = false,
}: FlightPathProps) => {
  const liveDash = useAppSelector(({ vehicle }) => vehicle.map.dashLineScaleIOS);
  // Only here does the live map's dash length replace the props, for the dash and the gap alike.
  // While that length is still 0 or unset, dash and gap are used after all.
  const isLiveOnIOS = isIOS && !fromCreation;
  const [start, end] = [
    { latitude: startPoint.latitude, longitude: startPoint.longitude },
    { latitude: endPoint.latitude, longitude: endPoint.longitude },
  ];
  return (
    <Polyline
      coordinates={getPoints([start, end])}
      strokeColor={isOutSide ? 'red' : Colors.fullDayMGZStoke}
      strokeWidth={4}
      lineCap="butt"
      lineDashPattern={isLiveOnIOS ? [liveDash || dash, liveDash || gap] : [dash, gap]}
    />
  );
};

type FlightPathRouteProps = {
  /** In route order, the pickup first. */
  locations?: Partial<MapPoint>[];
  pickup?: Partial<FirstStepLocation> | null;
  /** Leaves out the legs at `locationIndex`: that stop is being moved. */
  hide?: boolean;
  locationIndex?: number;
  fromChooseMap?: boolean;
};

/** Until a map has told its scale. */
const DASH = 25;

export const FlightPathRoute = ({
  locations,
  pickup,
  hide = false,
  locationIndex,
  fromChooseMap = false,
}: FlightPathRouteProps) => {
  const dash = useAppSelector(({ vehicle }) =>
    fromChooseMap ? vehicle.locationProvider.dashLineScaleIOS : vehicle.firstStep.dashLineScaleIOS,
  );
  const isFullDay = useAppSelector(selectIsFullDay);
  const radius = useAppSelector(({ setting }) => getZoneRadius(setting.serverConfig));
  const length = dash || DASH;
  // Without hide the index is dropped, and undefined matches no leg. With stops 0 to 3 and stop 1
  // hidden, the legs 0–1 and 1–2 go and 2–3 stays.
  const hiddenStop = hide ? locationIndex : undefined;
  return getLegs(locations ?? [], pickup, { isFullDay, radius, hiddenStop }).map(
    ({ key, ...leg }) => <FlightPath key={key} {...leg} fromCreation dash={length} gap={length} />,
  );
};
