// What the live map draws at each stage, and the region that shows it.
import type { RootState } from '@common/state/types';
import { HEADER_STATUS as HEADER } from '@maritime/core/constants';
import { getRegionForCoordinates, knownPoint } from '@maritime/core/seaRoute';
import { createSelector } from '@reduxjs/toolkit';
import { placesOf } from '../bookingDetail/rules/places';
import { hasTruckUnloaded } from '../bookingDetail/rules/progress';
import { selectBooking } from '../bookingDetail/selectors';
import type { LclBookingDetail } from '../bookingDetail/types';
import { checkIsD2d } from '../createBooking/rules/locations';
import type { LclPoint } from '../createBooking/types';
import type { MaritimeState } from '../hooks';
import { selectDriver, selectDriverLocation } from './selectors';

type Place = LclPoint | undefined;

/**
 * Brings a booking's four places into one shape for the selectors and the framing below. The port
 * names come straight from the booking, and the arrival port's name is that of the first
 * destination.
 */
const pointsOf = (booking: LclBookingDetail) => {
  const places = placesOf(booking);
  return {
    isDoor: checkIsD2d(booking.serviceType),
    pickup: knownPoint(places.pickup),
    depot: knownPoint(places.departurePort),
    port: knownPoint(places.arrivalPort),
    door: knownPoint(places.destination),
    depotName: booking.pickupAddress?.port?.portName,
    portName: booking.destinationAddresses?.[0]?.port?.portName,
  };
};

/**
 * Shared by the point selectors, so they are recomputed when the booking changes and not when the
 * driver moves.
 */
const selectPlaces = createSelector(selectBooking, pointsOf);

/** A standing truck is drawn beside the pin, not under it. */
const beside = (place: Place, south: number, west: number) => ({
  latitude: (Number(place?.latitude) || 0) - south,
  longitude: (Number(place?.longitude) || 0) - west,
});

/**
 * Shows the whole route before a truck is involved. The pickup is left out unless the service
 * begins at a door, as the route then starts at the depot.
 */
export const selectPointsBooked = createSelector(selectPlaces, (places) => ({
  frLandPoint: places.isDoor ? places.pickup : undefined,
  frPortPoint: places.depot,
  desLandPoint: places.door,
  desPortPoint: places.port,
  pickupPortName: places.depotName,
  desPortName: places.portName,
}));

/**
 * The truck is drawn at its reported position here, so this reads the driver too and changes with
 * each new position.
 */
export const selectPointsGoingToPickup = createSelector(
  [selectPlaces, selectDriver],
  ({ pickup }, { driverLocation, bearing, online }) => ({
    driverLocation,
    frLandPoint: pickup,
    bearing,
    online,
  }),
);

/**
 * At a stop the truck's place is derived from the pin and not from the driver's position. If the
 * pickup is unknown, beside counts from 0, 0.
 */
export const selectPointsAtPickup = createSelector(selectPlaces, ({ pickup }) => ({
  driverLocation: beside(pickup, 0.00001, 0.00001),
  frLandPoint: pickup,
}));

export const selectPointsGoingToDepot = createSelector(
  [selectPlaces, selectDriver],
  ({ depot, depotName }, { driverLocation, bearing, online }) => ({
    driverLocation,
    frPortPoint: depot,
    portName: depotName,
    bearing,
    online,
  }),
);

/**
 * The shift is far larger than at the pickup: 0.001 of a degree of latitude is about 110 metres.
 */
export const selectPointsAtDepot = createSelector(selectPlaces, ({ depot, depotName }) => ({
  driverLocation: beside(depot, 0.001, 0.0025),
  frPortPoint: depot,
  portName: depotName,
}));

export const selectPointsGoingToDes = createSelector(selectPlaces, ({ port, door }) => ({
  desPortPoint: port,
  desLandPoint: door,
}));

export const selectPointsAtGoingToDes = createSelector(
  [selectPointsGoingToDes, selectPlaces],
  (points, { portName }) => ({ ...points, portName }),
);

/** The north-western corner around a door and its port. Without a door it is the port. */
const cornerOf = (door: Place, port: Place) => ({
  latitude: (Number(door?.latitude) > Number(port?.latitude) ? door : port)?.latitude || 0,
  longitude: (Number(door?.longitude) < Number(port?.longitude) ? door : port)?.longitude || 0,
});

/**
 * Picks the places that the map must show at the booking's status. An entry may itself be
 * undefined when a place is not known, while an undefined result means that the status has no map.
 */
const framedPoints = (booking: LclBookingDetail, truck: Place): Place[] | undefined => {
  const { isDoor, pickup, depot, port, door } = pointsOf(booking);
  // For a door at -6, 108 and a depot at -8, 106 the corner is -6, 106, a mix of both places.
  // Without a pickup door it is the depot itself.
  const start = cornerOf(isDoor ? pickup : undefined, depot);
  switch (booking.headerStatusId) {
    case HEADER.ASSIGNING:
    case HEADER.CONFIRMED:
    case HEADER.GOODS_ACCEPTANCE:
    case HEADER.AT_SEA:
    case HEADER.AT_DESTINATION_PORT:
    case HEADER.STRIPPING:
    case HEADER.COMPLETED:
      // The sea leg is framed by one corner at each end. If an end has neither door nor port, its
      // corner is 0, 0.
      return [start, cornerOf(door, port)];
    case HEADER.GOING_TO_PICKUP:
      // Until a position has come in, the next stop alone is framed.
      return truck ? [truck, pickup] : [pickup];
    case HEADER.AT_PICKUP:
      return [pickup];
    case HEADER.GOING_TO_DEPOT:
      return truck ? [truck, depot] : [depot];
    case HEADER.AT_DEPOT:
      // Once the truck has unloaded, the view widens from the depot to the rest of the route,
      // though the status is still the same.
      return hasTruckUnloaded(booking) ? [start, door] : [depot];
    case HEADER.GOING_TO_DESTINATION:
      return [port, door];
    default:
      return undefined;
  }
};

/** Only while the truck is on its way does its position move the map. */
const selectFollowedTruck = (state: MaritimeState) => {
  // Outside the two driving stages this gives undefined whatever the driver's position, so
  // selectRegion keeps its memoised result and the map stays still.
  const status = state.bookingDetail.headerStatusId;
  const isDriving = status === HEADER.GOING_TO_PICKUP || status === HEADER.GOING_TO_DEPOT;
  return isDriving ? selectDriverLocation(state) : undefined;
};

export const selectRegion = createSelector(
  [selectBooking, selectFollowedTruck],
  (booking, truck) => {
    const points = framedPoints(booking, truck);
    // A status without points and points without a region both end as undefined, so callers have a
    // single case to check.
    return (points && getRegionForCoordinates(points)) || undefined;
  },
);

/**
 * Takes the root state, unlike the selectors above, because a thunk calls it with getState().
 */
export const prepareDrivingTimeByCoords = ({ maritime: { bookingDetail, driver } }: RootState) => {
  const { pickup, depot } = pointsOf(bookingDetail);
  // On the way to the depot the target is the depot, if its place is known. At any other status,
  // or without that place, it is the pickup.
  const isBoundForDepot = bookingDetail.headerStatusId === HEADER.GOING_TO_DEPOT;
  return {
    origin: driver.driverLocation,
    des: isBoundForDepot && depot ? { ...depot } : pickup,
    pickupTime: bookingDetail.pickupDate,
    countryCode: bookingDetail.countryCode,
  };
};
