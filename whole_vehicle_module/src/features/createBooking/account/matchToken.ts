import { isSameCompany, selectCompanyId } from '@common/state/business';
import type { AppThunk, Id } from '@common/state/types';
import { decodeJWT } from './token';

/** On a mismatch, `userId` is the account that the host has to switch to. */
export type TokenMatch = { isMatch: boolean; userId?: Id };

/** Whether the booking would be billed to the account on screen. What can't be read matches. */
export const matchTokenToUserThunk: AppThunk<Promise<TokenMatch>> = async (_dispatch, getState) => {
  const state = getState();
  const { id } = state.user;
  const claims = id ? decodeJWT() : null;
  if (!id || !claims) return { isMatch: true };

  const companyId = selectCompanyId(state);
  const isMatch = isSameCompany(claims.company_id, companyId);
  return isMatch ? { isMatch } : { isMatch, userId: companyId ?? id };
};
