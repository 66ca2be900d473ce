import { EXTRA_INPUT_HEIGHT } from '@vehicle/ui/layout';
import { clamp } from 'react-native-reanimated';

// Where a dragged drop-off stands among the others. Points are measured from the list's first
// drop-off unless said otherwise. All of it also runs on the interface thread.

/** A row and the gap below it. The pickup above the drop-offs takes one as well. */
export const SLOT = EXTRA_INPUT_HEIGHT;

/** How near to the list's top a row makes it scroll. */
const TOP_EDGE = 10;

type Place = {
  /** The slot that the row was lifted from. */
  activeIndex: number;
  scrollY: number;
  /** Of the part that the card's footer leaves free. */
  listHeight: number;
};

/**
 * Keeps a row that has been moved by `moved` points inside the list. The direction is that in which
 * the list has to scroll to go on: -1 up, 1 down, 0 not at all.
 */
export const holdInList = (moved: number, { activeIndex, scrollY, listHeight }: Place) => {
  'worklet';
  const top = activeIndex * SLOT - scrollY + SLOT;
  const lowest = listHeight - top;
  const isAtTop = moved < TOP_EDGE - top;
  const isAtBottom = !isAtTop && moved > lowest - SLOT;
  return {
    dragY: clamp(moved, -top, Math.max(lowest, -top)),
    direction: isAtTop ? -1 : isAtBottom ? 1 : 0,
  };
};

/** The slot under the row, with its fraction. */
export const getHoverIndex = (activeIndex: number, dragY: number, count: number) => {
  'worklet';
  return clamp((dragY + activeIndex * SLOT) / SLOT, 0, count - 1);
};

/** The slot in which the row would land. */
export const getTargetSlot = (hoverIndex: number) => {
  'worklet';
  return Math.floor(hoverIndex + 0.5);
};

/** The others keep their order. */
export const moveItem = <Item>(list: readonly Item[], from: number, to: number): Item[] => {
  'worklet';
  const moved = list.slice();
  const [item] = moved.splice(from, 1);
  if (item !== undefined) moved.splice(to, 0, item);
  return moved;
};
