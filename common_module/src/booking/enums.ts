// What several modules know of a booking: server fields are compared with these to the letter.
import { same } from '@common/utils/same';

/**
 * The values are in lower case, so a code in another case has to be lowered before it is compared.
 */
export const COUNTRY_CODE = { VN: 'vn', TH: 'th', ID: 'id', PH: 'ph' } as const;

/**
 * `canceled` and `cancelled` are two entries, as are `locating_timeout` and
 * `locating_driver_timeout`: a comparison with one does not match the other.
 */
export const FTL_STATUS = same(
  'locating_driver',
  'locating_driver_timeout',
  'driver_accept_booking',
  'delivery_in_progress',
  'delivery_completed',
  'undeliverable',
  'canceled',
  'cancelled',
  'cancel_to_edit',
  'cs_finding_driver',
  'waiting_for_customer',
  'canceled_rebook',
  'assigning_driver',
  'driver_declined_booking',
  'assigning_driver_timeout',
  'fleet_accept_booking',
  'fleet_timeout',
  'waiting_approval',
  'recovering',
  'locating_timeout',
  'approved',
  'completed',
  'un_listed',
  'in_progress',
  'booked',
  'failed',
);
/**
 * The groups in statusGroups.ts are typed with this union, so a misspelt status there fails to
 * compile.
 */
export type FtlStatus = keyof typeof FTL_STATUS;

/**
 * isFinishedLocation counts both as finished: a failed stop is done with, just like a delivered
 * one.
 */
export const LOCATION_STATUS = same('failed', 'delivered');

export const PAYMENT_STATUS_ENUM = same(
  'presigned_timeout',
  'virtual_account_timeout',
  'failed',
  'initiated',
  'presigned',
  'virtual_account_created',
  'paid',
  'created',
);
export type PaymentStatus = keyof typeof PAYMENT_STATUS_ENUM;

export const FTL_TIME_TYPE = {
  IMMEDIATE: 'now',
  SCHEDULE: 'schedule',
  FULL_DAY: 'full_day',
  LONG_HAUL: 'long_haul',
} as const;
/**
 * Built from the values and not the keys: it admits 'now' and refuses 'IMMEDIATE'.
 */
export type FtlTimeType = (typeof FTL_TIME_TYPE)[keyof typeof FTL_TIME_TYPE];

export enum MY_BOOKING_TAB {
  ON_GOING = 0,
  PAST = 1,
  SAVED = 2,
}

/** Where a sea-freight shipment stands: the server's `headerStatusId`. */
export enum HEADER_STATUS {
  ASSIGNING = 0,
  CONFIRMED = 1,
  GOING_TO_PICKUP = 2,
  AT_PICKUP = 3,
  GOING_TO_DEPOT = 4,
  AT_DEPOT = 5,
  GOODS_ACCEPTANCE = 6,
  AT_SEA = 7,
  AT_DESTINATION_PORT = 8,
  GOING_TO_DESTINATION = 9,
  COMPLETED = 10,
  /**
   * From here on a higher number no longer means further along: `>= COMPLETED` would also take in
   * SUBMITTING_EDITS, 12.
   */
  CANCELED = 11,
  SUBMITTING_EDITS = 12,
  STRIPPING = 13,
}
