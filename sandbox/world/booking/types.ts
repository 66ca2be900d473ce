import type { Database } from '@sandbox/realtime/database';
import type { Clock } from '../clock';
import type { MarketCode, Point } from '../markets';
import type { Driver } from '../people';
import type { Place } from '../places';
import type { ServiceType, VehicleType } from '../vehicles';

// Times are seconds, amounts are whole units of the booking's currency.

export type Stop = Point & {
  id: number;
  name: string;
  country_code: MarketCode;
  address_components: Place['address_components'];
  recipient_name: string;
  recipient_phone: string;
  recipient_id: number | null;
  is_payer: boolean;
  description: string;
  status: string;
  arrived_at: number | null;
  has_signature: boolean;
  signature_updated_at: number;
  need_pod: boolean;
  need_cod: boolean;
  /** A long haul's extras that are booked for this stop. */
  extra_requirement_locations?: BookedExtra[];
  [field: string]: unknown;
};

/** What a driver has paid on the way, and wants back. */
export type Claim = {
  id: number;
  fees: number;
  is_confirmed: boolean;
  can_dispute: boolean;
  vehicle_type_reimbursement_id: number | null;
  photo_urls: string[] | null;
  reimbursement_name?: string;
  position?: number;
  auto_disputed?: boolean;
  waiting_time_minutes?: number;
};
export type ClaimKind = 'tolls' | 'parking' | 'waiting_time' | 'custom';
export type StopClaims = { id: number } & Record<ClaimKind, Claim[]>;

export type BookedExtra = {
  id: number;
  extra_requirement_id: number;
  name: string;
  selected_amount: number;
  unit_price: number;
  [field: string]: unknown;
};

export type KnownFields = {
  id: number;
  status: string;
  customer_id: number;
  customer_phone: string;
  company_id: number | null;
  country_code: MarketCode;
  currency: string;
  time_type: 'now' | 'schedule' | 'full_day' | 'long_haul';
  display_time_type: string;
  pickup_time: number;
  created_at: number;
  accepted_at: number | null;
  completed_at: number | null;
  canceled_at: number | null;
  paid_at: number | null;
  updated_at: number;
  service_type: Pick<
    ServiceType,
    | 'id'
    | 'name'
    | 'area_id'
    | 'active_icon_url'
    | 'top_view_icon_url_customize'
    | 'top_view_icon_size'
  >;
  vehicle_type: Pick<VehicleType, 'id' | 'name' | 'settings'>;
  locations: Stop[];
  driver: Driver | null;
  vehicle: { plate_number: string; vehicle_attributes: { plate_number: string } } | null;
  fleet_partner: Record<string, unknown> | null;
  total_distance: number;
  total_fees: number;
  subtotal: number;
  payment_method_for_non_bp: string;
  is_assign_driver_booking: boolean;
  assign_driver_booking: {
    driver_name: string;
    driver_id?: number;
    fleet_partner_id?: number | null;
  } | null;
  booking_extra_requirements: BookedExtra[];
  location_reimbursements: StopClaims[] | null;
  sub_account_tag: { id: number; sub_account_id: number; sub_account_name: string } | null;
  customer_sorry_credit_amount: number;
  marked_as_favorite: boolean;
  note: string | null;
};

/** A whole-vehicle booking as the core service sends it. */
export type Booking = KnownFields & Record<string, unknown>;

/** How a payment is to be made: `payment_attributes`, as the app sends them. */
export type PaymentTerms = {
  payment_type: string;
  virtual_account_attributes: {
    bank_name?: string | null;
    bank_code?: string | null;
    /** Minutes. */
    expiry_time?: number | null;
    minimum_amount?: number | null;
    payment_method_setting_uuid?: string;
    [term: string]: unknown;
  };
};

export type PaymentStatus =
  | 'initiated'
  | 'created'
  | 'presigned'
  | 'virtual_account_created'
  | 'paid'
  | 'failed'
  | 'presigned_timeout'
  | 'virtual_account_timeout';

export type Payment = {
  id: string;
  booking_id: number;
  purpose: 'booking' | 'edit' | 'tip';
  provider: 'VESK' | '2C2P';
  status: PaymentStatus;
  amount: number;
  /** Of a tip's amount, what the gateway keeps. */
  service_fee: number;
  minimum_amount: number;
  /** The virtual account's number, once the bank has opened it. */
  code: string | null;
  bank_code: string | null;
  bank_name: string | null;
  bank_logo: string | null;
  /** The card page's path, once it is presigned. */
  host: string | null;
  payment_method_setting_uuid: string | null;
  payment_info: string;
  expired_at: number;
  paid_at: number | null;
};

/** What the gateway has signed, for the app to send to the bank unchanged. */
type SignedRequest = {
  host: string;
  headers: Record<string, string>;
  requestBody: Record<string, unknown>;
};

/** What the services keep about a booking, and never send with it. */
export type BookingFile = {
  /** The name of a seeded booking. */
  story?: string;
  /** How often it has changed. */
  version: number;
  searchEndsAt?: number;
  /** Customer service is searching, or has searched. */
  help?: { stage: number; endsAt: number; tries: number };
  /** Where the driver set out for the next stop, and how much of the way lies behind. */
  leg?: { from: Point; share: number };
  offlineSince?: number;
  formerDriverIds: number[];
  terms?: PaymentTerms;
  payments: Partial<Record<Payment['purpose'], Payment>>;
  /** By the payment's id. */
  presigned: Record<string, SignedRequest>;
  /** An edit that waits for its payment. */
  unpaidEdit?: { changes: Partial<Booking>; isMajor: boolean };
  tips: number;
  /** What the driver's claims have added to the total. */
  claimed: number;
  /** The part of `paid_amount` that hasn't been taken off the total. */
  paidOfTotal: number;
  cancelLog?: { id: number; fee: number; isPaid: boolean; reasonIds: number[] };
  /** When a booking that lives by itself last took a step. */
  livedAt?: number;
};

/** A message to customer service, as the helpdesk keeps it. */
export type Ticket = { id: number; subject: string; description: string; email: string };

/** What the steps of a booking's life work on. A whole sandbox is one. */
export type Scene = {
  world: {
    clock: Clock;
    drivers: Driver[];
    bookings: Map<number, Booking>;
    files: Map<number, BookingFile>;
    payments: Map<string, Payment>;
    /** What lies in the wallets, by the ids of customers and of companies. */
    offers: { credit: Record<number, number>; cashback: Record<number, number> };
    settings: Record<string, unknown>;
    /** Whether new bookings live by themselves. */
    isAlive: boolean;
  };
  database: Pick<Database, 'set'>;
};
