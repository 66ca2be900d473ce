/*
 * Tells the customer in a short text whether weight or volume sets the freight price. The basis is
 * worked out once, by chargedBy, and the step of the form decides between announcing it and
 * stating it.
 */
import { translate } from '@maritime/translate';

const HINTS = {
  minWeight: { ahead: 'priceWillReflectMinKG', priced: 'priceReflectsMinKG' },
  minVolume: { ahead: 'priceWillReflectMinCBM', priced: 'priceReflectsMinCBM' },
  weight: { ahead: 'weightPriceWillApply', priced: 'priceBasedOnWeight' },
  volume: { ahead: 'cbmPriceWillApply', priced: 'priceBasedOnCBM' },
} as const;

/** Freight is charged by tonnes or by cubic metres, whichever is more, and for one at least. */
const chargedBy = (kilograms: number, cbm: number) => {
  const tonnes = kilograms / 1000;
  // Equal amounts count as weight, and exactly 1 is still the minimum: 1000 kg with 1 cbm gives
  // minWeight.
  if (tonnes >= cbm) return tonnes > 1 ? 'weight' : 'minWeight';
  if (cbm > tonnes) return cbm > 1 ? 'volume' : 'minVolume';
  // Reached when an amount is NaN, as both comparisons are then false. The header text is empty in
  // that case.
  return undefined;
};

export const getSubTextOnHeader = (kilograms: number, cbm: number, step: number) => {
  const basis = chargedBy(kilograms, cbm);
  return basis ? translate(HINTS[basis][step === 2 ? 'ahead' : 'priced']) : '';
};

export const getSubTextOnStep2 = (kilograms: number, cbm: number) => {
  const hint = getSubTextOnHeader(kilograms, cbm, 2);
  // Must use the same comparison as chargedBy, ties included, or the hint would stand under the
  // wrong amount.
  return kilograms / 1000 >= cbm
    ? { weightSubText: hint, cbmSubText: '' }
    : { weightSubText: '', cbmSubText: hint };
};
