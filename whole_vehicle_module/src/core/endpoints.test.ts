/*
 * Calls each address builder with path characters as ids and expects them encoded.
 */
import { API_URL } from './endpoints';

test('no id leads a request to another address', () => {
  for (const address of Object.values(API_URL)) {
    if (typeof address !== 'function') continue;
    expect(address('../me?', '../me?')).toBe(address('X', 'X').replace(/X/g, '..%2Fme%3F'));
  }
});
