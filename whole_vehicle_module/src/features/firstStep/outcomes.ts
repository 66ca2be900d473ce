import { createAction } from '@reduxjs/toolkit';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import type { FirstStepLocation, ServiceAreaData, ServiceSetting, ServiceType } from './types';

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

/** A pickup that was found without the customer's doing. */
export type FoundPickup = Partial<FirstStepLocation>;
export type ServicesResult = { serviceList: ServiceType[]; serviceSetting: ServiceSetting };

export const OUTCOMES = {
  getAddressByGeocode: outcomesOf<FoundPickup | undefined>(
    'BOOKING_CREATION/GET_ADDRESS_BY_GEO_CODE',
  ),
  /** Null when a newer request is on its way. */
  getServicesData: outcomesOf<ServicesResult | null | undefined>(
    'BOOKING_CREATION/GET_SERVICES_DATA',
  ),
  getServiceAreaData: outcomesOf<ServiceAreaData | null | undefined>(
    'BOOKING_CREATION/GET_SERVICE_AREA_DATA',
  ),
  getCustomerEarliestBooking: outcomesOf<VehicleBookingRecord | null | undefined>(
    'BOOKING_CREATION/GET_EARLIEST_BOOKING',
  ),
  onFirstStepNext: outcomesOf('BOOKING_CREATION/FIRST_STEP_NEXT'),
  onPrepareToNext: outcomesOf('BOOKING_CREATION/PREPARE_TO_NEXT'),
  onOptimizeRoute: outcomesOf('BOOKING_CREATION/ON_OPTIMIZE_ROUTE'),
} as const;
