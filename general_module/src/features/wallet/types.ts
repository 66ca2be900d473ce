import type { Id } from '@common/state/types';
import type { FilterType, Reason } from './constants';
import type {
  PaymentResultDetails,
  TransactionsReply,
  WalletEventRecord,
  WalletTransaction,
} from './state/answers';

export type WalletRecord = {
  id?: Id | null;
  /** Unset while nobody knows it. */
  amount?: number;
  /** In capitals. */
  countryCode: string;
  /** The symbol. */
  currency: string;
};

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
  /** The last load has: that there are no rows says nothing. */
  hasFailed?: boolean;
  filter: TransactionFilter;
  nextPage?: string;
  /** The request whose answer is awaited. */
  requestId?: string;
};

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

type TopupResult = { success?: WalletEventRecord; fail?: PaymentResultDetails };

export type WalletState = {
  walletDetail: {
    /** For a business account, its cash-back credit. Unset while nobody knows it. */
    settlementsAmount?: number;
    topup: Topup;
    topupResult: { topupResultValue?: TopupResult };
    openDirectBankPopup: boolean;
    settingRequestId?: string;
  };
  listWallets: WalletRecord[];
  listRequestId?: string;
  hasListFailed?: boolean;
  selectedWallet?: WalletRecord;
  reasonType: Reason;
  transactions: Record<Reason, TransactionList> & { isOpenFilter: boolean };
  popups: {
    addFund: { visible: boolean; enableTopupPaymentGateway: boolean };
    onlineTopup: { visible: boolean };
  };
};

export type WalletScreens = {
  ListWalletScreen: undefined;
  WalletDetailScreen: undefined;
  WalletDetailWebView: { uri: string; title?: string };
};

export type WalletNavigation = {
  push: (name: 'WalletDetailWebView', params: WalletScreens['WalletDetailWebView']) => void;
};
