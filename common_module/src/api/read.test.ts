/*
 * Runs one sample record through `answer`, as the end of a call would. The three tables follow the
 * three outcomes: a value is turned into its type's form, an unreadable `needed` field fails the
 * call, and another unreadable field is dropped while the rest stays. `read` reports a message
 * once per run, and the console spy is not cleared here, so the rows share state.
 */
import { amount, answer, code, flag, id, list, position, record, text, time } from './read';
import { unreadableAnswer } from './replies';

const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});

const bill = record({
  id,
  status: code(),
  total: amount,
  paid_at: time,
  is_paid: flag,
  account: record({ id }),
  shop: record(position),
  note: text,
  stops: list(record({ fee: amount })),
});
const read = answer('bill', record({ object: bill }));
const readBill = (object: object) => read({ object })?.object;

// 1_780_000_000_999 is above 1e11, so it is divided by 1000 and floored; the half second of
// 20:26:40.500 goes the same way. 03:26:40 at +0700 is 20:26:40 UTC of the day before.
test.each<[string, object, object]>([
  [
    'a number written as text',
    { total: '195000.0', stops: [{ fee: '5' }] },
    { total: 195_000, stops: [{ fee: 5 }] },
  ],
  ['less than one', { total: '0.500' }, { total: 0.5 }],
  ['milliseconds', { paid_at: 1_780_000_000_999 }, { paid_at: 1_780_000_000 }],
  ['an empty text for a time', { paid_at: '' }, { paid_at: null }],
  ['a date', { paid_at: '2026-05-28T20:26:40.500Z' }, { paid_at: 1_780_000_000 }],
  [
    'the date that stands for none',
    { paid_at: '0001-01-01T00:00:00Z' },
    { paid_at: -62_135_596_800 },
  ],
  ['a zone apart', { paid_at: '2026-05-29 03:26:40 +0700' }, { paid_at: 1_780_000_000 }],
  ['a date in UTC', { paid_at: '2026-05-28 20:26:40 UTC' }, { paid_at: 1_780_000_000 }],
  [
    'a date without a zone',
    { paid_at: '2026-05-28 20:26' },
    { paid_at: new Date(2026, 4, 28, 20, 26).getTime() / 1000 },
  ],
  [
    'a position with decimal commas',
    { shop: { latitude: '-6,2', longitude: ' 180 ' } },
    { shop: { latitude: -6.2, longitude: 180 } },
  ],
  ['an empty record as a list', { account: [] }, { account: {} }],
  ['an empty list as a record', { stops: {} }, { stops: [] }],
  ['a flag as text', { is_paid: 'false' }, { is_paid: false }],
  ['a flag as a digit', { is_paid: 1 }, { is_paid: true }],
  ['a number for a word', { note: 12 }, { note: '12' }],
  ['words that are no text', { note: { en: 'Hi' }, total: 1 }, { total: 1 }],
  [
    'null, nothing and unknown fields',
    { total: '', paid_at: null, note: '', stops: [null, { fee: 1 }], later: { a: 1 } },
    { total: null, paid_at: null, note: '', stops: [{ fee: 1 }], later: { a: 1 } },
  ],
])('%s: read as what it says', (_, given, expected) => {
  // `toEqual` takes an undefined field for a missing one, as with the `note` that `shown` gave up.
  expect(readBill(given)).toEqual(expected);
});

// A `NeededFault` passes through both records untouched, and only `answer` reports it. 90.1 is
// just past a latitude's limit of 90.
test.each<[object, string]>([
  [{ total: { value: 1 } }, 'bill.object.total came as object'],
  [{ total: '98.000' }, 'bill.object.total came as string'],
  [{ shop: { latitude: 90.1 } }, 'bill.object.shop.latitude came as number'],
])('%j fails the call, and is reported without its value', (given, report) => {
  expect(() => readBill(given)).toThrow(expect.objectContaining(unreadableAnswer()));
  expect(warn).toHaveBeenLastCalledWith('Unreadable answer:', report);
});

// Both `paid_at` rows give the same message, which is printed once. The second passes because the
// first's is still the last call, so the two must stay neighbours.
test.each<[object, string]>([
  [{ paid_at: 'soon' }, 'bill.object.paid_at came as string'],
  [{ paid_at: '2026-13-28T20:26:40Z' }, 'bill.object.paid_at came as string'],
  [{ status: true }, 'bill.object.status came as boolean'],
  [{ id: [1] }, 'bill.object.id came as list'],
  [{ account: 'none' }, 'bill.object.account came as string'],
  [{ stops: [{ fee: 1 }, 2] }, 'bill.object.stops came as number'],
])('%j costs that field alone, and is reported without its value', (odd, report) => {
  expect(readBill({ total: 5, ...odd })).toEqual({ total: 5 });
  expect(warn).toHaveBeenLastCalledWith('Unreadable answer:', report);
});
