// What the services say while a booking is made, but for its places, vehicles and extras.
import {
  amount,
  code,
  date,
  flag,
  given,
  id,
  identified,
  list,
  needed,
  number,
  record,
  shown,
  text,
  time,
} from '@common/api/read';
import {
  distanceFeeDetails,
  dynamicText,
  line,
  paymentMethod,
  settlementReasons,
} from '@vehicle/core/bookingRecord';

/** What a booking is going to cost, how far it goes and how long it takes. */
export const tally = record({
  subtotal: amount,
  currency: text,
  /** Kilometres. */
  total_distance: number,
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
  /** Only reports tell these two. */
  vehicle_type_id: id,
  country_code: text,
  total_fees: amount,
  subtotal: amount,
  distance_fees: amount,
  way_point_fees: amount,
  distance_fee_details: distanceFeeDetails,
  has_surcharge: flag,
  surcharges_fees: line,
  surcharges_adjustments: line,
  demand_adjustment_dynamic_text: dynamicText,
  special_adjustment_dynamic_text: dynamicText,
  cod_pod_fees: amount,
  out_of_service_area_fee: line,
  vendor_tipping_amount: line,
  /** The tip was dropped for lack of credit. */
  remove_tipping: flag,
  custom_reimbursements_info: list(
    record({ reimbursement_name: text, fees: amount, hide_from_price_summary: flag }),
  ),
  free_reimbursements: line,
  free_reimbursement_max_cap: line,
  settlement_details: record({
    amount,
    status: code(),
    transactions: settlementReasons,
  }),

  discount_id: id,
  discount_amount: line,
  first_time_discount_message: text,
  round_trip_discount_amount: line,
  company_type_discount: line,
  use_credit: flag,
  credit_amount: amount,
  business_credit_amount: line,
  cashback_credit_used: amount,

  payment_method_for_non_bp: paymentMethod,
  special_settings: record({ enable_online_payment: flag }),
  disable_change_payment_method: flag,
  display_payment_service_fee_setting: given<number | string>(),
  payment_service_fee: line,
  payment_service_count: number,
  tip_payment_service_fee: line,
  payment: record({ minimum_amount: line }),

  // --- Of a booking that is edited ---
  /** The driver has to agree to the change. */
  is_major: flag,
  payment_changed_price_status: code<'increase' | (string & {})>(),
  paid_amount: line,
  refund_to_wallet: line,
  top_up_to_wallet: line,
});

/** An online payment, as far as it takes to start it. */
export const paymentToPresign = record({ id, amount, bank_code: code() });

export const pricing = record({
  quote_id: needed(id),
  has_update_price: flag,
  payment: paymentToPresign,
  object: needed(price),
});

/** A booking that was made under an id that can't be read is looked for. */
export const bookingEntry = record({ booking_id: needed(id), payment: paymentToPresign });

/** A booking that isn't found here is made again. */
export const latestBookings = record({
  data: needed(list(identified({ customer_id: id, created_at: time }))),
});

/** What cash and proof on delivery cost, or why they can't be had. */
export const codPodFee = record({ fees: amount, error_message: needed(code()) });

export const discount = record({ discount_invalid: flag, discount_invalid_message: text });

const wallet = shown(record({ amount: shown(amount) }));
/** Without a balance there is no credit to choose, and the price is the same. */
export const wallets = record({ credit_wallet: wallet, cashback_wallet: wallet });

export const areaSettings = record({ special_settings: record({ enable_online_payment: flag }) });

/** Whether the gateway still offers a method, at the fees that the app knows. */
export const methodValidity = record({ isValidPricing: flag, isValidStatus: flag });

/** A payment's events are told under this number. */
export const presignedPayment = record({ requestBody: record({ reference_number: id }) });

/** Where to put a file, and the id that it will have. */
export const presignedFile = record({
  attachment: record({ attachment_url: code(), object_id: id }),
});

export const transitTime = record({ transit_time: number });

// --- Drivers ---

const preferenceDriver = identified({
  name: text,
  referral_code: text,
  driver_image_url: text,
  fleet_partner_id: id,
  fleet_partner_name: text,
  badges: list(given<unknown>()),
  is_requirement_met: flag,
  is_favorite_driver: flag,
  driver_type: text,
  vehicles: list(
    shown(
      record({
        vehicle_type_name: text,
        vehicle_attributes: record({ plate_number: text }),
      }),
    ),
  ),
});

export const driverPage = record({
  data: list(shown(preferenceDriver)),
  pagination: record({
    /** To be appended to the list's address. */
    next_page: text,
    page: number,
    per_page: number,
    previous_page: text,
    total_count: number,
  }),
  message: text,
  recently_assigned_driver_id: id,
});

export const unmetRequirements = record({
  message_type: code<'missing' | (string & {})>(),
  messages: list(text),
});

/** When a driver is busy, and the minutes between the times that can be picked. */
export const blockedTimes = record({
  data: list(record({ start_at: date, end_at: date })),
  step: number,
});
