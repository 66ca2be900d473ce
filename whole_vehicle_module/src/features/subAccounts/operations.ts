import { selectCompanyId } from '@common/state/business';
import { createAppThunk } from '@common/state/store';
import type { ApiError, AppDispatch, Id, RootState } from '@common/state/types';
import { createAsyncThunk } from '@reduxjs/toolkit';
import { isSameAccount } from '@vehicle/core/account';
import {
  deleteSubAccountApi,
  getSubAccountsApi,
  type SubAccountRecord,
  updateSubAccountApi,
} from './api';

/** What was asked for another account than the present one is asked again. */
const loadTags = async (getState: () => RootState): Promise<SubAccountRecord[]> => {
  const asked = getState();
  if (!asked.user.id) return [];
  const { params } = asked.vehicle.subAccounts.selectedSortTag;
  const reply = await getSubAccountsApi({ ...params, company_id: selectCompanyId(asked) });
  return isSameAccount(asked, getState()) ? (reply?.data ?? []) : loadTags(getState);
};

/** The account's tags, in the chosen order. */
export const getSubAccounts = createAppThunk<SubAccountRecord[], undefined>(
  'VEHICLE/GET_SUB_ACCOUNTS',
  (_, { getState, rejectWithValue }) =>
    loadTags(getState).catch((error: ApiError) => rejectWithValue(error)),
);

/** The outcome names its booking: another may be open by the time it comes. */
const createTagChange = createAsyncThunk.withTypes<{
  state: RootState;
  dispatch: AppDispatch;
  rejectValue: ApiError;
  fulfilledMeta: { bookingId: Id };
}>();

/** The service says in the body whether it worked. */
const DONE = 200;

/** Tags the open booking. */
export const updateSubAccountTag = createTagChange(
  'VEHICLE/UPDATE_SUB_ACCOUNT_TAG',
  async (id: Id, { getState, fulfillWithValue, rejectWithValue }) => {
    const { booking, subAccounts } = getState().vehicle;
    const bookingId = booking.detail?.id;
    const tag = subAccounts.list?.[id];
    try {
      if (bookingId && tag) {
        const reply = await updateSubAccountApi({ bookingId, subAccountId: tag.id });
        const held = { sub_account_id: tag.id, sub_account_name: tag.name };
        if (reply === DONE) return fulfillWithValue(held, { bookingId });
      }
      return rejectWithValue({ message: "Can't not update the tag" });
    } catch (error) {
      return rejectWithValue(error as ApiError);
    }
  },
);

/** Takes the open booking's tag off. */
export const deleteSubAccount = createTagChange(
  'VEHICLE/DELETE_SUB_ACCOUNT',
  async (_: undefined, { getState, fulfillWithValue, rejectWithValue }) => {
    const bookingId = getState().vehicle.booking.detail?.id;
    try {
      if (bookingId && (await deleteSubAccountApi({ bookingId })) === DONE) {
        return fulfillWithValue(DONE, { bookingId });
      }
      return rejectWithValue({ message: "Can't not delete the tag" });
    } catch (error) {
      return rejectWithValue(error as ApiError);
    }
  },
);
