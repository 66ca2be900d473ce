import { fullViewScreenAction } from '@common/state/actions';
import { selectCompanyId } from '@common/state/business';
import { createAppThunk } from '@common/state/store';
import type { ApiError, Id, RootState } from '@common/state/types';
import { isSameId } from '@common/utils/isSameId';
import { TAG_REMOVAL, TAG_UPDATE } from '@vehicle/booking/state/actions';
import { createBookingCommand } from '@vehicle/booking/state/createBookingCommand';
import { describeFailure } from '@vehicle/booking/state/failures';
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

/** The service says in the body whether it worked. */
const DONE = 200;

/** Tags the open booking. */
export const updateSubAccountTag = createBookingCommand(
  TAG_UPDATE.type,
  async (id: Id, { bookingId, getState, makeSure }) => {
    const tag = getState().vehicle.subAccounts.list?.[id];
    const reply =
      tag &&
      (await makeSure<unknown>(
        () => updateSubAccountApi({ bookingId, subAccountId: tag.id }),
        ({ sub_account_tag: now }) => (isSameId(now?.sub_account_id, tag.id) ? DONE : undefined),
      ));
    if (reply !== DONE) throw { message: "Can't not update the tag" } satisfies ApiError;
    return { sub_account_id: tag?.id, sub_account_name: tag?.name };
  },
  (error, { dispatch }) => {
    dispatch(fullViewScreenAction.showError(describeFailure(error)));
    throw error;
  },
);

/** Takes the open booking's tag off. */
export const deleteSubAccount = createBookingCommand(
  TAG_REMOVAL.type,
  async (_: undefined, { bookingId, makeSure }) => {
    const reply = await makeSure<unknown>(
      () => deleteSubAccountApi({ bookingId }),
      ({ sub_account_tag: now }) => (now?.sub_account_id ? undefined : DONE),
    );
    if (reply !== DONE) throw { message: "Can't not delete the tag" } satisfies ApiError;
    return DONE;
  },
);
