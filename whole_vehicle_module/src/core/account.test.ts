/*
 * Checks that a missing company and a company id of null, 0 or '0' all mean a private customer,
 * whose account differs from the one for company 12.
 */
import type { UserInfo } from '@common/state/types';
import { getAccountType, isSameAccount } from './account';

test.each<UserInfo>([
  { id: 1, company: null },
  { id: 1, company: { id: null } },
  { id: 1, company: { id: 0 } },
  { id: '1', company: { id: '0' } },
])('%j is one and the same private customer', (user) => {
  expect(getAccountType(user)).toBe('nonbp');
  expect(isSameAccount({ user }, { user: { id: 1 } })).toBe(true);
  expect(isSameAccount({ user }, { user: { id: 1, company: { id: 12 } } })).toBe(false);
});
