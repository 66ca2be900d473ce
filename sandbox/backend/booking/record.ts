/*
 * Reads single bookings: the record itself, small sections of it, and footnotes. The access
 * helpers decide first whether the caller may see the booking; then `asAskedFor` cuts the record
 * to the wanted fields, or an entry of `SECTIONS` builds its part. `asAskedFor` works on a shallow
 * copy, so lowering `paid_amount` for the reply leaves the stored booking as it was.
 */
import { cancelTerms, helpStage } from '@sandbox/world/booking/cancelling';
import { fileOf } from '@sandbox/world/booking/facts';
import { tippingOf } from '@sandbox/world/booking/tips';
import type { Booking, Scene } from '@sandbox/world/booking/types';
import type { Context } from 'hono';
import { listOf, must, service } from '../common';
import { footnotesFor } from '../extras';
import type { Env } from '../sandbox';
import { followedBooking, followTokenOf, knownBooking } from './access';

/** core/api/v3: reading a booking. */
export const record = service();

/** What is sent only to those who ask for it, by the name that they include. */
const RELATIONS: Record<string, string> = {
  vehicle_type: 'vehicle_type',
  service_type: 'service_type',
  fleet_partner: 'fleet_partner',
  driver: 'driver.vehicles',
  vehicle: 'vehicle',
  locations: 'locations',
  booking_attachments: 'booking_attachments',
  location_reimbursements: 'reimbursements',
  settlement_details: 'settlements',
  tally_info: 'tally_info',
  sub_account_tag: 'sub_account_tag',
  booking_extra_requirements: 'extra_requirements',
  booking_badges: 'badges',
};

record.get('/bookings/:id/get_follow_token', (c) =>
  c.json({ follow_token: followTokenOf(c, knownBooking(c)) }),
);

/** The record, cut to the request's `only` and `include`. */
export const asAskedFor = (c: Context<Env>, whole: Booking) => {
  // The assignment is told by its own section.
  const { assign_driver_booking: _, ...booking } = whole;
  // The receipt deducts what is told as paid: only that which the total no longer holds.
  booking.paid_amount &&= Number(booking.paid_amount) - fileOf(c.env, booking).paidOfTotal;
  const [only, included] = [listOf(c, 'only'), listOf(c, 'include')];
  // `only` wins over `include` and goes by field names: `only[]=status` gives the status and
  // nothing else, not even the id. Without `only`, plain fields are sent, and a related one needs
  // its name from the table, so `driver` comes with `include[]=driver.vehicles`.
  const isAsked = (field: string) => {
    const relation = RELATIONS[field];
    return only.length ? only.includes(field) : !relation || included.includes(relation);
  };
  return Object.fromEntries(Object.entries(booking).filter(([field]) => isAsked(field)));
};

record.get('/bookings/:id', (c) => c.json({ object: asAskedFor(c, followedBooking(c)) }));

/**
 * Each section gets the sandbox and the booking, and returns the fields that are set beside the
 * booking's id.
 */
const SECTIONS: Record<string, (scene: Scene, booking: Booking) => object> = {
  customer_payment: (scene, booking) => ({
    payment: fileOf(scene, booking).payments.booking ?? null,
    country_code: booking.country_code,
    payment_refund_fee: cancelTerms(scene, booking).payment_refund_fee,
  }),
  customer_payment_status: (scene, booking) => ({
    payment: fileOf(scene, booking).payments.booking ?? null,
  }),
  /** Only while an edit waits for it. */
  customer_quote_payment: (scene, booking) => ({
    payment: fileOf(scene, booking).unpaidEdit ? fileOf(scene, booking).payments.edit : null,
  }),
  customer_brisel_stage_info: (scene, booking) => ({ brisel_stage: helpStage(scene, booking) }),
  customer_driver: (scene, booking) => {
    const { driver, fleet_partner } = booking;
    // A former driver means that the present one is a replacement. The type is worked out in any
    // case, but sent only once there is a driver or a fleet partner.
    const type = fileOf(scene, booking).formerDriverIds.length
      ? 'new_driver_assigned'
      : 'booking_assigned';
    return {
      driver,
      fleet_partner,
      driver_assigned_popup_type: driver || fleet_partner ? type : null,
    };
  },
  customer_assigned_driver: (_, { assign_driver_booking }) => ({ assign_driver_booking }),
  customer_live_tracking: (_, booking) => ({
    simultaneous_booking: booking.simultaneous_booking ?? false,
  }),
  // Cuts each stop down to its id and its times.
  depart_info: (_, { locations }) => ({
    locations: locations.map(({ id, arrived_at, departure_time, signature_updated_at }) => ({
      id,
      arrived_at,
      departure_time,
      signature_updated_at,
    })),
  }),
  customer_vendor_tipping: tippingOf,
};
/**
 * These sections go through `followedBooking`, the others through `knownBooking`. A recipient
 * without her follow token can thus read `customer_live_tracking` of a shared booking, but gets
 * 403 for `depart_info`.
 */
const BEHIND_TOKEN = ['customer_payment', 'customer_quote_payment', 'depart_info'];

record.get('/customers/bookings/:id', (c) => {
  const name = c.req.query('section_type') ?? 'customer_assigned_driver';
  const booking = BEHIND_TOKEN.includes(name) ? followedBooking(c) : knownBooking(c);
  // The own-property check keeps names such as `toString` from being run as a section.
  const section = Object.hasOwn(SECTIONS, name) && SECTIONS[name];
  must(section, 422, 'There is no such section');
  return c.json({ object: { id: booking.id, ...section(c.env, booking) } });
});

record.get('/ftl_preparation/bookings/:id', (c) => {
  const { time_type, surcharges_fees } = knownBooking(c);
  // Without `only[]=footnotes` the object comes back empty.
  const isAsked = listOf(c, 'only').includes('footnotes');
  const footnotes = footnotesFor(time_type, Boolean(surcharges_fees));
  return c.json({ object: isAsked ? { footnotes } : {} });
});
