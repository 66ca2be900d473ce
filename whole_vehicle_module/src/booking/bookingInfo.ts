/*
 * Turns a booking record into the texts and small objects that describe it: driver and fleet,
 * pickup and destination, times, distance and fee. Nothing here changes the booking; each function
 * reads the record it is given. getLocationBlockData joins the pickup half to a destination, which
 * is built in one way for a recipient of the booking and in another for its sender. The times rest
 * on the estimate helpers in the middle, which choose between original, current and actual values.
 * What is missing mostly ends as an empty string or a bare label, so callers need few checks of
 * their own.
 */
import { FTL_TIME_TYPE } from '@common/booking/enums';
import {
  isStatusAssigning,
  isStatusCancelled,
  isStatusCompleted,
  isStatusEnRouteToPickup,
  isStatusInProgress,
} from '@common/booking/statusGroups';
import { TALLY_STATUS, USER_ROLE } from '@vehicle/core/enums';
import type { BookingLocation, EstimateValues, VehicleBookingRecord } from '@vehicle/core/types';
import { translate } from '@vehicle/translate';
import { type DateValue, formatDateTimeByCountryCode, formatDayRange } from './dates';
import { formatDistance, formatFeeWithoutSymbolCurrency } from './formats';
import { getMyDestinationIndex, getMyLastDestination } from './stops';

type Booking = VehicleBookingRecord;
type Stop = BookingLocation | null | undefined;

export const getDriverAndFleetInfo = (booking: Booking) => {
  const { driver, fleet_partner: fleetPartner, vehicle: own } = booking;
  // The brand may come from the driver's first vehicle, but the plate is read from the booking's
  // own vehicle alone. A plate is therefore not shown for a vehicle that was merely guessed from
  // the driver.
  const vehicle = own ?? driver?.vehicles?.[0];
  const plate = own?.plate_number || own?.vehicle_attributes?.plate_number;
  const brand = vehicle?.vehicle_attributes_array?.find(({ key }) => key === 'vehicle_brand_name');
  return {
    driverId: String(driver?.id ?? ''),
    fleetId: String(fleetPartner?.id ?? ''),
    firstText: `${booking.vehicle_type?.name ?? ''} ${plate ? `- ${plate}` : ''}`,
    secondText: brand?.value ?? '',
    driverName: driver?.name || fleetPartner?.name || '',
    phone: driver?.phone || fleetPartner?.phone || '',
    avatar: driver?.driver_image_url || fleetPartner?.photo_url || '',
    driver,
    fleetPartner,
  };
};

/**
 * The parts of an address that the server wants shown. Only between street number and street there
 * is no comma; the host bridge's function of this name has rules of its own.
 */
export const getShortenAddress = (location: Stop, types?: string[] | null): string => {
  const name = location?.name ?? '';
  if (!types?.length || !location?.address_components) return name;
  // The filter keeps the order of the components, not the order of `types`.
  const parts = location.address_components.filter((part) =>
    part.types?.some((type) => types.includes(type)),
  );
  // The separator follows the position among the kept parts, so the last one has none. With "12"
  // as street number, then "Main Street" and "Springfield", the result is "12 Main Street,
  // Springfield".
  const address = parts.map(({ long_name, types: kinds }, index) => {
    if (index === parts.length - 1) return long_name;
    return `${long_name}${kinds.includes('street_number') ? ' ' : ', '}`;
  });
  // If no component has a wanted type, the joined text is empty and the name of the stop is used.
  return address.join('') || name;
};

// --- Times and estimates ---

/** A time that is not known leaves the label alone, rather than showing the clock or 1970. */
const labelledTime = (label: string, time: DateValue) =>
  time ? `${label}: ${formatDayRange(time)}` : label;

export const handleFtlPickup = (
  signedAt: DateValue,
  timeType: string | null | undefined,
  pickupTime: DateValue,
) => {
  // A signature outranks the plan: once the pickup is signed, even an immediate booking shows the
  // actual time and no longer "ASAP".
  if (signedAt) return labelledTime(translate('pickupActual'), signedAt);
  if (timeType !== FTL_TIME_TYPE.IMMEDIATE) return labelledTime(translate('pickup'), pickupTime);
  return `${translate('pickup')}: ${translate('ASAP')}`;
};

const estimateText = (values?: EstimateValues | null) =>
  values?.length ? formatDayRange(values[0], values[1]) : '';

/**
 * The estimates inside `tally_info` go before those on the booking itself. The fallback is for
 * null or undefined only: an empty list in `tally_info` counts as given and yields an empty text.
 */
const getOriginalETA = ({ tally_info, original_estimate_values }: Booking) =>
  estimateText(tally_info?.original_estimate_values ?? original_estimate_values);
const currentValues = ({ tally_info, current_estimate_values }: Booking) =>
  tally_info?.current_estimate_values ?? current_estimate_values;
const getCurrentETA = (booking: Booking) => estimateText(currentValues(booking));
const getArrivalETA = ({ tally_info, last_drop_off_arrived_at }: Booking) => {
  const arrivedAt = tally_info?.last_drop_off_arrived_at ?? last_drop_off_arrived_at;
  return arrivedAt ? formatDayRange(arrivedAt) : '';
};

/**
 * The estimate while the trip is under way. With the status `now` it is the recorded arrival at
 * the last drop-off, empty if there is none. With another status it is the current estimate,
 * provided there are values; without a status or values it is the original one.
 */
const etaOnTheRoad = (booking: Booking) => {
  const status = booking.current_estimate_status || booking.tally_info?.current_estimate_status;
  if (status === TALLY_STATUS.now) return getArrivalETA(booking);
  return status && currentValues(booking)?.length
    ? getCurrentETA(booking)
    : getOriginalETA(booking);
};

/** When the last stop was, or will be, reached, as the booking's sender reads it. */
export const handleReachFinalStopTimeForOutBound = (booking: Booking) => {
  const { status, tally_info, tally_enabled, completed_at, canceled_at, updated_at } = booking;
  if (isStatusEnRouteToPickup(status)) return '';
  // Completed and cancelled come before the tally check, because their times are facts of the
  // booking and are shown even where estimates are switched off.
  if (isStatusCompleted(status)) {
    return labelledTime(translate('bookingStatus.completed'), completed_at);
  }
  if (isStatusCancelled(status)) {
    return labelledTime(translate('bookingStatus.canceled'), canceled_at || updated_at);
  }
  // Either flag is enough to allow estimates; only when both are unset is the text left empty.
  if (!tally_info?.tally_enabled && !tally_enabled) return '';
  if (isStatusAssigning(status)) {
    return translate('reachFinalStopBy', { value: getOriginalETA(booking) });
  }
  return isStatusInProgress(status)
    ? translate('reachFinalStopBy', { value: etaOnTheRoad(booking) })
    : '';
};

/** Unlike the booking's own estimates, a single time is written as the market writes it. */
export const getEstimateTime = (values?: EstimateValues | null, country?: string | null) => {
  if (!country || !values?.length) return '';
  return values.length === 1
    ? formatDateTimeByCountryCode(values[0], country)
    : formatDayRange(values[0], values[1]);
};

/** When a stop was signed, or else is expected to be reached. */
export const getDeliveryEstimateTime = ({ locations, country_code }: Booking, stop: Stop) => {
  if (!stop?.tally_info || !locations?.length) return '';
  // The signature decides first, so a signed stop shows when that happened, whatever its estimates
  // say.
  if (stop.has_signature) {
    return formatDateTimeByCountryCode(stop.signature_updated_at, country_code);
  }
  const { original_estimate_values, current_estimate_values } = stop.tally_info;
  // The first stop is the pickup. Until it is signed the original estimate holds, and from then on
  // the current one.
  return getEstimateTime(
    locations[0]?.has_signature ? current_estimate_values : original_estimate_values,
    country_code,
  );
};

// --- Pickup and destination ---

const isSamePlace = (one: Stop, other: Stop) =>
  Boolean(one && other) && one?.latitude === other?.latitude && one?.longitude === other?.longitude;

/** A full day that begins and ends at the same place, with nothing in between. */
const isFullDayRoundTrip = ({ time_type, locations }: Booking) =>
  time_type === FTL_TIME_TYPE.FULL_DAY && isSamePlace(locations?.[0], locations?.[1]);

/**
 * Positions in `recipient_dropoffs` are indexes into `locations`, where 0 is the pickup. With 4
 * locations and a last own drop-off at 2, `isLast` is false, the text is the one for a stop on the
 * way, and the icon shows 2. At position 3 it becomes the text for the final stop.
 */
export const getInboundDestination = (booking: Booking, types?: string[] | null) => {
  const stop = getMyLastDestination(booking);
  const count = booking.locations?.length ?? 0;
  const position = booking.recipient_dropoffs?.at(-1);
  const isLast = count <= 2 || position === count - 1;
  return {
    name: getShortenAddress(stop, types),
    time: translate(isLast ? 'reachFinalStopBy' : 'reachStopBy', {
      value: getDeliveryEstimateTime(booking, stop),
    }),
    iconLabel: count <= 2 ? translate('TO') : (position ?? ''),
  };
};

/**
 * Gives undefined for a full-day round trip, since there is no separate place to name;
 * `desLocation` is then undefined too, and its reader must allow for that.
 */
const getDestination = (booking: Booking, types?: string[] | null) => {
  if (booking.isInbound && booking.userRole !== USER_ROLE.SENDER) {
    return getInboundDestination(booking, types);
  }
  if (isFullDayRoundTrip(booking)) return;
  const stops = booking.locations ?? [];
  // The pickup is not counted in the icon: 4 locations give 3, while 2 or fewer give the plain
  // "TO" label.
  return {
    name: getShortenAddress(stops.at(-1), types),
    time: handleReachFinalStopTimeForOutBound(booking),
    iconLabel: stops.length <= 2 ? translate('TO') : stops.length - 1,
  };
};

export const getLocationBlockData = (booking: Booking, types?: string[] | null) => {
  const pickup = booking.locations?.[0];
  return {
    pickupLocation: {
      name: getShortenAddress(pickup, types),
      time: handleFtlPickup(pickup?.signature_updated_at, booking.time_type, booking.pickup_time),
      iconLabel: translate('FR'),
    },
    desLocation: getDestination(booking, types),
  };
};

export const getDistanceAndFee = (booking: Booking) => {
  const stopCount = booking.locations?.length ?? 0;
  // Further stops make it a trip with a distance, even if the first two are the same place.
  const isWithoutTrip = stopCount === 2 && isFullDayRoundTrip(booking);
  // `second` is the number of stops after the pickup: 3 locations give 2. The lower limit of 0
  // keeps a booking without locations from showing -1.
  return {
    distance: isWithoutTrip
      ? { first: 0, second: 0 }
      : {
          first: formatDistance(booking.country_code, booking.total_distance),
          second: Math.max(0, stopCount - 1),
        },
    price: {
      first: formatFeeWithoutSymbolCurrency(booking.display_total_fees, booking.currency),
      second: booking.payment_type,
    },
  };
};

/** Whether the driver is heading to one of the customer's own stops. */
export const isNextDestinationMyLocation = (booking: Booking) =>
  Boolean(booking.recipient_dropoffs?.includes(getMyDestinationIndex(booking)));
