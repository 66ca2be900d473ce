/*
 * Gathers the fixed values the booking lists and cards share: list scopes, views, search and sort
 * options, shipment screens and the countdown's limits. `as const` keeps each value's literal
 * type, from which `Scope` and `KeyView` are derived, so a new entry widens them by itself.
 */
import { PROVIDER_PAYMENT } from '@common/booking/payment';
import { MARITIME_STACK } from '@common/navigation/routes';

/**
 * The inbound header reads its total from the store under `upcoming_inbound`, so that value has to
 * match the key there.
 */
export const SCOPE = {
  UP_COMING: 'upcoming',
  UP_COMING_INBOUND: 'upcoming_inbound',
  COMPLETED: 'completed',
  FAVORITED: 'favorited',
  BATCH: 'batch',
} as const;
export const KEY_VIEW = {
  ON_GOING: 'ongoing',
  PAST: 'past',
  SAVED: 'saved',
  REPLACEMENT: 'replacement',
  BATCH: 'batch',
} as const;
/**
 * These are in lower case, unlike the `Product` values 'FTL' and 'LCL', and can't be compared with
 * them directly.
 */
export const BOOKING_KEY = { ALL: 'all', VEHICLE: 'ftl', LCL: 'lcl', INBOUND: 'inbound' } as const;
export const SEARCH_OPTION = {
  BOOKING_ID: 'booking_id',
  DRIVER_NAME: 'driver_name',
  VEHICLE_NAME: 'vehicle_name',
  JOB_NUMBER: 'job_order_number',
  BOOKING_TYPE: 'booking_type',
} as const;
export const SORT_DIR = { ASC: 'asc', DESC: 'desc' } as const;
export const BOOKING_TYPE = { INBOUND: 'inbound', OUTBOUND: 'outbound' } as const;
export const BOOKING_LCL_STACK = {
  BOOKING_DETAIL: MARITIME_STACK.BOOKING_DETAIL,
  WEB_VIEW: MARITIME_STACK.WEB_VIEW,
  PAYMENT: MARITIME_STACK.PAYMENT,
  LIVE_TRACKING: MARITIME_STACK.LIVE_TRACKING,
  REVIEW_REIMBURSEMENT: MARITIME_STACK.REVIEW_REIMBURSEMENT,
} as const;
/** A card's `provider` is compared in lower case. */
export const PROVIDER_NAME = PROVIDER_PAYMENT;
/** Each value is a key of a batch's summary, a filter of its list and a text key. */
export const STATUS_SUMMARY_V2 = {
  TOTAL: 'totalBookings',
  ARRANGING: 'arranging',
  TO_AT_PICKUP: 'to_at_pickup',
  TO_AT_DESTINATION: 'to_at_destination',
  REIMBURSE: 'reimburse',
  COMPLETED: 'completed',
  UNCONFIRMED: 'unconfirmed',
  CANCELED: 'canceled',
} as const;
/**
 * 60 * 60 * 1000. `TimeLeft` turns red at this limit or below for a business booking.
 */
export const MILLIS_IN_1_HOUR = 3_600_000;
/**
 * 10 * 60 * 1000, the same limit for a private booking.
 */
export const MILLIS_IN_10_MINUTE = 600_000;

export type Scope = (typeof SCOPE)[keyof typeof SCOPE];
export type KeyView = (typeof KEY_VIEW)[keyof typeof KEY_VIEW];
