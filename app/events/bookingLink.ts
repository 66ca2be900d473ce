import { code, flag, list, position, record, shown } from '@common/api/read';
import { bookingLocation } from '@vehicle/core/bookingRecord';

/** Without these it would be another place. */
const place = record({ name: code(), ...position });

/**
 * A stop as bookings have it. Its ids would name somebody else's stop and saved place, and cash on
 * delivery stands on a page that the customer need not open.
 */
const stop: typeof bookingLocation = (value, path) => {
  const { id, contact_id, need_cod, cod_note, cod_invoice_fees, ...rest } = place(
    value,
    path,
  ) as Record<string, unknown>;
  return bookingLocation(rest, path);
};

const readLink = shown(
  record({ time_type: code(), round_trip_discount: flag, locations: list(stop, {}) }),
);

/**
 * The booking that a link brings. Anybody can write a link: one that is empty, or has a stop that
 * can't be read, brings none. Its other stops alone would be another route.
 */
export const readBookingLink = (link: unknown) => {
  const read = readLink(link, 'booking link');
  if (!read) return;
  const { locations } = read;
  const isFilled = locations?.length
    ? locations.some(({ name, latitude }) => name || latitude != null)
    : Object.keys(read).length > 0;
  return isFilled ? read : undefined;
};
