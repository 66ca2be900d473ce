/*
 * Describes the parts of the server's answers that the portal reads, using the shared readers.
 */
import { amount, code, list, needed, number, type Read, record, shown } from '@common/api/read';
import { bookingCard } from '@common/booking/cardRecord';

export const recentBookings = record({ data: needed(list(bookingCard)) });
export const ongoingBookings = record({ pagination: record({ total_count: number }) });

/** Without it the front page names no credit. */
const credit = shown(record({ amount, currency: code() }));
export const wallets = record({ credit_wallet: credit });
/**
 * Derived from the reader, so a field changed there changes the type as well.
 */
export type WalletReply = Read<typeof wallets>;

export const notificationSettings = record({ unreadNumber: number });
export type NotificationSettings = Read<typeof notificationSettings>;
