/*
 * Cancels bookings and handles what comes after: reasons, the fee, a new search or help.
 * `cancelTerms` decides what is still allowed. Cancelling leaves a `cancelLog` in the booking's
 * file, which the later calls for reasons and fine payment need. The routes are split into three
 * services because they are mounted under different prefixes.
 */
import { areReasons, cancelTerms, REASONS } from '@sandbox/world/booking/cancelling';
import { announce } from '@sandbox/world/booking/events';
import {
  amountOf,
  fileOf,
  HOUR,
  isCanceled,
  isGivenUp,
  raise,
  TOTALS,
} from '@sandbox/world/booking/facts';
import type { Booking } from '@sandbox/world/booking/types';
import { returnCashback, search, startHelp, step } from '@sandbox/world/lifecycle';
import { servicesAt } from '@sandbox/world/world';
import type { Context } from 'hono';
import { bodyOf, customerOf, isForeignCompany, must, refusal, service } from '../common';
import type { Env } from '../sandbox';
import { checkDispatching, ownBooking } from './access';

/** core/api/v3, and gateway/v1/booking-entry alike. */
export const cancelling = service();

cancelling.get('/bookings/:id/check_cancelable', (c) => {
  checkDispatching(c);
  return c.json(cancelTerms(c.env, ownBooking(c)));
});

cancelling.post('/bookings/:id/cancel', async (c) => {
  checkDispatching(c);
  const booking = ownBooking(c);
  const { booking_id, save_booking } = await bodyOf(c);
  must(Number(booking_id) === booking.id, 422, 'Say which booking');
  // The terms are read before anything changes, because the fee and the refund depend on the
  // booking as it stands now.
  const { allowed_cancel, penalty_fee: fee, payment_refund_fee } = cancelTerms(c.env, booking);
  must(allowed_cancel, 422, 'This booking can no longer be cancelled');

  // The log's id follows from the booking's: booking 12 gets 5,000,012. One log per booking
  // therefore needs no counter.
  const cancelLog = { id: booking.id + 5_000_000, fee, isPaid: false, reasonIds: [] };
  fileOf(c.env, booking).cancelLog = cancelLog;
  if (save_booking) booking.marked_as_favorite = true;
  const { credit } = c.env.world.offers;
  // The refund is added to the customer's credit, which counts as 0 if she has none yet.
  credit[booking.customer_id] = (credit[booking.customer_id] ?? 0) + payment_refund_fee;
  returnCashback(c.env, booking);
  step(c.env, booking.id, 'cancel', { by: 'customer' });
  // A company finds the fee on its invoice.
  const customer_pay_cancel_fee = fee > 0 && !booking.company_id;
  return c.json({ customer_pay_cancel_fee, cancel_log_id: cancelLog.id });
});

cancelling.put('/bookings/:id/cancel', async (c) => {
  checkDispatching(c);
  const { cancelLog } = fileOf(c.env, ownBooking(c));
  const { cancelation_reason_ids: ids } = await bodyOf(c);
  must(cancelLog, 422, 'You have not cancelled this booking');
  // Reasons from before and after a driver's acceptance are both taken, since the booking is
  // already cancelled when they arrive.
  const scopes = ['customer_cancelation', 'customer_cancelation_before_acceptance'];
  must(areReasons(ids, scopes), 422, 'There is no such reason');
  cancelLog.reasonIds = ids.map(Number);
  return c.json({ customer_pay_cancel_fee: false, cancel_log_id: cancelLog.id });
});

/**
 * Shared by both addresses for paying the fee, which differ in how they find the booking and in
 * the body field that names the cancellation.
 */
const payFine = async (c: Context<Env>, booking: Booking, idField: string) => {
  checkDispatching(c);
  const body = await bodyOf(c);
  const { cancelLog } = fileOf(c.env, booking);
  // With no cancellation the left side is `undefined`, and with no id in the body the right side
  // is `NaN`. These equal nothing here, so both cases get the 404.
  must(cancelLog?.id === Number(body[idField]), 404, 'There is no such cancellation');
  // A fee of 0 is refused as well: there is nothing to confirm.
  must(cancelLog.fee && body.status === 'customer_paid', 422, 'There is no fee to confirm');
  must(!cancelLog.isPaid, 409, 'The fee is confirmed already');
  cancelLog.isPaid = true;
  return c.json({ success: true });
};

/** gateway/v1 */
export const fineAtGateway = service().put('/bookings/:id/cancel_logs/fine_payment', (c) =>
  payFine(c, ownBooking(c), 'bookingCancelLogID'),
);

/** core/api/v3: what follows a cancellation, or comes in its place. */
export const recovering = service();

recovering.put('/booking_cancel_logs/:id/fine_payment', (c) => {
  const id = Number(c.req.param('id'));
  // The address names the cancellation, so the booking is found by searching the files. The
  // default has to be 0: given `undefined`, `ownBooking` would fall back to the `id` in the
  // address, which here is the cancellation's.
  const [bookingId = 0] =
    [...c.env.world.files].find(([, file]) => file.cancelLog?.id === id) ?? [];
  return payFine(c, ownBooking(c, bookingId), 'id');
});

recovering.get('/service_areas/:id/action_reasons', (c) => {
  customerOf(c);
  const { scope = '', customer_type = '', company_id } = c.req.query();
  must(servicesAt(Number(c.req.param('id'))), 404, 'Service area not found');
  must(Object.hasOwn(REASONS, scope), 422, 'Say for what');
  must(!isForeignCompany(c, company_id), 403, 'You do not belong to this company');
  // The kind of customer must fit the company: with a `company_id` only `bp` is accepted, without
  // one only `individual` or `sme`.
  const types = company_id ? ['bp'] : ['individual', 'sme'];
  must(types.includes(customer_type), 422, 'Say for which kind of customer');
  return c.json({ data: REASONS[scope] });
});

recovering.put('/bookings/:id/cancel_to_edit', (c) => {
  const booking = ownBooking(c);
  // A repeated call finds the status already set, skips the check and the step, and gets the same
  // answer.
  if (booking.status !== 'cancel_to_edit') {
    must(cancelTerms(c.env, booking).allowed_cancel, 422, 'This booking can no longer be changed');
    step(c.env, booking.id, 'cancelToEdit');
  }
  return c.json({ object: { id: booking.id, status: booking.status } });
});

/**
 * A cancelled booking counts only if the customer did not cancel it herself; one that is not
 * cancelled counts if it was given up.
 */
const isUnserved = (booking: Booking) =>
  isCanceled(booking) ? !booking.canceled_by_customer : isGivenUp(booking);

recovering.post('/bookings/:id/cs_finding_driver', (c) => {
  const booking = ownBooking(c);
  const { refusal: forced, tipRemoved } = c.env.world.offers.switches;
  if (forced === 'suspended') {
    throw refusal(423, 'Your account is suspended', { data: { popupType: 'ar_bp_snb' } });
  }
  must(isUnserved(booking), 422, 'This booking needs no new search');

  const tip = tipRemoved ? amountOf(booking, 'vendor_tipping_amount') : 0;
  // When the tip is removed, it leaves the tip field and the totals alike: a tip of 20 passes -20,
  // so a total of 120 becomes 100. Otherwise the change is 0.
  raise(booking, ['vendor_tipping_amount', ...TOTALS], -tip);
  // A scheduled booking moves an hour later to give the new search time; one for now keeps its
  // pickup time.
  if (booking.time_type !== 'now') booking.pickup_time += HOUR;
  startHelp(c.env, booking);
  announce(c.env, booking);
  return c.json({ object: { id: booking.id, status: booking.status, remove_tipping: tipRemoved } });
});

recovering.post('/bookings/:id/retry', (c) => {
  const booking = ownBooking(c);
  must(isUnserved(booking), 422, 'This booking needs no new search');
  search(c.env, booking);
  announce(c.env, booking);
  return c.json({ object: { id: booking.id, status: booking.status } });
});

recovering.put('/bookings/:id/request_recovery', (c) => {
  const booking = ownBooking(c);
  must(cancelTerms(c.env, booking).allowed_recovery, 422, 'We cannot help with this booking');
  startHelp(c.env, booking);
  announce(c.env, booking);
  return c.json({ object: { id: booking.id, status: booking.status } });
});
