import { checkBpUser } from './business';

test.each([
  [undefined, false],
  [{ id: '', company: { id: 1 } }, false],
  [{ id: 5, company: null }, false],
  [{ id: 5, company: {} }, false],
  [{ id: 5, company: { id: '0' } }, false],
  [{ id: 5, company: { id: '12' } }, true],
])('%j books for a company: %s', (user, expected) => {
  expect(checkBpUser(user)).toBe(expected);
});
