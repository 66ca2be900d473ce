import { commonTranslate } from '@common/i18n/translate';
import { Modules } from '@common/navigation/routes';
import type { GeneralTexts } from './lang/en';

type KeysOf<Table> = {
  [K in keyof Table & string]: Table[K] extends string ? K : `${K}.${KeysOf<Table[K]>}`;
}[keyof Table & string];

/** `back`, or a path through the groups: `myBookings.sortKey.a_z`. */
export type GeneralTextKey = KeysOf<GeneralTexts>;
/** A path below `myBookings`. */
export type MyBookingsTextKey = KeysOf<GeneralTexts['myBookings']>;

/** `K`, if one of the keys can come out of it. */
type BuiltKey<K, Keys> = K extends string
  ? [Extract<Keys, K>] extends [never]
    ? never
    : K
  : never;

type Values = Record<string, string | number>;

/**
 * The text of a key in the current language; call it when drawing, so that a change of language
 * shows. A key that is put together at run time is passed as a template, whose fixed part is
 * checked (`tcTitle_bp_${country}`), or as a plain `string`, which is not.
 */
export function translate(key: GeneralTextKey, values?: Values): string;
export function translate<K extends string>(
  key: BuiltKey<K, GeneralTextKey>,
  values?: Values,
): string;
export function translate(key: string, values?: Values) {
  return commonTranslate(Modules.GENERAL_MODULE, key, values);
}

/** As `translate`, within the group `myBookings`. Without a key there is no text. */
export function myBookingsTranslate(key?: MyBookingsTextKey | '' | null, values?: Values): string;
export function myBookingsTranslate<K extends string>(
  key: BuiltKey<K, MyBookingsTextKey>,
  values?: Values,
): string;
export function myBookingsTranslate(key?: string | null, values?: Values) {
  return key ? translate(`myBookings.${key}` as string, values) : '';
}
