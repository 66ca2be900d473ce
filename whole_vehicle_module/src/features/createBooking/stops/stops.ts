import type { MapPoint } from '@common/platform/map/types';
import type { FirstStepLocation } from '@vehicle/core/firstStepTypes';
import { CHECK_LAST_LEG } from '../state/enums';

type Place = Partial<MapPoint> & { address?: string };

/** A stop starts at 0, 0, and so a 0 stands for nothing yet. */
export const isLocated = <Spot extends Partial<MapPoint>>(
  place?: Spot | null,
): place is Spot & MapPoint => Boolean(place?.latitude && place.longitude);

/** The bare position of a place, if it has one. */
export const pointOf = (place?: Partial<MapPoint> | null): MapPoint | undefined =>
  isLocated(place) ? { latitude: place.latitude, longitude: place.longitude } : undefined;

/** Located and named: the customer has chosen the place. */
export const isComplete = (stop: Place) => isLocated(stop) && Boolean(stop.address);

/** The stops in route order. Without drop-offs there is no return either. */
export const mergeLocations = (
  pickup: FirstStepLocation,
  dropOffs: FirstStepLocation[],
  returnLeg?: FirstStepLocation | null,
): FirstStepLocation[] => {
  if (dropOffs.length === 0) return [pickup];
  return returnLeg ? [pickup, ...dropOffs, returnLeg] : [pickup, ...dropOffs];
};

type Stops = { pickupLocation: FirstStepLocation; locationPickerList: FirstStepLocation[] };

/** The first step's stops in route order, with the way back. */
export const getStops = ({
  pickupLocation,
  locationPickerList,
  returnDiscountLocation,
}: Stops & { returnDiscountLocation: FirstStepLocation | null }) =>
  mergeLocations(pickupLocation, locationPickerList, returnDiscountLocation);

/** What the server is asked about: pickup and drop-offs that have a position. */
export const getLocatedStops = ({ pickupLocation, locationPickerList }: Stops) =>
  [pickupLocation, ...locationPickerList].filter(isLocated);

/**
 * Where the rows of the given stops stand now: -1 for the pickup, else the drop-off's position.
 * The server counts only the stops it was sent, so an empty row would shift its positions.
 */
export const getRowIndexes = (
  stops: (FirstStepLocation | undefined)[],
  { pickupLocation, locationPickerList }: Stops,
) =>
  stops.flatMap((stop) => {
    if (!stop) return [];
    if (stop.key === pickupLocation.key) return [-1];
    const index = locationPickerList.findIndex(({ key }) => key === stop.key);
    return index < 0 ? [] : [index];
  });

/** Whether the stop at `index` and the one after it have the same address. */
export const isDuplicateLocation = (stops: Place[], index: number) => {
  const next = stops[index + 1];
  return Boolean(next) && next?.address === stops[index]?.address;
};

export const checkDistancePickUpAndLastLeg = (pickup: Place, last?: Place | null) => {
  if (!last?.address) return CHECK_LAST_LEG.LAST_LEG_IS_NOT_INPUTTED;
  const isSame = last.latitude === pickup.latitude && last.longitude === pickup.longitude;
  return isSame
    ? CHECK_LAST_LEG.LAST_LEG_SAME_AS_PICK_UP
    : CHECK_LAST_LEG.LAST_LEG_NOT_SAME_WITH_PICK_UP;
};

/** Whether cash is collected or delivery is proven anywhere. */
export const hasCodOrPod = (stops: FirstStepLocation[]) =>
  stops.some(({ needCod, needPod }) => needCod || needPod);
