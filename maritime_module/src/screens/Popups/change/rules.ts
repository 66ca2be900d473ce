import { now } from '@common/utils/now';
import dayjs from 'dayjs';
import { SERVICE_TYPE } from '../../../core/constants';
import { CARGO_AT_DEPOT_ENUM } from '../../../state/bookingDetail/rules/progress';
import type { LclBookingDetail } from '../../../state/bookingDetail/types';
import { translate } from '../../../translate';

/** Once the goods are with us, only customer service can cancel. */
export const isCancellable = (
  { serviceType, ftlRelation, pickupDate }: LclBookingDetail,
  cargoAtDepot: unknown,
) => {
  if (serviceType !== SERVICE_TYPE.D2D) return cargoAtDepot === CARGO_AT_DEPOT_ENUM.NOT_YET;
  if (!ftlRelation) return true;
  return (
    ftlRelation.status !== 'delivery_completed' &&
    !ftlRelation.locations?.[0]?.completedAt &&
    dayjs(pickupDate ?? null).diff(dayjs(now())) > 0
  );
};

export const reviewTimeText = (seconds?: number | null) =>
  seconds ? translate('minutes', { minutes: Math.floor(seconds / 60) }) : '';
