import type { ApiError, RootState } from '@common/state/types';
import { createAsyncThunk } from '@reduxjs/toolkit';
import { createNewest } from '../../core/newest';
import { addLocationApi, myLocationsApi } from './api';
import { ADD_LOCATION, FETCH_MY_LOCATIONS, type SavedLocation } from './locationSlice';

const newestLocations = createNewest<{ account: string; data: SavedLocation[] }>();

const accountOf = ({ user }: RootState) => `${user.id}/${user.company?.id}`;

export const fetchMyLocation = createAsyncThunk<
  SavedLocation[],
  void,
  { state: RootState; rejectValue: string | undefined }
>(FETCH_MY_LOCATIONS, async (_, { getState, rejectWithValue }) => {
  try {
    const { account, data } = await newestLocations(async () => ({
      account: accountOf(getState()),
      ...(await myLocationsApi({ companyId: getState().user.company?.id, fetchType: 'both' })),
    }));
    return account === accountOf(getState()) ? data : rejectWithValue(undefined);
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
  const account = accountOf(getState());
  try {
    const saved = (await addLocationApi(data))?.object ?? undefined;
    return account === accountOf(getState()) ? saved : undefined;
  } catch (failure) {
    return rejectWithValue((failure as ApiError).message);
  }
});
