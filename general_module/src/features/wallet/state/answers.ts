import { amount, code, id, record, shown, time } from '@common/api/read';

/** What the server writes into the realtime database once the funds are credited. */
export const walletEvent = record({
  status: code(),
  amount,
  fee: amount,
  transaction_id: id,
  updated_at: shown(time),
});
