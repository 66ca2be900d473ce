import { useAppSelector } from '@common/state/store';
import { isEarlyToTracking } from '@vehicle/booking/stops';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { selectDriverLocation } from '../selectors';
import { Drivers } from './Drivers';
import { InboundRouteState, OutBoundRouteState } from './routeStates';
import { type CameraOptions, useCamera } from './useCamera';
import { useGlide } from './useGlide';

type PositionContainerProps = { booking: VehicleBookingRecord; camera: CameraOptions };

/** The driver and the way ahead. */
export const PositionContainer = ({ booking, camera }: PositionContainerProps) => {
  const driverLocation = useAppSelector(selectDriverLocation);
  const { animatedPoint, bubbleStyle, driverStyle } = useGlide(driverLocation);
  useCamera(booking, driverLocation, camera);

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
