/*
 * Rules for the change popups: whether a booking can still be cancelled, and how a review time
 * reads.
 */
import { now } from '@common/utils/now';
import { SERVICE_TYPE } from '@maritime/core/constants';
import { CARGO_AT_DEPOT_ENUM } from '@maritime/state/bookingDetail/rules/progress';
import type { LclBookingDetail } from '@maritime/state/bookingDetail/types';
import { translate } from '@maritime/translate';
import dayjs from 'dayjs';

/** Once the goods are with us, only customer service can cancel. */
export const isCancellable = (
  { serviceType, ftlRelation, pickupDate }: LclBookingDetail,
  cargoAtDepot: unknown,
) => {
  // Outside `D2D` the depot state alone decides, and an unknown state counts as not cancellable.
  if (serviceType !== SERVICE_TYPE.D2D) return cargoAtDepot === CARGO_AT_DEPOT_ENUM.NOT_YET;
  if (!ftlRelation) return true;
  // The first location must be uncompleted and the pickup still ahead. A missing date becomes
  // null, which dayjs treats as invalid; the difference is then NaN and the answer false, whereas
  // undefined would mean the present moment.
  return (
    ftlRelation.status !== 'delivery_completed' &&
    !ftlRelation.locations?.[0]?.completedAt &&
    dayjs(pickupDate ?? null).diff(dayjs(now())) > 0
  );
};

/**
 * Rounds down to whole minutes: 150 seconds give 2. Zero or no time gives an empty string.
 */
export const reviewTimeText = (seconds?: number | null) =>
  seconds ? translate('minutes', { minutes: Math.floor(seconds / 60) }) : '';
