import { LIVE_TRACKING_STATUS_ID as STAGE } from '@maritime/core/constants';
import type { LclBookingDetail } from '../types';

type Booking = Pick<LclBookingDetail, 'pickupAddress' | 'destinationAddresses'>;

/** The two ends, and the ports between them: what happens there is told by the clock there. */
export const placesOf = ({ pickupAddress, destinationAddresses }: Booking) => {
  const destination = destinationAddresses?.[0];
  return {
    pickup: pickupAddress?.location,
    departurePort: pickupAddress?.port?.location,
    arrivalPort: destination?.port?.location,
    destination: destination?.location,
  };
};

/** Where a stage of the timeline takes place, if anywhere. */
export const placeOfStage = (booking: Booking, stageId?: number | null) => {
  const places = placesOf(booking);
  switch (stageId) {
    case STAGE.VEHICLE_DISPATCHED:
    case STAGE.PICKUP:
      return places.pickup;
    case STAGE.DEPARTURE_PORT:
    case STAGE.GOODS_ACCEPTANCE:
    case STAGE.AT_SEA:
      return places.departurePort;
    case STAGE.DESTINATION_PORT:
    case STAGE.STRIPPING:
      return places.arrivalPort;
    case STAGE.INLAND_DELIVERY:
      return places.destination;
    default:
      return undefined;
  }
};
