import { createAction } from '@reduxjs/toolkit';
import type {
  FirstStepLocation,
  ServiceAreaData,
  ServiceSetting,
  ServiceType,
} from '@vehicle/core/firstStepTypes';
import type { VehicleBookingRecord } from '@vehicle/core/types';

/**
 * What the first step's operations end with, for the slice that reacts to them. They stand apart
 * because the operations themselves read and write that slice.
 */
const outcomesOf = <Result = unknown>(type: string) => ({
  type,
  pending: createAction(`${type}/pending`),
  fulfilled: createAction<Result>(`${type}/fulfilled`),
  rejected: createAction(`${type}/rejected`),
});

/** The answer came too late: the customer has gone on, and it changes nothing. */
export const OVERTAKEN = 'OVERTAKEN';
type OrOvertaken<Result> = Result | typeof OVERTAKEN;

/** A pickup that was found without the customer's doing. */
export type FoundPickup = Partial<FirstStepLocation>;
type ServicesResult = {
  serviceList: ServiceType[];
  serviceSetting: ServiceSetting;
  servicesFor: string;
};

export const OUTCOMES = {
  getAddressByGeocode: outcomesOf<OrOvertaken<FoundPickup>>(
    'BOOKING_CREATION/GET_ADDRESS_BY_GEO_CODE',
  ),
  getServicesData: outcomesOf<OrOvertaken<ServicesResult | undefined>>(
    'BOOKING_CREATION/GET_SERVICES_DATA',
  ),
  getServiceAreaData: outcomesOf<OrOvertaken<ServiceAreaData | null>>(
    'BOOKING_CREATION/GET_SERVICE_AREA_DATA',
  ),
  getCustomerEarliestBooking: outcomesOf<OrOvertaken<VehicleBookingRecord | null>>(
    'BOOKING_CREATION/GET_EARLIEST_BOOKING',
  ),
  onFirstStepNext: outcomesOf('BOOKING_CREATION/FIRST_STEP_NEXT'),
  onPrepareToNext: outcomesOf('BOOKING_CREATION/PREPARE_TO_NEXT'),
  onOptimizeRoute: outcomesOf('BOOKING_CREATION/ON_OPTIMIZE_ROUTE'),
} as const;
