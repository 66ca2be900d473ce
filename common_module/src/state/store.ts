import { createAsyncThunk } from '@reduxjs/toolkit';
import { useDispatch, useSelector } from 'react-redux';
import type { ApiError, AppDispatch, AppStore, RootState } from './types';

let current: AppStore | undefined;

/** The store is handed over once, at start, and asked for when needed: never imported from below. */
export const setStore = (store: AppStore) => {
  current = store;
};

export const getStore = (): AppStore => {
  if (!current) throw new Error('The store has not been handed over yet');
  return current;
};

/** Waits until the state is so. Tells whether that has come before the patience ends. */
export const until = (isSo: (state: RootState) => boolean, patience: number) =>
  new Promise<boolean>((resolve) => {
    const store = getStore();
    const end = (hasCome: boolean) => {
      stop();
      clearTimeout(timer);
      resolve(hasCome);
    };
    const look = () => {
      if (isSo(store.getState())) end(true);
    };
    const stop = store.subscribe(look);
    const timer = setTimeout(() => end(false), patience);
    look();
  });

export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch.withTypes<AppDispatch>();

export const createAppThunk = createAsyncThunk.withTypes<{
  state: RootState;
  dispatch: AppDispatch;
  rejectValue: ApiError;
}>();
