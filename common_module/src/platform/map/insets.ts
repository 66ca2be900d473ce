import type { EdgeInsets } from './types';

/** What stays visible of the map at the least, in points. */
const SMALLEST_VIEW = 80;

const shrink = (start: number, end: number, length: number) => {
  const room = Math.max(length, 0);
  return Math.min(1, room / Math.max(start + end, 1));
};

/**
 * Insets that leave something of the map to fit places into. On a small phone they can exceed the
 * view: Android refuses to move the camera then, and iOS shows half the world.
 */
export const fitInsets = (
  { top, right, bottom, left }: EdgeInsets,
  { width, height }: { width: number; height: number },
): EdgeInsets => {
  const across = shrink(left, right, width - SMALLEST_VIEW);
  const down = shrink(top, bottom, height - SMALLEST_VIEW);
  return {
    top: Math.floor(top * down),
    right: Math.floor(right * across),
    bottom: Math.floor(bottom * down),
    left: Math.floor(left * across),
  };
};

export const NO_INSETS: EdgeInsets = { top: 0, right: 0, bottom: 0, left: 0 };
