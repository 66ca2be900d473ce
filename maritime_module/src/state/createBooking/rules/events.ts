/*
 * Builds the properties of two analytics events, one for a route without sailings and one for a
 * pickup time that could not be had. The first is taken from the schedule query, so it reports
 * what was asked, while the second reads the form directly. A missing place leaves its properties
 * undefined instead of failing.
 */
import type { Id, RootState } from '@common/state/types';
import { SERVICE_TYPE } from '@maritime/core/constants';
import type { MaritimeState } from '@maritime/state/hooks';
import { prepareShipScheduleParams } from '../requests/queries';
import { getActiveSchedules } from '../selectors';
import type { LclLocationData } from '../types';

const describe = (
  side: 'Pickup' | 'Destination',
  place?: ({ address?: string | null } & Pick<LclLocationData, 'location'>) | null,
) => ({
  [`${side} Location`]: place?.address,
  [`${side} Lat`]: place?.location?.latitude,
  [`${side} Lng`]: place?.location?.longitude,
});

/**
 * From a port, the pickup properties are left out and the port is named by its unPortId. From a
 * door the query has no port id, so the departure port's portNameId is used.
 */
export const getParamForNoScheduleEvent = (state: MaritimeState) => {
  const route = prepareShipScheduleParams(state);
  return {
    ...(route.serviceType !== SERVICE_TYPE.P2D && describe('Pickup', route.pickUpAddress)),
    'Port Name': route.pickUpAddress.portId || state.createBooking.departPort?.portNameId,
    ...describe('Destination', route.destinationAddresses[0]),
    'Service Type': route.serviceType,
    'Country ID': route.countryCode,
  };
};

export const getParamForCannotGetPickupTimeEvent = (
  { maritime }: RootState,
  vehicleTypeId?: Id | null,
) => {
  const form = maritime.createBooking;
  // The cut-off is that of the last active sailing, and undefined when none is active.
  return {
    ...describe('Pickup', form.pickUpAddress),
    'Pickup Port Name': form.departPort?.portName,
    'Destination Port Name': form.berthingPort?.portName,
    ...describe('Destination', form.destinationAddress),
    'Booking Cut Off Date Time': getActiveSchedules(maritime).at(-1)?.bookingCutOffTime,
    'Requested Date Time': form.draftBooking?.createdAt,
    'Vehicle Type ID': vehicleTypeId,
  };
};
