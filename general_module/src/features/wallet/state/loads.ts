/*
 * Loads the wallets, the bank transfer details, the pages of transactions and the top-up terms.
 * Each load is an operation named in the slice, whose reducers follow its pending, fulfilled and
 * rejected actions. Loads read the account, filter and next page from the store when they start,
 * so callers pass little. The bank details are the exception in where they go: they are dispatched
 * into the common settings.
 */
import { setCreditInfo } from '@common/state/actions';
import { checkBpUser, selectAccount } from '@common/state/business';
import type { ApiError, AppThunk, RootState } from '@common/state/types';
import { createOperation } from '@general/core/operation';
import type { TransactionsRequest, TransactionsResult } from '../types';
import type { TopupSetting } from './answers';
import {
  type Account,
  firstPageQuery,
  getCreditBalanceAPI,
  getListWalletsAPI,
  getLoadTransactionAPI,
  getTopupSettingAPI,
} from './api';
import { selectList, selectWallet } from './selectors';
import { OPERATION } from './slice';

/**
 * A business user is asked for by the company's id, which may be missing; anyone else by their
 * own.
 */
const accountOf = ({ user }: RootState): Account =>
  checkBpUser(user)
    ? { account_type: 'company', id: user.company?.id }
    : { account_type: 'customer', id: user.id };

export const getListWallets = createOperation(OPERATION.LIST_WALLETS, async (_, { getState }) => {
  const account = accountOf(getState());
  // Without an id the operation fails before any request is sent, and the list shows its retry.
  if (!account.id) throw { message: 'Nobody is signed in' } satisfies ApiError;
  return getListWalletsAPI({ ...account, country_code: getState().user.country_code });
});

export const getCreditBalance = createOperation(
  OPERATION.CREDIT_BALANCE,
  async (_, { getState, dispatch }) => {
    // Kept to compare after the wait: if the account has changed by then, its details must not be
    // shown to the next one.
    const account = selectAccount(getState());
    const reply = await getCreditBalanceAPI(getState().setting.currentAreaId);
    if (reply?.object && selectAccount(getState()) === account) {
      dispatch(setCreditInfo(reply.object));
    }
  },
);

/** Loads what the wallet shows for the present account. */
export const openWallet: AppThunk = (dispatch) => {
  // Nobody may pay into the virtual account of whoever was here before.
  dispatch(setCreditInfo(undefined));
  dispatch(getListWallets());
  dispatch(getCreditBalance());
};

export const getLoadTransaction = createOperation<
  TransactionsResult | undefined,
  TransactionsRequest
>(
  OPERATION.LOAD_TRANSACTION,
  async ({ reason, isRefresh = false, isLoading = false }, { getState }) => {
    const state = getState();
    const { filter, nextPage } = selectList(state, reason);
    // Either flag asks for page 1 under the present filter. With neither, the query kept from the
    // last reply is used.
    const isResetData = isRefresh || isLoading;
    const suffix = isResetData
      ? firstPageQuery(selectWallet(state), accountOf(state), reason, filter)
      : nextPage;
    // No further page: the operation succeeds with no payload, which ends the list's wait and
    // leaves its rows alone.
    if (!suffix) return;
    const reply = await getLoadTransactionAPI(suffix);
    return { ...reply, isResetData, isBpUser: checkBpUser(state.user), reason, isLoading };
  },
  // A first page overtakes what is on its way; a further one waits for its turn.
  ({ reason, isRefresh, isLoading }, state) =>
    Boolean(isRefresh || isLoading) || !selectList(state, reason).requestId,
);

export const getTopupSetting = createOperation<TopupSetting, { country_code: string }>(
  OPERATION.TOPUP_SETTING,
  async (query) => (await getTopupSettingAPI(query)) ?? {},
);
