// The server's own codes and words: records are compared with these to the letter.
export { HEADER_STATUS } from '@common/booking/enums';

/** Sea freight is offered in this one market, whatever the customer's country or language. */
export const MARITIME_COUNTRY = 'id';

/** Port to door, or door to door. */
export const SERVICE_TYPE = { P2D: 'P2D', D2D: 'D2D' } as const;
export type ServiceType = keyof typeof SERVICE_TYPE;

export const PAY_METHOD = {
  invoice: 'Invoice',
  bankTransfer: 'Virtual Account',
  selected: 'selectPaymentMethod',
} as const;

/** A booking's `statusId`. */
export const STATUS_ID = {
  DRAFT: 0,
  APPROVED: 1,
  /** What follows is a new booking, not an edit of this one. */
  CANCELED_TO_EDIT: 2,
  BOOKED: 3,
  IN_PROGRESS: 4,
  RELOCATING_DRIVER: 5,
  LOCATION_COMPLETED: 6,
  COMPLETED: 7,
  CANCELED: 8,
  REJECTED: 9,
  AWAITING_DRIVER_ACCEPT_CHANGE: 10,
} as const;

/** A stage's `stageId`. There is no stage 9. */
export const LIVE_TRACKING_STATUS_ID = {
  BOOKED: 1,
  VEHICLE_DISPATCHED: 2,
  PICKUP: 3,
  DEPARTURE_PORT: 4,
  GOODS_ACCEPTANCE: 5,
  AT_SEA: 6,
  DESTINATION_PORT: 7,
  INLAND_DELIVERY: 8,
  STRIPPING: 10,
} as const;

/** A stage's `status`. The last two are the timeline's own, for the pinned row. */
export const STAGE_STATUS = {
  PASSED: 0,
  ONGOING: 1,
  UPCOMING: 2,
  FIXED: 3,
  COMPLETED_FIXED: 4,
} as const;

/** The `status` of a charge for an additional service. */
export const ADDITIONAL_PAYMENT = { CREATED: 1, CONFIRMED: 2, PAID: 3 } as const;

/** The `status` of an online-payment fee. */
export const TRANSACTION_FEE = { UNPAID: 1, PAID: 2 } as const;

/** The codes of the texts that the server writes. */
export const DYNAMIC_TEXTS = {
  TOLLS: 'tolls_and_parking',
  GOOD_INSURANCE: 'goods_insurance',
  LCL_DISCLAMER: 'lcl_disclaimer',
  GOODS_INSURANCE_POLICY_BP: 'goods_insurance_policy_BP',
  GOODS_INSURANCE_POLICY_NONBP: 'goods_insurance_policy_NonBP',
  GOODS_DESCRIPTION: 'goods_description',
} as const;

export const FILE_TYPE = {
  PDF: 'pdf',
  MS_POWERPOINT: 'vnd.ms-powerpoint',
  MS_POWERPOINT_OPEN_XML: 'vnd.openxmlformats-officedocument.presentationml.presentation',
  MS_WORD: 'msword',
  MS_WORDX: 'vnd.openxmlformats-officedocument.wordprocessingml.document',
  MS_EXCEL: 'vnd.ms-excel',
  MS_EXCEL_OPEN_XML: 'vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  TXT: 'text/plain',
  CSV: 'text/comma-separated-values',
} as const;

export const LATEST_DAY_PLUS = 2;
export const EARLY_DAY_PLUS = 1;

export const COMMON = { COUNTDOWN_CONFIRM_SHIPMENT: 20, LIMIT_PICKUP_DATE: 14 } as const;

/** With a leading zero. The services' own patterns are in ./dates. */
export const DATE_FORMAT = 'DD-MMM-YY';
