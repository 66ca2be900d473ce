import type { MapPoint } from '@common/platform/map/types';
import type { AddressComponent } from '@common/state/actions';
import type { ServerConfig } from '@common/state/types';
import { metresBetween } from '@common/utils/distance';
import { translate } from '@vehicle/translate';

type WithComponents = { addressComponents?: AddressComponent[] | null };

/** The parts that have a name in our texts. */
const NAMED_TYPES = new Set([
  'street_number',
  'route',
  'administrative_area_level_1',
  'administrative_area_level_2',
  'administrative_area_level_3',
  'administrative_area_level_4',
  'country',
  'postal_code',
  'subpremise',
  'sublocality_level_1',
  'political',
]);

/** The ways in which the server lets an address be exact enough, the best one first. */
const tiersOf = (settings: ServerConfig) =>
  [
    settings.components_specific_address,
    settings.components_validation_1,
    settings.components_validation_2,
  ]
    .map((tier) => [...new Set((tier ?? []) as string[])])
    .filter((tier) => tier.length > 0);

/** What the address lacks. It may satisfy any one way; otherwise the last one tells. */
export const getMissingAddressComponentList = (
  { addressComponents }: WithComponents,
  settings: ServerConfig,
): string[] | undefined => {
  const provided = new Set(addressComponents?.map(({ types }) => types?.[0]));
  const missing = tiersOf(settings).map((tier) => tier.filter((type) => !provided.has(type)));
  return missing.find((types) => types.length === 0) ?? missing.at(-1);
};

/** Asks for the missing parts of the address; empty when it will do. */
export const getLazyAddressComponentError = (
  location: WithComponents,
  settings: ServerConfig,
  isSkipped = false,
) => {
  if (isSkipped) return '';
  const missing = getMissingAddressComponentList(location, settings);
  if (!missing?.length) return '';
  const names = missing
    .filter((type) => NAMED_TYPES.has(type))
    .map((type) => translate(`lazyAddressComponents.${type}`));
  if (!names.length) return translate('lazyAddressComponents.tooVague');

  const last = names.pop();
  const and = translate('lazyAddressComponents.and');
  const list = names.length ? `${names.join(', ')} ${and} ${last}` : last;
  return `${translate('lazyAddressComponents.lazyAddress')} ${list}`;
};

const LATITUDE = /^[+-]?([1-8]?\d(\.\d+)?|90(\.0+)?)$/;
const LONGITUDE = /^[+-]?((1[0-7]\d|[1-9]?\d)(\.\d+)?|180(\.0+)?)$/;

/** Two typed numbers that can be a position, in the form in which they are searched. */
export const getValidCoordinate = (typed?: string | null) => {
  const text = typed?.replace(/\s+/g, ' ').trim();
  if (!text) return;
  const [latitude = '', longitude = '', ...rest] = text
    .split(text.includes(',') ? ',' : ' ')
    .map((part) => part.trim());
  const isPair = rest.length === 0 && LATITUDE.test(latitude) && LONGITUDE.test(longitude);
  return isPair ? `${latitude},${longitude}` : undefined;
};

export const isTheSameLocation = (one: MapPoint, other: MapPoint) => metresBetween(one, other) < 3;
