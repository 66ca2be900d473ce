// What compiled views get in the place of "react/compiler-runtime": see metro.config.js.
import { use } from 'react';
// @ts-expect-error React has no types for it.
import { c as useMemoCache } from 'react/compiler-runtime';
import { Drawing } from './redraw';

const EMPTY = Symbol.for('react.memo_cache_sentinel');

/** A view's cache of values and elements. `redrawViews` empties it, and leaves the view's state. */
export const c = (size: number) => {
  const drawing = use(Drawing);
  const cache: unknown[] = useMemoCache(size + 1);
  if (cache[size] !== drawing) {
    cache.fill(EMPTY);
    cache[size] = drawing;
  }
  return cache;
};
