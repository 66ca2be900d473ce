import type { Id } from '@common/state/types';

/** What one service numbers, another may write as a text. No id is like no other. */
export const isSameId = (one?: Id | null, other?: Id | null) =>
  one != null && other != null && String(one) === String(other);
