/*
 * Reads the wallet's part of the store for the screens and operations, together with a few
 * settings and the kind of user. The small selectors build on one another, from the slice down to
 * a single field, so a change of the state's shape is mostly met here. Several give a plain
 * default where no wallet is selected.
 */
import { checkBpUser } from '@common/state/business';
import type { RootState } from '@common/state/types';
import type { Reason } from '../constants';
import type { CreditInfo } from './answers';

const own = ({ general }: RootState) => general.wallet;

export const selectWallets = (state: RootState) => own(state).listWallets;
/**
 * The flag is absent until the first load starts, which counts as not failed.
 */
export const selectHasListFailed = (state: RootState) => Boolean(own(state).hasListFailed);
export const selectWallet = (state: RootState) => own(state).selectedWallet;
/**
 * Stays undefined without a wallet, so that an unknown balance is not taken for 0. Currency and
 * country code become empty texts instead.
 */
export const selectBalance = (state: RootState) => selectWallet(state)?.amount;
export const selectCurrency = (state: RootState) => selectWallet(state)?.currency ?? '';
export const selectCountryCode = (state: RootState) => selectWallet(state)?.countryCode ?? '';

export const selectReasonType = (state: RootState) => own(state).reasonType;
export const selectList = (state: RootState, reason: Reason) => own(state).transactions[reason];
export const selectFilter = (state: RootState, reason: Reason) => selectList(state, reason).filter;
export const selectIsFilterOpen = (state: RootState) => own(state).transactions.isOpenFilter;

export const selectDetail = (state: RootState) => own(state).walletDetail;
export const selectSettlementsAmount = (state: RootState) => selectDetail(state).settlementsAmount;
export const selectTopup = (state: RootState) => selectDetail(state).topup;
/**
 * Holds either a success or a failure, as the reducers replace the whole value; undefined means
 * there is no result to show.
 */
export const selectTopupResult = (state: RootState) =>
  selectDetail(state).topupResult.topupResultValue;
export const selectAddFundPopup = (state: RootState) => own(state).popups.addFund;
export const selectIsTopupOpen = (state: RootState) => own(state).popups.onlineTopup.visible;
export const selectIsBankPopupOpen = (state: RootState) => selectDetail(state).openDirectBankPopup;

/**
 * The cast tells only the compiler what the common settings hold; nothing is checked at run time.
 */
export const selectCreditInfo = ({ setting }: RootState) =>
  setting.creditInfo as CreditInfo | undefined;

/**
 * Needs both the server's permission and a business user; either alone gives false.
 */
export const selectIsPostPayment = ({ user, setting }: RootState) =>
  Boolean(setting.serverConfig.allow_post_payment) && checkBpUser(user);

/**
 * False without a selected wallet. Other customers may then add funds whatever the setting says,
 * while a business user also needs allow_add_funds_for_bp.
 */
export const selectMayAddFunds = (state: RootState) =>
  selectWallet(state) !== undefined &&
  (!checkBpUser(state.user) || Boolean(state.setting.serverConfig.allow_add_funds_for_bp));

export const selectHasOwnChat = ({ setting }: RootState) =>
  Boolean(setting.serverConfig.show_customer_faqs);
