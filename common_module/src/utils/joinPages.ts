/**
 * A list with its next page. What has moved between the two loads stands in both: it keeps its place,
 * as the newer page tells it. A record without identity is never taken for another one.
 */
export const joinPages = <Item>(
  held: Item[],
  page: Item[],
  identityOf: (item: Item) => unknown,
) => {
  const added = new Map<unknown, Item>(page.map((item) => [identityOf(item) || item, item]));
  const kept = held.map((item) => {
    const identity = identityOf(item);
    const newer = added.get(identity);
    added.delete(identity);
    return newer ?? item;
  });
  return [...kept, ...added.values()];
};
