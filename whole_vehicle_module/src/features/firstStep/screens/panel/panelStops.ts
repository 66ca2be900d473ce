import {
  CONTAINER_WITH_THREE_ITEM_AND_SLIDE_ICON_HEIGHT,
  CONTAINER_WITH_TWO_ITEM_HEIGHT,
  EXTRA_INPUT_HEIGHT,
} from '@vehicle/ui/layout';

/** Where the panel's top can rest, from the top of the content area. 0 is fully expanded. */
export type PanelStops = { oneInput: number; twoInput: number; threeInput: number };

/** A screen that is too low for all three keeps them apart, for the styles between them. */
const LEAST = 20;

export const getPanelStops = (containerHeight: number, bottomInset: number): PanelStops => {
  const free = containerHeight - bottomInset;
  const threeInput = Math.max(free - CONTAINER_WITH_THREE_ITEM_AND_SLIDE_ICON_HEIGHT, LEAST);
  const twoInput = Math.max(free - CONTAINER_WITH_TWO_ITEM_HEIGHT, threeInput + LEAST);
  return { oneInput: twoInput + EXTRA_INPUT_HEIGHT, twoInput, threeInput };
};

/**
 * Where the panel goes by itself when the number of stops or the size of the screen has changed.
 * Nowhere, once the customer has placed it among several stops.
 */
export const getRestingTop = (
  count: number,
  stops: PanelStops,
  before: { count: number; top: number; stops: PanelStops },
) => {
  if (count === 0) return stops.oneInput;
  if (count === 1) return stops.twoInput;
  const { oneInput, twoInput, threeInput } = before.stops;
  const isOwn = before.count === 1 || [oneInput, twoInput, threeInput].includes(before.top);
  return isOwn || before.top > stops.threeInput ? stops.threeInput : undefined;
};
