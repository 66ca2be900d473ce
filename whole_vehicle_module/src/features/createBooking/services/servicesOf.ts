import { selectAccount } from '@common/state/business';
import type { RootState } from '@common/state/types';
import type { FirstStepLocation } from '@vehicle/core/firstStepTypes';
import { isNotServed } from '../stops/locationChecks';
import { isLocated } from '../stops/stops';

/** What can be booked depends on the place, and on who books for which company. */
export const servicesOf = (state: RootState, lat?: number, lng?: number) =>
  [lat, lng, selectAccount(state)].join(' ');

const hasServices = (pickup: FirstStepLocation) => isLocated(pickup) && !isNotServed(pickup);

/** Whether the held services are those of the present account and pickup, if that has any. */
export const areServicesCurrent = (state: RootState) => {
  const { pickupLocation: pickup, servicesFor } = state.vehicle.firstStep;
  return (
    !hasServices(pickup) || servicesFor === servicesOf(state, pickup.latitude, pickup.longitude)
  );
};

/** The area's own settings are there as well: without them there is no estimate. */
export const areServicesComplete = (state: RootState) => {
  const { pickupLocation, serviceAreaData } = state.vehicle.firstStep;
  return areServicesCurrent(state) && (!hasServices(pickupLocation) || Boolean(serviceAreaData));
};
