/*
 * Checks how the answers for a precise and a coarse location become one, with the native library
 * mocked.
 */
import { checkPermission } from './permissions';

const mockCheckMultiple = jest.fn();
jest.mock('react-native-permissions', () => ({
  // The wrapper reads the mock only when called, because Jest hoists `jest.mock` above the
  // constant.
  checkMultiple: (...names: unknown[]) => mockCheckMultiple(...names),
}));

test.each([
  ['denied', 'granted', 'granted'],
  ['blocked', 'denied', 'denied'],
  ['unavailable', 'blocked', 'blocked'],
  ['unavailable', 'unavailable', 'unavailable'],
])('a precise location %s and a coarse one %s: %s', async (precise, coarse, expected) => {
  mockCheckMultiple.mockResolvedValue({ precise, coarse });
  expect(await checkPermission('location')).toBe(expected);
});
