/*
 * Takes a card payment into a wallet from presigning to the customer's event. Presigning stores an
 * open top-up in the world, and its id then links the requests that follow. The payment page
 * settles it as paid or declined and adds the net sum to the wallet, then redirects to the result
 * page, which announces a paid one. The transaction route reads the same status, and the
 * notification route clears the event.
 */
import { write } from '@sandbox/world/booking/events';
import { MARKETS } from '@sandbox/world/markets';
import { feeIn, payIn, type TopUp, topUpSettings } from '@sandbox/world/wallets';
import type { Context } from 'hono';
import { addressOf, bodyOf, companyOf, customerOf, must, service } from './common';
import { cardForm, page, TELL_PAGE } from './pages';
import type { Env } from './sandbox';
import { walletsOf } from './wallet';

/** gateway: paying into a wallet by card, and the provider's pages for it. */
export const topUps = service();

/**
 * A version 4 UUID: the third group starts with 4 and the fourth with 8, 9, a or b, in either
 * letter case.
 */
const UUID = /^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/i;
/** The provider tells the service a moment after it has told the customer. */
const EVENT_DELAY = 700;

/**
 * Keyed by the status of a top-up, so a new status needs an entry here.
 */
const RESULTS = {
  open: { code: '01', description: 'The payment has not been made' },
  paid: { code: '00', description: 'Approved' },
  declined: { code: '51', description: 'Insufficient funds' },
};

/**
 * Customer 5 paying for company 7 gives company/7/customers/5/events/wallet; without a company the
 * first part falls away. Writing and removing share this path, so they must both go through here.
 */
const eventPath = (customerId: number, companyId?: number) =>
  `${companyId ? `company/${companyId}/` : ''}customers/${customerId}/events/wallet`;

type Presign = {
  action: string;
  transactionId: string;
  streamId: unknown;
  content: { amount?: unknown; remark?: string; typeAccount?: string; companyId?: string };
};

topUps.post('/v1/payment-gateway/card/:country/presign', async (c) => {
  const { world } = c.env;
  const customerId = customerOf(c).id;
  const { action, transactionId: id = '', streamId, content = {} } = await bodyOf<Presign>(c);
  const { amount: charged, remark, typeAccount, companyId } = content;
  // The comparison is strict against text, so a stream id sent as a number is refused.
  must(streamId === String(customerId), 403, 'This wallet is not yours');
  must(action === 'payment' && remark && UUID.test(id), 422, 'Say what is paid for');
  must(!companyId || typeAccount === 'BP', 422, 'A company pays as a business account');
  // An id can be presigned once. No await stands between this check and the storing below, so two
  // requests with one id cannot both pass.
  must(!world.wallets.topUps.has(id), 409, 'This payment is presigned already');

  // The country in the address has to be in lower case, since only the wallet's side is converted.
  const wallet = walletsOf(c, companyId).find(
    ({ country }) => country.toLowerCase() === c.req.param('country'),
  );
  must(wallet, 404, 'There is no such wallet');
  const terms = topUpSettings(world, wallet.country);
  must(terms.enable_topup_payment_gateway, 422, 'Cards are not taken at the moment');
  must(typeof charged === 'number' && Number.isInteger(charged), 422, 'The amount is not whole');
  const fee = feeIn(charged, wallet.country);
  // The limits apply to what reaches the wallet, not to what the card pays. If 1030 is charged and
  // the fee is 30, then 1000 is compared with both.
  must(charged - fee >= terms.min_topup_value, 422, 'The amount is too small');
  // A maximum of 0 means no upper limit: the charged sum stands in for it, and the net sum does
  // not exceed that unless a fee is negative.
  must(charged - fee <= (terms.max_topup_value || charged), 422, 'The amount is too large');

  const topUp: TopUp = { id, wallet, customerId, charged, fee, status: 'open', isAnnounced: false };
  world.wallets.topUps.set(id, topUp);
  return c.json({ host: `/gateway/pay/top-ups/${id}` });
});

const topUpOf = (c: Context<Env>) => {
  const topUp = c.env.world.wallets.topUps.get(c.req.param('id') ?? '');
  must(topUp, 404, 'There is no such payment');
  return topUp;
};

topUps.get('/v1/payment-gateway/card/:country/:customer/transaction/:id', (c) => {
  const { id } = customerOf(c);
  const { customerId, wallet, status } = topUpOf(c);
  // The customer in the address must be the caller as well as the owner of the top-up.
  must(customerId === id && c.req.param('customer') === String(id), 403, 'It is not your payment');
  must(c.req.param('country') === wallet.country.toLowerCase(), 404, 'There is no such payment');
  return c.json({ transactionDetail: { paymentResultDetails: RESULTS[status] } });
});

topUps.on(['GET', 'POST'], '/pay/top-ups/:id', async (c) => {
  const topUp = topUpOf(c);
  const { id, wallet, charged, fee } = topUp;
  // Opening the page shows the form and leaves the status alone; only a POST settles an open
  // top-up.
  if (topUp.status === 'open' && c.req.method === 'GET') {
    const price = `${MARKETS[wallet.country].currency} ${charged.toLocaleString(wallet.country === 'ID' ? 'id' : 'en')}`;
    return cardForm(c, 'Wallet top-up', price);
  }
  // Once it is settled, a repeated POST skips this block and just redirects, so it adds no money.
  if (topUp.status === 'open') {
    // Only the outcome "pay" counts as paid. Any other, or none, declines.
    const isPaid = new URLSearchParams(await c.req.text()).get('outcome') === 'pay';
    topUp.status = isPaid ? 'paid' : 'declined';
    if (isPaid) payIn(c.env.world, wallet, charged - fee);
  }
  // Status 303 makes the browser fetch the next page with GET, so reloading that page does not
  // send the form again.
  return c.redirect(`${addressOf(c)}/gateway/pay/top-ups/${id}/info/`, 303);
});

topUps.get('/pay/top-ups/:id/info/', (c) => {
  const topUp = topUpOf(c);
  const { id, wallet, customerId, charged, fee, status } = topUp;
  if (status === 'paid' && !topUp.isAnnounced) {
    // Marked before the timer starts, so a reload within the delay does not write a second event.
    topUp.isAnnounced = true;
    // The owner's id names a company only for a company wallet; otherwise it would put a
    // customer's id in the company part of the path.
    const companyId = wallet.accountType === 'company' ? wallet.ownerId : undefined;
    const updated_at = c.env.world.clock.now();
    const event = { status, amount: charged - fee, fee, transaction_id: id, updated_at };
    setTimeout(() => write(c.env, eventPath(customerId, companyId), event), EVENT_DELAY);
  }
  return page(c, status === 'paid' ? 'Payment received' : RESULTS[status].description, TELL_PAGE);
});

/** Removes the caller's wallet event, and nothing else under the path. */
topUps.delete('/v1/notification', async (c) => {
  const { id } = customerOf(c);
  const { xpath } = await bodyOf(c);
  // The sent text only selects whose event is meant. The path to clear is built anew from the
  // caller's id and the company found for her.
  const company = companyOf(c, /^company\/(\d+)$/.exec(String(xpath))?.[1]);
  must(company || xpath === `customers/${id}`, 403, 'These events are not yours');
  write(c.env, eventPath(id, company?.id), null);
  return c.json({ success: true });
});
