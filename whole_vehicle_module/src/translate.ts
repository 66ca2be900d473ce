import { commonTranslate } from '@common/i18n/translate';
import { Modules } from '@common/navigation/routes';
import type { VehicleTexts } from './lang/en';

/** `cancelBooking`, or a group and its key: `bookingStatus.atPickup`. */
export type VehicleTextKey = {
  [K in keyof VehicleTexts]: VehicleTexts[K] extends string
    ? K
    : `${K}.${keyof VehicleTexts[K] & string}`;
}[keyof VehicleTexts];

/** `K`, if a key of the tables can come out of it. */
type BuiltKey<K> = K extends string
  ? [Extract<VehicleTextKey, K>] extends [never]
    ? never
    : K
  : never;

type Values = Record<string, string | number>;

/**
 * The text of a key in the current language; call it when drawing, so that a change of language
 * shows. A key that is put together at run time is passed as a template, whose fixed part is
 * checked (`format_short_day.day_${day}`), or as a plain `string`, which is not.
 */
export function translate(key: VehicleTextKey, values?: Values): string;
export function translate<K extends string>(key: BuiltKey<K>, values?: Values): string;
export function translate(key: string, values?: Values) {
  return commonTranslate(Modules.WHOLE_VEHICLE_MODULE, key, values);
}
