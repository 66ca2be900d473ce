import type { AddressComponent } from '@common/state/actions';
import { code, list, type Reader, record, shown } from './read';

const names = record({ long_name: code(), short_name: code(), types: list(code()) });

/** Whoever looks for a part of an address looks at its types. */
const component = (value: unknown, path: string) => {
  const read = names(value, path);
  return { ...read, types: read.types ?? [] };
};

/** The parts of an address; without those that can't be read. */
export const addressComponents = shown(
  list(shown(component)) as Reader<unknown> as Reader<AddressComponent[]>,
);
