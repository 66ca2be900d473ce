import type { Read } from '@common/api/read';
import type { Id, Received } from '@common/state/types';
import type { FilterType, Reason } from './constants';
import type { walletEvent } from './state/answers';

export type WalletRecord = {
  id?: Id | null;
  amount: number;
  /** In capitals. */
  countryCode: string;
  /** The symbol. */
  currency: string;
};

export type WalletsReply = Received<{
  data: (Received<{ id: Id; amount: number; country_code: string; currency: string }> | null)[];
}>;

export type WalletTransaction = Received<{
  /** Unix seconds, or a date text. */
  created_at: number | string;
  credit_used: number;
  reason: string;
  amount: number;
}>;

export type TransactionsReply = Received<{
  data: (WalletTransaction | null)[];
  pagination: Received<{ next_page: string }>;
  credit_amount: Received<{ amount: number; country_code: string }>;
  settlements_amount: number;
  cash_back_credit_amount: number;
}>;

/** Without either flag, the next page is meant. */
export type TransactionsRequest = { reason: Reason; isRefresh?: boolean; isLoading?: boolean };

export type TransactionsResult = TransactionsReply & {
  isResetData: boolean;
  isBpUser: boolean;
  reason: Reason;
  isLoading: boolean;
};

export type TransactionFilter = Record<FilterType, string>;

export type TransactionList = {
  data: WalletTransaction[];
  isLoading: boolean;
  refreshing: boolean;
  filter: TransactionFilter;
  nextPage?: string;
  /** The request whose answer is awaited. */
  requestId?: string;
};

/** The server spells these fields so. */
export type TopupSetting = Received<{
  enable_topup_payment_gateway: boolean;
  charge_adminstrative_from_eallet: boolean;
  topup_pre_value: (number | null)[];
  explain_topup_and_adminstrative_fee_link: string;
  adminstrative_fee_value: number;
  max_topup_value: number;
  min_topup_value: number;
  adminstrative_fee_type: string;
  apply_adminstrative_fee_in_topup: boolean;
}>;

export type Topup = {
  /** Without thousands separators. */
  topUpValue: string;
  inputErrorText: string;
  chargeAdminstrativeFromEWallet: boolean;
  topupPreValue: string[];
  explainTopupAndAdminstrativeFeeLink: string;
  adminstativeFeeValue: number;
  /** 0: there is none. */
  maxTopupValue: number;
  minTopupValue: number;
  /** "amount" is a fixed fee, anything else a percentage. */
  adminstrativeFeeType: string;
  applyAdminstrativeFeeInPopup: boolean;
  topUpUUID: string;
};

export type WalletEventRecord = Read<typeof walletEvent>;

export type PaymentResultDetails = Received<{ code: string; description: string }>;

export type StatusReply = Received<{
  transactionDetail: Received<{ paymentResultDetails: PaymentResultDetails }>;
}>;

type TopupResult = { success?: WalletEventRecord; fail?: PaymentResultDetails };

/** The last try to pay. The amount field may have moved on by the time its result comes. */
type TopupAttempt = {
  /** As it was typed. */
  value: string;
  /** With the fee. */
  amount: number;
  isPresigning: boolean;
  /** Its result has been shown. */
  isSettled: boolean;
};

export type WalletState = {
  walletDetail: {
    /** For a business account, its cash-back credit. */
    settlementsAmount: number;
    topup: Topup;
    topupResult: { topupResultValue?: TopupResult };
    openDirectBankPopup: boolean;
    attempt?: TopupAttempt;
    settingRequestId?: string;
  };
  listWallets: WalletRecord[];
  listRequestId?: string;
  isListLoading?: boolean;
  selectedWallet?: WalletRecord;
  reasonType: Reason;
  transactions: Record<Reason, TransactionList> & { isOpenFilter: boolean };
  popups: {
    addFund: { visible: boolean; enableTopupPaymentGateway: boolean };
    onlineTopup: { visible: boolean };
  };
};

/** What a bank transfer needs of the customer's record. */
export type CreditInfo = Received<{
  kvln_bank_information: Received<{
    account_numbers: (Received<{ bank_account: string; bank_name: string }> | null)[];
    beneficiary_name: string;
  }>;
  bca_virtual_account: string;
}>;

export type WalletScreens = {
  ListWalletScreen: undefined;
  WalletDetailScreen: undefined;
  WalletDetailWebView: { uri: string; title?: string };
};

export type WalletNavigation = {
  push: (name: 'WalletDetailWebView', params: WalletScreens['WalletDetailWebView']) => void;
};
