import { checkBpUser } from '@common/state/business';
import type { AppThunk } from '@common/state/types';
import { createLatest } from '@common/state/underWay';
import { isSameAccount } from '@vehicle/core/account';
import { clearVisitorId, setBookingMode } from '@vehicle/core/appSlice';
import { BOOKING_MODE } from '@vehicle/core/enums';
import { latestFilling } from '../again/fillFirstStep';
import { setNoteAndAttacmentsInSwitchAccount } from '../extras/noteAndAttachments';
import { getServicesData } from '../services/loadServices';
import { clearDataAfterSwitchAccount, resetAssignDriver } from '../state/createBookingSlice';
import { GlobalEnv } from '../state/GlobalEnv';
import { isLocated } from '../stops/stops';
import { validateFirstStepDataAfterSwitchAccountThunk } from './accountSwitch';
import { setVisitorThunk } from './visitor';

const latestSwitch = createLatest();

/** Carries the booking that is being created over to the account that the customer has changed to. */
export const onSwitchAccountThunk: AppThunk<Promise<void>> = async (dispatch, getState) => {
  const before = getState();
  const isSameForm = latestFilling.watch();
  const isCurrent = latestSwitch.begin(() => isSameForm() && isSameAccount(before, getState()));
  GlobalEnv.setSwitchingAccount(true);
  if (checkBpUser(before.user)) dispatch(clearVisitorId());
  else dispatch(setVisitorThunk(before.vehicle.app.visitorId));
  dispatch(setBookingMode(BOOKING_MODE.CREATE));
  dispatch(resetAssignDriver());
  dispatch(clearDataAfterSwitchAccount());
  await dispatch(validateFirstStepDataAfterSwitchAccountThunk);
  // Another change has come since and does the rest itself, or another booking is in the form.
  if (!isCurrent()) return;

  setNoteAndAttacmentsInSwitchAccount(dispatch, getState);
  const { pickupLocation } = getState().vehicle.firstStep;
  const { latitude: lat, longitude: lng } = pickupLocation;
  if (isLocated(pickupLocation)) await dispatch(getServicesData({ lat, lng }));
};
