import { env } from '@common/env';

/**
 * Writes a value as one segment of a path. Links and pushes supply ids: none of them may lead a
 * request, and the token with it, to another address.
 */
export const segment = (value: string | number) => {
  const text = String(value);
  if (text === '.' || text === '..') throw new Error(`"${text}" is no part of an address`);
  return encodeURIComponent(text);
};

const toPairs = (value: unknown, name = ''): string[] => {
  if (value == null) return [];
  if (Array.isArray(value)) return value.flatMap((entry) => toPairs(entry, `${name}[]`));
  if (typeof value !== 'object') {
    return [`${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`];
  }
  return Object.entries(value).flatMap(([key, entry]) =>
    toPairs(entry, name ? `${name}[${key}]` : key),
  );
};

/** A query for services that take a list of records as `name[][field]`: the client numbers them. */
export const inBrackets = (query: object) => toPairs(query).join('&');

export const isHttpsAddress = (address: unknown): address is string =>
  typeof address === 'string' && /^https:\/\/[^\s/\\?#]/i.test(address);

/** An http or https address, as against "file:", "javascript:" or an app's own scheme. */
export const isWebAddress = (address: unknown): address is string =>
  typeof address === 'string' && /^https?:\/\/[^\s/\\?#]/i.test(address);

const ownRoots = () => [
  env.ROOT_API,
  env.EX_API,
  env.GATEWAY_API_V1,
  env.GATEWAY_API_V2,
  env.CATALOG_V1,
  env.CORE_API,
  env.FTL_API,
  env.CORE_SERVICE_V3,
  env.CORE_SERVICE_V4,
  env.KARVELLON_API,
  env.AUTH_SERVICE,
  env.AUTH_SERVICE_V2,
  env.PRICING_API,
  env.TALLY_SERVICE_V1,
  env.PLACES_SERVICE,
  env.PLACES_SERVICE_V1,
  env.PLACES_SERVICE_V2,
  env.EWALLET_API_KEY,
  env.maritime.ROOT_API,
  env.maritime.PRICING_API,
  env.maritime.CORE_API,
  env.maritime.PAYMENT_API,
  env.maritime.PLACES_API,
];

/** Whether the address lies under one of the service's own roots, and not a vendor's or a bank's. */
export const isOwnAddress = (address: unknown) => {
  if (!isWebAddress(address)) return false;
  const path = address.replace(/[?#][\s\S]*/, '');
  const isUnder = (root?: string) => !!root && `${path}/`.startsWith(root.replace(/\/*$/, '/'));
  return ownRoots().some(isUnder);
};

/** Whether a card's number may be typed into the page at this address. */
export const isSafeForCards = (address: unknown): address is string =>
  isOwnAddress(address) || isHttpsAddress(address);
