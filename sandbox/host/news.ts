/*
 * Sends a host's events for things that happen outside the app, such as pushes, opened links and
 * new chat messages. Each function builds the payload and hands it to `host.emit`, so the app has
 * to be listening already. The two chat counters also change the host's state, so that a later
 * question gets the number that was told.
 */
import type { Place } from '@sandbox/world/places';
import type { Host } from './host';

type Booking = { id: number; isInbound?: boolean };

/**
 * The inner `object` is JSON text on both platforms, while the payload around it crosses as a
 * record. Without `isInbound` the booking is told as outbound.
 */
const tellOfBooking = (
  host: Host,
  booking: Booking,
  event: string,
  stack = 'BookingDetailScreen',
) =>
  host.emit('NATIVE/PUSH_NOTIFICATION_EVENT_FTL_BOOKING', {
    navigationConfig: { module: 'whole_vehicle_module', stack, options: {} },
    notification: {
      object: JSON.stringify({
        booking_id: booking.id,
        event,
        is_inbound: booking.isInbound ?? false,
      }),
    },
    booking: { booking_id: booking.id },
  });

/** What reaches the app from outside: pushes that the host forwards, and links that it opens. */
export const news = {
  // An omitted `stack` arrives as undefined, so the default screen applies.
  bookingUpdated: (host: Host, booking: Booking, stack?: string) =>
    tellOfBooking(host, booking, 'booking_updated', stack),
  driverCancelled: (host: Host, booking: Booking) =>
    tellOfBooking(host, booking, 'booking_canceled_by_assign_driver'),
  newDriver: (host: Host, booking: Booking) =>
    tellOfBooking(host, booking, 'booking_new_driver_assigned'),
  feesReceived: (host: Host, booking: Booking) => tellOfBooking(host, booking, 'fees_received'),
  unreadDriverChat: (host: Host, booking: Booking, number: number) => {
    // With 2 unread from the driver and 3 from support, booking 7 is told as `driver-customer-7`:
    // 2, `freshchat`: 3 and `total`: 5.
    const unread = { ...host.state.unread, driver: number };
    // Goes before the event, so an app that reacts by asking the host for its count gets the new
    // one.
    host.change({ unread });
    host.emit('VEHICLE/UPDATE_CHAT_UNREAD/NUMBER_OF_UNREAD', {
      [`driver-customer-${booking.id}`]: number,
      freshchat: unread.support,
      total: number + unread.support,
    });
  },
  // Without an `event` the key `notification` is left out altogether, which plays a push that only
  // names the booking.
  seaFreightPush: (host: Host, booking: { id: number | string }, event?: string) =>
    host.emit('NATIVE/PUSH_NOTIFICATION_EVENT_LCL_BOOKING', {
      navigationConfig: { module: 'maritime_module', stack: 'Full_receipt' },
      ...(event && { notification: { object: JSON.stringify({ event }) } }),
      booking: { booking_id: booking.id },
    }),
  // Picks the listed fields, so anything else a sandbox place carries stays out of the link. The
  // order of the places is kept.
  bookingLink: (host: Host, places: Place[]) =>
    host.emit('NATIVE/DEEPLINK/CREATE_FTL_BOOKING', {
      locations: places.map(({ name, latitude, longitude, country_code, address_components }) => ({
        name,
        latitude,
        longitude,
        country_code,
        address_components,
      })),
    }),
  favouriteDriverLink: (host: Host) => host.emit('NATIVE/DEEPLINK/FAVORITE_DRIVER'),
  notificationCentre: (host: Host) => host.emit('NATIVE/GO_TO_NOTIFICATION_CENTER'),
  changePassword: (host: Host) =>
    host.emit('NATIVE/OPEN_CHANGE_PASSWORD_SCREEN', { oldPassword: 'sandbox' }),
  unreadSupportChat: (host: Host, number: number) => {
    // Keeps the driver's count, since `change` replaces `unread` as a whole.
    host.change({ unread: { ...host.state.unread, support: number } });
    host.emit('GENERAL/FRESHCHAT/GET_BADGE_NUMBER', { number });
  },
};
