import type { AppThunk, Id } from '@common/state/types';
import { getCompanyId } from '@vehicle/core/account';
import { decodeJWT } from './token';

/** On a mismatch, `userId` is the account that the host has to switch to. */
export type TokenMatch = { isMatch: boolean; userId?: Id };

/** Whether the booking would be billed to the account on screen. What can't be read matches. */
export const matchTokenToUserThunk: AppThunk<Promise<TokenMatch>> = async (_dispatch, getState) => {
  const state = getState();
  const { id } = state.user;
  const claims = id ? decodeJWT() : null;
  if (!id || !claims) return { isMatch: true };

  const companyId = getCompanyId(state);
  const isMatch = String(claims.company_id || 0) === String(companyId ?? 0);
  return isMatch ? { isMatch } : { isMatch, userId: companyId ?? id };
};
