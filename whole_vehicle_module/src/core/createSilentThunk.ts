import type { AppDispatch, RootState } from '@common/state/types';
import { createAsyncThunk } from '@reduxjs/toolkit';

/** Nobody waits for the outcome, so a failure says nothing. */
export const createSilentThunk = createAsyncThunk.withTypes<{
  state: RootState;
  dispatch: AppDispatch;
  rejectValue: null;
}>();
