/*
 * Checks how much of a booking survives when parts of it can't be read. Most oddities cost just
 * the odd field, an unreadable amount reduces the card to its names, and a value without a usable
 * id gives no card.
 */
import { bookingCard } from './cardRecord';

beforeEach(() => jest.spyOn(console, 'warn').mockImplementation());
afterEach(() => jest.restoreAllMocks());

const card = {
  id: 7,
  company_id: 5,
  status: 'locating_driver',
  locations: [{ name: 'Shop', signature_updated_at: 0 }, { name: 'Market' }],
  payment: { status: 'presigned', amount: '25000.0', expired_at: '1780000000' },
};

test.each<[string, object, object]>([
  ['amounts and times as texts', {}, { payment: { amount: 25_000, expired_at: 1_780_000_000 } }],
  [
    'wrapped stops, one of them empty',
    { locations: { data: [null, {}] } },
    { locations: [{}, {}] },
  ],
  [
    'a driver of another form',
    { driver: { id: { a: 1 }, name: 'Budi' } },
    { driver: { name: 'Budi' } },
  ],
  [
    'half an estimate',
    { tally_info: { tally_enabled: true, current_estimate_values: ['soon'] } },
    { tally_info: { tally_enabled: true } },
  ],
  [
    'times that are none',
    { pickup_time: 'soon', locations: [{ name: 'Shop', signature_updated_at: {} }] },
    { locations: [{ name: 'Shop' }] },
  ],
])('%s: the card tells the rest', (_, given, read) => {
  // The status proves that the whole card was read, since the reduced one has none.
  expect(bookingCard({ ...card, ...given }, 'card')).toMatchObject({
    status: card.status,
    ...read,
  });
});

test.each([
  { payment: { ...card.payment, amount: '25.000' } },
  { remaining_payment: { value: 25_000 } },
])('with %j the card only names its booking', (given) => {
  // `toEqual` also demands that status, payment and signature times are gone.
  const named = { id: 7, company_id: 5, locations: [{ name: 'Shop' }, { name: 'Market' }] };
  expect(bookingCard({ ...card, ...given }, 'card')).toEqual(named);
});

// Without a readable id the reduced card fails as well.
test.each([7, ['approved'], { id: {} }])('%j is no card', (given) => {
  expect(bookingCard(given, 'card')).toBeUndefined();
});
