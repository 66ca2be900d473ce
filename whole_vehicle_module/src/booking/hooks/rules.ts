// What the screens ask about the open booking, each as a rule and as its hook.
import { FTL_STATUS, type FtlStatus, LOCATION_STATUS } from '@common/booking/enums';
import { isStatusCompleted, oneOf } from '@common/booking/statusGroups';
import { isSigned } from '@common/booking/stopWalk';
import { isBpBooking } from '@common/state/business';
import { useAppSelector } from '@common/state/store';
import type { ServerConfig } from '@common/state/types';
import type { BookingLocation, VehicleBookingRecord } from '@vehicle/core/types';
import { getShortenAddress } from '@vehicle/core/VehicleNativeFunction';
import { shallowEqual } from 'react-redux';
import { checkCancelled } from '../price/statusGroups';
import { getMyDestinations, isMyLastDestinationCompleted } from '../stops';
import { useFromBooking } from './fields';

type Booking = VehicleBookingRecord;

/** A recipient is told the estimates of the own last stop, until that is signed. */
export const parseTally = (booking: Booking) => {
  const { tally_info: tally, recipient_dropoffs, locations, isInbound } = booking;
  // These two are the same for customer and recipient. The tally's value comes first, and the
  // booking's fills in when that is empty.
  const common = {
    status: tally?.current_estimate_status || booking.current_estimate_status,
    lastDropOffArrivedAt: tally?.last_drop_off_arrived_at || booking.last_drop_off_arrived_at,
  };
  // The last entry is the recipient's last stop. An absent or empty list gives undefined, and the
  // booking's own estimates are used as for the customer.
  const position = isInbound ? recipient_dropoffs?.at(-1) : undefined;
  // Compared with undefined because 0 is a position too, and a plain truth test would drop it.
  if (position === undefined) {
    return {
      ...common,
      originalETAValues: tally?.original_estimate_values || booking.original_estimate_values,
      currentETAValues: tally?.current_estimate_values || booking.current_estimate_values,
    };
  }
  const stop = locations?.[position];
  // A signed stop yields no tally, so both estimates below become undefined. There is no fallback
  // to the booking's values, which would tell the recipient about stops of others.
  const own = stop?.signature_updated_at ? undefined : stop?.tally_info;
  return {
    ...common,
    originalETAValues: own?.original_estimate_values,
    currentETAValues: own?.current_estimate_values,
  };
};
/**
 * parseTally builds a new object on each call, so the fields are compared one by one; by
 * reference, each store change would look like a new result.
 */
export const useParseTally = () => useFromBooking(parseTally, shallowEqual);

/** The driver; the fleet while nothing is known of its driver. */
const getShownDriver = ({ driver, fleet_partner: fleet }: Booking) => {
  // One known field is enough to choose the driver, and the two sources are never mixed: a driver
  // with only a phone gets an empty name, not the fleet's.
  const [name, photoUrl, phone] =
    driver?.name || driver?.driver_image_url || driver?.phone
      ? [driver.name, driver.driver_image_url, driver.phone]
      : [fleet?.name, fleet?.photo_url, fleet?.phone];
  return { name: name || '', photoUrl: photoUrl || '', phone: phone || '' };
};
export const useDriver = () => useFromBooking(getShownDriver, shallowEqual);

/**
 * In these statuses `chat_enable` alone decides. A status that is neither here nor a case of the
 * switch in getContactButtons shows no button, even with `chat_enable` set.
 */
const isContactUpToServer = oneOf<FtlStatus>(
  'canceled',
  'cancel_to_edit',
  'canceled_rebook',
  'assigning_driver_timeout',
  'driver_declined_booking',
  'fleet_accept_booking',
);

/**
 * Works from the general to the particular: first whether the viewer is done with the booking,
 * then whether the viewer is a party to it, then the status. Without a booking both buttons are
 * off.
 */
export const getContactButtons = (booking: Booking | null, phone?: string | null) => {
  // With one argument, chat follows call.
  const buttons = (showCall: boolean, showChat = showCall) => ({ showCall, showChat });
  // Has to come before the switch, since delivery_in_progress would still offer the call to a
  // recipient whose last stop is done.
  if (!booking || (booking.isInbound && isMyLastDestinationCompleted(booking))) {
    return buttons(false);
  }
  // The customer is always a party; a recipient is one if an own stop carries the viewer's number.
  // Testing `phone` first keeps two missing numbers from matching each other.
  const isParty =
    !booking.isInbound ||
    getMyDestinations(booking).some(({ recipient_phone }) => phone && recipient_phone === phone);
  const isEnabled = Boolean(booking.chat_enable);

  switch (booking.status) {
    case FTL_STATUS.fleet_timeout:
      return buttons(true);
    case FTL_STATUS.delivery_in_progress:
    case FTL_STATUS.driver_accept_booking:
      return buttons(true, isParty);
    case FTL_STATUS.delivery_completed: {
      // Lets the chat stay open although confirmation is needed, as long as no reimbursement
      // status is set. With `need_confirmation` and `chat_enable` set, company 4 gets no chat,
      // while company '0' counts as no business and keeps it.
      const isToBeAgreed = !isBpBooking(booking) && !booking.reimbursement_status;
      const showChat = isEnabled && (!booking.need_confirmation || isToBeAgreed);
      // Here the call is the stricter one: a recipient without a matching number may chat but not
      // call. During delivery it is the other way round.
      return buttons(isParty && showChat, showChat);
    }
    default:
      return buttons(isEnabled && isContactUpToServer(booking.status));
  }
};
/**
 * Reads the root state because the phone number lies outside the vehicle slice. The rule returns a
 * new object each time, hence shallowEqual.
 */
export const useDisableChatAndCall = () =>
  useAppSelector(
    ({ vehicle, user }) => getContactButtons(vehicle.booking.detail, user.phone),
    shallowEqual,
  );

/** Whether anything stands between the subtotal and the total. */
export const hasSubTotal = (booking: Booking) =>
  Boolean(
    (booking.discount_id && (booking.discount_amount ?? 0) >= 0) ||
      booking.credit_amount ||
      booking.business_credit_amount ||
      Number(booking.company_type_discount) > 0 ||
      booking.surcharges_adjustments ||
      Number(booking.round_trip_discount_amount) > 0 ||
      booking.cashback_credit_used ||
      (booking.allow_tolls_fees && Number(booking.tolls_fees) > 0) ||
      (booking.allow_parking_fees && Number(booking.parking_fees) > 0) ||
      (booking.allow_waiting_time_fees && Number(booking.waiting_time_fees) > 0) ||
      booking.custom_reimbursements_info,
  );
/**
 * A chosen discount counts even at 0 or without an amount, which is read as 0; a negative one does
 * not. The result is a boolean, so no shallowEqual is needed.
 */
export const useShowSubTotal = () => useFromBooking(hasSubTotal);

export const useBookingCancelledOrCompleted = () =>
  useFromBooking(({ status }) => checkCancelled(status) || isStatusCompleted(status));

const isEditableBySetting = oneOf<FtlStatus>(
  'driver_accept_booking',
  'fleet_accept_booking',
  'booked',
);
const isEditableWhileSearching = oneOf<FtlStatus>(
  'locating_driver',
  'assigning_driver',
  'waiting_approval',
  'approved',
);

/**
 * The status picks one of two regimes: either the server's setting decides alone, or the history
 * of the driver search does. Any other status cannot be edited.
 */
export const isEditable = (booking: Booking | null, { ceb_enabled_feature }: ServerConfig) => {
  const { status, is_major, is_driver_cancel } = booking ?? {};
  // Returns at once, so `is_major` and `is_driver_cancel` have no say in these statuses.
  if (isEditableBySetting(status)) return Boolean(ceb_enabled_feature);
  // `is_major` blocks editing only while locating: the same flag with assigning_driver leaves it
  // possible. `is_driver_cancel` blocks it in every searching status.
  const isReassigned = (status === FTL_STATUS.locating_driver && is_major) || is_driver_cancel;
  return isEditableWhileSearching(status) && !isReassigned;
};
export const useIsEnableEditButton = () =>
  useAppSelector(({ vehicle, setting }) =>
    isEditable(vehicle.booking.detail, setting.serverConfig),
  );

// --- One stop. Position 0 is the pickup. ---

const isLocationCompleted = ({ status, locations }: Booking, position: number) => {
  const stop = locations?.[position];
  // Any one of the three is enough. A completed booking completes all its stops, even a position
  // that has no location.
  return isStatusCompleted(status) || stop?.status === LOCATION_STATUS.delivered || isSigned(stop);
};
export const useLocationCompleted = (position: number) =>
  useFromBooking((booking) => isLocationCompleted(booking, position));

/**
 * The customer owns every position. A recipient owns those listed, and none if the list is
 * missing.
 */
export const useCheckLocationBelongToUser = (position: number) =>
  useFromBooking(
    ({ isInbound, recipient_dropoffs }) =>
      !isInbound || Boolean(recipient_dropoffs?.includes(position)),
  );

/** By the parts that the stop names itself; empty when it has none of them. */
const getAddressNameDetail = (stop?: BookingLocation) => {
  const { shorten_address: shortenAddress, address_components: addressComponents } = stop ?? {};
  // Both lists need entries before the native function is asked; otherwise the stop's name has to
  // do.
  if (!shortenAddress?.length || !addressComponents?.length) return stop?.name || '';
  return getShortenAddress({ shortenAddress, addressComponents });
};
export const useAddressNameDetail = (position: number) =>
  useFromBooking(({ locations }) => getAddressNameDetail(locations?.[position]));
