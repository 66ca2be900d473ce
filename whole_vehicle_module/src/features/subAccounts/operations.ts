/*
 * Loads the sub-account tags and sets or removes the tag of the open booking. The load takes its
 * sort parameters from the store, and the slice keeps the answer by id. Tagging looks the id up in
 * that kept list, so it works only once a list has been loaded. Both commands count nothing but a
 * reply of 200 as success and pass their failure on; tagging also shows it.
 */
import { fullViewScreenAction } from '@common/state/actions';
import { selectCompanyId } from '@common/state/business';
import { createAppOperation } from '@common/state/store';
import type { ApiError, Id } from '@common/state/types';
import { TAG_REMOVAL, TAG_UPDATE } from '@vehicle/booking/state/actions';
import { createBookingCommand } from '@vehicle/booking/state/createBookingCommand';
import { describeFailure } from '@vehicle/booking/state/failures';
import {
  deleteSubAccountApi,
  getSubAccountsApi,
  type SubAccountRecord,
  updateSubAccountApi,
} from './api';

/** The account's tags, in the chosen order. */
export const getSubAccounts = createAppOperation<SubAccountRecord[], undefined>(
  'VEHICLE/GET_SUB_ACCOUNTS',
  async (_, { getState }) => {
    const { user, vehicle } = getState();
    // Without a user id nothing is asked, and the operation still succeeds with an empty list.
    if (!user.id) return [];
    const { params } = vehicle.subAccounts.selectedSortTag;
    const reply = await getSubAccountsApi({ ...params, company_id: selectCompanyId({ user }) });
    return reply?.data ?? [];
  },
);

/** The service says in the body whether it worked. */
const DONE = 200;

/** Tags the open booking. */
export const updateSubAccountTag = createBookingCommand(
  TAG_UPDATE.type,
  async (id: Id, { bookingId, getState }) => {
    const tag = getState().vehicle.subAccounts.list?.[id];
    // With no list yet, or an id that isn't in it, `reply` stays undefined: nothing is sent, and
    // the check below throws.
    const reply = tag && (await updateSubAccountApi({ bookingId, subAccountId: tag.id }));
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
  async (_: undefined, { bookingId }) => {
    const reply: unknown = await deleteSubAccountApi({ bookingId });
    if (reply !== DONE) throw { message: "Can't not delete the tag" } satisfies ApiError;
    return DONE;
  },
  // The box that stays ticked says enough.
  (error) => {
    throw error;
  },
);
