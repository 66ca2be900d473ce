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

/** An address line carries its numbers as text. */
const readDegrees = (value: unknown) => {
  if (value == null || value === '') return undefined;
  return typeof value === 'number' || typeof value === 'string' ? Number(value) : Number.NaN;
};

const TEXTS = [
  'name',
  'recipient_name',
  'recipient_name_original',
  'recipient_phone',
  'description',
];

const readStop = (stop: unknown) => {
  if (!isRecord(stop)) return;
  const [latitude, longitude] = [readDegrees(stop.latitude), readDegrees(stop.longitude)];
  const isSound =
    Math.abs(latitude ?? 0) <= 90 &&
    Math.abs(longitude ?? 0) <= 180 &&
    TEXTS.every((field) => isText(stop[field])) &&
    isListOf(stop.address_components, isComponent) &&
    isListOf(stop.extra_requirement_locations, isRecord);
  return isSound ? { ...stop, latitude, longitude } : undefined;
};

/**
 * The booking that a link brings. Anybody can write a link: one that is empty, or has a stop that
 * can't be read, brings none. Its other stops alone would be another route.
 */
export const readBookingLink = (link: Fields): (Fields & { locations?: Fields[] }) | undefined => {
  const { locations, ...choices } = link;
  if (!isText(choices.time_type)) return;
  if (locations == null) return Object.keys(choices).length ? choices : undefined;
  if (!Array.isArray(locations)) return;
  const stops = locations.map(readStop);
  if (!stops.every((stop) => stop !== undefined)) return;
  const isBlank = (stop: Fields) => !stop.name && stop.latitude === undefined;
  return stops.length && stops.every(isBlank) ? undefined : { ...choices, locations: stops };
};
