/*
 * Decides what the live tracking header shows: which part of a row's connecting line is hidden,
 * the look of the pinned row, whether the price leads to a payment, and the notice of when
 * tracking begins. The functions keep no state and work from the values passed in. The notice
 * takes the pickup time, goes back by a number of hours from the booking's settings, and words the
 * result relative to today.
 */
import { onClockAt } from '@common/booking/placeClock';
import { now } from '@common/utils/now';
import { HEADER_STATUS, STAGE_STATUS } from '@maritime/core/constants';
import { FORMAT_TYPE, formatDate, formatHour } from '@maritime/core/dates';
import * as progress from '@maritime/state/bookingDetail/rules/progress';
import type { LclBookingDetail } from '@maritime/state/bookingDetail/types';
import { translate } from '@maritime/translate';
import dayjs, { type Dayjs } from 'dayjs';

export type HiddenLine = 'top' | 'bottom' | 'all';

const { PASSED, ONGOING, UPCOMING, FIXED, COMPLETED_FIXED } = STAGE_STATUS;

/** The track runs from the first stage down to the ongoing one. */
export const hiddenLineOf = (
  status: number | null | undefined,
  index: number,
  count: number,
): HiddenLine | undefined => {
  // The order of the tests matters. Of four rows, an ongoing row 2 hides its bottom, a passed row
  // 3 hides it for being last, and a passed row 0 hides its top. A single passed row is both first
  // and last, and gets 'bottom'.
  if (status === UPCOMING || (status === ONGOING && index === 0)) return 'all';
  if (status === ONGOING || index === count - 1) return 'bottom';
  return status === PASSED && index === 0 ? 'top' : undefined;
};

/** The look of the row that is pinned under the title. */
export const pinnedTypeOf = (booking: LclBookingDetail) => {
  // Without an active stage, a new timeline counts as not over.
  const isOver = progress.isNewTimeline(booking)
    ? progress.activeStageOf(booking)?.status === PASSED
    : booking.headerStatusId === HEADER_STATUS.COMPLETED;
  return isOver ? COMPLETED_FIXED : FIXED;
};

const isFilled = (record?: object | null) => Object.keys(record ?? {}).length > 0;

/** On the older timeline, the final price leads to its payment. */
export const hasPaymentLink = (booking: LclBookingDetail) =>
  !progress.isNewTimeline(booking) &&
  progress.cargoAtDepotOf(booking) === progress.CARGO_AT_DEPOT_ENUM.COMPLETED &&
  progress.paymentStatusOf(booking) === progress.PAYMENT_STATUS.ONGOING &&
  Boolean(progress.bankOf(booking));

const whenOf = (start: Dayjs, today: Dayjs) => {
  // Calendar days are compared, not hours: at 23:00 on the 5th, a start at 01:00 on the 7th is
  // only 26 hours off but gets the full date.
  if (start.isAfter(today.add(1, 'day'), 'day')) {
    return `${formatDate(start, FORMAT_TYPE.HOUR_DATE_FORMAT)}.`;
  }
  const isTomorrow = start.isAfter(today, 'day');
  return translate(isTomorrow ? 'tomorrowTime' : 'todayTime', { time: formatHour(start) });
};

/** When the truck can first be followed. Empty if that is not known. */
export const trackingNoticeOf = (booking: LclBookingDetail, today = dayjs(now())) => {
  const settings = booking.ftlRelation?.settings;
  const pickup = onClockAt(booking.pickupAddress?.location, booking.pickupDate || null);
  // A pickup at 14:00 with a period of 3 gives 11:00. Without a period the notice names the pickup
  // time itself.
  const start = pickup.subtract(settings?.sendingEtaPeriod ?? 0, 'hour');
  if (!isFilled(settings) || !start.isValid()) return '';
  return translate('liveTrackingAvailableAt', { time: whenOf(start, today) });
};
