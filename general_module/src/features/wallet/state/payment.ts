/*
 * Takes a top-up from the first press to its result. The terms are loaded and the popup opened;
 * then the amount is checked, a payment id is made and the payment page is pushed. From there a
 * status request can report a failure, while success is shown by the realtime event. The id in
 * topUpUUID ties these steps together: whatever belongs to an id no longer stored there must not
 * open a page or show a failure.
 */
import { AppFlyerUtils } from '@common/analytics/appsflyer';
import { isSafeForCards } from '@common/api/addresses';
import { createUuid } from '@common/platform/uuid';
import { creditReported } from '@common/state/actions';
import { selectCompanyId } from '@common/state/business';
import { showLoading } from '@common/state/showLoading';
import type { ApiError, AppDispatch, AppThunk, RootState } from '@common/state/types';
import { GeneralTracking } from '@general/core/analytics';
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
import { getLoadTransaction, getTopupSetting } from './loads';
import {
  selectCountryCode,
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
  paymentFailed,
  setOpenTopupResultPopupValue,
  setTopupErrorInput,
  setTopupUUID,
} from './slice';

const PAID = '00';

/** Keeps touches away while the customer waits. */
const whileLoading = <Result>(dispatch: AppDispatch, work: () => Promise<Result>) => {
  // The returned function takes the layer away again, and finally calls it whether the work
  // succeeds or fails.
  const hide = dispatch(showLoading);
  return work().finally(hide);
};

/**
 * Gives the country code in small letters for the gateway's addresses, or an empty text when no
 * wallet is selected.
 */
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
    const outcome = await whileLoading(dispatch, () => dispatch(getTopupSetting({ country_code })));
    // The pending action has stored this request's id. If the customer has left the wallet or
    // pressed again, another value or none is there, and this outcome must not open the popup.
    const isAwaited = selectDetail(getState()).settingRequestId === outcome.meta.requestId;
    if (!isAwaited || !getTopupSetting.fulfilled.match(outcome)) return;
    const enableTopupPaymentGateway = Boolean(outcome.payload.enable_topup_payment_gateway);
    dispatch(openAddFundPopup({ enableTopupPaymentGateway }));
  };

type PresignRequest = Payer & { navigation: WalletNavigation; amount: number };

export const getPaymentPresign = createOperation<PresignReply | undefined, PresignRequest>(
  OPERATION.PAYMENT_PRESIGN,
  async ({ navigation, ...order }, { dispatch, getState }) => {
    const transactionId = createUuid();
    // Stored before the request goes out, so that the reply can be matched to it. A newer payment
    // overwrites the id, and the older reply then opens no page.
    dispatch(setTopupUUID(transactionId));
    const reply = await whileLoading(dispatch, () =>
      postPaymentPresignAPI(gatewayCountry(getState()), transactionId, order),
    );
    // The wallet may have been left, or an earlier payment been credited after all.
    const isAwaited = selectTopup(getState()).topUpUUID === transactionId;
    if (isAwaited && isSafeForCards(reply?.host)) {
      // Clears the result of an earlier payment. Called without an event, the action keeps
      // topUpUUID, which the status request still needs.
      dispatch(setOpenTopupResultPopupValue());
      navigation.push(COMMON_STACK.WALLET_DETAIL_WEBVIEW_SCREEN, { uri: reply.host });
    }
    AppFlyerUtils.trackFundsConfirm({
      customer_id: order.customerId,
      company_id: order.companyId,
    });
    return reply;
  },
);

/** Pays what the button shows, if the amount is allowed. */
export const payTopup =
  (navigation: WalletNavigation): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    // Closing the popup below changes the store at once, so a second quick press ends here and
    // doesn't pay twice.
    if (!selectIsTopupOpen(state)) return;
    const topup = selectTopup(state);
    // An error is shown at the input and the popup stays open; no payment id is made.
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

/** Pays anew what has just failed. */
export const retryTopup =
  (navigation: WalletNavigation): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    // Goes on only while a failure is stored. The next line clears it, so a second press finds
    // none and starts no further payment.
    if (!selectTopupResult(state)?.fail) return;
    dispatch(setOpenTopupResultPopupValue());
    // The failure cleared the payment's id but not the typed value or the terms, so the amount can
    // be worked out again. The new payment gets an id of its own.
    const amount = getFullAmount(selectTopup(state));
    dispatch(getPaymentPresign({ navigation, ...payerOf(state), amount }));
  };

/** Tells only of failure: success comes as the realtime event, once the funds are credited. */
export const getTransactionStatus = createOperation<
  StatusReply | undefined,
  { customerId: string; goBack: () => void }
>(OPERATION.TRANSACTION_STATUS, async ({ customerId, goBack }, { dispatch, getState }) => {
  const state = getState();
  // Read before the wait, since the payment under way may change meanwhile. Without an id there is
  // nothing to ask about.
  const { topUpUUID, topUpValue } = selectTopup(state);
  if (!topUpUUID) return;
  const reply = await getTransactionStatusAPI(gatewayCountry(state), customerId, topUpUUID);
  const details = reply?.transactionDetail?.paymentResultDetails;
  // Without a code neither success nor failure can be told, so the operation is rejected and the
  // stored payment stays as it is.
  if (!details?.code) throw { message: 'The reply tells no result' } satisfies ApiError;

  // The customer may leave before the event comes.
  if (details.code === PAID) dispatch(creditReported());
  // A failure counts no more once its payment has a result, or another one has begun.
  else if (selectTopup(getState()).topUpUUID === topUpUUID) {
    GeneralTracking.trackWalletAddFundFail(
      Number(customerId),
      topUpUUID,
      topUpValue,
      selectCurrency(state),
    );
    goBack();
    // Clears topUpUUID as well. If two status requests run for one payment, the first failure
    // empties the id, the second no longer matches it, and the failure is tracked and shown once.
    dispatch(paymentFailed(details));
  }
  return reply;
});

/**
 * The company goes before the customer: companyId '12' with customerId '34' removes company/12,
 * and without a company it is customers/34.
 */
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
    // Storing the event also empties topUpUUID, so a status reply still on its way can't put a
    // failure over this success.
    dispatch(setOpenTopupResultPopupValue(event));
    dispatch(creditReported());
    // Both lists start again from their first page. The replies also carry the new amounts, which
    // the slice writes into the wallets.
    dispatch(getLoadTransaction({ isRefresh: true, reason: REASON.CREDITS }));
    dispatch(getLoadTransaction({ isRefresh: true, reason: REASON.SETTLEMENTS }));
    GeneralTracking.trackWalletAddFundConfirm(getState().user.id, event.amount);
    dispatch(deleteFirebaseWalletValue(payerOf(getState())));
  };
