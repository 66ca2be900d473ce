import { LOCATION_STATUS } from '@common/booking/enums';
import type { UserInfo } from '@common/state/types';
import { isSameId } from '@common/utils/isSameId';
import { REIMBURSEMENT_STATUS } from '@vehicle/core/enums';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { isShowDriver, isShowTrailingText } from '../stops';
import { getUserRole } from '../userRole';

/** Adds how the customer stands to the booking. Each step reads the fields before it. */
export const withClientFields = (
  served: VehicleBookingRecord,
  isInbound = false,
  user: Pick<UserInfo, 'id' | 'phone'> = {},
): VehicleBookingRecord => {
  const booking = { ...served, isInbound };
  const stops = served.locations ?? [];
  booking.decilineLocationAmount = stops.filter(
    ({ status, recipient_id }) =>
      status === LOCATION_STATUS.failed &&
      (!isInbound || (user.id && isSameId(recipient_id, user.id))),
  ).length;
  const payer = isInbound && stops.find(({ is_payer }) => is_payer);
  if (payer) booking.isPayer = Boolean(user.phone) && payer.recipient_phone === user.phone;
  // Also when this load overtakes the push that says so: nobody shall pay the driver again.
  if (served.reimbursement_status === REIMBURSEMENT_STATUS.driverFeeReceived) {
    booking.hideReimbursement = true;
  }
  booking.userRole = getUserRole(booking);
  booking.isShowDriver = isShowDriver(booking);
  booking.isShowTrailingText = isShowTrailingText(booking);
  return booking;
};
