/*
 * Turns a booking's header status and a number of seconds left into translated text for display.
 * The status wording depends on which timeline the booking follows.
 */
import { HEADER_STATUS as HEADER } from '@maritime/core/constants';
import { type MaritimeTextKey, translate } from '@maritime/translate';
import type { LclBookingDetail } from '../types';
import { isNewTimeline } from './progress';

type Labels = Partial<Record<number, MaritimeTextKey>>;

const LABELS: Labels = {
  [HEADER.ASSIGNING]: 'assigning',
  [HEADER.CONFIRMED]: 'confirmed',
  [HEADER.GOING_TO_PICKUP]: 'goingToPickup',
  [HEADER.AT_PICKUP]: 'atPickup',
  [HEADER.GOING_TO_DEPOT]: 'goingToDepot',
  [HEADER.AT_DEPOT]: 'atDepot',
  [HEADER.GOODS_ACCEPTANCE]: 'goodsAcceptance',
  [HEADER.AT_SEA]: 'atSea',
  [HEADER.AT_DESTINATION_PORT]: 'atDestinationPort',
  [HEADER.GOING_TO_DESTINATION]: 'inlandDelivery',
  [HEADER.COMPLETED]: 'completed',
  [HEADER.CANCELED]: 'canceled',
  [HEADER.SUBMITTING_EDITS]: 'submitting_edits',
  [HEADER.STRIPPING]: 'stripping',
};

/**
 * The entries after the spread replace the shared ones, so their order matters.
 */
const NEWER_LABELS: Labels = {
  ...LABELS,
  [HEADER.GOODS_ACCEPTANCE]: 'goodsSubmission',
  [HEADER.AT_SEA]: 'onShip',
};

export const statusLabelOf = (booking: LclBookingDetail) => {
  // A missing status looks up -1, which has no entry, and so ends as an empty string.
  const key = (isNewTimeline(booking) ? NEWER_LABELS : LABELS)[booking.headerStatusId ?? -1];
  return key ? translate(key) : '';
};

/** Null once the time is up. */
export const timeLeftLabel = (seconds: number) => {
  // Written as a negation so that NaN, for which every comparison is false, also gives null.
  if (!(seconds > 0)) return null;
  const minutes = Math.floor(seconds / 60);
  // Exactly 3600 stays in minutes as 60m 0s, while 3661 gives 61 minutes and so 1h 1m.
  if (seconds > 3600) {
    return translate('hourMinRange', { hour: Math.floor(minutes / 60), min: minutes % 60 });
  }
  return minutes ? translate('minSecRange', { min: minutes, sec: seconds % 60 }) : `${seconds}s`;
};
