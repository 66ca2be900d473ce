import type { VehicleBookingRecord } from '@vehicle/core/types';
import { useEffect, useRef } from 'react';
import { useBooking } from './fields';

const knownOf = (booking: VehicleBookingRecord | null) => ({
  status: booking?.status,
  driverId: booking?.driver?.id,
  fleetId: booking?.fleet_partner?.id,
  answer: booking?.driver_accept_changed_request,
});
export type Known = ReturnType<typeof knownOf>;

/**
 * What the customer knows of the open booking: whatever differs is news. At first it is what stands
 * there, or what an earlier screen hands over.
 */
export const useKnown = (before?: Known) => {
  const booking = useBooking();
  const known = useRef(before ?? knownOf(booking));
  const answer = booking?.driver_accept_changed_request;
  // A further edit awaits an answer of its own, which may be the same as the last one.
  useEffect(() => {
    if (!answer) known.current = { ...known.current, answer };
  }, [answer]);
  return known;
};
