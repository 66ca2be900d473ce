/*
 * Runs an action at once for a signed-in user and puts the login popup before it for a guest. Each
 * thunk made by checkLogin passes its callback, with dispatch and getState, to the same debounced
 * function. The popup's answer then either stores the callback for after a password reset, or
 * reports to the campaigns and runs it.
 */
import { setForgotPasswordCallback } from '@common/state/actions';
import type { AppDispatch, AppThunk, RootState } from '@common/state/types';
import { debounce } from '@common/utils/throttle';
import { APPSFLYER_EVT, FIREBASE_EVT, reportToCampaigns } from '@vehicle/core/analytics';
import { VehicleNativeFunction } from '@vehicle/core/VehicleNativeFunction';

const reportLogin = (isSignUp: boolean) => {
  if (isSignUp) {
    reportToCampaigns(
      APPSFLYER_EVT.APPSFLYER_SIGN_UP_SAVED_LOCATION_PRESS,
      FIREBASE_EVT.FIREBASE_SIGN_UP_SAVED_LOCATION_PRESS,
    );
    return;
  }
  reportToCampaigns(
    APPSFLYER_EVT.APPSFLYER_SIGNIN_EVENT_NAME,
    FIREBASE_EVT.FIREBASE_SIGNIN_EVENT_NAME,
  );
  reportToCampaigns(
    APPSFLYER_EVT.APPSFLYER_SIGN_IN_SAVED_LOCATION_PRESS,
    FIREBASE_EVT.FIREBASE_SIGN_IN_SAVED_LOCATION_PRESS,
  );
};

/** One for all controls: a second press, on whichever of them, does nothing. */
const checkLoginCallback = debounce(
  (callback: () => void, dispatch: AppDispatch, getState: () => RootState) => {
    // Read at the press, so a login since the thunk was made counts.
    if (!getState().user.isGuest) return callback();
    VehicleNativeFunction.openLoginPopupStep1('myLocations', (_, action) => {
      if (action === 'forgot_password') {
        // Nothing is reported and the callback doesn't run yet: it waits in the store.
        dispatch(setForgotPasswordCallback({ func: callback }));
        return;
      }
      // An action other than these two counts as a sign-in.
      reportLogin(action === 'sign_up');
      callback();
    });
  },
  1000,
  { leading: true, trailing: false },
);

/** What only a signed-in customer can do: saved locations. A guest signs in first. */
export const checkLogin =
  (callback: () => void): AppThunk =>
  (dispatch, getState) =>
    checkLoginCallback(callback, dispatch, getState);
