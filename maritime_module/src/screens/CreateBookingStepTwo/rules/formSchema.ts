import type { GoodItemValues, ItemField } from '@maritime/state/createBooking/types';

export type Range = { min: number; max: number };

/** Centimetres, kilograms for one unit, and units. Both bounds are allowed. */
export const DimensionConfig = {
  length: { min: 1, max: 582 },
  width: { min: 1, max: 231 },
  height: { min: 1, max: 220 },
  weight: { min: 1, max: 24_000 },
  unitQuantity: { min: 1, max: 9999 },
} as const satisfies Record<string, Range>;

export const DimensionAttr = ['length', 'width', 'height'] as const;
export type DimensionName = (typeof DimensionAttr)[number];

const isChosen = (id: unknown) => String(id ?? '') !== '';
const isWithin = (value: unknown, { min, max }: Range) =>
  Number(value) >= min && Number(value) <= max;

/** A field without a rule is never marked. */
export const requiredFieldValidator: Partial<Record<ItemField, (value: unknown) => boolean>> = {
  commodityId: isChosen,
  handlingUnitId: isChosen,
  weight: (value) => isWithin(value, DimensionConfig.weight),
  description: (value) => String(value ?? '').trim() !== '',
  unitQuantity: (value) => value == null || isWithin(value, DimensionConfig.unitQuantity),
};

/** A side may be under a centimetre, but it must have some length. */
export const areDimensionsValid = (item: Partial<Pick<GoodItemValues, DimensionName>>) =>
  DimensionAttr.every((name) => {
    const side = Number(item[name]);
    return side > 0 && side <= DimensionConfig[name].max;
  });

export const formSchema = {
  isValid: (item: Partial<GoodItemValues>) =>
    areDimensionsValid(item) &&
    Object.entries(requiredFieldValidator).every(([name, rule]) => rule(item[name as ItemField])),
};
