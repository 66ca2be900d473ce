import { isIOS } from '@common/platform/os';
import { setForgotPasswordCallback } from '@common/state/actions';
import { checkBpUser } from '@common/state/business';
import type { AppThunk, RootState, UserInfo } from '@common/state/types';
import { convertJSON } from '@common/utils/convertJSON';
import { APPSFLYER_EVT, FIREBASE_EVT, reportToCampaigns } from '@vehicle/core/analytics';
import { VehicleNativeFunction } from '@vehicle/core/VehicleNativeFunction';
import { reloadServices } from '../services/loadServices';
import { setShowLoadingAfterLogin } from '../state/firstStepSlice';

const reportLogin = (isSignUp: boolean) =>
  isSignUp
    ? reportToCampaigns(
        APPSFLYER_EVT.APPSFLYER_SIGN_UP_STEP1_NEXT_PRESS,
        FIREBASE_EVT.FIREBASE_SIGN_UP_STEP_1_NEXT_PRESS,
      )
    : reportToCampaigns(
        APPSFLYER_EVT.APPSFLYER_SIGN_IN_STEP1_NEXT_PRESS,
        FIREBASE_EVT.FIREBASE_SIGN_IN_STEP_1_NEXT_PRESS,
      );

const readUser = (answer: unknown) =>
  isIOS ? convertJSON<{ user?: UserInfo }>(answer)?.user : convertJSON<UserInfo>(answer);

const isSaverChosen = ({ vehicle }: RootState) =>
  Boolean(vehicle.firstStep.vehicleSelected?.is_saver);

/**
 * A guest signs in before step two. `proceed` learns whether that has just happened. Companies
 * can't book saver vehicles: for them the services are loaded again, and the choice is theirs.
 */
export const checkLoginBeforeNextToStep2 =
  (proceed: (hasSignedIn: boolean) => void, beforeLogin: () => void = () => {}): AppThunk =>
  (dispatch, getState) => {
    if (getState().user.id) return proceed(false);
    beforeLogin();

    const goOn = (isCompany: boolean) => {
      if (!isCompany || !isSaverChosen(getState())) return proceed(true);
      dispatch(setShowLoadingAfterLogin(true));
      // The app loads them after the company's settings, which may fail to come.
      if (getState().user.id) dispatch(reloadServices);
    };
    VehicleNativeFunction.openLoginPopupStep1('ftlStep1', (answer, action) => {
      if (action === 'forgot_password') {
        const func = (isCompanyEmployee?: boolean) => goOn(Boolean(isCompanyEmployee));
        dispatch(setForgotPasswordCallback({ func }));
        return;
      }
      reportLogin(action === 'sign_up');
      goOn(checkBpUser(readUser(answer)));
    });
  };

/** A guest is asked to sign in instead. */
export const checkUserIsLogin =
  (proceed: () => void): AppThunk =>
  (_dispatch, getState) => {
    if (getState().user.id) proceed();
    else VehicleNativeFunction.showLoginPopupFromLeftMenu('MyBookings', () => {}, 'toLogin');
  };
