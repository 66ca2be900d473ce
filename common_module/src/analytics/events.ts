/**
 * Defines the booking events once for the trackers that share them. `createBookingTracker` takes a
 * tracker's `send` and returns functions that join a fixed event name with typed data and pass
 * both on, so the caller decides where an event goes. Event data is open: text keys with values of
 * any type, which nobody checks here.
 */
export type EventData = Record<string, unknown>;

/** The booking events that two trackers report under the same names. */
export const BOOKING_EVENT = {
  STEP_2_TO_STEP_3_SUCCESS: 'step_2_to_step_3_success',
  STEP_1_TO_STEP_2_SUCCESS: 'step_1_to_step_2_success',
  TALLY_INFO: 'tally_info',
  EXTRA_SERVICES_SELECTED: 'extra_services_selected',
  REIBURSEMENT_SELECTED: 'reimbursement_selected',
  SET_LOCATION: 'set_location',
  CREATE_NEW_BOOKING: 'create_new_booking',
  APPLY_DISCOUNT_CODE: 'apply_discount_code',
  SELECT_DUPLICATE_ON_BOOKING_DETAILS: 'select_duplicate_on_booking_details',
  SELECT_DUPLICATE_ON_LIVE_TRACKING: 'select_duplicate_on_live_tracking',
  SELECT_DUPLICATE_ON_MY_BOOKINGS: 'select_duplicate_on_my_bookings',
} as const;

type Send = (eventName: string, data: EventData) => void;
/**
 * The product must be named, while the id of the booking copied from may be missing.
 */
type Duplicated = { from_booking_id?: unknown; product: 'ftl' | 'lcl' };
type Estimate = { total_fees?: unknown; distance?: unknown; duration?: unknown };
/**
 * Only the outcome is required, so a code that was refused can be reported without a value.
 */
type DiscountCode = {
  discount_code?: string;
  discount_code_validation: 'valid' | 'invalid';
  discount_value?: unknown;
  customer_id?: unknown;
  company_id?: unknown;
};

/**
 * The functions keep no state, so each call of this makes an independent tracker around its
 * `send`. For a place with the index 2 at -6.2 and 106.8, `trackingSetLocation` reports
 * 'destination_2' and '-6.2, 106.8'.
 */
export const createBookingTracker = (send: Send) => ({
  trackingDuplicateOnBookingDetails: (data: Duplicated) =>
    send(BOOKING_EVENT.SELECT_DUPLICATE_ON_BOOKING_DETAILS, data),
  trackingDuplicateOnLiveTracking: (data: Duplicated) =>
    send(BOOKING_EVENT.SELECT_DUPLICATE_ON_LIVE_TRACKING, data),
  trackingDuplicateOnMyBookings: (data: Duplicated) =>
    send(BOOKING_EVENT.SELECT_DUPLICATE_ON_MY_BOOKINGS, data),
  trackingStep1ToStep2Success: (data: Estimate) =>
    send(BOOKING_EVENT.STEP_1_TO_STEP_2_SUCCESS, data),
  trackingStep2ToStep3Success: (data: Estimate) =>
    send(BOOKING_EVENT.STEP_2_TO_STEP_3_SUCCESS, data),
  trackingTally: (data: EventData) => send(BOOKING_EVENT.TALLY_INFO, data),
  trackingExtraServices: (data: EventData) => send(BOOKING_EVENT.EXTRA_SERVICES_SELECTED, data),
  trackingReimbursements: (data: EventData) => send(BOOKING_EVENT.REIBURSEMENT_SELECTED, data),
  // Accepted and refused codes go out under one event name; `discount_code_validation` tells them
  // apart.
  trackingApplyDiscountCode: (data: DiscountCode) => send(BOOKING_EVENT.APPLY_DISCOUNT_CODE, data),
  // Takes the bare id and wraps it as `booking_id`, unlike its neighbours, which pass their data
  // on as given.
  trackingCreateBooking: (bookingId: unknown) =>
    send(BOOKING_EVENT.CREATE_NEW_BOOKING, { booking_id: bookingId }),
  /** The pickup has the index 0, the drop-offs follow. */
  trackingSetLocation: (place: { latitude: number; longitude: number; index: number }) =>
    send(BOOKING_EVENT.SET_LOCATION, {
      booking_location: place.index === 0 ? 'pickup' : `destination_${place.index}`,
      gps_coordinate: `${place.latitude}, ${place.longitude}`,
    }),
});
