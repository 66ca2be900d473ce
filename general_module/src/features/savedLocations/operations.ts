/*
 * Wraps the requests for saved locations in thunks that share one way of failing. Each failure is
 * turned into a short text as the payload, while the whole error travels in the meta, where the
 * outcome's message is later built from it. The slice listens to most of these thunks and changes
 * its rows by what they return. Noting a recently used place stands apart: it has no outcome to
 * report.
 */
import { failureWords } from '@common/api/replies';
import type { ApiError, AppDispatch, AppThunk, Id, RootState } from '@common/state/types';
import { type RecentPlace, recentStore } from '@common/utils/recentStore';
import { createAsyncThunk } from '@reduxjs/toolkit';
import {
  addLocationApi,
  type CopyRequest,
  copyLocationApi,
  deleteLocationApi,
  getLocationDetailApi,
  myLocationsApi,
  saveRecentlyLocationsApi,
  updateContactLocationApi,
  updateLocationApi,
} from './api';
import type { ListRequest, SavedLocationRecord } from './types';

type Config = {
  state: RootState;
  dispatch: AppDispatch;
  rejectValue: string;
  rejectedMeta: { failure: ApiError };
};

/**
 * A 401 gives "401" and a 422 gives "422", so that a caller can tell these two by the payload;
 * other failures give words.
 */
const statusOrMessage = (failure: ApiError) =>
  failure.status === 401 || failure.status === 422 ? String(failure.status) : failureWords(failure);

/**
 * The catch hands on a rejection with a value, so `reasonOf` decides the payload and `failure`
 * keeps the status for `failureText`.
 */
const operation = <Result, Arg>(
  type: string,
  reasonOf: (failure: ApiError) => string,
  run: (arg: Arg) => Promise<Result>,
) =>
  createAsyncThunk<Result, Arg, Config>(type, (arg, { rejectWithValue }) =>
    run(arg).catch((failure: ApiError) => rejectWithValue(reasonOf(failure), { failure })),
  );

export const fetchMyLocation = operation(
  'GENERAL/FETCH_MY_LOCATIONS',
  failureWords,
  async (request: ListRequest) => (await myLocationsApi(request)).data,
);

export const addLocation = operation(
  'GENERAL/ADD_LOCATION',
  statusOrMessage,
  async (record: SavedLocationRecord) => (await addLocationApi(record))?.object,
);

export const updateLocation = operation(
  'GENERAL/UPDATE_LOCATION',
  statusOrMessage,
  async (record: SavedLocationRecord) => (await updateLocationApi(record))?.object,
);

export const deleteLocation = operation(
  'GENERAL/DELETE_LOCATION',
  statusOrMessage,
  async (id: Id) => {
    // The id is returned because the reducer needs it to remove the row.
    await deleteLocationApi(id);
    return id;
  },
);

export const copyLocation = operation(
  'GENERAL/LOCATION',
  statusOrMessage,
  async (request: CopyRequest) => (await copyLocationApi(request))?.object,
);

export const getLocationDetail = operation(
  'GENERAL/LOCATION_DETAIL',
  failureWords,
  getLocationDetailApi,
);

export const updateContactLocation = operation(
  'GENERAL/UPDATE_CONTACT_LOCATION',
  failureWords,
  updateContactLocationApi,
);

type Outcome = { meta: { requestStatus: string; failure?: ApiError } };

/** What to tell of an operation's outcome. After a 401 the host's sign-in says it all. */
export const failureText = ({ meta: { requestStatus, failure = {} } }: Outcome) =>
  requestStatus === 'rejected' && failure.status !== 401 ? failureWords(failure) : '';

/** Notes a chosen place as recently used. A failure is nobody's concern. */
export const saveLocationThunkFn =
  (item: RecentPlace): AppThunk<Promise<void>> =>
  async (_dispatch, getState) => {
    const isSignedIn = Boolean(getState().user.id);
    // Signed in, the place goes to both stores. Signed out, it is only kept on the device side,
    // and not at all if it has a contact id. A rejection of one leaves the other running.
    await Promise.allSettled([
      (isSignedIn || !item.contactId) && recentStore.addRecentlyLocation(item),
      isSignedIn && saveRecentlyLocationsApi(item),
    ]);
  };
