/*
 * Picks the one block that the footer shows.
 */
import { SERVICE_TYPE, LIVE_TRACKING_STATUS_ID as STAGE } from '@maritime/core/constants';
import { activeStageOf } from '@maritime/state/bookingDetail/rules/progress';
import type { LclBookingDetail } from '@maritime/state/bookingDetail/types';

/** The first test that holds decides. */
export const footerBlockOf = (booking: LclBookingDetail) => {
  // Without an active stage both stage tests fail, and the last line decides.
  const stageId = activeStageOf(booking)?.stageId;
  const isFromPort = booking.serviceType === SERVICE_TYPE.P2D;
  if (isFromPort && stageId === STAGE.BOOKED) return 'depot';
  if (stageId === STAGE.INLAND_DELIVERY) return 'ground';
  // A P2D booking never gets the driver; another one changes from driver to vessel at departure.
  return isFromPort || booking.providerRelation?.isVesselDeparted ? 'vessel' : 'driver';
};
