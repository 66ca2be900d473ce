import type { Received } from '@common/state/types';

type AddressPart = Received<{ long_name: string; types: string[] }>;

/** The parts of an address that are of the wanted types, in the address's own order. */
export const joinAddressParts = (types?: string[] | null, parts?: AddressPart[] | null) =>
  (parts ?? [])
    .filter((part) => part?.long_name && types?.some((type) => part.types?.includes(type.trim())))
    .map((part) => part.long_name)
    .join(', ');
