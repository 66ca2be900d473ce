import { createUuid } from '@common/platform/uuid';
import { checkBpUser } from '@common/state/business';
import type { AppThunk } from '@common/state/types';
import { setVisitorId } from '@vehicle/core/appSlice';

/** Lets the services tell private customers apart, also before they sign in. */
export const setVisitorThunk =
  (visitorId?: string | null): AppThunk =>
  (dispatch, getState) => {
    if (!checkBpUser(getState().user)) dispatch(setVisitorId(visitorId || createUuid()));
  };
