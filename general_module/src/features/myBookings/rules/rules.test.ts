import { walkStops } from '@common/booking/stopWalk';
import { handleInboundBooking } from './cardViews';
import { getFeeString } from './money';

const done = { arrived_at: 1, signature_updated_at: 1 };

test.each([
  [1234.5, 'Rp', 'Rp 1.235'],
  [-2.5, 'Rp', '-Rp 3'],
  ['x', 'Rp', 'Rp 0'],
  [1e6, '', '1,000,000'],
])('%s in "%s" reads %s', (amount, symbol, text) => {
  expect(getFeeString(amount, symbol)).toBe(text);
});

test('the walk stays between the pickup and the last stop', () => {
  expect(walkStops([{ arrived_at: 1 }, {}, {}])).toEqual({ arrived: true, stop: 0 });
  expect(walkStops([done, done, {}, {}])).toEqual({ arrived: false, stop: 2 });
  expect(walkStops([done, done, done])).toEqual({ arrived: false, stop: 2 });
});

test('a user without phone is not the contact of a pickup without phone', () => {
  const card = { locations: [done, { name: 'A' }, { name: 'B' }], recipient_dropoffs: [2] };
  expect(handleInboundBooking(card, {}).desLocation).toEqual({
    name: 'B',
    time: 'hidden',
    iconLabel: 2,
  });
});
