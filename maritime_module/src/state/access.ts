import type { RootState } from '@common/state/types';
import { select as selectFromRoot } from 'redux-saga/effects';
import type { MaritimeState } from './hooks';

/** Makes a selector of the whole store out of one of the module's. */
export const mapStateToPropsRAZ =
  <Value>(selector: (state: MaritimeState) => Value) =>
  (state: RootState) =>
    selector(state.maritime);

/** The same for a step of a saga. */
export const select = <Value>(selector: (state: MaritimeState) => Value) =>
  selectFromRoot(mapStateToPropsRAZ(selector));
