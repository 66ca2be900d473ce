import { AppFlyerUtils } from '@common/analytics/appsflyer';
import { isSafeForCards } from '@common/api/addresses';
import { createUuid } from '@common/platform/uuid';
import { creditReported } from '@common/state/actions';
import { selectCompanyId } from '@common/state/business';
import type { ApiError, AppThunk, RootState } from '@common/state/types';
import { GeneralTracking } from '@general/core/analytics';
import { whileLoading } from '@general/core/loadingLayer';
import { COMMON_STACK } from '@general/core/navigation';
import { createOperation } from '@general/core/operation';
import { amountError, getFullAmount } from '../addFunds/amount';
import { REASON } from '../constants';
import type { WalletNavigation } from '../types';
import type { PresignReply, StatusReply, WalletEventRecord } from './answers';
import {
  deleteFirebaseWalletValueAPI,
  getTransactionStatusAPI,
  type Payer,
  postPaymentPresignAPI,
} from './api';
import { getCreditBalance, getLoadTransaction, getTopupSetting } from './loads';
import { showFailure } from './operation';
import {
  selectAttemptedValue,
  selectCountryCode,
  selectCreditInfo,
  selectCurrency,
  selectDetail,
  selectIsTopupOpen,
  selectTopup,
  selectTopupResult,
} from './selectors';
import {
  closeOnlineTopupPopup,
  OPERATION,
  openAddFundPopup,
  openOnlineTopupPopup,
  paymentFailed,
  presignEnded,
  setOpenTopupResultPopupValue,
  setTopUpValue,
  setTopupErrorInput,
  setTopupUUID,
} from './slice';

const PAID = '00';

const gatewayCountry = (state: RootState) => selectCountryCode(state).toLowerCase();

const payerOf = (state: RootState): Payer => ({
  customerId: String(state.user.id ?? ''),
  companyId: selectCompanyId(state)?.toString(),
});

/** Asks for the country's terms, and then offers the ways to pay. */
export const startAddingFunds =
  (country_code: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { id, company } = getState().user;
    GeneralTracking.trackWalletDetailClickAddFund(id);
    AppFlyerUtils.trackFundsPress({ customer_id: id, company_id: company?.id ?? undefined });
    // A bank transfer needs it, and the wallet's own request may have failed.
    if (!selectCreditInfo(getState())) dispatch(getCreditBalance());
    const outcome = await whileLoading(dispatch, () => dispatch(getTopupSetting({ country_code })));
    if (selectDetail(getState()).settingRequestId !== outcome.meta.requestId) return;
    if (getTopupSetting.rejected.match(outcome)) return showFailure(dispatch, outcome.payload);
    const enableTopupPaymentGateway = Boolean(outcome.payload.enable_topup_payment_gateway);
    dispatch(openAddFundPopup({ enableTopupPaymentGateway }));
  };

type PresignRequest = Payer & { navigation: WalletNavigation; amount: number };

export const getPaymentPresign = createOperation<PresignReply | undefined, PresignRequest>(
  OPERATION.PAYMENT_PRESIGN,
  async ({ navigation, ...order }, tools) => {
    const { dispatch, getState } = tools;
    const transactionId = createUuid();
    dispatch(setTopupUUID(transactionId));
    const isAwaited = () => {
      const { attempt, topup } = selectDetail(getState());
      return topup.topUpUUID === transactionId && attempt?.step === 'presigning';
    };
    // The chooser would empty the amount: the customer gets the sheet back as she left it.
    const giveBack = (failure?: ApiError) => {
      dispatch(openOnlineTopupPopup());
      showFailure(dispatch, failure);
    };

    try {
      const reply = await whileLoading(dispatch, () =>
        postPaymentPresignAPI(gatewayCountry(getState()), transactionId, order),
      );
      if (isAwaited() && isSafeForCards(reply?.host)) {
        dispatch(setOpenTopupResultPopupValue());
        navigation.push(COMMON_STACK.WALLET_DETAIL_WEBVIEW_SCREEN, { uri: reply.host });
      } else if (isAwaited()) {
        giveBack();
      }
      AppFlyerUtils.trackFundsConfirm({
        customer_id: order.customerId,
        company_id: order.companyId,
      });
      return reply;
    } catch (failure) {
      if (isAwaited()) giveBack(failure as ApiError);
      throw failure;
    } finally {
      if (isAwaited()) dispatch(presignEnded());
    }
  },
  (_, state) => selectDetail(state).attempt?.step !== 'presigning',
);

/** Pays what the button shows, if the amount is allowed. */
export const payTopup =
  (navigation: WalletNavigation): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    if (!selectIsTopupOpen(state)) return;
    const topup = selectTopup(state);
    const error = amountError(topup, selectCurrency(state));
    if (error) {
      dispatch(setTopupErrorInput(error));
      return;
    }
    dispatch(closeOnlineTopupPopup());
    // Unlike a retry, this names the company also when its id is 0.
    const payer = { ...payerOf(state), companyId: state.user.company?.id?.toString() };
    dispatch(getPaymentPresign({ navigation, ...payer, amount: getFullAmount(topup) }));
  };

/** Pays anew what has just failed, whatever has been typed since. */
export const retryTopup =
  (navigation: WalletNavigation): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    if (!selectTopupResult(state)?.fail) return;
    const amount = selectDetail(state).attempt?.amount ?? getFullAmount(selectTopup(state));
    dispatch(setOpenTopupResultPopupValue());
    dispatch(closeOnlineTopupPopup());
    dispatch(setTopUpValue(selectAttemptedValue(state)));
    dispatch(getPaymentPresign({ navigation, ...payerOf(state), amount }));
  };

/** Tells only of failure: success comes as the realtime event, once the funds are credited. */
export const getTransactionStatus = createOperation<
  StatusReply | undefined,
  { customerId: string; goBack: () => void }
>(OPERATION.TRANSACTION_STATUS, async ({ customerId, goBack }, { dispatch, getState }) => {
  const state = getState();
  const { topUpUUID } = selectTopup(state);
  const reply = await getTransactionStatusAPI(gatewayCountry(state), customerId, topUpUUID);
  const details = reply?.transactionDetail?.paymentResultDetails;
  if (!details?.code) throw { message: 'The reply tells no result' } satisfies ApiError;

  // The customer may leave before the event comes.
  if (details.code === PAID) dispatch(creditReported());
  const { topup, attempt } = selectDetail(getState());
  const isAwaited = topup.topUpUUID === topUpUUID && attempt?.step !== 'settled';
  if (details.code !== PAID && isAwaited) {
    GeneralTracking.trackWalletAddFundFail(
      Number(customerId),
      topUpUUID,
      selectAttemptedValue(state),
      selectCurrency(state),
    );
    goBack();
    dispatch(paymentFailed(details));
  }
  return reply;
});

export const deleteFirebaseWalletValue = createOperation<unknown, Payer>(
  OPERATION.DELETE_WALLET_VALUE,
  ({ customerId, companyId }, { dispatch }) =>
    whileLoading(dispatch, () =>
      deleteFirebaseWalletValueAPI(companyId ? `company/${companyId}` : `customers/${customerId}`),
    ),
);

/** Shows the event, and has it removed so that it is shown once. */
export const fundsAdded =
  (event: WalletEventRecord): AppThunk =>
  (dispatch, getState) => {
    dispatch(setOpenTopupResultPopupValue(event));
    dispatch(creditReported());
    dispatch(getLoadTransaction({ isRefresh: true, reason: REASON.CREDITS }));
    dispatch(getLoadTransaction({ isRefresh: true, reason: REASON.SETTLEMENTS }));
    GeneralTracking.trackWalletAddFundConfirm(getState().user.id, event.amount);
    dispatch(deleteFirebaseWalletValue(payerOf(getState())));
  };
