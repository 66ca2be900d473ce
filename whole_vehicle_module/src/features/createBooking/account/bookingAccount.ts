import { openRoute } from '@common/navigation/navigation';
import { Modules, VEHICLE_SCREENS } from '@common/navigation/routes';
import { fullViewScreenAction } from '@common/state/actions';
import { isSameCompany, selectCompanyId } from '@common/state/business';
import { switchAccount } from '@common/state/switchAccount';
import type { AppThunk, RootState } from '@common/state/types';
import { setBookingMode } from '@vehicle/core/appSlice';
import { BOOKING_MODE } from '@vehicle/core/enums';
import { translate } from '@vehicle/translate';

/** Whether the open booking is billed to the account that is signed in. */
export const isBookingAccount = (state: RootState) =>
  isSameCompany(state.vehicle.booking.detail?.company_id, selectCompanyId(state));

const explainAccount: AppThunk = (dispatch) =>
  dispatch(fullViewScreenAction.showError(translate('switchAccountToEdit')));

/**
 * A booking is changed under the account that it is billed to: any other would take over its bill,
 * and lacks its extras. Tells whether the edit can go on.
 */
export const enterBookingAccount: AppThunk<Promise<boolean>> = async (dispatch, getState) => {
  const { detail } = getState().vehicle.booking;
  if (!detail) return true;
  if (!isBookingAccount(getState())) {
    // Hosts know this label alone.
    await dispatch(switchAccount(detail.company_id || 0, 'FTL step 3'));
  }
  // A push may have opened another booking meanwhile.
  if (getState().vehicle.booking.detail?.id !== detail.id) return false;
  if (isBookingAccount(getState())) return true;
  // The host may have offered to try again, which wouldn't lead on to the edit.
  dispatch(fullViewScreenAction.closeNetWorkingPopup());
  dispatch(explainAccount);
  return false;
};

/** For a new account in the middle of an edit. Carried over, it would be a second booking. */
export const leaveEdit: AppThunk = (dispatch, getState) => {
  const { bookingId = 0 } = getState().vehicle.createBooking;
  const stack = VEHICLE_SCREENS.BOOKING_DETAIL_SCREEN;
  dispatch(setBookingMode(BOOKING_MODE.CREATE));
  openRoute(Modules.WHOLE_VEHICLE_MODULE, { stack, booking: { bookingId } });
  dispatch(explainAccount);
};
