import { selectAccount } from '@common/state/business';
import type { RootState } from '@common/state/types';
import { isNotServed } from '../stops/locationChecks';
import { isLocated } from '../stops/stops';

/** What can be booked depends on the place, and on who books for which company. */
export const servicesOf = (state: RootState, lat?: number, lng?: number) =>
  [lat, lng, selectAccount(state)].join(' ');

/** Whether the held services are those of the present account and pickup, if that has any. */
export const areServicesCurrent = (state: RootState) => {
  const { pickupLocation: pickup, servicesFor } = state.vehicle.firstStep;
  return (
    !isLocated(pickup) ||
    isNotServed(pickup) ||
    servicesFor === servicesOf(state, pickup.latitude, pickup.longitude)
  );
};
