import type { Id } from '@common/state/types';

/**
 * A list with its next page. What has moved between the two loads stands in both: it keeps its place,
 * as the newer page tells it. A record without identity is never taken for another one.
 */
export const joinPages = <Item>(
  held: Item[],
  page: Item[],
  identityOf: (item: Item) => Id | null | undefined,
) => {
  const keyOf = (item: Item) => String(identityOf(item) || '') || item;
  const added = new Map(page.map((item) => [keyOf(item), item]));
  const kept = held.map((item) => {
    const key = keyOf(item);
    const newer = added.get(key);
    added.delete(key);
    return newer ?? item;
  });
  return [...kept, ...added.values()];
};
