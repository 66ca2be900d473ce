import type { FirstStepLocation } from '@vehicle/core/firstStepTypes';
import { PICKUP_KEY } from '@vehicle/core/locationKeys';
import { isLocated } from '@vehicle/features/createBooking/stops/stops';
import type { PickedLocation } from './types';

type Stops = { pickupLocation: FirstStepLocation; locationPickerList: FirstStepLocation[] };

const toPoint = ({ latitude = 0, longitude = 0, address }: PickedLocation) => ({
  latitude,
  longitude,
  address,
});

/** The drop-off that is being chosen; -1 is the pickup, and whatever has no row. */
export const getLocationIndex = (key: string | undefined, { locationPickerList }: Stops) =>
  key === PICKUP_KEY ? -1 : locationPickerList.findIndex((stop) => stop.key === key);

/**
 * The route with the picked place in it. Rows that are still empty aren't sent, so the place may
 * stand further ahead there than on the screen: `index` counts what is sent, and -1 comes first.
 */
export const getRoutePoints = (place: PickedLocation, locationIndex: number, stops: Stops) => {
  const picked = toPoint(place);
  const dropOffs = stops.locationPickerList.map((stop, index) =>
    index === locationIndex ? picked : toPoint(stop),
  );
  const start = locationIndex < 0 ? picked : toPoint(stops.pickupLocation);
  const points = [start, ...dropOffs].filter(isLocated);
  return { points, index: points.indexOf(picked) - 1 };
};
