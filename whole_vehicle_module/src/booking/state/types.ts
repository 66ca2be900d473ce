import type { Read } from '@common/api/read';
import type { Id, Received, ServerPopup } from '@common/state/types';
import type { PaymentMethodSetting } from '@vehicle/core/paymentMethod';
import type {
  BookingLocation,
  BookingTrackingRecord,
  Known,
  LocationReimbursement,
  VehicleBookingRecord,
} from '@vehicle/core/types';
import type * as answers from './answers';

export type BookingPaymentRecord = Read<typeof answers.payment>;

export type TippingSection = Read<typeof answers.tipping>;

export type BriselStageInfo = Read<typeof answers.searchStage>;

export type DriverAndFleet = Read<typeof answers.driverAndFleet>;

export type DriverAssignment = Read<typeof answers.driverAssignment> | null;

type FootNotes = NonNullable<Read<typeof answers.footNotes>['object']>;
export type FootNoteRecord = NonNullable<FootNotes['footnotes']>[number];

export type VirtualAccountInstruction = Read<typeof answers.accountInstructions>;

type AreaPopups = Received<{ data: ServerPopup[] }>;

/** Unread messages by chat channel, as the host counts them. */
export type UnreadChatCounts = Record<string, number | string> & {
  /** From the driver and the fleet together. */
  fleetAndDriverMsg?: number;
};

/** What the driver claims, stop by stop. */
export type ReimbursementInfoRecord = Pick<
  Read<typeof answers.reimbursements>,
  'free_reimbursements'
> & { location_reimbursements: LocationReimbursement[] };

export type ReimbursementRow = {
  name?: string | null;
  fees: number;
  position?: number | null;
  canDispute?: boolean | null;
};

/** The running totals of the claims. A kind that nobody claims is absent. */
export type ReimbursementSummary = {
  tolls?: number;
  parking?: number;
  extraWaitTime?: number;
  waitingTimeMinutes?: number;
  custom: ReimbursementRow[];
  /** The rows that can't be disputed, with their full amounts. */
  totalPredefined: ReimbursementRow[];
  /** Zero or negative. */
  freeFees?: number;
  total?: number;
};

export type Dispute = {
  type: Known<'tolls' | 'parking' | 'predefined' | 'custom'>;
  /** Of the stop. */
  position?: number;
  id?: Id | null;
  /** The name of a custom claim. */
  field?: string | null;
  /** The claim's amount to confirm it, its negative to dispute it. */
  fees?: number;
};

export type CpodUpdateRequest = {
  locations_attributes: BookingLocation[];
  booking_tracking_attributes?: BookingTrackingRecord;
};

/** Ends of the search for a driver, in seconds; 0 for none. */
export type SearchTimeouts = { csFindingDriverTimeoutAt: number; customerTimeoutAt: number };

export type VehicleBookingState = {
  /** The booking last asked for, as text. Answers about any other are dropped. */
  openId: string;
  /** The newest request of each load, by its action type. */
  requests: Record<string, string>;

  detail: VehicleBookingRecord | null;
  loading: boolean;
  /** The last load, if it ended without a booking. */
  failedLoad: { request: { bookingId: Id; isInbound?: boolean }; status?: number } | null;
  /** Lets a recipient read the sender's booking. Empty for the sender. */
  followToken: string;
  isShowSaverBooking: boolean;
  /** The driver, or else the fleet, of the record that the last load replaced. */
  preDriverId?: string;
  tabIndex: number;
  footNotes: FootNoteRecord[];
  unreadMessage: UnreadChatCounts;
  isFetchingBrisel: boolean;
  /** Asks the detail screen to load the booking anew. */
  forceReload: boolean;
  /** The host's word that an edit has to be paid. */
  needPayMore: boolean;
  paymentSetting?: PaymentMethodSetting | null;
  /** What the area's server explains of bookings that it refuses. */
  popupsArea: AreaPopups | null;

  fireBaseData?: SearchTimeouts;
  payment?: BookingPaymentRecord | null;
  /** An edit's, for what the new price adds. */
  quotePayment?: BookingPaymentRecord | null;
  brisel?: BriselStageInfo | null;
  driverAndFleet?: DriverAndFleet | null;
  assignDriverBooking?: DriverAssignment;
  instructionVA?: VirtualAccountInstruction | null;
  reimbursement?: ReimbursementInfoRecord;
  summaryReimbursement?: ReimbursementSummary;
};
