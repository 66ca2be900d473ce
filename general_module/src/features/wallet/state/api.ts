/*
 * Holds the wallet's requests to the server, one function for each. They build the address, query
 * or body, and all but the deletion pass the reply through a reader from answers.ts, so callers
 * work with checked fields. The first page of transactions has its query built here; further pages
 * use the query that the previous reply gave.
 */
import { segment } from '@common/api/addresses';
import { Axios } from '@common/api/httpClient';
import { answer } from '@common/api/read';
import type { Id } from '@common/state/types';
import { API_URL } from '@general/core/endpoints';
import { LAST_30_DAYS, type Reason } from '../constants';
import type { TransactionFilter, WalletRecord } from '../types';
import { customer, presign, topupSetting, topupStatus, transactions, wallets } from './answers';

/** Whose wallets are meant. */
export type Account = { account_type: 'company' | 'customer'; id?: Id | null };

export const getListWalletsAPI = (params: Account & { country_code?: string | null }) =>
  Axios.request({
    url: `${API_URL.CREDIT_ACCOUNTS}/credit_amounts`,
    params,
  }).then(answer('wallets', wallets));

export const getCreditBalanceAPI = (area_id: Id | null) =>
  Axios.request({
    url: API_URL.CUSTOMER,
    params: { include: ['employs', 'company', 'booking_attachments'], area_id },
  }).then(answer('customer', customer));

/**
 * The filter's category on the left, the server's word on the right. A category not named here,
 * such as ALL_TRANSACTIONS, gives undefined, and the parameter is then left out.
 */
const AMOUNT_TYPES: Record<string, string> = { deduction: 'withdrawals', credit: 'deposits' };

/** The server takes the keys encoded, and the values as they are. */
export const firstPageQuery = (
  wallet: WalletRecord | undefined,
  { account_type, id }: Account,
  reason: Reason,
  { time, category }: TransactionFilter,
) => {
  // Any time other than LAST_30_DAYS is taken as a year: '2023' gives 01/01/2023 to 12/31/2023. An
  // empty country code becomes undefined so that it is dropped below.
  const entries = Object.entries({
    country_code: wallet?.countryCode || undefined,
    credit_amount_id: wallet?.id,
    account_type,
    id,
    page: 1,
    'search[reason_type]': reason,
    ...(time === LAST_30_DAYS
      ? { 'search[period]': '30' }
      : { 'search[to_date]': `12/31/${time}`, 'search[from_date]': `01/01/${time}` }),
    'search[amount_type]': AMOUNT_TYPES[category],
  });
  // Drops null and undefined but keeps 0 and empty texts. For 2023 the pair that remains reads
  // search%5Bto_date%5D=12/31/2023, with the slashes left as they are.
  const given = entries.filter(([, value]) => value != null);
  return `?${given.map(([key, value]) => `${encodeURIComponent(key)}=${value}`).join('&')}`;
};

/** The suffix brings its own "?". */
export const getLoadTransactionAPI = (suffix: string) =>
  Axios.request({
    url: `${API_URL.CREDIT_ACCOUNTS}/transactions${suffix}`,
  }).then(answer('transactions', transactions));

export const getTopupSettingAPI = (params: { country_code: string }) =>
  Axios.request({ url: API_URL.TOPUP_SETTING, params }).then(
    answer('top-up settings', topupSetting),
  );

export type Payer = { customerId: string; companyId?: string };

/**
 * A companyId that is given, even '0', marks the payment as a company's, but '0' or an empty one
 * is not sent as an id. So '12' sends typeAccount and companyId, '0' sends typeAccount alone, and
 * undefined sends neither.
 */
export const postPaymentPresignAPI = (
  country: string,
  transactionId: string,
  { customerId, companyId, amount }: Payer & { amount: number },
) =>
  Axios.request({
    method: 'POST',
    url: API_URL.PAYMENT_PRESIGN(country),
    data: {
      action: 'payment',
      transactionId,
      streamId: customerId,
      content: {
        amount,
        remark: 'Payment to Karvellon',
        ...(companyId !== undefined && { typeAccount: 'BP' }),
        ...(companyId && companyId !== '0' && { companyId }),
      },
    },
  }).then(answer('top-up page', presign));

export const getTransactionStatusAPI = (
  country: string,
  customerId: string,
  transactionId: string,
) => {
  // Country and customer go through segment one by one, so that the slash between them remains a
  // separator.
  const payer = `${segment(country)}/${segment(customerId)}`;
  return Axios.request({
    url: `${API_URL.CORE_BASE}/payment-gateway/card/${payer}/transaction/${segment(transactionId)}`,
  }).then(answer('top-up status', topupStatus));
};

export const deleteFirebaseWalletValueAPI = (xpath: string) =>
  Axios.request({ method: 'DELETE', url: `${API_URL.CORE_BASE}/notification`, data: { xpath } });
