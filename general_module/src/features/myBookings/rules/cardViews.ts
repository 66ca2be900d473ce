/*
 * Turns a booking record into the texts, colors and rows that its card shows, with one entry
 * function each for FTL, LCL and inbound bookings. Each of them takes the stops in route order,
 * picks a status label, and builds a pickup and a destination row from the caption helpers at the
 * top. The inbound view depends on who is looking as well: the contact at the pickup follows the
 * whole route, a recipient just her own drop-offs. A row or time left undefined means that the
 * card has nothing to say there.
 */
import { joinAddressParts } from '@common/booking/addressParts';
import { HEADER_STATUS } from '@common/booking/enums';
import { onClockAt } from '@common/booking/placeClock';
import { isStatusCompleted } from '@common/booking/statusGroups';
import { walkStops } from '@common/booking/stopWalk';
import { isIOS } from '@common/platform/os';
import type { UserInfo } from '@common/state/types';
import { Colors } from '@common/ui/colors';
import { now } from '@common/utils/now';
import { type MyBookingsTextKey as Key, myBookingsTranslate as t } from '@general/translate';
import { type KeyView, MILLIS_IN_1_HOUR } from '../constants';
import { FTL_STATUS, FTL_TIME_TYPE, TALLY_STATUS } from '../enums';
import type {
  BookingCardView,
  BookingCardRecord as Card,
  CardStop,
  TallyInfo,
  Time,
} from '../types';
import { formatDayRange, readTime, type Value } from './dates';
import {
  hasAcceptedLabel,
  hasAssigningLabel,
  hasCancelLabel,
  hasCancelTime,
  isPaymentExistOnBookingCard,
  isPaymentExpired,
  isShowTallyView,
} from './predicates';

/** Pictures of the host application. */
export const CANCELED_IMAGE = isIOS ? 'cancelBookingLogo' : 'ic_cancel_booking';
export const COMPLETED_IMAGE = isIOS ? 'completedBookingLogo' : 'ic_completed_booking';

export const stopsOf = ({ locations }: Card) => locations ?? [];

/** Without a time the caption stands alone, rather than over today or 1970. */
const dated = (key: Key, time: Value) => (time ? `${t(key)}: ${formatDayRange(time)}` : t(key));
/**
 * Empty when the first value is missing, since formatting it would give the present time or 1970.
 * A missing second value leaves a single time.
 */
const range = (values?: Time[] | null) =>
  values?.[0] ? formatDayRange(values[0], values[1], 'ftl') : '';

export const getShortenAddress = joinAddressParts;
/**
 * The stop's own name steps in when its address has no part of the wanted types.
 */
const shortName = (stop: CardStop | undefined, types: string[]) =>
  getShortenAddress(types, stop?.address_components) || stop?.name || '';

/**
 * A signature outranks the rest, so even an immediate booking shows the actual pickup time once it
 * is signed, and "ASAP" until then.
 */
export const handleFtlPickup = (signedAt: Value, timeType: Card['time_type'], pickup: Value) => {
  if (signedAt) return dated('pickupActual', signedAt);
  return timeType === FTL_TIME_TYPE.IMMEDIATE
    ? `${t('pickup')}: ${t('ASAP')}`
    : dated('pickup', pickup);
};

/**
 * The destination number is added from three stops on; with a pickup and a single destination
 * there is nothing to tell apart. Four stops with the first two signed read "Going To Destination
 * 2".
 */
const progressLabel = (stops: CardStop[]) => {
  if (!stops.length) return t('inProgress');
  const { arrived, stop } = walkStops(stops);
  return `${t(arrived ? 'atDes' : 'goingToDes')}${stops.length > 2 ? ` ${stop}` : ''}`;
};

const approachKey = (card: Card): Key => {
  if (stopsOf(card)[0]?.arrived_at) return 'atPickup';
  // The pickup time is in seconds, the clock in milliseconds. With the default period of 1 hour, a
  // pickup in 0.9 hours is "going to pickup" and one in exactly 1 hour still "confirmed". A period
  // of 0 is kept by `??`, so the label then waits until the pickup time has passed.
  const hours = ((card.pickup_time ?? 0) * 1000 - now()) / MILLIS_IN_1_HOUR;
  return hours < (card.vehicle_type?.settings?.sending_eta_sms_period ?? 1)
    ? 'goingToPickup'
    : 'confirmed';
};

/**
 * The first match wins, so the order is the rule: payment comes before reimbursement, and
 * reimbursement before the delivery status. A delivered booking that needs confirmation therefore
 * reads as awaiting reimbursement and not as completed.
 */
export const handleFtlAndRazStatus = (card: Card): { status: string; iconUri?: string } => {
  const { status, canceled_by_driver: byDriver } = card;
  const label = (key: Key, iconUri?: string) => ({ status: t(key), iconUri });
  if (isPaymentExpired(card)) return label('paymentTimeExpired', CANCELED_IMAGE);
  if (isPaymentExistOnBookingCard(card)) return label('waitingForPayment');
  if (card.need_confirmation) return label('awaitingReimbursement');
  if (hasAcceptedLabel(status)) return label(approachKey(card));
  if (hasAssigningLabel(status)) return label(byDriver ? 're-assigning' : 'assigning');
  // The customer's own cancellation is named first when both flags are set.
  if (hasCancelLabel(status))
    return label(
      card.canceled_by_customer ? 'customerCanceled' : byDriver ? 'driverCanceled' : 'canceled',
      CANCELED_IMAGE,
    );
  // Kept apart from the assigning group above, so this status reads "assigning" even after a
  // driver canceled.
  if (status === FTL_STATUS.locating_driver_timeout) return label('assigning');
  if (status === FTL_STATUS.waiting_for_customer) return label('waitingForCustomer');
  if (status === FTL_STATUS.undeliverable) return label('undeliverable');
  if (status === FTL_STATUS.delivery_completed) return label('completed', COMPLETED_IMAGE);
  // A status without a label of its own is shown as the server sent it.
  return {
    status:
      status === FTL_STATUS.delivery_in_progress ? progressLabel(stopsOf(card)) : (status ?? ''),
  };
};

export const getOriginalETA = (tally?: TallyInfo | null) => range(tally?.original_estimate_values);
/**
 * `|| undefined` matters: readTime takes null for 1970 but undefined for now, so a tally without
 * an arrival shows the present time.
 */
export const getArrivalETA = (tally?: TallyInfo | null) =>
  tally ? formatDayRange(tally.last_drop_off_arrived_at || undefined) : '';
export const getCurrentETA = (tally?: TallyInfo | null) => {
  if (!tally?.current_estimate_status) return '';
  return tally.current_estimate_status === TALLY_STATUS.now
    ? getArrivalETA(tally)
    : range(tally.current_estimate_values);
};

/**
 * States in which the plan is still the best answer. A missing status belongs here too, because
 * getCurrentETA would return an empty text for it and leave the caption bare.
 */
const KEEPS_ORIGINAL: unknown[] = [
  undefined,
  null,
  TALLY_STATUS.waitingForPickup,
  TALLY_STATUS.onSchedule,
  TALLY_STATUS.remaining,
  TALLY_STATUS.overTime,
];

/**
 * Falls back on the last update when no cancel time was stored; undefined for a status outside the
 * cancel-time group.
 */
const cancelTimeOf = ({ status, canceled_at, updated_at }: Card) =>
  hasCancelTime(status) ? dated('canceled', canceled_at || updated_at) : undefined;

export const handleReachFinalStopTimeForOutBound = (card: Card) => {
  if (isShowTallyView(card)) {
    // For a late van planned at 10:05 and now expected between 11:05 and 12:05, this picks the
    // current range; on schedule it picks 10:05.
    const estimate = KEEPS_ORIGINAL.includes(card.tally_info?.current_estimate_status)
      ? getOriginalETA
      : getCurrentETA;
    return `${t('reachFinalStopBy')}: ${estimate(card.tally_info)}`;
  }
  return isStatusCompleted(card.status)
    ? dated('completed', card.completed_at)
    : cancelTimeOf(card);
};

/**
 * Keyed by time_type; any other type gets the default color in handleFTLBooking.
 */
const CARD_COLORS: Record<string, string> = {
  now: Colors.grassFive,
  schedule: Colors.azure,
  full_day: Colors.puissantPurple,
  long_haul: Colors.himalaya,
};

export const handleFTLBooking = (card: Card, types: string[] = []): BookingCardView => {
  const stops = stopsOf(card);
  const [pickup, next] = stops;
  // A full day whose second stop is its pickup has no real destination, so the row is dropped. The
  // null check keeps two stops without coordinates from counting as the same place.
  const returns =
    card.time_type === FTL_TIME_TYPE.FULL_DAY &&
    next?.latitude != null &&
    pickup?.latitude === next.latitude &&
    pickup?.longitude === next.longitude;
  // A canceled card leaves out its pickup time. The destination's iconLabel is the index of the
  // last stop, 3 for four stops, and 0 when there are just two.
  return {
    ...handleFtlAndRazStatus(card),
    bgColor: CARD_COLORS[card.time_type ?? ''] ?? Colors.grassTwo,
    bookingId: card.id,
    relatedBookingId: card.related_booking_id,
    pickupLocation: {
      name: shortName(pickup, types),
      time: hasCancelLabel(card.status)
        ? undefined
        : handleFtlPickup(pickup?.signature_updated_at, card.time_type, card.pickup_time),
    },
    desLocation: returns
      ? undefined
      : {
          name: shortName(stops[stops.length - 1], types),
          time: handleReachFinalStopTimeForOutBound(card),
          iconLabel: stops.length > 2 ? stops.length - 1 : 0,
        },
  };
};

/** Both by `HEADER_STATUS`. */
const SEA_LABELS: Key[] = [
  'assigning',
  'confirmed',
  'goingToPickup',
  'atPickup',
  'goingToDepot',
  'atDepot',
  'goodsAcceptance',
  'atSea',
  'destinationPort',
  'inlandDelivery',
  'completed',
  'canceled',
  'submitting_edits',
  'stripping',
];
/**
 * Replaces three labels for a card with a changed timeline; its other ids fall through to the list
 * above.
 */
const CHANGED_SEA_LABELS: Record<number, Key> = {
  6: 'goodsSubmission',
  7: 'onShip',
  8: 'atDestinationPort',
};

/**
 * Compared with null because 0 is a real id, "assigning". Id 7 gives "atSea", or "onShip" when the
 * timeline changed.
 */
export const handleLCLStatus = (id?: number | null, changed?: boolean | null) =>
  id == null ? '' : t((changed && CHANGED_SEA_LABELS[id]) || SEA_LABELS[id]);

/** Sea freight crosses time zones: what happens at a stop is told by the clock there. */
const at = (stop: CardStop | undefined, time: Time) => time && onClockAt(stop, readTime(time));

/**
 * An unpaid completed booking asks for payment but keeps the completed image. Just a D2D card has
 * a pickup time, with a null time type so that it can't read "ASAP"; other cards name the port and
 * its closing time, also when canceled.
 */
export const handleLCLBooking = (card: Card): BookingCardView => {
  const [from, to] = stopsOf(card);
  const done = card.status_id === HEADER_STATUS.COMPLETED;
  const canceled = card.status_id === HEADER_STATUS.CANCELED;
  // Put in as it comes, without parsing: "Friday" stays "Friday".
  const arrival = card.arrive_final_destination
    ? `${t('reachFinalStopBy')}: ${card.arrive_final_destination}`
    : '';
  return {
    bgColor: Colors.tealBlue,
    bookingId: card.vesk_number,
    status:
      done && !card.is_paid
        ? t('awaitingPayment')
        : handleLCLStatus(card.status_id, card.is_changed_timeline),
    iconUri: done ? COMPLETED_IMAGE : canceled ? CANCELED_IMAGE : '',
    pickupLocation:
      card.service_type?.name === 'D2D'
        ? {
            name: from?.name ?? '',
            time: canceled
              ? undefined
              : handleFtlPickup(
                  at(from, from?.signature_updated_at),
                  null,
                  at(from, card.pickup_time),
                ),
          }
        : {
            name: `${t('port')} ${from?.name ?? ''}`,
            time: dated('closingTime', at(from, card.closing_time)),
          },
    desLocation: {
      ...to,
      name: to?.name ?? '',
      time: canceled
        ? dated('canceled', card.canceled_at)
        : done
          ? dated('completed', at(to, card.completed_at))
          : arrival,
    },
  };
};

/**
 * Without an estimate this is an empty string, not undefined, and the `?? 'hidden'` in
 * handleInboundBooking relies on that difference.
 */
export const handleReachStopTimeInBoundBooking = (tally?: TallyInfo | null, isFinal = false) => {
  const estimate = range(tally?.current_estimate_values);
  return estimate && `${t(isFinal ? 'reachFinalStopBy' : 'reachStopBy')}: ${estimate}`;
};

export const handleInboundBooking = (
  card: Card,
  user?: UserInfo | null,
  keyView?: KeyView,
  types: string[] = [],
): BookingCardView => {
  const stops = stopsOf(card);
  const [pickup] = stops;
  // These are indexes into the stops, so 0 is a valid value and the checks below compare with
  // null.
  const dropoffs = card.recipient_dropoffs ?? [];
  const last = dropoffs[dropoffs.length - 1];
  // The user's phone has to exist first, or a user and a stop both without one would match.
  const isContact = !!user?.phone && pickup?.recipient_phone === user.phone;
  const signedAt = (i: number) => stops[i]?.signature_updated_at;
  const address = (i: number) => stops[i]?.address_formatter || stops[i]?.name;
  const row = (i: number, name?: string | null, time?: string) => ({
    name: name ?? '',
    time,
    iconLabel: stops.length > 2 ? i : 0,
  });
  // `final` is the index whose estimate is worded as the final stop. Undefined means that the
  // tally is off.
  const estimate = (i: number, final?: number) =>
    card.tally_info?.tally_enabled
      ? handleReachStopTimeInBoundBooking(stops[i]?.tally_info, i === final)
      : undefined;
  const time = handleFtlPickup(signedAt(0), card.time_type, card.pickup_time);
  const base = {
    status: t('bookingTypeLabel.inbound'),
    bgColor: Colors.lightBlue,
    bookingId: card.id,
    isInboundCard: true,
  };

  // Also reached from an ongoing view, when the contact has no unsigned stop left.
  const ended = (): BookingCardView => {
    const isCanceled = hasCancelLabel(card.status);
    const view = isCanceled
      ? { ...base, status: t('inboundCanceled'), iconUri: CANCELED_IMAGE }
      : { ...base, status: t('inboundCompleted'), iconUri: COMPLETED_IMAGE };
    if (last == null)
      return { ...view, pickupLocation: { name: '', time: '' }, desLocation: row(0, '', '') };
    // A recipient's booking ended when her last stop was signed, the contact's when the whole
    // booking was completed. This local `at` hides the clock helper of the same name.
    const at = (!isContact && signedAt(last)) || card.completed_at;
    // With no time at all, the contact sees the bare caption and a recipient "Completed: -".
    const completed = at || isContact ? dated('completed', at) : `${t('completed')}: -`;
    return {
      ...view,
      pickupLocation: { name: shortName(pickup, types), time: isCanceled ? undefined : time },
      desLocation: row(
        last,
        shortName(stops[last], types),
        isCanceled ? cancelTimeOf(card) : completed,
      ),
    };
  };

  // These checks go from the end of a booking to its start; what follows may assume that it is
  // neither past nor canceled.
  if (keyView === 'past' || hasCancelLabel(card.status)) return ended();
  // Until the pickup is signed the card has a pickup row and no destination.
  if (!signedAt(0)) return { ...base, pickupLocation: { name: address(0) ?? '', time } };
  if (isContact) {
    const next = stops.findIndex((_, i) => !signedAt(i));
    return next < 0
      ? ended()
      : { ...base, desLocation: row(next, address(next), estimate(next, stops.length - 1)) };
  }
  // Her next stop is the first unsigned one in the order of her drop-offs. "Final" is measured
  // against her last drop-off, which may come before the end of the route.
  const next = dropoffs.find((i) => !signedAt(i));
  if (next != null)
    return { ...base, desLocation: row(next, stops[next]?.name, estimate(next, last) ?? 'hidden') };
  return last == null
    ? base
    : { ...base, desLocation: row(last, stops[last]?.name, dated('completed', signedAt(last))) };
};
