/*
 * Checks that a list reply loses only its non-records, that an unreadable one fails, and that the
 * client's own wording gives way to the fallback.
 */
import { failureWords, readList } from './replies';

/**
 * Being async turns a throw of `readList` into the rejection awaited below.
 */
const read = async (reply: unknown) => readList(reply as { data?: unknown });

test('a list keeps its records, and what stands beside it', async () => {
  const reply = { data: [null, { id: 1 }, 7, 'text', [{ id: 2 }]], pagination: { total: 5 } };
  expect(await read(reply)).toEqual({ data: [{ id: 1 }], pagination: { total: 5 } });
  for (const empty of [null, '', {}, { data: null }]) expect(await read(empty)).toEqual(empty);
});

// Each row is an argument list, so `[[1]]` passes the bare list `[1]`.
test.each([['{"data":[{"id":'], [7], [[1]], [{ data: 'text' }], [{ data: { id: 1 } }]])(
  '%j is a failure, not an empty list',
  (reply) => expect(read(reply)).rejects.toEqual({ message: expect.stringContaining('try again') }),
);

test.each([
  ['Stok habis', 'Stok habis'],
  ['', 'Gagal'],
  ['Network Error', 'Gagal'],
  ['timeout exceeded', 'Gagal'],
  ['Unknown API Error', 'Gagal'],
])('of the failure "%s" the customer is told "%s"', (message, told) => {
  expect(failureWords({ message }, 'Gagal')).toBe(told);
});
