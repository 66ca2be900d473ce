import { useVehicleSelector } from '@vehicle/booking/hooks/store';
import { getFieldByLocationId } from '@vehicle/booking/state/getters';
import type { BookingLocation } from '@vehicle/core/types';

/** One field of one stop, so that news of the booking redraws only what it changes. */
export const useStopField = <Field extends keyof BookingLocation>(position: number, field: Field) =>
  useVehicleSelector((vehicle) => getFieldByLocationId(vehicle, position, field));

export const useIsStopFailed = (position: number) => useStopField(position, 'status') === 'failed';
