// These groups are the cards' own: they know "locating_timeout", and differ from the common ones.
import { HEADER_STATUS } from '@common/booking/enums';
import {
  isPaymentExpired as isBookingExpired,
  isWaitingForPayment as isPaymentPending,
  isUnassigned,
  oneOf,
} from '@common/booking/statusGroups';
import type { KeyView, Scope } from '../constants';
import { FTL_STATUS, type FtlStatus } from '../enums';
import type { BookingCardRecord as Card } from '../types';

export { isLoggedUser } from '@common/state/business';

const group = oneOf<FtlStatus>;

export const isStatusAssigning = isUnassigned;
export const hasAssigningLabel = (status?: string | null) =>
  status === FTL_STATUS.locating_near_driver || isStatusAssigning(status);
export const hasAcceptedLabel = group(
  'fleet_accept_booking',
  'fleet_timeout',
  'driver_accept_booking',
);
export const hasCancelTime = group(
  'cancel_to_edit',
  'canceled',
  'driver_declined_booking',
  'canceled_rebook',
);
/**
 * Wider than hasCancelTime by one status: a search that timed out reads as canceled, yet gets no
 * cancel time on its card.
 */
export const hasCancelLabel = (status?: string | null) =>
  status === FTL_STATUS.assigning_driver_timeout || hasCancelTime(status);
const hasEstimate = group(
  'delivery_in_progress',
  'in_progress',
  'locating_driver',
  'cs_finding_driver',
  'recovering',
);

/**
 * Both are needed: an enabled tally has no say once the status has left this group.
 */
export const isShowTallyView = (card: Card) =>
  hasEstimate(card.status) && !!card.tally_info?.tally_enabled;
export const isWaitingForPayment = (card: Card) => isPaymentPending(card.payment?.status);
export const isPaymentExpired = ({ status, payment }: Card) =>
  isBookingExpired(status, payment?.status);
/**
 * An accepted booking no longer counts, even with its payment still pending, and neither does an
 * inbound or a sea-freight one.
 */
export const isPaymentExistOnBookingCard = (card: Card, isInbound = false) =>
  !isInbound && !card.lcl_booking_id && isStatusAssigning(card.status) && isWaitingForPayment(card);
/**
 * Stripping is tested by itself because it comes after completed in the order of the labels,
 * outside this range. Completed itself is included.
 */
export const isLclStatusInProgress = (id?: number | null) =>
  id === HEADER_STATUS.STRIPPING ||
  (id != null && id >= HEADER_STATUS.GOODS_ACCEPTANCE && id <= HEADER_STATUS.COMPLETED);

const SCOPES: Partial<Record<KeyView, Scope>> = {
  ongoing: 'upcoming',
  past: 'completed',
  saved: 'favorited',
  batch: 'batch',
};
/**
 * Undefined for a view that has no entry in the table.
 */
export const getScopeFromKeyView = (keyView: KeyView) => SCOPES[keyView];
/**
 * Tabs 0, 1 and 2 in this order; an index outside them falls back on "upcoming".
 */
export const getScopeFromTabIndex = (tab: number) =>
  (['upcoming', 'completed', 'favorited'] as const)[tab] ?? 'upcoming';
