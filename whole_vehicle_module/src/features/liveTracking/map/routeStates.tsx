/*
 * Draws the stops and the way to them, in one form for inbound bookings and another for outbound
 * ones. Inbound shows the customer's stop and, under conditions, the road from the gliding driver.
 * Outbound shows all stops joined by arcs while it is early, and later the customer's stop alone,
 * for which it also requests the live tracking data.
 */
import { AnimatedPolyline } from '@common/platform/map/MapView';
import type { MapPoint } from '@common/platform/map/types';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { getCustomerLiveTracking } from '@vehicle/booking/state/loads';
import {
  getMyDestinationIndex,
  getPinMarkerType,
  isSameInboundAndOutboundDestination,
} from '@vehicle/booking/stops';
import type { BookingLocation, VehicleBookingRecord } from '@vehicle/core/types';
import { FlightPath } from '@vehicle/features/routeMap/FlightPath';
import { getLegs } from '@vehicle/features/routeMap/legs';
import { PinMarker } from '@vehicle/features/routeMap/PinMarker';
import { useEffect } from 'react';
import { useDerivedValue } from 'react-native-reanimated';
import { toPoint } from '../geometry';
import { selectDirections } from '../selectors';
import type { Gliding } from './useGlide';

type WithBooking = { booking: VehicleBookingRecord };

const StopPin = ({ stops, index }: { stops: BookingLocation[]; index: number }) => {
  // An index outside the list or a stop without a point leaves the pin out.
  const place = toPoint(stops[index]);
  if (!place) return null;
  const type = getPinMarkerType(index, stops.length);
  // Android keeps its first picture of a marker: another label needs another id.
  return <PinMarker location={{ ...place, id: `${type}-${index}` }} type={type} index={index} />;
};

/** The stop that matters to this customer now. */
export const NextPinMarker = ({ booking }: WithBooking) => (
  <StopPin stops={booking.locations ?? []} index={getMyDestinationIndex(booking)} />
);

/** The road ahead, which begins at the gliding driver. */
export const DirectionPath = ({ animatedPoint }: { animatedPoint: Gliding<MapPoint> }) => {
  const directions = useAppSelector(selectDirections);
  // Runs again whenever the driver's point moves, so the line keeps its start at the vehicle. The
  // directions come from a render and must be listed as a dependency, or the old road would stay.
  const points = useDerivedValue(() => [animatedPoint.get(), ...directions], [directions]);
  return (
    <AnimatedPolyline
      points={points}
      strokeColor={Colors.fullDayMGZStoke}
      strokeWidth={5}
      lineCap="butt"
    />
  );
};

type InboundProps = WithBooking & { animatedPoint: Gliding<MapPoint> };

/**
 * The road needs a driver on the map and a booking for which the destination check holds; the pin
 * doesn't depend on either.
 */
export const InboundRouteState = ({ booking, animatedPoint }: InboundProps) => (
  <>
    <NextPinMarker booking={booking} />
    {booking.isShowDriver && isSameInboundAndOutboundDestination(booking) && (
      <DirectionPath animatedPoint={animatedPoint} />
    )}
  </>
);

/**
 * Used for the dash and the gap alike, so the arcs are evenly broken.
 */
const DASH = 25;

/** Before there is a driver to follow: all stops, and arcs from one to the next. */
export const EarlyToTracking = ({ locations }: { locations: BookingLocation[] }) => {
  // A stop without a point becomes an empty object instead of being dropped, so places keeps the
  // same indexes as locations.
  const places = locations.map((stop) => toPoint(stop) ?? {});
  return (
    <>
      {locations.map((stop, index) => (
        <StopPin key={stop.id ?? index} stops={locations} index={index} />
      ))}
      {getLegs(places, null, { isFullDay: false, radius: 0 }).map(({ key, ...leg }) => (
        <FlightPath key={key} {...leg} dash={DASH} gap={DASH} />
      ))}
    </>
  );
};

type OutBoundProps = WithBooking & { isShowAllMarker: boolean };

export const OutBoundRouteState = ({ booking, isShowAllMarker }: OutBoundProps) => {
  const dispatch = useAppDispatch();
  // Runs on mount and when the flag changes, so the data is requested as soon as the early phase
  // ends. A refreshed booking with the same flag doesn't request it again.
  useEffect(() => {
    if (!isShowAllMarker && booking.id) dispatch(getCustomerLiveTracking(booking.id));
  }, [isShowAllMarker]);

  // Comes after the effect because hooks must run in every render; a booking without stops still
  // requests its data.
  if (!booking.locations?.length) return null;
  return isShowAllMarker ? (
    <EarlyToTracking locations={booking.locations} />
  ) : (
    <NextPinMarker booking={booking} />
  );
};
