import { OpenPanelUtils } from '@common/analytics/openPanel';
import { innerScreen, openRoutes } from '@common/navigation/navigation';
import { CREATE_STACK, Modules } from '@common/navigation/routes';
import { changeUserAtStepOne } from '@common/state/actions';
import { selectAccount } from '@common/state/business';
import { endLoading } from '@common/state/showLoading';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import type { AppThunk } from '@common/state/types';
import { selectIsEditing } from '@vehicle/core/appSlice';
import { leaveEdit } from '@vehicle/features/createBooking/account/bookingAccount';
import {
  resetAssignDriver,
  setPricingLoading,
} from '@vehicle/features/createBooking/state/createBookingSlice';
import { announceNewPrice } from '@vehicle/features/stepThree/popups/announceNewPrice';
import { useEffect, useRef } from 'react';
import { forgetDefaults, getMapStyles, updateNewSettingForWallet } from './settings';

/** A price was already shown there, and it may differ for another customer. */
const SCREENS_WITH_PRICE: (string | undefined)[] = [
  CREATE_STACK.BOOKING_STEP_TWO,
  CREATE_STACK.BOOKING_STEP_THREE,
  CREATE_STACK.FAVORITE_OR_ASSIGNED_DRIVER,
];

/**
 * Carries a booking that is being made over to the new account, also under another screen: a guest
 * may have signed in for her saved locations. A booking that exists changes accounts for its own edit.
 */
const applyNewAccount =
  (wasPriceShown: boolean): AppThunk =>
  (dispatch, getState) => {
    dispatch(endLoading);
    const routes = openRoutes();
    if (!routes.includes(Modules.CREATION_STACK)) return;
    if (routes.at(-1) === Modules.WHOLE_VEHICLE_MODULE) return;
    if (selectIsEditing(getState())) return dispatch(leaveEdit);
    dispatch(resetAssignDriver());
    dispatch(changeUserAtStepOne(true));
    if (wasPriceShown && getState().user.id) dispatch(announceNewPrice);
  };

/** Keeps the settings, and the booking that is being made, those of the signed-in account. */
export const AppController = () => {
  const dispatch = useAppDispatch();
  const id = useAppSelector((state) => state.user.id);
  const companyId = useAppSelector((state) => state.user.company?.id);
  const account = useAppSelector(selectAccount);
  const lastAccount = useRef(account);

  useEffect(() => {
    if (lastAccount.current === account) return;
    if (lastAccount.current) {
      dispatch(forgetDefaults);
      // Confirm may be pressed before the settings come, and must not book at the former one's price.
      dispatch(setPricingLoading(false));
    }
    lastAccount.current = account;
    const wasPriceShown = SCREENS_WITH_PRICE.includes(innerScreen(Modules.CREATION_STACK));
    dispatch(updateNewSettingForWallet(() => dispatch(applyNewAccount(wasPriceShown))));
  }, [account]);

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
