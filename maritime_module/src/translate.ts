import i18next from 'i18next';
import { en, type MaritimeTexts } from './lang/en';

/** `next`, or a group and its key: `liveTracking.min`. */
export type MaritimeTextKey = {
  [K in keyof MaritimeTexts]: MaritimeTexts[K] extends string
    ? K
    : `${K}.${keyof MaritimeTexts[K] & string}`;
}[keyof MaritimeTexts];

/** `K`, if a key of the tables can come out of it. */
type BuiltKey<K> = K extends string
  ? [Extract<MaritimeTextKey, K>] extends [never]
    ? never
    : K
  : never;

type Values = Record<string, string | number>;

export const maritimeI18n = i18next.createInstance({
  // Placeholder: the Thai and Indonesian tables are still to be written, so both read English.
  resources: { en: { translation: en } },
  fallbackLng: 'en',
  compatibilityJSON: 'v3',
  interpolation: { escapeValue: false },
  // A sentence passed as a key comes back whole, even with a colon in it.
  nsSeparator: false,
  returnedObjectHandler: (key) => key,
  initImmediate: false,
});
maritimeI18n.init();

/** The text of a key in the current language. A key built at run time is passed as a template. */
export function translate(key: MaritimeTextKey, values?: Values): string;
export function translate<K extends string>(key: BuiltKey<K>, values?: Values): string;
export function translate(key: string, values?: Values): string {
  return maritimeI18n.t(key, { ...values });
}
