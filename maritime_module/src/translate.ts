import { en, type MaritimeTexts } from './lang/en';
import { id } from './lang/id';
import { createTexts, type KeyOf, type Values } from './lang/instance';
import { th } from './lang/th';

export type MaritimeTextKey = KeyOf<MaritimeTexts>;

/** `K`, if a key of the tables can come out of it. */
type BuiltKey<K> = K extends string
  ? [Extract<MaritimeTextKey, K>] extends [never]
    ? never
    : K
  : never;

export const maritimeI18n = createTexts({ en, th, id });

/** The text of a key in the current language. A key built at run time is passed as a template. */
export function translate(key: MaritimeTextKey, values?: Values): string;
export function translate<K extends string>(key: BuiltKey<K>, values?: Values): string;
export function translate(key: string, values?: Values): string {
  return maritimeI18n.t(key, { ...values });
}
