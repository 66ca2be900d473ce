import { useAppSelector } from '@common/state/store';
import type { RootState } from '@common/state/types';

export type MaritimeState = RootState['maritime'];

/** The module's selectors take its own subtree, not the whole store. */
export const useSelector = <Value>(selector: (state: MaritimeState) => Value) =>
  useAppSelector((state) => selector(state.maritime));

export const useSelectorApp = useAppSelector;
