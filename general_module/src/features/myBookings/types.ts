/*
 * Holds the shapes that the booking lists, their cards and their filter share, some of them
 * derived from readers or passed on from the common card record.
 */
import type { Read } from '@common/api/read';
import type { Id, Received } from '@common/state/types';
import type { subAccount } from './state/answers';

export type { BookingCardRecord, CardStop, TallyInfo } from '@common/booking/cardRecord';
export type Time = number | string | null | undefined;

/** The `time` "hidden" keeps the line's space without showing it. */
export type CardRow = { name: string; time?: string; iconLabel?: number };
export type BookingCardView = {
  bgColor: string;
  bookingId?: Id | null;
  status: string;
  iconUri?: string;
  pickupLocation?: CardRow;
  desLocation?: CardRow;
  relatedBookingId?: Id | null;
  isInboundCard?: boolean;
};

export type DateRange = { fromTime?: Time; toTime?: Time };
export type MyBookingsFilter = Received<{ option: string; key: string; dateRange: DateRange }>;
/**
 * Derived from the `subAccount` reader, so a field added or dropped there changes this type as
 * well.
 */
export type SubAccountRecord = Read<typeof subAccount>;
