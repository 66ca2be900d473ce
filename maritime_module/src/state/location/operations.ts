import { selectAccount } from '@common/state/business';
import type { ApiError, RootState } from '@common/state/types';
import { createShared } from '@common/state/underWay';
import { createAsyncThunk } from '@reduxjs/toolkit';
import { addLocationApi, myLocationsApi } from './api';
import { ADD_LOCATION, FETCH_MY_LOCATIONS, type SavedLocation } from './locationSlice';

const locations = createShared<{ account: string; data: SavedLocation[] }>();

export const fetchMyLocation = createAsyncThunk<
  SavedLocation[],
  void,
  { state: RootState; rejectValue: string | undefined }
>(FETCH_MY_LOCATIONS, async (_, { getState, rejectWithValue }) => {
  try {
    const { account, data } = await locations.newest(async () => ({
      account: selectAccount(getState()),
      ...(await myLocationsApi({ companyId: getState().user.company?.id, fetchType: 'both' })),
    }));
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
    return account === selectAccount(getState()) ? saved : undefined;
  } catch (failure) {
    return rejectWithValue((failure as ApiError).message);
  }
});
