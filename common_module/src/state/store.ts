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

export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch.withTypes<AppDispatch>();

export const createAppThunk = createAsyncThunk.withTypes<{
  state: RootState;
  dispatch: AppDispatch;
  rejectValue: ApiError;
}>();
