/*
 * Takes a tip for a booking. A chain of checks compares the request with the tip on offer, the
 * booking's payments and its way of paying; only then is credit moved and the lifecycle step run.
 * The reply reads the payments after that step, so the order matters.
 */
import { fileOf, isOpen, paysOnline, priceText, raise } from '@sandbox/world/booking/facts';
import { canBeTipped, tipOfferOf, tippingOf } from '@sandbox/world/booking/tips';
import type { PaymentTerms } from '@sandbox/world/booking/types';
import { step } from '@sandbox/world/lifecycle';
import { bodyOf, must, service } from '../common';
import { ownBooking } from './access';

type Tip = { amount: number; vendor_tipping_id: unknown; payment_attributes: PaymentTerms };

/** core/api/v3 */
export const tips = service();

tips.post('/bookings/:id/vendor_tippings', async (c) => {
  const booking = ownBooking(c);
  const { amount, vendor_tipping_id, payment_attributes: terms } = await bodyOf<Tip>(c);
  const { payments } = fileOf(c.env, booking);
  const offer = tipOfferOf(booking);
  must(offer && offer.id === Number(vendor_tipping_id), 422, 'No such tip is offered');
  must(!isOpen(payments.tip), 409, 'Your last tip is waiting for its payment');
  must(canBeTipped(booking, c.env), 422, 'This booking can no longer be tipped');
  must(typeof amount === 'number' && amount > 0, 422, 'Say how much');
  must(amount <= offer.max_cap, 422, `A tip is ${priceText(booking, offer.max_cap)} at most`);
  // Payment terms must be present for a booking paid online and absent for others.
  must(paysOnline(booking) === Boolean(terms), 422, 'A tip is paid as its booking is');
  const bank = payments.booking?.bank_code;
  // If the booking's own payment names a bank, the tip must name the same one.
  must(!bank || terms?.virtual_account_attributes?.bank_code === bank, 422, 'Say at which bank');

  const least = (terms && payments.booking?.minimum_amount) || 0;
  must(amount >= least, 406, `The smallest tip is ${priceText(booking, least)}`);
  if (booking.payment_method_for_non_bp?.startsWith('paid_by_credit')) {
    const { credit } = c.env.world.offers;
    // A customer without an entry holds 0. The check keeps the balance from falling below zero:
    // with 50 held, a tip of 20 leaves 30, and the booking's fields are raised by 20 and by -20.
    const held = credit[booking.customer_id] ?? 0;
    must(amount <= held, 400, 'You do not have enough credit for this tip');
    credit[booking.customer_id] = held - amount;
    raise(booking, ['credit_amount'], amount);
    raise(booking, ['total_fees', 'display_total_fees'], -amount);
  }
  step(c.env, booking.id, 'tip', { amount, terms });
  return c.json({ object: tippingOf(c.env, booking), ...(terms && { payment: payments.tip }) });
});
