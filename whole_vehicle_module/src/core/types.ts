import type { Read } from '@common/api/read';
import type * as served from './bookingRecord';
import type { USER_ROLE } from './enums';
import type { FirstStepLocation } from './firstStepTypes';

export type { Known } from './bookingRecord';
export type BookingLocation = Read<typeof served.bookingLocation>;
export type BookingLocationRecord = BookingLocation;
export type ReimbursementItem = Read<typeof served.reimbursementItem>;
export type LocationReimbursement = Read<typeof served.locationReimbursement> & {
  /** The review merges `waiting_time` into one entry without an id; these are the served ones. */
  waitingTimeItems?: ReimbursementItem[];
};
export type CustomReimbursementRecord = Read<typeof served.customReimbursement>;
export type PricedExtra = Read<typeof served.pricedExtra>;
export type SubAccountTag = Read<typeof served.subAccountTag>;
/** The saved location that a stop is linked to. */
export type StopContact = Read<typeof served.stopContact>;
export type BookingPhoto = Read<typeof served.photo>;
/** One time, or the earliest and the latest of a window. */
export type EstimateValues = (number | string)[];
export type BookingAttachment = Read<typeof served.bookingAttachment>;
export type BookingTrackingRecord = Read<typeof served.bookingTracking>;

/** What the app adds to the booking that is open. */
type ClientFields = {
  /** Failed stops; of a followed booking only the customer's own. */
  decilineLocationAmount?: number;
  /** Only of a followed booking that has a paying stop. */
  isPayer?: boolean;
  /** Opened through a follow token. */
  isInbound?: boolean;
  userRole?: USER_ROLE;
  isShowDriver?: boolean;
  isShowTrailingText?: boolean;
  /** The driver has been paid: nothing is left to confirm. Lasts until the next load. */
  hideReimbursement?: boolean;
  /** What returns to the customer's credit if the paid booking is cancelled. */
  payment_refund_fee?: number | null;
};

/** A whole-vehicle booking: the server's fields as they come, and the app's own. */
export type VehicleBookingRecord = Read<typeof served.bookingRecord> & ClientFields;

/** What the host needs to open the chat with driver or fleet. */
export type DriverChatPayload = {
  driver?: { id: number; name?: string; phone?: string; driver_image_url?: string };
  fleet_partner?: {
    id: number;
    name?: string;
    phone?: string;
    driver_image_url?: string;
    beta?: boolean;
  };
  ftl_relation_id: string;
  is_inbound: boolean;
  prefillText?: string;
  media_chat_enable?: boolean;
  options?: { wentFrom: 'bookingDetails' };
};

/** The sheet that says what is wrong with a location. */
export type OsaModalRequest = {
  isVisible: boolean;
  /** Outside the service area. */
  isOSA?: boolean;
  /** Outside the full-day zone. */
  isFMZErr?: boolean;
  /** The address was not recognised. */
  isDistanceErr?: boolean;
  isOutSideCountryErr?: boolean;
  /** An immediate booking reaches an extended area: offers to schedule it. */
  isChangeTimeType?: boolean;
  isPickup?: boolean;
  /** Picked for sea freight. */
  isLCL?: boolean;
  location?: Partial<FirstStepLocation>;
  locationKey?: string;
  locationIndex?: number;
  countryCode?: string;
  screen?: string;
};
