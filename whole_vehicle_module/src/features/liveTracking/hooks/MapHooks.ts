/*
 * Gathers three hooks in one component without output, so a render caused by their own state or
 * subscriptions starts here and not in the parent.
 */
import { useFirebaseBookingEvent } from '@vehicle/booking/realtime/bookingListener';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { useFirebaseDriverLocation } from './useFirebaseDriverLocation';
import { useHandleBooking } from './useHandleBooking';

/** What drives the live map from outside. Draws nothing. */
export const MapHooks = ({ booking }: { booking: VehicleBookingRecord }) => {
  useFirebaseBookingEvent();
  useFirebaseDriverLocation(booking);
  useHandleBooking(booking);
  return null;
};
