/*
 * Keeps the wallet's state: the wallets, the selected one, two lists of transactions with their
 * filters, the top-up and the popups. Plain actions come from the screens, and the outcomes of the
 * operations are matched by their names. A load stores its request id when it starts, and its
 * answer counts only while that id is still the stored one. A reset or a newer request therefore
 * makes older answers harmless. The amounts of the wallets are also brought up to date by the
 * pages of transactions.
 */
import { logoutAction } from '@common/state/actions';
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { ALL_TRANSACTIONS, type FilterType, LAST_30_DAYS, REASON, type Reason } from '../constants';
import type {
  TransactionList,
  TransactionsRequest,
  TransactionsResult,
  WalletRecord,
  WalletState,
} from '../types';
import type {
  PaymentResultDetails,
  TopupSetting,
  WalletEventRecord,
  WalletsReply,
} from './answers';

/** The slice knows its operations by name, so that they load with the screens. */
export const OPERATION = {
  LIST_WALLETS: 'GENERAL/GET_LIST_WALLETS',
  CREDIT_BALANCE: 'GENERAL/GET_CREDIT_BALANCE',
  LOAD_TRANSACTION: 'GENERAL/GET_LOAD_TRANSACTION',
  TOPUP_SETTING: 'GENERAL/GET_TOPUP_SETTING',
  PAYMENT_PRESIGN: 'GENERAL/GET_PAYMENT_PRESIGN',
  TRANSACTION_STATUS: 'GENERAL/GET_TRANSACTION_STATUS',
  DELETE_WALLET_VALUE: 'GENERAL/DELETE_FIREBASE_WALLET_VALUE',
} as const;

/**
 * Cases matched by a name carry no types of their own, so the payload and the argument are stated
 * by hand. Keep them in step with the operations in loads.ts.
 */
type Outcome<Payload = unknown, Arg = unknown> = PayloadAction<
  Payload,
  string,
  { requestId: string; arg: Arg }
>;
type PageOutcome = Outcome<TransactionsResult | undefined, TransactionsRequest>;

/**
 * Builds the action's name: LIST_WALLETS with pending gives 'GENERAL/GET_LIST_WALLETS/pending'.
 */
const when = (operation: keyof typeof OPERATION, outcome: 'pending' | 'fulfilled' | 'rejected') =>
  `${OPERATION[operation]}/${outcome}` as string;

const initReasonType: Reason = REASON.CREDITS;

/**
 * Loading from the start, so that a list not yet asked for doesn't pass for an empty one.
 */
const defaultTransactionData: TransactionList = {
  data: [],
  isLoading: true,
  refreshing: false,
  filter: { time: LAST_30_DAYS, category: ALL_TRANSACTIONS },
};

/**
 * Both lists may start from the same object: Immer copies what a reducer changes, so a new filter
 * in one doesn't reach the other or these defaults.
 */
const initTransactionListData: WalletState['transactions'] = {
  credits: defaultTransactionData,
  settlements: defaultTransactionData,
  isOpenFilter: false,
};

/**
 * An empty topUpUUID means that no payment is awaited. The limits and the fee stay 0 until the
 * country's terms arrive.
 */
const initialState: WalletState = {
  walletDetail: {
    topup: {
      topUpValue: '',
      inputErrorText: '',
      chargeAdminstrativeFromEWallet: false,
      topupPreValue: [],
      explainTopupAndAdminstrativeFeeLink: '',
      adminstativeFeeValue: 0,
      maxTopupValue: 0,
      minTopupValue: 0,
      adminstrativeFeeType: 'amount',
      applyAdminstrativeFeeInPopup: false,
      topUpUUID: '',
    },
    topupResult: {},
    openDirectBankPopup: false,
  },
  listWallets: [],
  reasonType: initReasonType,
  transactions: initTransactionListData,
  popups: {
    addFund: { visible: false, enableTopupPaymentGateway: false },
    onlineTopup: { visible: false },
  },
};

/** Ends the wait of the list that has asked. Gives nothing if it waits for another answer by now. */
const endWait = (state: WalletState, { arg, requestId }: PageOutcome['meta']) => {
  const list = state.transactions[arg.reason];
  // With requests A and then B for one list, B's id is stored, so A's answer ends here and B's
  // wait goes on.
  if (list.requestId !== requestId) return;
  // Clearing requestId is what lets the next further page be asked for. The list is returned for
  // the caller to go on changing.
  return Object.assign(list, { isLoading: false, refreshing: false, requestId: undefined });
};

const takeAmounts = (state: WalletState, reply: TransactionsResult) => {
  const amount = reply.credit_amount?.amount ?? 0;
  // The selected wallet and its row in the list are changed separately: even if they began as one
  // object, Immer treats the two places as two copies.
  if (state.selectedWallet) state.selectedWallet.amount = amount;
  for (const wallet of state.listWallets) {
    // Goes by the country in the reply, not by the selected wallet. A reply without credit_amount
    // matches no row, though the selected wallet's amount becomes 0.
    if (wallet.countryCode === reply.credit_amount?.country_code) wallet.amount = amount;
  }
  // One field serves both kinds of customer: the cash-back credit for a business user, the
  // settlements for anyone else.
  const other = reply.isBpUser ? reply.cash_back_credit_amount : reply.settlements_amount;
  state.walletDetail.settlementsAmount = other ?? 0;
};

export const walletSlice = createSlice({
  name: 'GENERAL/WALLET',
  initialState,
  reducers: {
    setSelectedWallet: (state, { payload }: PayloadAction<WalletRecord>) => {
      state.selectedWallet = payload;
    },
    setSelectReasonType: (state, { payload }: PayloadAction<Reason>) => {
      state.reasonType = payload;
    },
    updateTransactionFilter: (
      state,
      { payload }: PayloadAction<{ value: string; type: FilterType; reason: Reason }>,
    ) => {
      // The types are named like the filter's own fields, so 'time' with '2023' for credits sets
      // credits.filter.time. The rows stay until a load is asked for.
      state.transactions[payload.reason].filter[payload.type] = payload.value;
    },
    toggleOpenFilter: (state, { payload }: PayloadAction<boolean>) => {
      state.transactions.isOpenFilter = payload;
    },
    setTopUpValue: ({ walletDetail: { topup } }, { payload }: PayloadAction<string>) => {
      topup.topUpValue = payload;
      // The message was about the old value, so typing takes it away.
      topup.inputErrorText = '';
    },
    setTopupErrorInput: ({ walletDetail }, { payload }: PayloadAction<string>) => {
      walletDetail.topup.inputErrorText = payload;
    },
    setTopupUUID: ({ walletDetail }, { payload }: PayloadAction<string>) => {
      walletDetail.topup.topUpUUID = payload;
    },
    setOpenTopupResultPopupValue: (
      { walletDetail },
      { payload }: PayloadAction<WalletEventRecord | undefined>,
    ) => {
      // With an event this stores a success; without one it clears whatever result was there.
      walletDetail.topupResult.topupResultValue = payload && { success: payload };
      // What comes of that payment from now on changes nothing.
      if (payload) walletDetail.topup.topUpUUID = '';
    },
    paymentFailed: ({ walletDetail }, { payload }: PayloadAction<PaymentResultDetails>) => {
      walletDetail.topupResult.topupResultValue = { fail: payload };
      walletDetail.topup.topUpUUID = '';
    },
    setOpenDirectBankPopup: ({ walletDetail }, { payload }: PayloadAction<boolean>) => {
      walletDetail.openDirectBankPopup = payload;
    },
    openAddFundPopup: (
      { popups },
      { payload }: PayloadAction<{ enableTopupPaymentGateway: boolean }>,
    ) => {
      popups.addFund = { visible: true, ...payload };
    },
    closeAddFundPopup: ({ popups }) => {
      // Changes visibility alone and keeps the gateway flag until the popup is next opened.
      popups.addFund.visible = false;
    },
    openOnlineTopupPopup: ({ popups, walletDetail }) => {
      popups.onlineTopup.visible = true;
      // A late failure would offer to pay again what is being typed now.
      walletDetail.topup.topUpUUID = '';
    },
    closeOnlineTopupPopup: ({ popups }) => {
      popups.onlineTopup.visible = false;
    },
    // The wallets and the selection stay, so the list is still filled when the customer comes back
    // to it. The lists of transactions lose their request ids, and so their late answers.
    resetWalletDetailState: (state) => {
      state.walletDetail = initialState.walletDetail;
      state.transactions = initTransactionListData;
      state.reasonType = initReasonType;
    },
    // Returning the initial state replaces everything, including the selected wallet, the popups
    // and the id of the awaited list.
    resetListWalletState: () => initialState,
  },
  extraReducers: (builder) =>
    builder
      .addCase(logoutAction, () => initialState)

      .addCase(when('LIST_WALLETS', 'pending'), (state, { meta }: Outcome) => {
        // The latest request wins: the outcome of an earlier one fails the comparison in the two
        // cases below.
        state.listRequestId = meta.requestId;
        state.hasListFailed = false;
      })
      .addCase(when('LIST_WALLETS', 'rejected'), (state, { meta }: Outcome) => {
        if (state.listRequestId !== meta.requestId) return;
        state.hasListFailed = true;
      })
      .addCase(
        when('LIST_WALLETS', 'fulfilled'),
        (state, { meta, payload }: Outcome<WalletsReply | undefined>) => {
          if (state.listRequestId !== meta.requestId) return;
          // Turns the server's fields into the app's own. An amount that couldn't be read becomes
          // undefined and not 0, and a missing code or currency an empty text.
          state.listWallets = (payload?.data ?? []).map((wallet) => ({
            id: wallet.id,
            amount: wallet.amount ?? undefined,
            countryCode: wallet.country_code ?? '',
            currency: wallet.currency ?? '',
          }));
          // A single wallet is shown without a tap on a row, so it has to be selected here.
          if (state.listWallets.length === 1) state.selectedWallet = state.listWallets[0];
        },
      )

      .addCase(when('LOAD_TRANSACTION', 'pending'), (state, { meta }: PageOutcome) => {
        const { reason, isLoading = false, isRefresh = false } = meta.arg;
        const { requestId } = meta;
        // Flags not given become false, so a further page shows neither kind of wait; requestId
        // alone tells that it is on its way. The new id also puts any earlier request for this
        // list out of date.
        const wait = { isLoading, refreshing: isRefresh, hasFailed: false, requestId };
        Object.assign(state.transactions[reason], wait);
      })
      .addCase(when('LOAD_TRANSACTION', 'rejected'), (state, { meta }: PageOutcome) => {
        const list = endWait(state, meta);
        if (!list) return;
        // After a failed refresh or further page the rows and nextPage stay, so the customer keeps
        // what was there and the page can be asked for again.
        list.hasFailed = true;
        // They are another filter's.
        if (meta.arg.isLoading) Object.assign(list, { data: [], nextPage: undefined });
      })
      .addCase(when('LOAD_TRANSACTION', 'fulfilled'), (state, { meta, payload }: PageOutcome) => {
        const list = endWait(state, meta);
        // The wait has ended by now even if there is no payload, as when no further page was left.
        if (!list || !payload) return;
        const rows = payload.data ?? [];
        // A first page replaces the rows and a further one is added to them: 20 rows and then 5
        // make 25, but after a refresh only the new page remains.
        list.data = payload.isResetData ? rows : [...list.data, ...rows];
        // An empty or missing query becomes undefined, at which getLoadTransaction stops without a
        // request.
        list.nextPage = payload.pagination?.next_page || undefined;
        takeAmounts(state, payload);
      })

      .addCase(when('TOPUP_SETTING', 'pending'), ({ walletDetail }, { meta }: Outcome) => {
        // Also read by startAddingFunds, which opens the popup only if its own request is still
        // the stored one.
        walletDetail.settingRequestId = meta.requestId;
        walletDetail.topup.inputErrorText = '';
      })
      .addCase(
        when('TOPUP_SETTING', 'fulfilled'),
        ({ walletDetail }, { meta, payload }: Outcome<TopupSetting>) => {
          if (walletDetail.settingRequestId !== meta.requestId) return;
          // The old values are spread first to keep what the terms don't cover: the typed value,
          // its error text and the payment's id. Terms missing from the reply fall back to the
          // defaults and not to those of an earlier reply.
          walletDetail.topup = {
            ...walletDetail.topup,
            chargeAdminstrativeFromEWallet: Boolean(payload.charge_adminstrative_from_eallet),
            topupPreValue: (payload.topup_pre_value ?? []).map(String),
            explainTopupAndAdminstrativeFeeLink:
              payload.explain_topup_and_adminstrative_fee_link ?? '',
            adminstativeFeeValue: payload.adminstrative_fee_value ?? 0,
            maxTopupValue: payload.max_topup_value ?? 0,
            minTopupValue: payload.min_topup_value ?? 0,
            adminstrativeFeeType: payload.adminstrative_fee_type ?? 'amount',
            applyAdminstrativeFeeInPopup: Boolean(payload.apply_adminstrative_fee_in_topup),
          };
        },
      ),
});

export const {
  setSelectedWallet,
  setSelectReasonType,
  updateTransactionFilter,
  toggleOpenFilter,
  setTopUpValue,
  setTopupErrorInput,
  setTopupUUID,
  setOpenTopupResultPopupValue,
  paymentFailed,
  setOpenDirectBankPopup,
  openAddFundPopup,
  closeAddFundPopup,
  openOnlineTopupPopup,
  closeOnlineTopupPopup,
  resetWalletDetailState,
  resetListWalletState,
} = walletSlice.actions;
