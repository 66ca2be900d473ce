import { position, record, shown } from '@common/api/read';
import { isRecord } from '@common/api/replies';

type Fields = Record<string, unknown>;

const isText = (value: unknown) => value == null || typeof value === 'string';
const isListOf = (value: unknown, isItem: (item: unknown) => boolean) =>
  value == null || (Array.isArray(value) && value.every(isItem));

const isComponent = (part: unknown) =>
  isRecord(part) &&
  isText(part.long_name) &&
  isText(part.short_name) &&
  isListOf(part.types, isText);

const TEXTS = [
  'name',
  'recipient_name',
  'recipient_name_original',
  'recipient_phone',
  'description',
];
/** Where to, and whom to ask for. What is paid or proven there is the customer's own choice. */
const FIELDS = [...TEXTS, 'latitude', 'longitude', 'address_components'];

const readPosition = shown(record(position));

const readStop = (stop: unknown): Fields | undefined => {
  const isSound =
    isRecord(stop) &&
    TEXTS.every((field) => isText(stop[field])) &&
    isListOf(stop.address_components, isComponent);
  const read: Fields | undefined = isSound ? readPosition(stop, 'booking link') : undefined;
  return read && Object.fromEntries(FIELDS.map((field) => [field, read[field]]));
};

/**
 * The booking that a link brings. Anybody can write a link: one that is empty, has more stops than
 * a booking may have, or one that can't be read, brings none. The others would be another route.
 */
export const readBookingLink = (
  link: Fields,
  mostStops: number,
): (Fields & { locations?: Fields[] }) | undefined => {
  const { locations, ...choices } = link;
  if (!isText(choices.time_type)) return;
  if (locations == null) return Object.keys(choices).length ? choices : undefined;
  if (!Array.isArray(locations) || locations.length > mostStops) return;
  const stops = locations.map(readStop);
  if (!stops.every((stop) => stop !== undefined)) return;
  const isBlank = (stop: Fields) => !stop.name && stop.latitude == null;
  return stops.length && stops.every(isBlank) ? undefined : { ...choices, locations: stops };
};
