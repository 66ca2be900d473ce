import type { Id } from '@common/state/types';
import type { PaymentToPresign } from '../state/types';

/** A booking has been made or changed. */
export type BookingCreatedInfo = {
  paymentType?: string | null;
  /** What is still to be paid online. */
  payment?: PaymentToPresign;
  bookingId: Id;
  isNormalEdit: boolean;
  /** The driver has to agree to the change. */
  isMajor: boolean;
};

/** Leads on from step three, and takes the loading view down. */
export type OnBooked = (info: BookingCreatedInfo) => void;
