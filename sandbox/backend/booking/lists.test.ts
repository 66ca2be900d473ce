/*
 * Checks the lists of booking cards through whole HTTP requests against a sandbox whose clock is
 * set to a fixed time. `call` sends one request with a customer's token, `cards` repeats it until
 * no next page is told, and `ids` cuts the result to ids, so the tests compare complete lists and
 * try the paging on the way. A new sandbox is made before each test, so a booking cancelled in one
 * test is still open in the next.
 */
import { seededBatchId, seededId } from '@sandbox/world/booking/stories';
import { step } from '@sandbox/world/lifecycle';
import { tokenFor } from '@sandbox/world/people';
import { seededShipment } from '@sandbox/world/shipments/stories';
import { answer } from '../backend';
import { createSandbox, type Sandbox } from '../sandbox';

const CORE = '/core/api/v3';
const CARDS = `${CORE}/customers/get_booking_cards`;
/** 5 March 2024, 12:00 in Jakarta. */
const NOW = 1_709_614_800;

let sandbox: Sandbox;
beforeEach(() => {
  sandbox = createSandbox(NOW);
});

/**
 * A `customerId` of 0 leaves the authorization header out, which is how the 401 row is reached. A
 * `body`, even an empty object, turns the request into a POST.
 */
const call = async (path: string, customerId = 1001, body?: object) => {
  const request = new Request(`http://sandbox${path}`, {
    headers: customerId ? { authorization: tokenFor(customerId) } : {},
    ...(body && { method: 'POST', body: JSON.stringify(body) }),
  });
  const reply = await answer(sandbox, request, 'http://sandbox');
  return { status: reply.status, ...(await reply.json()) };
};

type Card = { id: number; is_ltl?: boolean; [field: string]: unknown };

/** Follows the next-page texts to their end. */
const cards = async (query: string, customerId?: number) => {
  const all: Card[] = [];
  // `next_page` is a whole query text such as `?page=2&per_page=5&...`, so it goes straight behind
  // the path; null ends the loop.
  for (let next = `?per_page=5&include[]=payment&${query}`; next; ) {
    const { data, pagination } = await call(CARDS + next, customerId);
    all.push(...data);
    next = pagination.next_page;
    // Only after the last page can the cards be counted against the total, which shows a card lost
    // or repeated at a page border.
    if (!next) expect(all).toHaveLength(pagination.total_count);
  }
  return all;
};
const ids = async (query: string) => (await cards(query)).map(({ id }) => id);

// `5-Mei-24` fails because month names are read in English, `booking_type` because it is not among
// the texts to search, and the batch because customer 1002 has no booking in it.
test.each<[number, string, number?]>([
  [401, `${CARDS}?scope=upcoming`, 0],
  [422, `${CARDS}?scope=upcoming_inbound`],
  [422, `${CARDS}?scope=upcoming&from_time=5-Mei-24&to_time=6-Mei-24`],
  [422, `${CARDS}?scope=upcoming&filter_option=booking_type&filter_key=ftl`],
  [422, `${CARDS}?scope=upcoming&company_ids[][]=501`, 1002],
  [403, `${CORE}/customers/recent_bookings?company_ids[]=501`],
  [422, `${CORE}/customers/me/bookings?batch_booking_status_v2=totalBookings`],
  [404, `${CORE}/batches/${seededBatchId()}`, 1002],
])('%i for %s', async (status, path, customerId = 1001) => {
  expect((await call(path, customerId)).status).toBe(status);
});

test('each tab has more than a page, and a cancelled booking moves to the past', async () => {
  const id = seededId('accepted');
  expect((await ids('scope=favorited')).length).toBeGreaterThan(5);
  expect(await ids('scope=upcoming')).toEqual(expect.arrayContaining([id, seededId('toReview')]));
  step(sandbox, id, 'cancel');
  expect(await ids('scope=upcoming')).not.toContain(id);
  // The cancellation is the latest change in this sandbox, so the newest change first puts this
  // booking at the head.
  expect((await ids('scope=completed&sort_by=updated_at&sort_dir=desc'))[0]).toBe(id);
});

test('inbound cards name the stops of the reader, and companies have lists of their own', async () => {
  const inbound = await cards('scope=upcoming&booking_type=inbound');
  expect(inbound.map((card) => card.recipient_dropoffs)).toEqual([[2], [], [2]]);
  expect(await ids('scope=completed')).toContain(seededId('inboundDelivered'));
  const owners = async (query: string) =>
    new Set((await cards(`scope=upcoming${query}`, 1002)).map((card) => card.company_id));
  expect(await owners('&company_ids[]=501')).toEqual(new Set([501]));
  expect(await owners('')).toEqual(new Set([null]));
});

test('a search and the pickup days narrow the list', async () => {
  const id = seededId('severalStops');
  expect(await ids(`scope=upcoming&filter_option=job_order_number&filter_key=po-${id}`)).toEqual([
    id,
  ]);
  // The clock stands at 5 March and both ends count, so giving 6 March twice asks for exactly one
  // day.
  const tomorrow = await ids('scope=upcoming&from_time=6-Mar-24&to_time=6-Mar-24');
  expect(tomorrow).toContain(seededId('longHaul'));
  expect(tomorrow).not.toContain(id);
});

test('shipments stand among the bookings, and are past only when delivered and paid', async () => {
  const shipments = async (scope: string) =>
    new Map(
      (await cards(`scope=${scope}&booking_type=lcl`)).map((one) => [one.lcl_booking_id, one]),
    );
  const [ongoing, past] = [await shipments('upcoming'), await shipments('completed')];
  expect([...past.keys()].sort()).toEqual([
    seededShipment('delivered'),
    seededShipment('canceled'),
  ]);
  expect(ongoing.get(seededShipment('portUnpaid'))).toMatchObject({ id: null, is_pay_now: true });
  expect(ongoing.get(seededShipment('awaitingPayment'))?.payment).toBeTruthy();
  const { data } = await call(`${CORE}/customers/recent_bookings`);
  // Three is the most shipments that the recent list takes, however many are ongoing.
  expect(data.filter((one: Card) => one.lcl_booking_id)).toHaveLength(3);
});

test('the bench gets 200 ongoing cards, of which 20 count down', async () => {
  await call('/control/customers/1001/cards', 0, {});
  const shown = (await cards('scope=upcoming')).filter((card) => !card.is_ltl);
  // `created` stands without quotes so that it also finds `virtual_account_created`, while the
  // quoted `"presigned"` must be a whole value.
  const isDue = ({ payment, need_confirmation, lcl_booking_id }: Card) =>
    need_confirmation || (!lcl_booking_id && /created|"presigned"/.test(JSON.stringify(payment)));
  expect([shown.length, shown.filter(isDue).length]).toEqual([200, 20]);
});
