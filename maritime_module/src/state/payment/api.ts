/*
 * Carries the requests for opening an account and for its payment steps. Opening takes two calls
 * in order: the service signs the request, then the signed host, headers and body are forwarded to
 * the gateway as they came.
 */
import { isHttpsAddress, isOwnAddress } from '@common/api/addresses';
import { Axios } from '@common/api/httpClient';
import { productHeader, MARITIME_API_URL as URL } from '@maritime/core/endpoints';
import type { VaPresignRequest, VaPresignResult } from './types';

/** While a post hangs, no other account can be opened for its booking. */
const GATEWAY_TIMEOUT = 120_000;

export const generateVirtualAccountIdApi = (request: VaPresignRequest) => {
  // The ids leave the rest here, so content holds only the amount, bank code, customer name and
  // payment info.
  const { customerId, countryCode, bookingId, transactionId, ...content } = request;
  return Axios.request<VaPresignResult | null>({
    method: 'POST',
    url: URL.PRESIGN(countryCode),
    headers: {
      ...productHeader,
      'x-owner': 'customers',
      'x-use-case': 'lcl_booking',
      'x-owner-id': customerId,
    },
    data: { action: 'payment', streamId: bookingId, transactionId, content },
  });
};

/** The gateway is not ours: it gets what the service has signed, and nothing else. */
export const postToGateway = async (signed: VaPresignResult | null) => {
  const url = signed?.host;
  // Checked before anything is sent: a null answer, a missing host or a plain http address that is
  // not our own throws here.
  if (!url || !(isOwnAddress(url) || isHttpsAddress(url)))
    throw new Error('Invalid payment gateway');
  return Axios.forward({
    method: 'POST',
    url,
    headers: signed.headers ?? {},
    data: signed.requestBody,
    timeout: GATEWAY_TIMEOUT,
  });
};

export const getPaymentInstructionApi = (number: string, bankCode: string) => {
  // Both values are encoded, so a character such as & cannot split the query.
  const query = `virtualAccountNumber=${encodeURIComponent(number)}&bankCode=${encodeURIComponent(bankCode)}`;
  return Axios.request<string[] | null>({
    url: `${URL.PAYMENT_INSTRUCTIONS}?${query}`,
    headers: productHeader,
  });
};
