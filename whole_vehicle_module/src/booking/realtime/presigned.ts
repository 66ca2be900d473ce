import { isHttpsAddress, isOwnAddress } from '@common/api/addresses';
import { Axios } from '@common/api/httpClient';
import { code, given, needed, news, type Read, record } from '@common/api/read';
import { PAYMENT_STATUS_ENUM, type PaymentStatus } from '@common/booking/enums';
import { isPaymentFailed, oneOf } from '@common/booking/statusGroups';
import type { ApiError, Id, Received } from '@common/state/types';
import { perStore } from '@common/state/underWay';
import type { Known } from '@vehicle/core/types';
import type { BookingPaymentRecord } from '../state/types';

/** A request to the bank that the payment service has signed. Never to be logged or reported. */
export type PresignedRequest = Received<{
  host: string;
  headers: Record<string, string>;
  requestBody: unknown;
}>;

/** What the payment service writes whenever a payment moves on. */
const paymentEvent = record({
  status: needed(code<Known<PaymentStatus>>()),
  presigned: given<PresignedRequest>(),
});
export type PaymentEventRecord = Read<typeof paymentEvent>;

export const paymentNews = (tell: (event: PaymentEventRecord | null) => void) =>
  news('payment event', paymentEvent, tell);

export const paymentPath = (customerId?: Id | null, paymentId?: Id | null) =>
  ['customers', customerId, 'events', 'payments', paymentId] as const;

export const isPaymentUnderWay = oneOf<PaymentStatus>(
  'initiated',
  'presigned',
  'virtual_account_created',
  'created',
);

const UNSAFE_HOST: ApiError = { message: 'The payment names no safe address' };

/** The bank has yet to open the account. It was asked to when the payment was presigned. */
export const isAccountMissing = (payment?: BookingPaymentRecord | null) =>
  payment?.status === PAYMENT_STATUS_ENUM.presigned && !payment.code && !payment.host;

/** What signs it came with it: the customer's token would let a realtime record act in her name. */
export const postPresigned = async ({ host, headers, requestBody }: PresignedRequest) => {
  if (!host || !(isOwnAddress(host) || isHttpsAddress(host))) throw UNSAFE_HOST;
  return Axios.request({
    url: host,
    method: 'POST',
    headers: { ...headers },
    data: requestBody,
    ownHeadersOnly: true,
  });
};

const postsOf = perStore(() => new Map<string, Promise<unknown>>());

/**
 * Has `post` send the event's request while the account is still to be opened, and once: again only
 * after a failure, which everybody who has asked is told of.
 */
export const postOnce = async (
  { status, presigned }: PaymentEventRecord,
  post: (request: PresignedRequest) => Promise<unknown>,
) => {
  const isPast =
    status === PAYMENT_STATUS_ENUM.virtual_account_created ||
    status === PAYMENT_STATUS_ENUM.paid ||
    isPaymentFailed(status);
  if (!presigned || isPast) return;
  const posts = postsOf();
  const key = JSON.stringify(presigned);
  const sent = posts.get(key) ?? post(presigned);
  posts.set(key, sent);
  return sent.catch((error) => {
    posts.delete(key);
    throw error;
  });
};
