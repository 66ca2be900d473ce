import { OpenPanelUtils } from '@common/analytics/openPanel';
import { innerScreensOf, openRoute, openRoutes } from '@common/navigation/navigation';
import { IsRootCovered } from '@common/navigation/rootViews';
import { CREATE_STACK, Modules } from '@common/navigation/routes';
import { changeUserAtStepOne } from '@common/state/actions';
import { selectAccount } from '@common/state/business';
import { endError, endLoading } from '@common/state/showLoading';
import { getStore, useAppDispatch, useAppSelector } from '@common/state/store';
import { createTryAgain, isRefused } from '@common/state/tryAgain';
import type { AppThunk, RootState } from '@common/state/types';
import { selectIsEditing } from '@vehicle/core/appSlice';
import { BOOKING_MODE } from '@vehicle/core/enums';
import { leaveEdit } from '@vehicle/features/createBooking/account/bookingAccount';
import { latestFilling } from '@vehicle/features/createBooking/again/fillFirstStep';
import { resetAssignDriver } from '@vehicle/features/createBooking/state/createBookingSlice';
import { announceNewPrice } from '@vehicle/features/stepThree/popups/announceNewPrice';
import { useContext, useEffect, useRef } from 'react';
import { getMapStyles, updateNewSettingForWallet } from './settings';
import { forgetAccountSettings } from './state/settingSlice';

const loadAgain = createTryAgain();

/** A price was already shown there, and it may differ for another customer. */
const SCREENS_WITH_PRICE = [
  CREATE_STACK.BOOKING_STEP_TWO,
  CREATE_STACK.BOOKING_STEP_THREE,
  CREATE_STACK.FAVORITE_OR_ASSIGNED_DRIVER,
];

const isOpen = (step: string) => innerScreensOf(Modules.CREATION_STACK).includes(step);

type Choice = Pick<RootState['vehicle']['createBooking'], 'assignDriver' | 'assignDriverType'>;

/** Carries a booking that is being made over to the new account, also under other screens. */
const applyNewAccount =
  (former: Choice, wasPriceKnown: boolean, isSameForm: () => boolean): AppThunk =>
  (dispatch, getState) => {
    // An edit or a copy that has filled the form meanwhile is the new account's, and stays one.
    if (!isSameForm() && getState().vehicle.app.bookingMode !== BOOKING_MODE.CREATE) return;
    if (selectIsEditing(getState())) return dispatch(leaveEdit);
    // A driver who was chosen meanwhile is the new account's.
    const { assignDriver, assignDriverType } = getState().vehicle.createBooking;
    const isFormer =
      assignDriver === former.assignDriver && assignDriverType === former.assignDriverType;
    if (isFormer) dispatch(resetAssignDriver());
    const routes = openRoutes();
    const isCreating = routes.includes(Modules.CREATION_STACK);
    // Who has come to step three since would find it without its price.
    const hadPrice = wasPriceKnown || isOpen(CREATE_STACK.BOOKING_STEP_THREE);
    if (isCreating) dispatch(changeUserAtStepOne(true));
    // Over a booking that exists, the notice would seem to be about that one.
    const isUnderBooking =
      routes.indexOf(Modules.WHOLE_VEHICLE_MODULE) > routes.indexOf(Modules.CREATION_STACK);
    if (!isCreating || isUnderBooking || !hadPrice || !getState().user.id) return;
    if (routes.at(-1) === Modules.DOCUMENT_RETURN) openRoute(Modules.CREATION_STACK);
    dispatch(announceNewPrice);
  };

/** Keeps the settings, and the booking that is being made, those of the signed-in account. */
export const AppController = () => {
  const dispatch = useAppDispatch();
  const id = useAppSelector((state) => state.user.id);
  const companyId = useAppSelector((state) => state.user.company?.id);
  const account = useAppSelector(selectAccount);
  const token = useAppSelector((state) => state.user.access_token);
  const applied = useRef(account);
  const isMissing = useRef(false);
  const isCovered = useContext(IsRootCovered);

  const follow = () => {
    if (applied.current && applied.current !== account) dispatch(forgetAccountSettings());
    const former = getStore().getState().vehicle.createBooking;
    const wasPriceKnown = SCREENS_WITH_PRICE.some(isOpen);
    const isSameForm = latestFilling.watch();
    const readModal = () => getStore().getState().setting.fullScreenLayout;
    let told = readModal();
    const load = async (isRepeated: boolean) => {
      const outcome = await dispatch(updateNewSettingForWallet(isRepeated));
      if (!outcome) return true;
      const { failure } = outcome;
      isMissing.current = Boolean(failure);
      if (!isRepeated) {
        dispatch(endLoading);
        // Also without its settings: the form must not show one account and book for another.
        const isOther = applied.current !== account;
        applied.current = account;
        if (isOther) dispatch(applyNewAccount(former, wasPriceKnown, isSameForm));
        told = readModal();
      } else if (!failure && readModal() === told) {
        dispatch(endError);
      }
      return !failure || isRefused(failure);
    };
    loadAgain(load, () => selectAccount(getStore().getState()) === account);
  };

  useEffect(() => {
    // The newer view asks. This one's form follows when it is uncovered.
    if (isCovered) return;
    // What an expired session was refused is asked for again when the same customer is back.
    if (applied.current === account && !isMissing.current) return;
    if (isMissing.current) dispatch(endError);
    isMissing.current = true;
    follow();
  }, [account, token, isCovered]);

  useEffect(() => {
    OpenPanelUtils.setUserProperties(
      id || companyId ? { userId: id, companyId } : { userId: '', companyId: '' },
    );
  }, [id, companyId]);

  useEffect(() => {
    dispatch(getMapStyles());
  }, []);

  return null;
};
