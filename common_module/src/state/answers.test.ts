/*
 * Feeds malformed replies to the settings, header and customer readers. Settings and headers lose
 * only the unreadable parts, while a customer is refused altogether when her own id or her
 * company's can't be read. `toEqual` treats an undefined field like an absent one, so the expected
 * objects simply leave out what was dropped.
 */
import { answer } from '@common/api/read';
import { customer, readHeader, readSettings } from './answers';

beforeEach(() => jest.spyOn(console, 'warn').mockImplementation());

// Readable values are converted, as "15" becomes 15 and the note 7 becomes "7". A joined company
// without a readable id goes as a whole, and an unknown key such as `later_feature` passes through
// untouched.
test('of the settings, only what can’t be read is left out', () => {
  expect(
    readSettings({
      turn_on_front_page: 'false',
      update_booking_interval: { seconds: 7 },
      customer_number_dropping_of_destination: '15',
      enabled_ewallet: ['individual', null, { kind: 'business' }],
      joined_companies: [null, 'text', { id: 12, default_note: 7 }, { id: {} }],
      dynamic_texts: { show_map: { text: 'Map' }, platform_fee: 'text', optimize_route: null },
      cs_working_hours: 'always',
      front_page: {
        main_services: { show: true, body: [null, { title: { en: 'Book' }, data_type: 'FTL' }] },
        what_new: 'text',
      },
      later_feature: { a: 1 },
    }),
  ).toEqual({
    turn_on_front_page: false,
    customer_number_dropping_of_destination: 15,
    enabled_ewallet: ['individual'],
    joined_companies: [{ id: 12, default_note: '7' }],
    dynamic_texts: { show_map: { text: 'Map' } },
    front_page: { main_services: { show: true, body: [{ data_type: 'FTL' }] } },
    later_feature: { a: 1 },
  });
  expect([readSettings('<html>'), readHeader({ 'Accept-Language': { code: 'th' } })]).toEqual([
    undefined,
    {},
  ]);
});

const read = answer('customer', customer);
/**
 * The smallest sound customer; each case spreads its odd fields over it, so the rest must survive.
 */
const told = { id: 5, company: { id: 12 } };

// An array in place of the company is no record and gives null. The wrapped memberships are
// unwrapped, and of three only the one with id 12 stays.
test.each<[string, object, object]>([
  [
    'a picture, a name or a phone',
    { photo_url: {}, name: ['a'], phone: 62815 },
    { phone: '62815' },
  ],
  ['no company', { company: [] }, { company: null }],
  [
    'memberships',
    { employs: { values: [null, { company: { id: {} } }, { company: { id: 12 } }] } },
    { employs: [{ company: { id: 12 } }] },
  ],
])('a customer signs in whatever the form of %s', (_, odd, expected) => {
  expect(read({ ...told, ...odd })).toEqual({ ...told, ...expected });
});

// A company that is a record but has an unreadable id throws, unlike the empty array above. Turned
// into text, `[12]` would pass for company 12.
test.each([{ id: { a: 1 } }, { company: { id: [12] } }])(
  'nobody is taken for somebody else: %j',
  (odd) => expect(() => read({ ...told, ...odd })).toThrow(),
);
