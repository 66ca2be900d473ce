import { AppFlyerUtils } from '@common/analytics/appsflyer';
import type { FtlTimeType } from '@common/booking/enums';
import { selectCompanyId } from '@common/state/business';
import type { ApiError, Id } from '@common/state/types';
import { VehicleNativeFunction } from '@vehicle/core/VehicleNativeFunction';
import {
  fetchDriverBlockingTimeApi,
  fetchRequirmentNotMetApi,
  getDriverPreference,
  putPrefenceDriverApi,
  searchAssignDriverApi,
} from '../api';
import { getAssignDriverPayload } from '../request/driverQuery';
import { createLoad, createRequest, reportFailure } from '../state/createLoad';
import { LOADS } from '../state/outcomes';
import type { BlockingInterval } from '../state/types';
import { updateAssignDriverType } from './favoriteDrivers';

/** A guest has no drivers. That is no failure to be shown. */
const GUEST_LIST: ApiError & { error: string } = { error: 'nonLogin' };
const GUEST_SEARCH: ApiError = { message: 'noLogin' };

const reportUnlessGuest = (error: ApiError) => {
  if (error === GUEST_LIST || error === GUEST_SEARCH) throw error;
  return reportFailure(error);
};

/** The first page of the drivers who can be picked, or the next one if there is one. */
export const fetchPreferenceDriver = createLoad(LOADS.driverPage, {
  isNeeded: ({ vehicle }, { flow }) =>
    flow === 'new' || Boolean(vehicle.createBooking.preferenceDriver.pagination?.next_page),
  ask: (state, { argument: { flow } }) => {
    if (!state.user.id) throw GUEST_LIST;
    const nextPage = state.vehicle.createBooking.preferenceDriver.pagination?.next_page ?? '';
    return getDriverPreference(flow, flow === 'new' ? getAssignDriverPayload(state) : nextPage);
  },
  take: (page, { argument, dispatch, getState }) => {
    const { favoriteDriverAmount } = getState().vehicle.createBooking;
    if (argument.flow === 'new') dispatch(updateAssignDriverType(favoriteDriverAmount));
    return page || {};
  },
  fail: reportUnlessGuest,
});

/** Looks for a driver by referral code, in lower case. */
export const searchAssignDriver = createLoad(LOADS.driverSearch, {
  ask: (state, { argument: code }) => {
    const customer_id = state.user.id;
    if (!customer_id) {
      VehicleNativeFunction.showLoginPopupFromLeftMenu('MyBookings', () => {}, 'toLogin');
      throw GUEST_SEARCH;
    }
    if (code) AppFlyerUtils.trackSearchDriverByReferralIdClick({ customer_id, referral_id: code });
    return searchAssignDriverApi(getAssignDriverPayload(state, code));
  },
  take: (found) => found || {},
  fail: reportUnlessGuest,
});

/** Why a driver can't take this booking. */
export const fetchRequirmentNotMet = createRequest(
  'VEHICLE/FETCH_REQUIREMENT_NOT_MET',
  (state, { id }: { id: Id }) => fetchRequirmentNotMetApi(id, getAssignDriverPayload(state)),
);

/** When a driver is busy, beside the time that the booking needs. */
export type DriverBlockingTime = {
  blockingTime: BlockingInterval[];
  /** Seconds that the booking takes. */
  ETA: number;
  pickupTime?: string;
  dayPickup?: string;
  timeType?: FtlTimeType;
  /** Minutes between the times that can be picked. */
  step?: number | null;
  fullDaySelectedAmount: number;
};

export const fetchDriverBlockingTime = createRequest(
  'VEHICLE/FETCH_DRIVER_BLOCKING_TIME',
  async ({ vehicle }, { driverId }: { driverId: Id }): Promise<DriverBlockingTime> => {
    const { serviceSetting, locationCorrection, timeTypeSelected } = vehicle.firstStep;
    const days = vehicle.createBooking.extraServices?.full_day_pricing?.selected_amount;
    const reply = await fetchDriverBlockingTimeApi({
      driver_id: driverId,
      area_id: serviceSetting?.area_id,
    });
    return {
      blockingTime: reply?.data ?? [],
      ETA: locationCorrection?.estimated_working_time ?? 0,
      pickupTime: timeTypeSelected?.pickupTime,
      dayPickup: timeTypeSelected?.pickupTime,
      timeType: timeTypeSelected?.type,
      step: reply?.step,
      fullDaySelectedAmount: days ?? 0,
    };
  },
);

/** Makes the assigned driver a favourite of the customer, or of the company. */
export const addDriverToFav = createRequest('VEHICLE/ADD_DRIVER_TO_FAV', (state) => {
  const driver = state.vehicle.createBooking.assignDriver;
  const company_id = selectCompanyId(state);
  const fleet_partner_id = (company_id && driver?.fleet_partner_id) || undefined;
  return putPrefenceDriverApi({
    customer_drivers_attributes: [
      { item_type: 'favorite', driver_id: driver?.id, company_id, fleet_partner_id },
    ],
    company_id,
  });
});
