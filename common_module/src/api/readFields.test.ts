/*
 * Checks that `readFields` leaves out what has the wrong form, works on copies, and hands a sound
 * value back as the same object. Forms are looked up by field name and owner, so the names in the
 * rows matter. The rows of the first table also go through `convertJSON` as text and must come out
 * alike.
 */
import { convertJSON } from '@common/utils/convertJSON';
import { readCount, readFields } from './readFields';

beforeEach(() => jest.spyOn(console, 'warn').mockImplementation(() => {}));
afterEach(() => jest.restoreAllMocks());

// 'text' holds no digit and is dropped as a number, while '4.5' becomes 4.5. In
// `recipient_dropoffs` null and 'x' are filtered out, leaving [2, 3]; under `locations` a null
// becomes {} instead, so that later stops keep their index.
test.each<[string, object, object]>([
  ['a text', { name: { a: 1 }, note: true, recipient_phone: 62815 }, { recipient_phone: '62815' }],
  ['an address', { address: { a: 1 }, phone: 62815 }, { phone: '62815' }],
  ['a number', { lat: 'text', lng: ['a'], fees: true, rating: '4.5' }, { rating: 4.5 }],
  [
    'a stop without a signature, and the positions of the own stops',
    { signature_updated_at: '0', recipient_dropoffs: ['2', null, 'x', 3] },
    { signature_updated_at: 0, recipient_dropoffs: [2, 3] },
  ],
  ['an id', { id: { a: 1 }, booking_id: 7, driver_id: 'd7' }, { booking_id: 7, driver_id: 'd7' }],
  ['a list', { footnotes: 'text', pricings: { a: 1 }, locations: { a: 1 }, types: 7 }, {}],
  [
    'the items of a list',
    { vehicle_types: [null, 7, { id: 1, name: ['a'] }], types: ['route', null, { a: 1 }] },
    { vehicle_types: [{ id: 1 }], types: ['route'] },
  ],
  [
    'a list under data, and a stop, which keeps its place',
    { locations: { data: [null, { id: 1 }] }, extra_requirements: { data: 7, total: 1 } },
    { locations: { data: [{}, { id: 1 }] }, extra_requirements: { total: 1 } },
  ],
  [
    'records under keys that are data',
    { dynamic_texts: { title: { text: ['a'] }, name: { text: 'Hello' } } },
    { dynamic_texts: { title: {}, name: { text: 'Hello' } } },
  ],
])('the wrong form of %s is left out, at any depth', (_, given, read) => {
  // The text taken beforehand would show a change to the input. `toStrictEqual` also tells a
  // deleted field from one left undefined.
  const reply = { data: [{ booking: given }] };
  const before = JSON.stringify(reply);
  expect(readFields(reply)).toStrictEqual({ data: [{ booking: read }] });
  expect(JSON.stringify(reply)).toBe(before);
  expect(convertJSON(JSON.stringify(given))).toStrictEqual(read);
});

// `toBe` holds because `readEach` copies a record only at its first changed field, and `listOf`
// returns the given list if no item differs.
test.each<[string, unknown]>([
  ['null fields', { name: null, locations: null, latitude: null }],
  ['what an unknown field holds', { later_feature: { name: { en: 'New' }, items: 3 } }],
  ['an address that is a record', { data: { address: { pickup: { address: 'Road' } } } }],
  ['decimals with a comma', { latitude: '-6,2', total_fees: '12,50' }],
  ['ways to pay as a list', { payment_method_for_non_bp: ['cash'] }],
  ['a signed request', { requestBody: { name: 7 }, body: [{ amount: { value: 1 } }] }],
  ['a failure in an answer', { error: { code: 1 } }],
  ['JSON text in the place of a list', { address_components: '[{"long_name":"Road"}]' }],
  ['the one popup of a reimbursement', { custom_reimbursements: [{ popups: { title: 'Toll' } }] }],
  ['the gaps of a list that is read by position', [null, { key: 'a', value: 'b' }]],
  ['the services of a cargo item, which are bare ids', { items: [{ additionalServices: [7] }] }],
])('%s: passed on as the same object', (_, value) => expect(readFields(value)).toBe(value));

test('a count is a number or its digits', () => {
  expect([3, '0', '12'].map(readCount)).toEqual([3, 0, 12]);
  // `String([1])` is '1' and would pass as digits; the check of the type turns it away first.
  // `Number` would make 0 of '' and null.
  for (const none of ['', 'text', true, null, [1], { a: 1 }])
    expect(readCount(none)).toBeUndefined();
});
