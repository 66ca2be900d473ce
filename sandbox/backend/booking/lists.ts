/*
 * Answers the requests for lists of bookings: cards by tab, recent cards, full records and
 * batches. For cards, `readerOf` settles who reads and for which companies, `found` turns the
 * query into a row of tests that a card must all pass, and `pageOf` cuts out one page. Records and
 * batches start from `bookingsOf` instead, which covers the customer and all her companies without
 * being asked. Bad input is refused through `must` or `chosen`, with the status that the client is
 * to see.
 */
import { bucketOf, isOwnedBy, type Listed, type Reader } from '@sandbox/world/booking/cards';
import type { Booking } from '@sandbox/world/booking/types';
import { listedFor } from '@sandbox/world/listed';
import { MARKETS } from '@sandbox/world/markets';
import type { Context } from 'hono';
import { customerOf, isForeignCompany, listOf, must, service } from '../common';
import type { Env } from '../sandbox';
import { asAskedFor } from './record';

/** core/api/v3: the cards of My bookings and of the front page, and batches. */
export const lists = service();

/**
 * With no `company_ids` the list is empty, which passes the check and leaves the reader with her
 * own bookings. An id that is 0 or not a number (`Number('x')` is NaN) is falsy and gets the same
 * 403 as a foreign company.
 */
const readerOf = (c: Context<Env>): Reader => {
  const customer = customerOf(c);
  must(!c.req.query('company_ids[][]'), 422, 'company_ids is invalid');
  const companyIds = listOf(c, 'company_ids').map(Number);
  must(
    companyIds.every((id) => id && !isForeignCompany(c, id)),
    403,
    'You do not belong to this company',
  );
  return { customer, companyIds };
};

/** The next page's text repeats the whole query, to stand behind the same address. */
const pageOf = <Item>(c: Context, items: Item[]) => {
  const [page, size] = [Number(c.req.query('page') ?? 1), Number(c.req.query('per_page') ?? 25)];
  // Text that is no number becomes NaN, which fails both comparisons, so it ends here as well.
  must(page >= 1 && size >= 1, 422, 'There is no such page');
  // The old `page` must go before the query is repeated, or the next text would hold two of them.
  // With 12 items and `per_page=5`, page 2 holds items 6 to 10 and names page 3, since 10 < 12;
  // page 3 holds the last two and gives null, since 15 is past the end.
  const query = new URL(c.req.url).searchParams;
  query.delete('page');
  return {
    data: items.slice((page - 1) * size, page * size),
    next_page: page * size < items.length ? `?page=${page + 1}&${query}` : null,
  };
};

const chosen = <Choice>(choices: Record<string, Choice>, name: string | undefined, key: string) => {
  // `Object.hasOwn` keeps inherited names such as `toString` from passing as choices. The chosen
  // value itself may still be empty, which the caller has to handle.
  must(name && Object.hasOwn(choices, name), 422, `${key} does not have a valid value`);
  return choices[name] as Choice;
};

type Test = (one: Listed) => boolean;
/**
 * Upcoming and completed split the cards between them, while favorited takes saved cards from both
 * sides.
 */
const SCOPES: Record<string, Test> = {
  upcoming: (one) => one.isOngoing,
  completed: (one) => !one.isOngoing,
  favorited: (one) => one.isSaved,
};
const KINDS: Record<string, Test> = {
  // Ongoing inbound bookings have a list of their own.
  all: (one) => one.kind !== 'inbound' || !one.isOngoing,
  // Shipments count as outbound too, since only the inbound kind is left out.
  outbound: (one) => one.kind !== 'inbound',
  inbound: (one) => one.kind === 'inbound',
  ftl: (one) => one.kind === 'ftl',
  lcl: (one) => one.kind === 'lcl',
};

const MONTHS = 'Jan Feb Mar Apr May Jun Jul Aug Sep Oct Nov Dec'.split(' ');

/** "5-Mar-24" as "2024-03-05". */
const dayOf = (text?: string) => {
  const [, day, name = '', year] = /^(\d\d?)-(\w{3})-(\d\d)$/.exec(text ?? '') ?? [];
  // An unknown name gives -1 + 1 = 0, which the next line refuses along with a text that does not
  // match at all.
  const month = MONTHS.indexOf(name) + 1;
  must(day && month, 422, 'A date reads like 5-Mar-24');
  return `20${year}-${String(month).padStart(2, '0')}-${day.padStart(2, '0')}`;
};

/** Both days count, as the customer's market tells days. */
const pickedUpWithin = ({ customer }: Reader, from: string, to: string): Test => {
  const timeZone = MARKETS[customer.country_code].time_zone;
  // The `en-CA` form writes a day as 2024-03-05, the same shape as `dayOf` returns, so comparing
  // the texts also orders the days.
  const calendar = new Intl.DateTimeFormat('en-CA', { timeZone });
  return ({ pickup_time }) => {
    // `pickup_time` is in seconds, and `format` takes milliseconds.
    const day = calendar.format(pickup_time * 1000);
    return from <= day && day <= to;
  };
};

const found = (c: Context<Env>) => {
  const reader = readerOf(c);
  const { scope, booking_type = 'all', from_time, to_time, ...query } = c.req.query();
  const { filter_option, filter_key = '', sort_by = 'pickup_time', sort_dir = 'asc' } = query;
  const tests = [chosen(SCOPES, scope, 'scope'), chosen(KINDS, booking_type, 'booking_type')];
  // One end alone is refused: the other then reaches `dayOf` as undefined, which gives 422.
  if (from_time !== undefined || to_time !== undefined) {
    tests.push(pickedUpWithin(reader, dayOf(from_time), dayOf(to_time)));
  }
  if (filter_option !== undefined) {
    // An empty key is contained in every text, so it narrows nothing, though the option must still
    // be a known one.
    const key = filter_key.trim().toLowerCase();
    tests.push(({ texts }) =>
      String(chosen(texts, filter_option, 'filter_option') ?? '')
        .toLowerCase()
        .includes(key),
    );
  }
  // Besides refusing other fields, this narrows the type, so that `one[sort_by]` below is known to
  // be a number.
  must(sort_by === 'pickup_time' || sort_by === 'updated_at', 422, 'Cannot sort by that');
  const direction = chosen({ asc: 1, desc: -1 }, sort_dir, 'sort_dir');
  return listedFor(c.env, reader)
    .filter((one) => tests.every((test) => test(one)))
    .sort((one, other) => direction * (one[sort_by] - other[sort_by]));
};

// The total counts the whole filtered list and not the page. Setting `payment` to undefined is
// enough to leave it out, because JSON drops such fields.
lists.on('GET', ['/customers/get_booking_cards', '/customers/booking_cards'], (c) => {
  const all = found(c);
  const { data, next_page } = pageOf(c, all);
  const hasPayment = listOf(c, 'include').includes('payment');
  return c.json({
    data: data.map(({ card }) => (hasPayment ? card : { ...card, payment: undefined })),
    pagination: { total_count: all.length, next_page },
  });
});

/** Of each product, the ongoing bookings that changed last. */
lists.get('/customers/recent_bookings', (c) => {
  const all = listedFor(c.env, readerOf(c))
    .filter(({ isOngoing }) => isOngoing)
    .reverse()
    .sort((one, other) => other.updated_at - one.updated_at);
  // Relies on `all` being sorted by the latest change already, so that the first `most` of a kind
  // are its newest.
  const latest = (kind: string, most: number) =>
    all.filter((one) => one.kind === kind).slice(0, most);
  // The set remembers which cards were picked; filtering `all` by it below puts both products back
  // into one common order. Inbound cards are of neither kind, so they do not appear.
  const recent = new Set([...latest('ftl', 7), ...latest('lcl', 3)]);
  return c.json({
    data: all
      .filter((one) => recent.has(one))
      .map(({ card }) => ({ ...card, batchId: card.batch_id ?? null })),
  });
});

/** Her own, and those of all her companies. */
const bookingsOf = (c: Context<Env>) => {
  const customer = customerOf(c);
  const companyIds = customer.companies.map(({ id }) => id);
  return [...c.env.world.bookings.values()].filter(
    (one) => one.customer_id === customer.id || isOwnedBy({ customer, companyIds }, one),
  );
};

/**
 * Serves both as the list of allowed filter values and as the order of the counts in a batch's
 * summary.
 */
const BUCKETS =
  'arranging to_at_pickup to_at_destination reimburse completed unconfirmed canceled'.split(' ');

lists.get('/customers/me/bookings', (c) => {
  const { batch_id, batch_booking_status_v2: bucket } = c.req.query();
  // An empty status is refused as unknown; only leaving it out means all of them.
  must(bucket === undefined || BUCKETS.includes(bucket), 422, 'There is no such status');
  const all = bookingsOf(c).filter(
    (one) =>
      (batch_id === undefined || String(one.batch_id) === batch_id) &&
      (bucket === undefined || bucketOf(one) === bucket),
  );
  const { data, next_page } = pageOf(c, all);
  return c.json({
    // Lists carry the tag unasked.
    data: data.map((one) => ({ ...asAskedFor(c, one), sub_account_tag: one.sub_account_tag })),
    pagination: { next_page, total: all.length },
  });
});

lists.get('/batches/:id', (c) => {
  // Looks among the reader's bookings alone, so another customer's batch gives the same 404 as one
  // that does not exist. `batch_id` is compared as text because the path parameter is text.
  const members = bookingsOf(c).filter(({ batch_id }) => String(batch_id) === c.req.param('id'));
  const [first] = members;
  must(first, 404, 'Batch not found');
  const inBucket = (name: string) => members.filter((one) => bucketOf(one) === name);
  // Canceled bookings are taken out of the fee but stay in the count: fees of 100 and 50, the
  // second canceled, give `100.0` and a count of 2. The fee is sent as text with one decimal.
  const sumOf = (some: Booking[]) => some.reduce((sum, one) => sum + one.total_fees, 0);
  return c.json({
    object: {
      id: first.batch_id,
      name: first.batch_name ?? null,
      total_fee: (sumOf(members) - sumOf(inBucket('canceled'))).toFixed(1),
      currency: first.currency,
      bookings_count: members.length,
      status_summary_v2: Object.fromEntries(BUCKETS.map((name) => [name, inBucket(name).length])),
    },
  });
});
