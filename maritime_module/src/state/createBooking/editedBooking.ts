import type { Received } from '@common/state/types';
import type { MaritimeState } from '../hooks';
import { selectIsEditMode } from './selectors';

/** What the form reads of the open booking. */
type EditedBooking = Received<{
  detail: Received<{ reimbursementFee: number | string }>;
  ftlRelation: Received<{ locations: Received<{ completedAt: unknown }>[] }>;
}>;

/** Outside an edit the open booking is another shipment, and says nothing about this one. */
export const selectEditedBooking = (state: MaritimeState) =>
  selectIsEditMode(state) ? (state.bookingDetail as EditedBooking) : undefined;
