/*
 * Sums up the items of a booking as plain totals and as wording to show. Each item's quantity
 * scales its weight and volume, and values pass through toNumber before any arithmetic. The text
 * by unit is worked out apart from the totals, so it can be empty or null while they still hold.
 */
import type { Id } from '@common/state/types';
import { isSameId } from '@common/utils/isSameId';
import type { HandlingUnit } from '@maritime/state/serverConfig/types';
import { translate } from '@maritime/translate';
import { convertVolume, toNumber } from './numbers';

type Measure = 'unitQuantity' | 'length' | 'width' | 'height' | 'weight';
export type MeasuredItem = Partial<Record<Measure, number | string | null>> & {
  handlingUnitId?: Id | null;
};

const MOST_KINDS_NAMED = 3;

/** "1 Box, 5 Pallet". Empty while an item has no unit; null when there are too many to name. */
const countByUnit = (items: MeasuredItem[], units: HandlingUnit[]) => {
  // One item without a unit empties the whole text, even if the others have theirs.
  if (items.some((item) => !item.handlingUnitId)) return '';
  const groups = new Map<Id, { amount: number; name: string }>();
  for (const item of items) {
    const unit = units.find(({ id }) => isSameId(id, item.handlingUnitId));
    // An item whose unit is not in the list is left out of the text, yet still counts in the
    // totals.
    if (!unit) continue;
    const amount = (groups.get(unit.id)?.amount ?? 0) + toNumber(item.unitQuantity);
    groups.set(unit.id, { amount, name: unit.adminDescription ?? '' });
  }
  if (!groups.size || groups.size > MOST_KINDS_NAMED) return null;
  return [...groups.values()]
    .sort((one, other) => one.name.toLowerCase().localeCompare(other.name.toLowerCase()))
    .map(({ amount, name }) => `${amount} ${name}`)
    .join(', ');
};

export const calculateItemSummary = (items: MeasuredItem[], units: HandlingUnit[]) => {
  let volumeValue = 0;
  let tenthsOfKg = 0;
  let totalQuantity = 0;
  for (const item of items) {
    const quantity = toNumber(item.unitQuantity);
    volumeValue += quantity * toNumber(item.length) * toNumber(item.width) * toNumber(item.height);
    // Summing whole tenths keeps fractions from drifting: 3 packages of 0.1 kg give 3 tenths,
    // shown as 0.3 and not 0.30000000000000004.
    tenthsOfKg += Math.round(quantity * toNumber(item.weight) * 10);
    totalQuantity += quantity;
  }
  const packages = translate('package', { count: totalQuantity }).toLowerCase();
  return {
    sumText: countByUnit(items, units),
    totalPackages: `${totalQuantity} ${packages}`,
    totalWeight: tenthsOfKg / 10,
    totalVolume: convertVolume(volumeValue),
    volumeValue,
    totalQuantity,
  };
};
