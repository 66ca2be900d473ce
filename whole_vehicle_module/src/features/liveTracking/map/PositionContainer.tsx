import { useAppSelector } from '@common/state/store';
import { useDebounced } from '@common/utils/useDebounced';
import { isEarlyToTracking } from '@vehicle/booking/stops';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { useEffect } from 'react';
import { selectDriverLocation } from '../selectors';
import { getPlacesToFit, withRoom } from './camera';
import { Drivers } from './Drivers';
import { InboundRouteState, OutBoundRouteState } from './routeStates';
import { useGlide } from './useGlide';
import type { MapRef } from './useTrailingSide';

const EDGES = { top: 200, bottom: 200, left: 40, right: 40 };

type PositionContainerProps = { booking: VehicleBookingRecord; mapRef: MapRef };

/** The driver and the way ahead. Moves the camera once; after that it is the customer's. */
export const PositionContainer = ({ booking, mapRef }: PositionContainerProps) => {
  const driverLocation = useAppSelector(selectDriverLocation);
  const { animatedPoint, bubbleStyle, driverStyle } = useGlide(driverLocation);

  const fitSoon = useDebounced(() => {
    const places = withRoom(getPlacesToFit(booking, driverLocation));
    mapRef.current?.fitToCoordinates(places, { edgePadding: EDGES, animated: false });
  }, 150);
  useEffect(() => fitSoon(), []);

  return (
    <>
      <Drivers
        booking={booking}
        driverLocation={driverLocation}
        driverStyle={driverStyle}
        bubbleStyle={bubbleStyle}
      />
      {booking.isInbound ? (
        <InboundRouteState booking={booking} animatedPoint={animatedPoint} />
      ) : (
        <OutBoundRouteState booking={booking} isShowAllMarker={isEarlyToTracking(booking)} />
      )}
    </>
  );
};
