// What the services say of the open booking beside its record.
import {
  amount,
  code,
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
import type { PaymentStatus } from '@common/booking/enums';
import {
  bookingDriver,
  bookingRecord,
  bookingStops,
  fleetPartner,
  type Known,
  locationReimbursement,
} from '@vehicle/core/bookingRecord';

export const bookingReply = record({ object: needed(bookingRecord) });

/** An online payment: of a booking, of an edit that costs more, or of a tip. */
export const payment = record({
  id,
  /** Without it a payment that was made would be asked for again. */
  status: needed(code<Known<PaymentStatus>>()),
  /** The virtual account's number. */
  code: code(),
  bank_code: code(),
  bank_name: text,
  bank_logo: text,
  minimum_amount: shown(amount),
  provider: code(),
  amount,
  expired_at: time,
  /** The hosted card page. */
  host: code(),
  payment_method_setting_uuid: id,
  payment_info: text,
  paid_at: time,
});

/** The server's offer to tip the driver, and what has been tipped. */
export const tipping = record({
  id,
  vendor_tipping_amount: amount,
  /** None when no tip is offered. */
  vendor_tipping_setting: record({ id, predefined_amounts: list(shown(amount)), max_cap: amount }),
  tipping_times: amount,
  tipping_payment: payment,
});

/** What is said below a price. */
const footNote = record({
  key: text,
  heading: text,
  content: text,
  hyperlink: text,
  hyperlink_text: text,
});
export const footNotes = record({
  object: record({ footnotes: list(shown(footNote)) }),
});

export const driverAndFleet = record({
  driver: bookingDriver,
  fleet_partner: fleetPartner,
  driver_assigned_popup_type: code<Known<'new_driver_assigned'>>(),
});

/** How the assistant's search for a driver stands. */
export const searchStage = record({
  content: text,
  tooltip: text,
  subtext: text,
  current_stage: number,
  /** `extent_pickup_time`: seconds by which a later pickup would help. */
  popup: record({ popup_type: code(), extent_pickup_time: number }),
});

/** The driver whom the customer chose. */
export const driverAssignment = record({
  driver_id: id,
  driver_name: text,
  fleet_partner_id: id,
});

/** The parts of a booking that are asked for by themselves. */
export const sections = {
  customer_payment: record({ payment, country_code: code(), payment_refund_fee: amount }),
  customer_quote_payment: record({ payment }),
  customer_payment_status: record({ payment }),
  customer_brisel_stage_info: record({ brisel_stage: searchStage }),
  customer_driver: driverAndFleet,
  customer_assigned_driver: record({ assign_driver_booking: driverAssignment }),
  customer_live_tracking: record({ simultaneous_booking: given<unknown>() }),
  customer_vendor_tipping: tipping,
  depart_info: record({ locations: bookingStops }),
};

/** Whether a booking can be cancelled, and what that costs. */
export const cancelability = record({
  allowed_cancel: flag,
  allowed_recovery: flag,
  penalty_fee: amount,
  payment_refund_fee: amount,
});

/** The customer hears of a cancellation whatever its answer says beside the fee. */
export const cancellation = shown(record({ customer_pay_cancel_fee: flag, cancel_log_id: id }));

/** A reason that is offered for a cancellation or a poor rating. */
export const actionReason = identified({ name: text, content: text });

/** The booking is tried again, whatever else the answer says. */
export const retriedBooking = shown(record({ object: record({ remove_tipping: flag }) }));

export const accountInstructions = list(
  record({ title: text, items: list(shown(record({ title: text, content: text }))) }),
);

/** What the driver claims, stop by stop, and what the company's allowances take off. */
export const reimbursements = record({
  location_reimbursements: list(locationReimbursement),
  free_reimbursements: record({
    custom: list(record({ vehicle_type_reimbursement_id: id, free_value: amount })),
    combinations: list(record({ vehicle_type_reimbursement_ids: list(id), amount })),
    parking_tolls: amount,
  }),
});
