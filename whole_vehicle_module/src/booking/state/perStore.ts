import type { RootState } from '@common/state/types';

/** A memory of what is under way, which is no state but must not outlive its store. */
export const perStore = <Value>(create: () => Value) => {
  const values = new WeakMap<() => RootState, Value>();
  return (getState: () => RootState) => {
    if (!values.has(getState)) values.set(getState, create());
    return values.get(getState) as Value;
  };
};
