/*
 * Plays the payment gateway together with the bank and the card page behind it. A payment is first
 * presigned through `askedToPresign`, which checks payer, amount and state; after that it is
 * either opened as a virtual account at `/pay/accounts` or settled on the page at `/pay/card/:id`.
 * All routes work on the payment objects held in the sandbox's world, whose `status` moves on as
 * they are called and decides what may follow. `awaiting` is the common test of whether a payment
 * can still be made.
 */
import { fileOf, priceText } from '@sandbox/world/booking/facts';
import {
  openCardPage,
  openPaymentOf,
  openVirtualAccount,
  signForBank,
} from '@sandbox/world/booking/payments';
import type { Payment } from '@sandbox/world/booking/types';
import { step } from '@sandbox/world/lifecycle';
import type { Context } from 'hono';
import { addressOf, bodyOf, customerOf, must, service } from '../common';
import { cardForm, page } from '../pages';
import type { Env } from '../sandbox';
import { ownBooking } from './access';

/** gateway: the payment gateway, and the bank and the card page behind it. */
export const payments = service();

/**
 * `customerOf` is called for its refusal alone; the customer it returns is not used.
 */
const methodOf = (c: Context<Env>) => {
  customerOf(c);
  const method = c.env.world.offers.paymentMethods.find(({ id }) => id === c.req.param('id'));
  must(method, 404, 'There is no such way to pay');
  return method;
};

payments.get('/v1/payment-gateway/setting/:id/customer', (c) => c.json(methodOf(c)));

payments.get('/v1/payment-gateway/setting/:id/tipping', (c) => {
  const { country, tippingSettings } = methodOf(c);
  must(
    c.req.header('booking_country_code') === country,
    422,
    'This way to pay is another country’s',
  );
  return c.json(tippingSettings ?? {});
});

payments.post('/v1/payment-gateway/setting/:id/tipping/verify', async (c) => {
  const { tippingSettings } = methodOf(c);
  const known = await bodyOf(c);
  // The translations are set apart, so the client need not send them back; each other term must
  // come back with an equal value.
  const { tippingTranslations: _, ...terms } = tippingSettings ?? {};
  const isCurrent = Object.entries(terms).every(([term, value]) => known[term] === value);
  const isUp = c.env.world.offers.switches.gateway === 'up';
  // `tippingSettings` needs its own check: without settings there are no terms, and `every` on an
  // empty list is true.
  must(tippingSettings && isCurrent && isUp, 422, 'The terms for tips have changed');
  return c.json({ success: true });
});

/** The booking of a payment that can be made now. */
const awaiting = (c: Context<Env>, payment?: Payment) => {
  const { bookings, clock } = c.env.world;
  // A payment that expires at this very second is closed already, since the comparison is strict.
  const booking = payment && payment.expired_at > clock.now() && bookings.get(payment.booking_id);
  // The same object is meant, not an equal one: an earlier payment of the booking that has been
  // replaced as the open one no longer counts.
  return booking && openPaymentOf(c.env, booking) === payment ? booking : undefined;
};

/**
 * `streamId` carries the booking's id and `transactionId` the payment's. Both are unknown because
 * they come unchecked from the request.
 */
type Presign = {
  action: string;
  streamId: unknown;
  transactionId: unknown;
  content: Record<string, unknown>;
};

const askedToPresign = async (c: Context<Env>, provider: Payment['provider']) => {
  const { action, streamId, transactionId, content } = await bodyOf<Presign>(c);
  // Other callers leave this argument out, and undefined would read the same as that, so a missing
  // `streamId` is passed as 0.
  const booking = ownBooking(c, streamId ?? 0);
  const owner = ['x-owner', 'x-owner-id', 'x-use-case'].map((name) => c.req.header(name));
  // The three headers must read together, for customer 1001, as `customer,1001,bookings`; a
  // missing one leaves a gap that does not match.
  must(
    owner.join() === `customer,${booking.customer_id},bookings`,
    400,
    'Say who pays, and for what',
  );
  const payment = c.env.world.payments.get(String(transactionId));
  // Covers an unknown payment as well as one of another booking, and both get the same 404.
  must(payment?.booking_id === booking.id, 404, 'There is no such payment');
  must(action === 'payment' && payment.provider === provider, 422, 'It is paid in another way');
  must(content?.amount === payment.amount, 422, 'The amount is not the payment’s');
  must(awaiting(c, payment), 422, 'This payment is closed');
  // Comes last, so 409 is told only for a payment that is otherwise in order. Presigning moves the
  // status on, which makes a second request end here.
  must(['initiated', 'created'].includes(payment.status), 409, 'This payment is presigned already');
  return { booking, payment, content };
};

payments.post('/v2/payment-gateway/virtual-account/id/presign', async (c) => {
  const { payment, content } = await askedToPresign(c, 'VESK');
  must(content.bankCode === payment.bank_code, 422, 'The bank is not the payment’s');
  return c.json(signForBank(c.env, payment, `${addressOf(c)}/gateway/pay/accounts`));
});

payments.post('/v2/payment-gateway/card/:country/presign', async (c) => {
  const { booking, payment, content } = await askedToPresign(c, '2C2P');
  // The path has the country in small letters, the booking in capitals: `id` against `ID`.
  const isItsCountry = c.req.param('country') === booking.country_code.toLowerCase();
  must(isItsCountry, 404, 'Cards are not taken there');
  must(content.remark, 422, 'Say what is paid for');
  openCardPage(c.env, payment);
  // `host` is read after the page has been opened, and `/pay/card/:id` turns away a payment
  // without one.
  return c.json({ host: payment.host });
});

payments.post('/pay/accounts', async (c) => {
  // The request is signed by its headers, so a customer's token must not come along. An empty
  // header counts as none.
  must(!c.req.header('authorization'), 400, 'Only one way of signing is allowed');
  const sent = await bodyOf(c);
  const payment = c.env.world.payments.get(String(sent.reference_number));
  must(payment, 404, 'There is no such payment');
  const signed = fileOf(c.env, { id: payment.booking_id }).presigned[payment.id];
  // Each signed header and body field must come back exactly as it was handed out; further ones
  // are ignored. A payment that was not presigned has nothing stored and fails here too.
  const isAsSigned =
    signed &&
    Object.entries(signed.headers).every(([name, value]) => c.req.header(name) === value) &&
    Object.entries(signed.requestBody).every(([name, value]) => sent[name] === value);
  must(isAsSigned, 403, 'The signature does not fit');
  // The signature still fits when the same request is sent again, so it is the status that keeps
  // an account from being opened twice.
  must(payment.status === 'presigned', 409, 'This account has been asked for already');
  must(awaiting(c, payment), 422, 'This payment is closed');
  openVirtualAccount(c.env, payment);
  return c.json({ account_number: payment.code }, 201);
});

payments.get('/v3/payment-gateway/virtual-account/id/instructions', (c) => {
  const { virtualAccountNumber: number, bankCode } = c.req.query();
  // Number and bank must both fit, so the right number with another bank's code finds nothing.
  const payment = [...c.env.world.payments.values()].find(
    ({ code, bank_code }) => code === number && bank_code === bankCode,
  );
  must(payment, 404, 'There is no such account');
  const way = (title: string, first: string) => ({
    title,
    content: `1. ${first}\n2. Choose Transfer, then Virtual Account.\n3. Enter ${number}.\n4. Check the amount, and confirm.`,
  });
  const own = [
    way('Mobile banking', 'Open the bank’s app.'),
    way('Internet banking', 'Sign in on the bank’s website.'),
    way('ATM', 'Insert your card and enter your PIN.'),
  ];
  return c.json([
    { title: payment.bank_name, items: own },
    { title: 'Other banks', items: [way('Transfer', `Choose ${payment.bank_name} as the bank.`)] },
    { title: 'At the counter', items: [] },
  ]);
});

const OUTCOMES: Record<string, string> = { paid: 'Payment received', failed: 'Card declined' };

// GET shows the form and POST takes the outcome, while a payment no longer awaited skips both and
// goes to the closing page. That makes the first outcome final: a later POST only shows what came
// of it.
payments.on(['GET', 'POST'], '/pay/card/:id', async (c) => {
  const payment = c.env.world.payments.get(c.req.param('id'));
  must(payment?.host, 404, 'There is no such payment');
  const booking = awaiting(c, payment);
  if (booking && c.req.method === 'GET') {
    return cardForm(c, `Booking ${booking.id}`, priceText(booking, payment.amount));
  }
  if (booking) {
    const outcome = new URLSearchParams(await c.req.text()).get('outcome');
    // Any outcome but `pay`, also a missing one, counts as a declined card. `step` must run before
    // the page is built, because the text is chosen by the status it leaves on the payment.
    step(c.env, booking.id, outcome === 'pay' ? 'pay' : 'failPayment');
  }
  return page(c, OUTCOMES[payment.status] ?? 'This payment has expired', '');
});
