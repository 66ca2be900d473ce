/*
 * Loads the saved locations and adds new ones, leaving the results to the locations slice, which
 * listens for the fulfilled actions by type. Both thunks note the account before the request and
 * compare it afterwards, since the user may have changed during the wait.
 */
import { selectAccount } from '@common/state/business';
import type { ApiError, RootState } from '@common/state/types';
import { createAsyncThunk } from '@reduxjs/toolkit';
import { addLocationApi, myLocationsApi } from './api';
import { ADD_LOCATION, FETCH_MY_LOCATIONS, type SavedLocation } from './locationSlice';

export const fetchMyLocation = createAsyncThunk<
  SavedLocation[],
  void,
  { state: RootState; rejectValue: string | undefined }
>(FETCH_MY_LOCATIONS, async (_, { getState, rejectWithValue }) => {
  const account = selectAccount(getState());
  const companyId = getState().user.company?.id;
  try {
    const { data } = await myLocationsApi({ companyId, fetchType: 'both' });
    // The slice has no case for a rejection, so the present list stays as it is.
    return account === selectAccount(getState()) ? data : rejectWithValue(undefined);
  } catch (failure) {
    return rejectWithValue((failure as ApiError).message);
  }
});

/** A place that was saved for another account than the present one stays out of the list. */
export const addLocation = createAsyncThunk<
  SavedLocation | undefined,
  object,
  { state: RootState; rejectValue: string | undefined }
>(ADD_LOCATION, async (data, { getState, rejectWithValue }) => {
  const account = selectAccount(getState());
  try {
    const saved = (await addLocationApi(data))?.object ?? undefined;
    // This still fulfils, but the slice adds nothing for an undefined payload.
    return account === selectAccount(getState()) ? saved : undefined;
  } catch (failure) {
    return rejectWithValue((failure as ApiError).message);
  }
});
