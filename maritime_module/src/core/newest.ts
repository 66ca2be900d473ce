/**
 * For a load that may be asked for again while it is on its way: the overtaken answer is dropped,
 * and everybody who waits gets the newest one, or its failure.
 */
export const createNewest = <Result>() => {
  let newest: Promise<Result> | undefined;
  let waiting: ((outcome: Promise<Result>) => void)[] = [];

  return (load: () => Promise<Result>) =>
    new Promise<Result>((resolve) => {
      const mine = load();
      newest = mine;
      waiting.push(resolve);
      const settle = () => {
        if (newest !== mine) return;
        for (const waiter of waiting) waiter(mine);
        waiting = [];
      };
      mine.then(settle, settle);
    });
};
