/*
 * Defines what a booking request may hold and the error that ends one. The top-level fields of
 * Wishes are all optional, so stopsOf and pickupTimeOf check the raw values and either return
 * something usable or throw the Refusal built by invalid. Callers can then work with stops and
 * times without testing them again.
 */
import type { PaymentTerms } from '../booking/types';
import type { Point } from '../markets';

/** A request that is not granted. `code` is the booking-entry service's own number for the reason. */
export class Refusal extends Error {
  /**
   * The HTTP status of the answer; the compiler rejects a number outside this list.
   */
  readonly status: 401 | 403 | 404 | 405 | 422 | 423 | 500 | 503;
  readonly code?: number;

  constructor(status: Refusal['status'], message: string, code?: number) {
    super(message);
    this.status = status;
    this.code = code;
  }
}

const INVALID_PARAMS = 4600;
/**
 * Builds the error without throwing it, so callers write `throw invalid(...)`.
 */
export const invalid = (message: string) => new Refusal(422, message, INVALID_PARAMS);

export type AskedExtra = {
  id?: number | null;
  extra_requirement_id?: number;
  extra_requirement_pricing_id?: number;
  selected_amount?: number;
};

export type AskedStop = Point & {
  id?: number;
  name?: string | null;
  recipient_name?: string | null;
  recipient_phone?: string | null;
  is_payer?: boolean | null;
  need_cod?: boolean | null;
  need_pod?: boolean | null;
  /**
   * May arrive as text, so convert it before adding it up.
   */
  cod_invoice_fees?: number | string | null;
  extra_requirement_locations_attributes?: AskedExtra[];
  [field: string]: unknown;
};

/** What a tally, a price and a booking are asked with; each sends a part of it. */
export type Wishes = {
  locations_attributes?: AskedStop[];
  vehicle_type_id?: number;
  service_type_id?: number;
  time_type?: string;
  pickup_time?: string | null;
  company_id?: number | null;
  round_trip_discount?: boolean;
  full_day_selected_amount?: number;
  booking_extra_requirements_attributes?: AskedExtra[];
  booking_reimbursements_attributes?: {
    vehicle_type_reimbursement_id: number;
    unit: number;
    amount: number;
  }[];
  booking_badges_attributes?: {
    badgeable_relation_id: number;
    badgeable_relation_type: string;
    selected_amount: number;
  }[];
  booking_tracking_attributes?: Record<string, unknown> | null;
  discount_code?: string | null;
  use_credit?: boolean | null;
  payment_attributes?: PaymentTerms;
  booking_id?: number;
  is_ceb?: boolean;
  /**
   * With 'tally', priceBooking leaves out the fee for papers.
   */
  flow?: string;
};

/**
 * A missing coordinate becomes NaN, which fails the comparison; a default of 0 would pass as a
 * real place.
 */
export const isPoint = (value: Partial<Point> | null | undefined): value is Point =>
  Math.abs(value?.latitude ?? Number.NaN) <= 90 && Math.abs(value?.longitude ?? Number.NaN) <= 180;

export const stopsOf = ({ locations_attributes: stops = [] }: Wishes) => {
  // The length is tested apart because `every` is true for an empty list. One stop is enough, as
  // for a full day without a destination.
  if (!stops.length || !stops.every(isPoint)) throw invalid('Say between which places');
  return stops;
};

/** In seconds; none for "now". */
export const pickupTimeOf = ({ pickup_time }: Pick<Wishes, 'pickup_time'>) => {
  if (!pickup_time) return;
  const time = Date.parse(pickup_time);
  if (Number.isNaN(time)) throw invalid('The pickup time is no time');
  // Date.parse gives milliseconds; a fraction of a second is dropped.
  return Math.floor(time / 1000);
};
