/*
 * Holds the decisions behind a booking card, apart from any drawing: whose booking it is, whether
 * it asks for payment, how its driver is shown and what its left button does. Each rule is a
 * function of the card and a little context, so it can be tested alone. The order of the checks
 * matters in the driver and button rules, since the first match wins.
 */
import { HEADER_STATUS } from '@common/booking/enums';
import { oneOf } from '@common/booking/statusGroups';
import { checkBpUser, isBpBooking } from '@common/state/business';
import type { UserInfo } from '@common/state/types';
import { isSameId } from '@common/utils/isSameId';
import type { Product } from '@general/core/types';
import { KEY_VIEW, type KeyView } from '../constants';
import { FTL_STATUS, type FtlStatus } from '../enums';
import { stopsOf } from '../rules/cardViews';
import {
  hasAssigningLabel,
  hasCancelLabel,
  isPaymentExistOnBookingCard,
  isPaymentExpired,
} from '../rules/predicates';
import type { BookingCardRecord as Card } from '../types';

const group = oneOf<FtlStatus>;

export const productOf = (isLcl: unknown): Product => (isLcl ? 'LCL' : 'FTL');

/** Whatever the account in use hasn't booked itself. */
export const checkIsInboundBooking = (card: Card, user: UserInfo) => {
  // A company's booking belongs to each account of that company, whoever made it; a private one
  // only to its customer while she uses a private account. A company id that differs, or an
  // account of the other kind, makes the card inbound.
  const isOwn = isBpBooking(card)
    ? checkBpUser(user) && isSameId(user.company?.id, card.company_id)
    : !checkBpUser(user) && isSameId(user.id, card.customer_id);
  return !isOwn;
};

/** None of the stops names the customer. */
export const isExternalTo = (card: Card, phone?: string | null) =>
  !phone || !stopsOf(card).some((stop) => stop?.recipient_phone === phone);

/**
 * Also keeps `openBooking` from opening a live map with nobody to follow.
 */
export const hasNoDriverYet = (status?: string | null) =>
  status === FTL_STATUS.locating_driver_timeout || hasAssigningLabel(status);

/**
 * Without a `keyView` there is no footer, whatever the payment.
 */
export const hasPayFooter = (card: Card, keyView?: KeyView, isInboundCard?: boolean) =>
  (keyView === KEY_VIEW.ON_GOING || keyView === KEY_VIEW.BATCH) &&
  isPaymentExistOnBookingCard(card, isInboundCard);

const isWithFleet = group('fleet_accept_booking', 'fleet_timeout');
const isOnTheRoad = group('delivery_in_progress', 'driver_accept_booking');
const isSearching = group(
  'assigning_driver',
  'locating_driver',
  'locating_driver_timeout',
  'cs_finding_driver',
  'waiting_approval',
);

/**
 * A payment still due or already expired hides the search, even if the status says that one is
 * going on.
 */
export const showsAssigning = (card: Card) =>
  isSearching(card.status) && !isPaymentExistOnBookingCard(card) && !isPaymentExpired(card);

export type CardContext = {
  isInboundCard?: boolean;
  isExternalBooking?: boolean;
  keyView?: KeyView;
};

/**
 * Flags are read together: `disableCallandChat` takes both buttons away, while the single flags
 * take one each. A missing flag leaves its button on.
 */
export type DriverBlock = {
  hasFullName?: boolean;
  /** Without a name there is no block. */
  needsName?: boolean;
  disableCallandChat?: boolean;
  disableCall?: boolean;
  disableChat?: boolean;
  isInboundCard?: boolean;
};

/** How a whole-vehicle card shows its driver, if it does. */
export const driverBlockOf = (
  card: Card,
  { isInboundCard, isExternalBooking, keyView }: CardContext,
): DriverBlock | undefined => {
  const { status } = card;
  const isDelivered = status === FTL_STATUS.delivery_completed;
  // Has to come first: an inbound card in the past list would else get the buttons of its status.
  if (isInboundCard && (keyView === KEY_VIEW.PAST || isDelivered))
    return { disableCallandChat: true };

  const usual = { disableCallandChat: !card.chat_enable, isInboundCard };
  // Chat is withheld only where a card is both inbound and external; calling stays possible there.
  const named = { ...usual, needsName: true, disableChat: isExternalBooking && isInboundCard };
  // With `fleet_timeout` the call is off, but the chat remains.
  if (hasCancelLabel(status) || isWithFleet(status))
    return { ...named, disableCall: status === FTL_STATUS.fleet_timeout };
  if (isOnTheRoad(status)) return { ...named, hasFullName: true };
  if (!isDelivered) return undefined;
  // A delivery with nothing left to confirm keeps its buttons as long as chat is enabled.
  if (!card.need_confirmation) return usual;

  const isChatOff =
    isExternalBooking ||
    !card.chat_enable ||
    card.company_id != null ||
    !!card.reimbursement_status;
  // An external booking loses only its chat. With company 12 and no external flag both are off;
  // with the flag, `disableCall` is false and the call stays.
  return { disableChat: isChatOff, disableCall: !isExternalBooking && isChatOff, isInboundCard };
};

export type StatusId = number | string | null | undefined;

/**
 * `live` is the wish for the live screen, and `reports` the product under which a tap is counted.
 */
export type LeftButton =
  | { text: 'duplicate' }
  | { text: 'liveMap' | 'progress' | 'liveProgress'; live: boolean; reports: Product };

const isOver = group('canceled', 'canceled_rebook', 'completed', 'delivery_completed');

/** None where a delivery of somebody else's is over: there is nothing to follow, nor to book again. */
export const leftButtonOf = (card: {
  statusId: StatusId;
  isLcl?: boolean;
  isPaymentExpired?: boolean;
  isInboundCard?: boolean;
}): LeftButton | undefined => {
  const { statusId, isLcl, isInboundCard } = card;
  // Stands above the inbound check, so that an expired payment offers a new booking there too.
  if (card.isPaymentExpired) return { text: 'duplicate' };
  if (isInboundCard && statusId === FTL_STATUS.delivery_completed) return undefined;
  // Must precede the check for ended bookings. A shipment's numeric status isn't in `isOver`, so
  // without this line it would fall through to `liveProgress`.
  if (statusId === HEADER_STATUS.COMPLETED) return { text: 'progress', live: true, reports: 'LCL' };
  // `String` lets numbers and null be looked up among the names: null becomes "null", matches
  // none, and the card gets its live button.
  if (!isInboundCard && (statusId === HEADER_STATUS.CANCELED || isOver(String(statusId))))
    return { text: 'duplicate' };
  // Only a shipment still being assigned isn't live; a vehicle's missing driver is dealt with in
  // `openBooking`.
  return {
    text: isLcl ? 'liveProgress' : 'liveMap',
    live: !(isLcl && statusId === HEADER_STATUS.ASSIGNING),
    // For sea freight too: the reports have always counted it there.
    reports: 'FTL',
  };
};
