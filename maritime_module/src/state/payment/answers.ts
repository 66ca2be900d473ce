/*
 * Describes the gateway's reply, a list of accounts under data, against which an answer is checked
 * before its first account is used.
 */
import { amount, code, given, list, record, text } from '@common/api/read';

/** An account as the gateway tells it. */
const account = record({
  payment_number: code(),
  payment_amount: amount,
  bank_name: text,
  customer_name: text,
  payment_info: text,
  expire_on: given<string>(),
  bank_code: text,
  reference_number: text,
});

export const gatewayReply = record({ data: list(account) });
