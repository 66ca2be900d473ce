// What is loaded around the open booking, apart from its payments.
import type { Id } from '@common/state/types';
import { SECTION_TYPE } from '@vehicle/core/enums';
import { handleError } from '@vehicle/core/errors';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import {
  ftlPreparationBookingApi,
  getBookingDetailByKeysApi,
  getCustomerLiveTrackingApi,
  getPopupAreaBySectionApi,
  getSectionTypeBookingApi,
  getVendorTippingSetting,
} from './api';
import { createBookingLoad } from './createBookingLoad';
import { objectOf, reportMessage, reportStatus } from './failures';

/**
 * For loads whose argument is the booking's id itself. An empty id still falls back to the held
 * record's.
 */
const itself = (bookingId: Id) => bookingId;

/** Brings some fields of the record up to date. */
export const getBookingDetailByKeys = createBookingLoad('VEHICLE/GET_BOOKING_DETAIL_BY_KEYS', {
  ask: async (keys: (keyof VehicleBookingRecord)[], { bookingId, getState }) => {
    // Uses the token as the slice holds it and does not ask for one, so a recipient's has to be
    // stored before this runs.
    const { followToken } = getState().vehicle.booking;
    // A reply without a record fulfils the load with undefined; unlike `objectOf`, this does not
    // treat it as a failure.
    return (await getBookingDetailByKeysApi(bookingId, followToken, keys))?.object;
  },
  fail: reportMessage,
});

/** Whether the vehicle carries other customers' goods as well. */
export const getCustomerLiveTracking = createBookingLoad('GET_CUSTOMER_LIVE_TRACKING', {
  idOf: itself,
  // A missing record throws here and is then handled by `reportStatus` like a failed request.
  ask: async (_, { bookingId }) =>
    objectOf(await getCustomerLiveTrackingApi(bookingId)).simultaneous_booking,
  fail: reportStatus,
});

export const fetchFootNotes = createBookingLoad('VEHICLE/FETCH_FOOT_NOTES', {
  // Footnotes are optional: when the reply, the record or the field is missing, the load fulfils
  // with undefined.
  ask: async (_, { bookingId }) =>
    (await ftlPreparationBookingApi(bookingId, { only: ['footnotes'] }))?.object?.footnotes,
  fail: reportStatus,
});

/**
 * Started by `getBookingDetail` while the status is `cs_finding_driver`. It has no `fail` of its
 * own, so a failure rejects the load without a message to the customer.
 */
export const fetchCustomerBriselStageInfo = createBookingLoad(
  'VEHICLE/FETCH_CUSTOMER_BRISEL_STAGE_INFO',
  {
    idOf: itself,
    ask: async (_, { bookingId }) => {
      const query = { section_type: SECTION_TYPE.BRISEL_STAGE_INFO };
      return objectOf(await getSectionTypeBookingApi(bookingId, '', query));
    },
  },
);

/**
 * Started by `getBookingDetail` as soon as the status no longer counts as unassigned. It fails as
 * quietly as the load above.
 */
export const fetchDriverAndFleetInfo = createBookingLoad('VEHICLE/FETCH_DRIVER_AND_FLEET_INFO', {
  idOf: itself,
  ask: async (_, { bookingId }) => {
    const query = { section_type: SECTION_TYPE.FLEET_AND_DRIVER };
    return objectOf(await getSectionTypeBookingApi(bookingId, '', query));
  },
});

export const fetchCustomerAssignedDriver = createBookingLoad(
  'VEHICLE/FETCH_CUSTOMER_ASSIGNED_DRIVER',
  {
    ask: async (_, { bookingId }) => {
      const query = { section_type: SECTION_TYPE.ASSIGNED_DRIVER };
      // Only a missing record is a failure. A record without an assigned driver fulfils the load
      // with whatever the field holds, which may be nothing.
      return objectOf(await getSectionTypeBookingApi(bookingId, '', query)).assign_driver_booking;
    },
  },
);

export const getPopupAreaBySection = createBookingLoad('GET_POPUP_AREA_BY_SECTION', {
  // The area comes from the held record at the moment of asking; 0 is sent when the record names
  // no service type or area.
  ask: async (_, { getState }) =>
    getPopupAreaBySectionApi({
      section_type: 'booking_detail',
      area_id: getState().vehicle.booking.detail?.service_type?.area_id ?? 0,
    }),
});

/** The offer to tip. After a failure there is none. */
export const fetchVendorTippingSetting = createBookingLoad('VEHICLE/FETCH_VENDOR_TIPPING_SETTING', {
  idOf: ({ bookingId }: { bookingId?: Id }) => bookingId,
  ask: async (_, { bookingId }) => (await getVendorTippingSetting(bookingId))?.object,
  // Returns undefined instead of throwing, so after a failure the load is fulfilled, just as when
  // the reply has no record. The customer is told, but whoever awaits the load sees no error.
  fail: ({ status, message }) => void handleError(status, message),
});
