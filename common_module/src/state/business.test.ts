/*
 * Checks that a customer books for a company only with both a user id and a company id other than
 * 0, even when that 0 is text.
 */
import { checkBpUser, selectCompanyId } from './business';
import type { UserInfo } from './types';

test.each<[UserInfo | undefined, boolean]>([
  [undefined, false],
  [{ id: '', company: { id: 1 } }, false],
  [{ id: 5, company: null }, false],
  [{ id: 5, company: {} }, false],
  [{ id: 5, company: { id: '0' } }, false],
  [{ id: 5, company: { id: '12' } }, true],
])('%j books for a company: %s', (user, expected) => {
  expect(checkBpUser(user)).toBe(expected);
  // The selector has to agree with the check, and hands back the id in its own form: "12" stays
  // text.
  if (user) expect(selectCompanyId({ user })).toBe(expected ? user.company?.id : undefined);
});
