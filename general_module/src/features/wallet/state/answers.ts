import {
  amount,
  code,
  flag,
  id,
  list,
  needed,
  type Read,
  record,
  shown,
  text,
  time,
} from '@common/api/read';

// A list goes on without an amount that can't be read: the customer sees a dash in its place.
const wallet = record({ id, amount: shown(amount), country_code: code(), currency: text });
export const wallets = record({ data: needed(list(shown(wallet))) });
export type WalletsReply = Read<typeof wallets>;

const transaction = record({
  created_at: time,
  credit_used: shown(amount),
  reason: text,
  amount: shown(amount),
});
export type WalletTransaction = Read<typeof transaction>;

export const transactions = record({
  data: needed(list(shown(transaction))),
  pagination: record({ next_page: text }),
  credit_amount: record({ amount, country_code: code() }),
  settlements_amount: amount,
  cash_back_credit_amount: amount,
});
export type TransactionsReply = Read<typeof transactions>;

/** The server spells these fields so. */
export const topupSetting = record({
  enable_topup_payment_gateway: flag,
  charge_adminstrative_from_eallet: flag,
  topup_pre_value: list(shown(amount)),
  explain_topup_and_adminstrative_fee_link: text,
  adminstrative_fee_value: amount,
  max_topup_value: amount,
  min_topup_value: amount,
  adminstrative_fee_type: code(),
  apply_adminstrative_fee_in_topup: flag,
});
export type TopupSetting = Read<typeof topupSetting>;

export const presign = record({ host: text });
export type PresignReply = Read<typeof presign>;

const result = record({ code: code(), description: text });
export type PaymentResultDetails = Read<typeof result>;
export const topupStatus = record({ transactionDetail: record({ paymentResultDetails: result }) });
export type StatusReply = Read<typeof topupStatus>;

/** What the server writes into the realtime database once the funds are credited. */
export const walletEvent = record({
  status: text,
  amount: shown(amount),
  fee: shown(amount),
  transaction_id: id,
  updated_at: time,
});
export type WalletEventRecord = Read<typeof walletEvent>;

const account = record({ bank_account: text, bank_name: text });
/** What a bank transfer needs of the customer's record. */
const creditInfo = record({
  kvln_bank_information: shown(
    record({ account_numbers: list(shown(account)), beneficiary_name: text }),
  ),
  bca_virtual_account: text,
});
export type CreditInfo = Read<typeof creditInfo>;
export const customer = record({ object: creditInfo });
