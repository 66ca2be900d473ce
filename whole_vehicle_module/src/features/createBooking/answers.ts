// What the services say of prices and payments while a booking is made.
import {
  amount,
  code,
  flag,
  given,
  id,
  list,
  number,
  record,
  shown,
  text,
  time,
} from '@common/api/read';
import {
  distanceFeeDetails,
  dynamicText,
  paymentMethod,
  settlementReasons,
} from '@vehicle/core/bookingRecord';

/** What a booking is going to cost, how far it goes and how long it takes. */
export const tally = record({
  subtotal: amount,
  currency: text,
  /** Kilometres. */
  total_distance: shown(number),
  /** Seconds. */
  transit_time: number,
  worst_transit_time: number,
  eta_locations_id: id,
  surge_ai: given<unknown>(),
  surcharges_fees: shown(amount),
  surcharges_adjustments: shown(amount),
  distance_fees: shown(amount),
  way_point_fees: shown(amount),
});

export const tallyReply = record({ object: tally });

/** What a booking would cost, line by line. */
export const price = record({
  pickup_time: time,
  vehicle_type_id: id,
  country_code: code(),
  total_fees: amount,
  subtotal: amount,
  /** Kilometres. */
  total_distance: shown(number),
  distance_fees: amount,
  way_point_fees: amount,
  distance_fee_details: distanceFeeDetails,
  has_surcharge: flag,
  surcharges_fees: amount,
  surcharges_adjustments: amount,
  demand_adjustment_dynamic_text: dynamicText,
  special_adjustment_dynamic_text: dynamicText,
  cod_pod_fees: amount,
  out_of_service_area_fee: amount,
  vendor_tipping_amount: amount,
  /** The tip was dropped for lack of credit. */
  remove_tipping: flag,
  custom_reimbursements_info: list(
    record({ reimbursement_name: text, fees: amount, hide_from_price_summary: flag }),
  ),
  free_reimbursements: amount,
  free_reimbursement_max_cap: amount,
  settlement_details: record({
    amount,
    status: code(),
    transactions: settlementReasons,
  }),

  discount_id: id,
  discount_amount: amount,
  first_time_discount_message: text,
  round_trip_discount_amount: amount,
  company_type_discount: amount,
  use_credit: flag,
  credit_amount: amount,
  business_credit_amount: amount,
  cashback_credit_used: amount,

  payment_method_for_non_bp: paymentMethod,
  special_settings: record({ enable_online_payment: flag }),
  disable_change_payment_method: flag,
  display_payment_service_fee_setting: given<number | string>(),
  payment_service_fee: amount,
  payment_service_count: number,
  tip_payment_service_fee: amount,
  payment: record({ minimum_amount: amount }),

  // --- Of a booking that is edited ---
  /** The driver has to agree to the change. */
  is_major: flag,
  payment_changed_price_status: code<'increase' | (string & {})>(),
  paid_amount: amount,
  refund_to_wallet: amount,
  top_up_to_wallet: amount,
});

/** An online payment, as far as it takes to start it. */
export const paymentToPresign = record({ id, amount, bank_code: code() });

export const pricing = record({
  quote_id: id,
  has_update_price: flag,
  payment: paymentToPresign,
  object: price,
});

export const bookingEntry = record({ booking_id: id, payment: paymentToPresign });
