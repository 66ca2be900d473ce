/*
 * Finds the wallets a caller may see and answers with their balances, transactions, top-up terms
 * and bank details. The routes go through walletsOf, directly or by way of askedWallets, wherever
 * wallets are needed, so ownership is decided in one place, which the top-ups use too. Balances
 * and transactions are asked of the world on each request, and nothing is kept here.
 */
import { MARKETS, type MarketCode, shareOf } from '@sandbox/world/markets';
import { balanceOf, bankFields, topUpSettings, transactionsOf } from '@sandbox/world/wallets';
import type { Context } from 'hono';
import { companyOf, customerOf, must, service } from './common';
import { profileRecord } from './profile';
import type { Env } from './sandbox';

const PAGE_SIZE = 15;
/**
 * In seconds, as are the world's clock and created_at.
 */
const DAY = 86_400;

/** core/api/v3: wallets, what has moved in them, and the ways to fill them. */
export const wallet = service();

/** The caller's own wallets, or those of a company of hers. */
export const walletsOf = (c: Context<Env>, companyId?: unknown) => {
  const customer = customerOf(c);
  const owner = companyId ? companyOf(c, companyId) : customer;
  must(owner, 403, 'You do not belong to this company');
  const type = companyId ? 'company' : 'customer';
  // Both the type and the id must match, because a customer and a company may have the same
  // number.
  return c.env.world.wallets.all.filter(
    ({ accountType, ownerId }) => accountType === type && ownerId === owner.id,
  );
};

/**
 * Turns the query's account_type and id into wallets. A company is checked by walletsOf, while a
 * customer may name only herself.
 */
const askedWallets = (c: Context<Env>) => {
  const { account_type, id } = c.req.query();
  const customer = customerOf(c);
  must(id && ['company', 'customer'].includes(account_type ?? ''), 422, 'Say whose wallet');
  if (account_type === 'company') return walletsOf(c, id);
  must(Number(id) === customer.id, 403, 'This wallet is not yours');
  return walletsOf(c);
};

wallet.get('/credit_accounts/credit_amounts', (c) =>
  c.json({
    data: askedWallets(c).map((one) => ({
      id: one.id,
      amount: balanceOf(c.env.world, one),
      country_code: one.country,
      currency: MARKETS[one.country].currency,
    })),
  }),
);

/** The days are the market's own. */
const startOfDay = (date: string | undefined, country: MarketCode) => {
  // A date that is missing or in another form leaves the parts undefined, so the parse below gives
  // NaN and the answer is 422.
  const [, month, day, year] = /^(\d\d)\/(\d\d)\/(\d{4})$/.exec(date ?? '') ?? [];
  // Puts a colon before the last two digits: +0700 becomes +07:00, as Date.parse expects. There
  // 01/02/2024 starts at 1704128400.
  const zone = MARKETS[country].time_zone.replace(/\d\d$/, ':$&');
  const start = Date.parse(`${year}-${month}-${day}T00:00:00${zone}`) / 1000;
  must(!Number.isNaN(start), 422, 'Dates are written month/day/year');
  return start;
};

const SIGNS: Record<string, number> = { deposits: 1, withdrawals: -1 };

wallet.get('/credit_accounts/transactions', (c) => {
  const { world } = c.env;
  const { credit_amount_id, country_code, page: askedPage, ...rest } = c.req.query();
  // Filters arrive as flat keys with brackets in the name, such as search[period].
  const search = (key: string) => rest[`search[${key}]`];
  const asked = askedWallets(c).find(({ id }) => id === Number(credit_amount_id));
  must(asked && asked.country === country_code, 404, 'There is no such wallet');

  const [reason, period, kind] = ['reason_type', 'period', 'amount_type'].map(search);
  must(reason === 'credits' || reason === 'settlements', 422, 'Say which transactions');
  // Neither sign is 0, so a falsy lookup can only mean an unknown kind.
  must(kind === undefined || SIGNS[kind], 422, 'There is no such kind of amount');
  must(!period || !search('from_date'), 422, 'Give a period or dates, not both');
  // A period counts days back from now and has no end. Dates cover whole days: one more day is
  // added to the last, and the end itself is excluded. With neither a period nor dates, startOfDay
  // refuses.
  const [from, until] = period
    ? [world.clock.now() - Number(period) * DAY, Number.POSITIVE_INFINITY]
    : [
        startOfDay(search('from_date'), asked.country),
        startOfDay(search('to_date'), asked.country) + DAY,
      ];

  const balance = balanceOf(world, asked);
  // A zero amount has sign 0, so it shows only when no kind is asked for.
  const rows = transactionsOf(world, asked, reason).filter(
    ({ created_at, amount }) =>
      created_at >= from && created_at < until && (!kind || Math.sign(amount) === SIGNS[kind]),
  );
  const page = Number(askedPage) || 1;
  // The next page keeps the query as it was asked, filters included, and only its page number
  // changes. With 40 rows, pages 1 and 2 have a next one; on page 3, 45 is not below 40, so it is
  // null.
  const next = new URLSearchParams({ page: '', ...c.req.query() });
  next.set('page', String(page + 1));
  const isCompany = asked.accountType === 'company';
  return c.json({
    data: rows.slice((page - 1) * PAGE_SIZE, page * PAGE_SIZE),
    pagination: { next_page: page * PAGE_SIZE < rows.length ? `?${next}` : null },
    credit_amount: { amount: balance, country_code },
    settlements_amount: isCompany ? null : shareOf(asked.country, -0.2),
    cash_back_credit_amount: isCompany ? (world.offers.cashback[asked.ownerId] ?? 0) : null,
  });
});

wallet.get('/top_up/settings', (c) => {
  customerOf(c);
  const country = c.req.query('country_code') ?? '';
  // Only the table's own keys pass, so an inherited name such as constructor gets 404 too.
  must(Object.hasOwn(MARKETS, country), 404, 'There is no such country');
  return c.json(topUpSettings(c.env.world, country as MarketCode));
});

wallet.get('/customers/me', (c) => {
  // Without a company on the caller the id is undefined, and walletsOf gives her personal wallets.
  const wallets = walletsOf(c, c.get('caller')?.company?.id);
  // The bank fields are spread last, so they win over profile fields of the same name.
  return c.json({ object: { ...profileRecord(c), ...bankFields(wallets) } });
});
