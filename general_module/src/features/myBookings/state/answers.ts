/*
 * Describes how the server's replies are read: cards, full bookings cut down to cards, batches and
 * sub-accounts. The api functions pass these readers to answer, so the operations work with what
 * the readers yield.
 */
import {
  amount,
  code,
  given,
  id,
  number,
  type Read,
  type Reader,
  record,
  shown,
  text,
} from '@common/api/read';
import { isRecord } from '@common/api/replies';
import { type BookingCardRecord, bookingCard } from '@common/booking/cardRecord';
import { page } from '@general/core/answers';
import { toCard } from './projection';

export const cards = page(bookingCard);

/** A full booking, of which the lists keep what a card shows. */
const booking: Reader<BookingCardRecord | undefined> = (value, path) =>
  bookingCard(isRecord(value) ? toCard(value) : value, path);
/**
 * Unlike cards, each record here goes through toCard first; a value that is no record reaches
 * bookingCard as it is.
 */
export const bookings = page(booking);
export const oneBooking = record({ object: booking });

const batch = record({
  id,
  name: text,
  total_fee: shown(amount),
  currency: code(),
  bookings_count: number,
  status_summary_v2: given<Record<string, number>>(),
});
export const oneBatch = record({ object: batch });
/**
 * Derived from the reader, so the type follows each change to the fields of batch.
 */
export type ServerBatch = Read<typeof batch>;

export const subAccount = record({ id, name: text });
export const subAccounts = page(shown(subAccount));
