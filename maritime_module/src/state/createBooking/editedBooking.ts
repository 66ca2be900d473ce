import type { MaritimeState } from '../hooks';
import { selectIsEditMode } from './selectors';

/** Outside an edit the open booking is another shipment, and says nothing about this one. */
export const selectEditedBooking = (state: MaritimeState) =>
  selectIsEditMode(state) ? state.bookingDetail : undefined;
