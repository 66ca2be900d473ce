/*
 * Turns the latest driver position in the store into gliding values and shares them between the
 * vehicle's markers and the inbound route. LiveMap gives this component a key per followed driver,
 * so the glide and the camera fit kept here start over when that key changes.
 */
import { useAppSelector } from '@common/state/store';
import { isEarlyToTracking } from '@vehicle/booking/stops';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { selectDriverLocation } from '../selectors';
import { Drivers } from './Drivers';
import { InboundRouteState, OutBoundRouteState } from './routeStates';
import { useCamera } from './useCamera';
import { useGlide } from './useGlide';
import type { MapRef } from './useTrailingSide';

type PositionContainerProps = { booking: VehicleBookingRecord; mapRef: MapRef };

/** The driver and the way ahead. */
export const PositionContainer = ({ booking, mapRef }: PositionContainerProps) => {
  const driverLocation = useAppSelector(selectDriverLocation);
  // One glide feeds everything, so the vehicle, its bubble and the start of the road can't drift
  // apart.
  const { animatedPoint, bubbleStyle, driverStyle } = useGlide(driverLocation);
  useCamera(booking, driverLocation, mapRef);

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
