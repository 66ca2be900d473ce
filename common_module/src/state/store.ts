import { createAsyncThunk, type GetThunkAPI } from '@reduxjs/toolkit';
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

type Config = { state: RootState; dispatch: AppDispatch; rejectValue: ApiError };

export const createAppThunk = createAsyncThunk.withTypes<Config>();

/** An operation that is rejected with whatever its work throws. */
export const createAppOperation = <Result, Argument = void>(
  type: string,
  work: (argument: Argument, tools: GetThunkAPI<Config>) => Promise<Result>,
) =>
  createAppThunk<Result, Argument>(type, async (argument, tools) => {
    try {
      return await work(argument, tools);
    } catch (failure) {
      return tools.rejectWithValue(failure as ApiError);
    }
  });
