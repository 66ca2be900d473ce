/*
 * Turns a weight and a volume into the hint on what the price depends on, and a size or weight
 * into a message on its limit. Both header and step hints go through `chargedBy`, so they cannot
 * disagree about the basis.
 */
import { translate } from '@maritime/translate';
import { DimensionConfig, type DimensionName, type Range } from './formSchema';

/**
 * A cubic metre is 100 × 100 × 100 cubic centimetres.
 */
export const CM3_PER_CBM = 1_000_000;

/**
 * `ahead` speaks of a price still to come, `priced` of one already given.
 */
const HINTS = {
  minWeight: { ahead: 'priceWillReflectMinKG', priced: 'priceReflectsMinKG' },
  minVolume: { ahead: 'priceWillReflectMinCBM', priced: 'priceReflectsMinCBM' },
  weight: { ahead: 'weightPriceWillApply', priced: 'priceBasedOnWeight' },
  volume: { ahead: 'cbmPriceWillApply', priced: 'priceBasedOnCBM' },
} as const;

/** Freight is charged by tonnes or by cubic metres, whichever is more, and for one at least. */
const chargedBy = (kilograms: number, cbm: number) => {
  const tonnes = kilograms / 1000;
  // A tie goes to weight, and exactly one tonne still counts as the minimum: 1000 kg and 1 CBM
  // give `minWeight`.
  if (tonnes >= cbm) return tonnes > 1 ? 'weight' : 'minWeight';
  if (cbm > tonnes) return cbm > 1 ? 'volume' : 'minVolume';
  // Reached only when a number is NaN, for which both comparisons fail; the hint is then empty.
  return undefined;
};

export const getSubTextOnHeader = (kilograms: number, cbm: number, step: number) => {
  const basis = chargedBy(kilograms, cbm);
  return basis ? translate(HINTS[basis][step === 2 ? 'ahead' : 'priced']) : '';
};

export const getSubTextOnStep2 = (kilograms: number, cbm: number) => {
  const hint = getSubTextOnHeader(kilograms, cbm, 2);
  // Must compare as `chargedBy` does, ties included, or the hint would stand under the wrong
  // field.
  return kilograms / 1000 >= cbm
    ? { weightSubText: hint, cbmSubText: '' }
    : { weightSubText: '', cbmSubText: hint };
};

const LIMITS = {
  weight: { min: 'minWeightIs', max: 'maxWeightIs' },
  length: { min: 'minLengthIs', max: 'maxLengthIs' },
  width: { min: 'minWidthIs', max: 'maxWidthIs' },
  height: { min: 'minHeightIs', max: 'maxHeightIs' },
} as const;

/** Names the limit that a value breaks. Empty when it breaks none. */
export const getLimitMessage = (
  name: DimensionName | 'weight',
  value = '',
  range: Range = DimensionConfig[name],
) => {
  if (Number(value) > range.max) return translate(LIMITS[name].max, { [name]: range.max });
  // An empty value counts as 0, and a text that is no number fails this comparison too, so both
  // name the minimum.
  return Number(value) >= range.min ? '' : translate(LIMITS[name].min, { [name]: range.min });
};
