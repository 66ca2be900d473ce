/*
 * Moves a half-made booking to another account. The visitor id is settled first, then the mode
 * returns to create and the old account's data is cleared. Only when the first step passes its
 * check are notes, attachments and services brought in again. The switching flag goes up before
 * any of this and is not lowered here.
 */
import { checkBpUser } from '@common/state/business';
import type { AppThunk } from '@common/state/types';
import { clearVisitorId, setBookingMode } from '@vehicle/core/appSlice';
import { BOOKING_MODE } from '@vehicle/core/enums';
import { setNoteAndAttacmentsInSwitchAccount } from '../extras/noteAndAttachments';
import { reloadServices } from '../services/loadServices';
import { clearDataAfterSwitchAccount } from '../state/createBookingSlice';
import { GlobalEnv } from '../state/GlobalEnv';
import { validateFirstStepDataAfterSwitchAccountThunk } from './accountSwitch';
import { setVisitorThunk } from './visitor';

/** Carries the booking that is being created over to the account that the customer has changed to. */
export const onSwitchAccountThunk: AppThunk<Promise<void>> = async (dispatch, getState) => {
  const { user, vehicle } = getState();
  GlobalEnv.setSwitchingAccount(true);
  if (checkBpUser(user)) dispatch(clearVisitorId());
  else dispatch(setVisitorThunk(vehicle.app.visitorId));
  dispatch(setBookingMode(BOOKING_MODE.CREATE));
  dispatch(clearDataAfterSwitchAccount());
  // A falsy answer ends the switch here, with the data already cleared.
  if (!(await dispatch(validateFirstStepDataAfterSwitchAccountThunk))) return;
  setNoteAndAttacmentsInSwitchAccount(dispatch, getState);
  await dispatch(reloadServices);
};
