/*
 * Draws the booking's stops, the path between them and the zone around the pickup, with the point
 * under the pin standing in for the stop that is being chosen. The stops come from the store,
 * while the moving centre and the visibility of the path are local state. The parent drives that
 * state through the ref: it hides the radius when a move starts, then sets the new centre and
 * shows the radius again when the map rests.
 */
import type { MapPoint } from '@common/platform/map/types';
import { useAppSelector } from '@common/state/store';
import { ASIA_CENTER } from '@vehicle/features/createBooking/stops/location';
import { isLocated } from '@vehicle/features/createBooking/stops/stops';
import { FlightPathRoute } from '@vehicle/features/routeMap/FlightPath';
import { selectHasFullDayZone } from '@vehicle/features/routeMap/fullDayZone';
import { MegaZone } from '@vehicle/features/routeMap/MegaZone';
import { PickupMarker } from '@vehicle/features/routeMap/PickupMarker';
import { Pins } from '@vehicle/features/routeMap/Pins';
import { type Ref, useImperativeHandle, useState } from 'react';
import { useLocationProviderScreenParams } from '../../LocationContext';

export type ChooseMapMarkersHandle = {
  /** What depends on the picked place is out of date. */
  hideRadius: () => void;
  showRadius: () => void;
  setCenter: (point: MapPoint) => void;
};

type ChooseMapMarkersProps = {
  ref: Ref<ChooseMapMarkersHandle>;
  /**
   * -1 is the pickup, and 0 and up count the drop-offs.
   */
  locationIndex?: number;
  isPickup: boolean;
};

/** The other stops of a full-day booking, which may only go so far from its pickup. */
export const ChooseMapMarkers = ({ ref, locationIndex, isPickup }: ChooseMapMarkersProps) => {
  const { location } = useLocationProviderScreenParams();
  const pickup = useAppSelector(({ vehicle }) => vehicle.firstStep.pickupLocation);
  const dropOffs = useAppSelector(({ vehicle }) => vehicle.firstStep.locationPickerList);
  const hasZone = useAppSelector(selectHasFullDayZone);
  const [isRadiusShown, setRadiusShown] = useState(true);
  // `||` also replaces a coordinate of 0 by the default centre, not just a missing one.
  const [center, setCenter] = useState<MapPoint>(() => ({
    latitude: location?.latitude || ASIA_CENTER.latitude,
    longitude: location?.longitude || ASIA_CENTER.longitude,
  }));
  // The handle is built once. That works because it calls nothing but state setters, which React
  // keeps the same between renders.
  useImperativeHandle(
    ref,
    () => ({
      hideRadius: () => setRadiusShown(false),
      showRadius: () => setRadiusShown(true),
      setCenter: ({ latitude, longitude }) => setCenter({ latitude, longitude }),
    }),
    [],
  );

  // This return has to stay below the hooks, which must run in the same order on each render.
  if (locationIndex === undefined || !hasZone || !isLocated(pickup)) return null;
  // The pickup is put in front of the drop-offs, so positions shift by one: index -1 replaces
  // entry 0, the pickup, and index 1 replaces entry 2, the second drop-off.
  const picked = locationIndex + 1;
  const stops = [pickup, ...dropOffs].map((stop, index) => (index === picked ? center : stop));
  // When the pickup itself is chosen the zone travels with the pin, otherwise it stays around the
  // stored pickup and needn't be hidden during a move.
  const measuredFrom = isPickup ? center : pickup;
  return (
    <>
      {!isPickup && <PickupMarker data={pickup} />}
      <Pins locations={dropOffs} isHide locationIndex={locationIndex} />
      <FlightPathRoute
        fromChooseMap
        locations={stops}
        pickup={measuredFrom}
        hide={!isRadiusShown}
        locationIndex={picked}
      />
      {(isRadiusShown || !isPickup) && <MegaZone pickup={measuredFrom} />}
    </>
  );
};
