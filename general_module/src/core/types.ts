import type { Id, Received } from '@common/state/types';

/** A whole vehicle, or sea freight. */
export type Product = 'FTL' | 'LCL';

/** A booking that was just changed, in brief. `time` is ready to be shown. */
export type ChangeConfirmedData = Received<{
  bookingId: Id;
  avatar: string;
  cardBrandName: string;
  time: string;
}>;
