/*
 * Turns a booking's status into the translated text for its card. handleFtlAndRazStatus works from
 * the text status and looks at stops, pickup time and payment where the status alone is too
 * coarse, while handleLCLStatus looks a numeric id up in a table. stopsOf and isAccepted are
 * exported as well, and the footer rules use the latter.
 */
import { type FtlStatus, HEADER_STATUS } from '@common/booking/enums';
import { isStatusAssigning, isWaitingForPayment, oneOf } from '@common/booking/statusGroups';
import { walkStops } from '@common/booking/stopWalk';
import { now } from '@common/utils/now';
import type { RecentBookingRecord } from '@portal/core/types';
import { joined } from '@portal/core/utils';
import type { PortalTextKey } from '@portal/lang';
import { translate } from '@portal/translate';
import { toDate } from './dates';

const HOUR = 3_600_000;

export const stopsOf = ({ locations }: RecentBookingRecord) => locations ?? [];

export const isAccepted = oneOf<FtlStatus>(
  'driver_accept_booking',
  'fleet_accept_booking',
  'fleet_timeout',
);

/**
 * An arrival at the first stop outranks the clock. Otherwise the hours left are compared with the
 * period, 1 by default: 30 minutes before pickup is 0.5 < 1 and gives goingToPickup, 2 hours
 * before gives confirmed. A pickup time already past is negative and also gives goingToPickup;
 * without a pickup time it stays confirmed.
 */
const acceptedLabel = (item: RecentBookingRecord, time: number): PortalTextKey => {
  if (stopsOf(item)[0]?.arrived_at) return 'atPickup';
  const pickup = toDate(item.pickup_time);
  const period = item.vehicle_type?.settings?.sending_eta_sms_period ?? 1;
  return pickup && (pickup.getTime() - time) / HOUR < period ? 'goingToPickup' : 'confirmed';
};

/**
 * The stop is added only when there are more than two, as with a single destination it would tell
 * nothing new.
 */
const progressLabel = (item: RecentBookingRecord) => {
  const stops = stopsOf(item);
  if (!stops.length) return translate('inprogress');
  const { arrived, stop } = walkStops(stops);
  return joined([translate(arrived ? 'atDes' : 'goingToDes'), stops.length > 2 && stop]);
};

const PLAIN_LABELS: Partial<Record<string, PortalTextKey>> = {
  waiting_for_customer: 'watingForCustomer',
  undeliverable: 'undeliverable',
  delivery_completed: 'completed',
};

/** The label of a whole vehicle or a part load. */
export const handleFtlAndRazStatus = (item: RecentBookingRecord, time = now()) => {
  const status = item.status ?? '';
  // This comes first because an open confirmation overrides whatever the status says.
  if (item.need_confirmation) return translate('awaitingReimBursement');
  if (isAccepted(status)) return translate(acceptedLabel(item, time));
  if (status === 'locating_driver_timeout') {
    return translate(!item.is_ltl && item.batchId ? 'locatingTimeout' : 'assigning');
  }
  if (isStatusAssigning(status)) {
    return translate(isWaitingForPayment(item.payment?.status) ? 'waitingForPayment' : 'assigning');
  }
  if (status === 'delivery_in_progress') return progressLabel(item);
  // A status without a label of its own is shown as its raw text.
  const label = PLAIN_LABELS[status];
  return label ? translate(label) : String(status);
};

/**
 * The second wording is used only if isChangedTimeline is set: AT_SEA then reads onShip instead of
 * atSea. Entries with one wording keep it either way.
 */
const SEA_LABELS: Partial<Record<number, [label: PortalTextKey, newerWording?: PortalTextKey]>> = {
  [HEADER_STATUS.ASSIGNING]: ['assigning'],
  [HEADER_STATUS.CONFIRMED]: ['confirmed'],
  [HEADER_STATUS.GOING_TO_PICKUP]: ['goingToPickup'],
  [HEADER_STATUS.AT_PICKUP]: ['atPickup'],
  [HEADER_STATUS.GOING_TO_DEPOT]: ['goingToDepot'],
  [HEADER_STATUS.AT_DEPOT]: ['atDepot'],
  [HEADER_STATUS.GOODS_ACCEPTANCE]: ['goodsAcceptance', 'goodsSubmission'],
  [HEADER_STATUS.AT_SEA]: ['atSea', 'onShip'],
  [HEADER_STATUS.AT_DESTINATION_PORT]: ['destinationPort', 'atDestinationPort'],
  [HEADER_STATUS.GOING_TO_DESTINATION]: ['inlandDelivery'],
  [HEADER_STATUS.COMPLETED]: ['completed'],
  [HEADER_STATUS.CANCELED]: ['canceled'],
  [HEADER_STATUS.SUBMITTING_EDITS]: ['submitting_edits'],
  [HEADER_STATUS.STRIPPING]: ['stripping'],
};

export const handleLCLStatus = (statusId?: number | null, isChangedTimeline?: boolean | null) => {
  // The empty array lets an id without an entry destructure to undefined, which ends as an empty
  // string.
  const [label, newerWording] = SEA_LABELS[statusId ?? -1] ?? [];
  return label ? translate((isChangedTimeline && newerWording) || label) : '';
};
