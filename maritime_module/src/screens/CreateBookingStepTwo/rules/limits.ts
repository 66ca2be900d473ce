/*
 * Turns a size or weight into the message for the limit it breaks, with the bounds of
 * `DimensionConfig` unless the caller gives a range.
 */
import { translate } from '@maritime/translate';
import { DimensionConfig, type DimensionName, type Range } from './formSchema';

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
  // A weight of 24000.1 is over 24,000 and names the maximum; 24000 itself passes.
  if (Number(value) > range.max) return translate(LIMITS[name].max, { [name]: range.max });
  return Number(value) >= range.min ? '' : translate(LIMITS[name].min, { [name]: range.min });
};
