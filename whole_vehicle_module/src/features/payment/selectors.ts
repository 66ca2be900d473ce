import { isPaymentFailed } from '@common/booking/statusGroups';
import type { VehicleState } from '@vehicle/booking/state/getters';
import type { BookingPaymentRecord } from '@vehicle/booking/state/types';

const LONG_AGO = 1;

/** In seconds. An account that the server has closed early must not go on inviting a transfer. */
export const expiryOf = (payment?: BookingPaymentRecord | null) =>
  isPaymentFailed(payment?.status) ? LONG_AGO : payment?.expired_at;

export const getInstructions = ({ booking }: VehicleState) => booking.instructionVA;

export const getReimbursementTotal = ({ booking }: VehicleState) =>
  booking.summaryReimbursement?.total;
