/*
 * Turns a booking into the texts of the summary card. dateRowsOf builds four rows in a fixed
 * order, and for each it prefers what has really happened or been told over what was planned.
 * Times from the booking are formatted at their place, while planned ones come from getRouteTimes
 * as finished text. Nothing here touches the store, so the functions can be tested with plain
 * objects.
 */
import type { Place } from '@common/booking/zones';
import { formatDateAt } from '@maritime/core/dates';
import { placesOf } from '@maritime/state/bookingDetail/rules/places';
import type { LclBookingDetail } from '@maritime/state/bookingDetail/types';
import { checkIsD2d } from '@maritime/state/createBooking/rules/locations';
import { toNumber } from '@maritime/state/createBooking/rules/numbers';
import { getRouteTimes } from '@maritime/state/createBooking/rules/routeTimes';
import type { VesselScheduleInfo } from '@maritime/state/createBooking/types';
import { type MaritimeTextKey, translate } from '@maritime/translate';

const HOUR = 3_600_000;

export const getServiceDescription = (serviceType: LclBookingDetail['serviceType']) =>
  `LCL - ${translate(checkIsD2d(serviceType) ? 'doorToDoor' : 'portToDoor')}`;

/** By the assigned vessel; without one, the span from the first booked sailing to the last. */
export const getArriveDestination = (
  actual: VesselScheduleInfo | undefined,
  sailings: VesselScheduleInfo[],
  bufferDays: unknown = 0,
) => getRouteTimes(actual ? [actual] : sailings, bufferDays).finalStopTime;

/** In begun hours. One whole day still reads "24h". */
export const formatTransitTime = (milliseconds?: number | string | null) => {
  // Rounding up makes 3,600,001 ms two hours. Half an hour below zero rounds up to zero and reads
  // "0h".
  const hours = Math.ceil(toNumber(milliseconds) / HOUR);
  const inDays = (count: number) => `${count}${translate('dayShort')}`;
  const inHours = (count: number) => `${count}${translate('hourShort')}`;
  // Reached from a full hour below zero downwards.
  if (hours < 0) return `${inDays(0)} ${inHours(0)}`;
  if (hours <= 24) return inHours(hours);
  // 25 hours give "1d 1h"; 48 leave no remainder and give "2d" alone.
  const days = inDays(Math.floor(hours / 24));
  return hours % 24 ? `${days} ${inHours(hours % 24)}` : days;
};

/**
 * The label is a translation key and also serves as the React key of the row, so two rows of one
 * booking must not share it.
 */
export type DateRow = { label: MaritimeTextKey; value: string };

/** What the customer does has no place, and is told by the phone's clock. */
const row = (label: MaritimeTextKey, time?: string | null, place?: Place): DateRow => ({
  label,
  value: formatDateAt(place, time),
});

/**
 * The pickup counts as done when the first location has a completion time or the whole delivery is
 * completed. In the second case the time may be missing, and the row then stays blank rather than
 * pass off the planned date as the actual one.
 */
const doorPickupRow = (booking: LclBookingDetail) => {
  const { ftlRelation, pickupDate } = booking;
  const { pickup } = placesOf(booking);
  const completedAt = ftlRelation?.locations?.[0]?.completedAt;
  return completedAt || ftlRelation?.status === 'delivery_completed'
    ? row('doorPickupActual', completedAt, pickup)
    : row('doorPickup', pickupDate, pickup);
};

/**
 * The order of the checks matters: a canceled or completed booking may still carry an arrival
 * time, which must not hide how it ended.
 */
const endRow = (booking: LclBookingDetail, actual: VesselScheduleInfo, bufferDays: unknown) => {
  const { statusValue, providerRelation: carrier, schedule } = booking;
  const { destination } = placesOf(booking);
  if (statusValue === 'Canceled') return row('canceled', booking.canceledAt);
  if (statusValue === 'Completed') {
    return row('completed', booking.stages?.at(-1)?.completedTime, destination);
  }
  const told = row('arriveFinalDes', carrier?.arriveFinalDestination, destination);
  if (carrier?.arriveFinalDestination) return told;
  // The actual schedule is passed in even when no vessel is assigned, so the vessel id decides
  // whether it counts. Without an id, the booked sailings give a range.
  const assigned = carrier?.vesselId ? actual : undefined;
  return { ...told, value: getArriveDestination(assigned, schedule?.schedules ?? [], bufferDays) };
};

/** From the request to the end. What the carrier has told takes the place of what was planned. */
export const dateRowsOf = (
  booking: LclBookingDetail,
  actual: VesselScheduleInfo,
  bufferDays: unknown,
): DateRow[] => {
  // The buffer moves only the final stop, which isn't read here, so zero will do.
  const { departTime, closingTime } = getRouteTimes([actual], 0);
  const departure = booking.providerRelation?.vesselDeparture;
  return [
    row('requested', booking.requestedAt),
    checkIsD2d(booking.serviceType)
      ? doorPickupRow(booking)
      : { label: 'closingTime', value: closingTime },
    departure
      ? row('vesselDeparture', departure, placesOf(booking).departurePort)
      : { label: 'vesselDeparture', value: departTime },
    endRow(booking, actual, bufferDays),
  ];
};
