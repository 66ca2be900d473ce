/** Throws for generated tests: the same ones for the same seed. (Its numbers are mulberry32's.) */
export const createDice = (seed: number) => {
  let state = seed;
  const below = (limit: number) => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) % limit;
  };
  return {
    below,
    isOdd: () => below(2) === 1,
    pick: <Item>(items: readonly Item[]) => items[below(items.length)] as Item,
  };
};
export type Dice = ReturnType<typeof createDice>;
