import { positionOf } from './crew';
import {
  awaitsDriversAnswer,
  fileOf,
  isAccepted,
  isGivenUp,
  isOnTheRoad,
  isOver,
  isSearching,
} from './facts';
import { retally } from './tally';
import type { Booking, Payment, Scene } from './types';

/** The app's identifier decides under which it listens. */
const ROOTS = ['staging', 'production'];

export const write = ({ database }: Scene, path: string, value: unknown) => {
  for (const root of ROOTS) database.set(`${root}/${path}`, value);
};

/** All that is known of a driver who has no booking. */
export const announcePresence = (scene: Scene, driverId: number, online: boolean) =>
  write(scene, `drivers/${driverId}`, { online });

export const announceDriver = (scene: Scene, booking: Booking) => {
  const position = positionOf(scene, booking);
  if (!booking.driver || !position) return;
  const { latitude, longitude, bearing } = position;
  const { offlineSince } = fileOf(scene, booking);
  Object.assign(booking.driver, {
    last_known_position_lat: latitude,
    last_known_position_lng: longitude,
    last_known_position_bearing: bearing,
  });
  write(scene, `drivers/${booking.driver.id}`, {
    l: [latitude, longitude],
    bearing,
    online: !offlineSince,
    ...(offlineSince && { last_offline_time: offlineSince }),
    vehicle_type_id: booking.vehicle_type.id,
  });
};

/** Works out what follows from a change of the record, and tells those who listen. */
export const announce = (scene: Scene, booking: Booking) => {
  const now = scene.world.clock.now();
  const file = fileOf(scene, booking);
  file.version += 1;
  Object.assign(booking, {
    updated_at: now,
    allow_customer_cancel: !isOver(booking),
    chat_enable: isOnTheRoad(booking) || isAccepted(booking) || Boolean(booking.need_confirmation),
  });
  retally(booking, now);
  announceDriver(scene, booking);

  const waitsUntil = awaitsDriversAnswer(booking)
    ? booking.review_changes_timeout_at
    : (isSearching(booking) || isGivenUp(booking)) && file.searchEndsAt;
  write(scene, `customers/${booking.customer_id}/bookings/${booking.id}`, {
    status: booking.status,
    version: file.version,
    ...(waitsUntil ? { customer_timeout_at: waitsUntil } : {}),
    ...(booking.status === 'cs_finding_driver' && {
      cs_finding_driver_timeout_at: file.help?.endsAt ?? 0,
    }),
  });
};

export const announcePayment = (scene: Scene, payment: Payment) => {
  // Once written it stays in the node, also when the bank has long had it.
  const presigned = fileOf(scene, { id: payment.booking_id }).presigned[payment.id];
  const booking = scene.world.bookings.get(payment.booking_id);
  write(scene, `customers/${booking?.customer_id}/events/payments/${payment.id}`, {
    status: payment.status,
    stream_id: payment.booking_id,
    ...(presigned && { presigned }),
  });
};
