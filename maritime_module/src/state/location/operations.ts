import type { ApiError, RootState } from '@common/state/types';
import { createAsyncThunk } from '@reduxjs/toolkit';
import { createNewest } from '../../core/newest';
import { myLocationsApi } from './api';
import { FETCH_MY_LOCATIONS, type SavedLocation } from './locationSlice';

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
