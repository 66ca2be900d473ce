// The module's vocabulary: server fields are compared with these values to the letter.
import { FTL_STATUS } from '@common/booking/enums';
import { same } from '@common/utils/same';

/**
 * `SENDER` is 0 and so falsy, while `NONE` is truthy. Compare with a member; a plain truth test
 * would take a sender for no role at all.
 */
export enum USER_ROLE {
  /** The user's stops include the pickup. */
  SENDER = 0,
  /** The user's stops are drop-offs only. */
  RECIPIENT = 1,
  NONE = 2,
}

export const TIMELINE_STATUS = same('PENDING', 'IN_PROGRESS', 'COMPLETED');
export const TIMELINE_TYPE = same(
  'BOOKED',
  'DRIVER_DISPATCH',
  'PICKUP',
  'DELIVERY_TO',
  'DELIVERY_NUMBER',
  'DIVIDER',
);

/**
 * A value cannot be derived from its key: `VEHICLE_TYPE_INFO` stands for
 * `customer_submitted_minor_changes_popup`.
 */
export const SECTION_TYPE = {
  VEHICLE_TYPE_INFO: 'customer_submitted_minor_changes_popup',
  BRISEL_STAGE_INFO: 'customer_brisel_stage_info',
  ASSIGNED_DRIVER: 'customer_assigned_driver',
  VEHICLE_TYPE_SETTINGS: 'customer_details_vehicle_type_settings',
  BATCH_BOOKING_BRISEL: 'customer_batch_booking_brisel',
  FLEET_AND_DRIVER: 'customer_driver',
  CUSTOMER_PAYMENT: 'customer_payment',
  CUSTOMER_QUOTE_PAYMENT: 'customer_quote_payment',
  CUSTOMER_PAYMENT_STATUS: 'customer_payment_status',
  CUSTOMER_LIVE_TRACKING: 'customer_live_tracking',
  DEPART_INFO: 'depart_info',
  CUSTOMER_VENDOR_TIPPING: 'customer_vendor_tipping',
} as const;

/** Only in these does booking detail offer a tip. */
export const TIPPING_STATUS = [
  FTL_STATUS.assigning_driver,
  FTL_STATUS.locating_driver,
  FTL_STATUS.cs_finding_driver,
] as const;

/**
 * Compare with the values, not the keys: `over_time` is found under `overTime`, so looking it up
 * as a key gives undefined. The booking record takes its type from the values too.
 */
export const TALLY_STATUS = {
  waiting_for_pickup: 'waiting_for_pickup',
  on_schedule: 'on_schedule',
  early: 'early',
  late: 'late',
  remaining: 'remaining',
  overTime: 'over_time',
  now: 'now',
} as const;

export const PROVIDER = { VESK: 'vesk' } as const;

/**
 * The capitals in `CSHelp` count, since the comparison is exact.
 */
export const POPUP_TYPE = same(
  'booking_cancel_one_more_try',
  'booking_cancel_retry_later_time',
  'booking_cancel_retry_later_time_without_CSHelp',
  'booking_cancel_one_more_try_without_CSHelp',
  'booking_timeout',
);

/**
 * Keys are in camel case and values in snake case, so a status from the server cannot serve as a
 * key here.
 */
export const REIMBURSEMENT_STATUS = {
  customerConfirmed: 'customer_confirmed',
  driverFeeReceived: 'driver_fee_received',
  driverSubmittedClaim: 'driver_submitted_claim',
  autoConfirmed: 'auto_confirmed',
} as const;

/** The HTTP statuses with which the server refuses a tip. */
export enum ADD_TIP_ERROR_STATUS {
  /**
   * Being numeric, the enum also maps back: index 406 gives `minimum_amount`.
   */
  minimum_amount = 406,
  not_enough_credit = 400,
}

export const PAYMENT_VALIDATION = same(
  'CREATE_BOOKING_WITH_NO_PAYMENT',
  'CREATE_BOOKING_ONLINE_PAYMENT',
  'CREATE_BOOKING_ONLINE_IN_EDIT_MODE',
  'PAYMENT_GAYWAY_ISSUE_IN_EDIT_MODE',
  'FORCE_REFRESH_PRICING',
  'PAYMENT_GAYWAY_ISSUE',
  'UNKNOWN_ERROR',
);

export const ASSIGN_DRIVER_TYPE = { ALL: 'all', FAVORITE: 'favorite', ASSIGN: 'assign' } as const;

export const TRAILING_POSITION = same('TOP', 'BOTTOM', 'LEFT', 'RIGHT', 'CENTER');

export const BOOKING_MODE = {
  CREATE: 'create',
  NORMAL_EDIT: 'normal_edit',
  DUPLICATE: 'duplicate',
  CANCEL_TO_EDIT: 'cancel_to_edit',
} as const;
/**
 * Taken from the values, so a mode added above joins the type by itself.
 */
export type BookingMode = (typeof BOOKING_MODE)[keyof typeof BOOKING_MODE];

/** The error codes of the booking-entry service. */
export enum BOOKING_ENTRY_ERROR_CODE {
  /**
   * `handleErrorBookingEntryApi` tests this code before the price codes and most statuses, and
   * also scrolls to the field.
   */
  INVALID_DISCOUNT_CODE = 4500,
  /**
   * Has no rule of its own in `handleErrorBookingEntryApi`, where the status then decides. The
   * same goes for 4100, 4200 and 4600.
   */
  UNAUTHORIZED = 4010,
  FAILED_TO_SAVE_BOOKING = 4100,
  SUB_ACCOUNT_TAG_INVALID = 4200,
  /**
   * Together with 4401, 4050 and 4440 this leads to the dialog that forces a refresh.
   */
  QUOTE_ERROR = 4400,
  QUOTE_NOT_FOUND = 4401,
  INVALID_REQUEST_PARAMS = 4600,
  NOT_ENOUGH_CREDIT_TO_PAY = 4050,
  NEED_UPDATE_PRICE = 4440,
}

/**
 * The values are dotted keys with spellings of their own, such as `atDes` for `AT_DESTINATION`, so
 * look them up here instead of building them from a name.
 */
export const FTL_STAGES_KEY = {
  ASSIGNING: 'bookingStatus.assigning',
  RE_ASSIGNING: 'bookingStatus.re-assigning',
  AT_PICKUP: 'bookingStatus.atPickup',
  AT_DESTINATION: 'bookingStatus.atDes',
  GOING_TO_PICKUP: 'bookingStatus.goingToPickup',
  GOING_TO_DESTINATION: 'bookingStatus.goingToDes',
  CONFIRMED: 'bookingStatus.confirmed',
  LOCATING_TIMEOUT: 'bookingStatus.locatingTimeout',
  WAITING_FOR_CUSTOMER: 'bookingStatus.waitingForCustomer',
  IN_PROGRESS: 'bookingStatus.inProgress',
  UNDELIVERABLE: 'bookingStatus.undeliverable',
  COMPLETED: 'bookingStatus.completed',
  AWAITING_REIMBURSEMENT: 'bookingStatus.awaitingReimbursement',
  CANCELED: 'bookingStatus.canceled',
  CUSTOMER_CANCELED: 'bookingStatus.customerCanceled',
  DRIVER_CANCELED: 'bookingStatus.driverCanceled',
  PAYMENT_EXPIRED: 'bookingStatus.paymentTimeExpired',
  WAITING_FOR_PAYMENT: 'bookingStatus.waitingForPayment',
} as const;
