import { OpenPanelUtils } from '@common/analytics/openPanel';
import { innerScreen, openRoutes } from '@common/navigation/navigation';
import { CREATE_STACK, Modules } from '@common/navigation/routes';
import { changeUserAtStepOne } from '@common/state/actions';
import { endError, endLoading } from '@common/state/showLoading';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import type { AppThunk, Id } from '@common/state/types';
import { announceNewPrice } from '@vehicle/features/stepThree/popups/announceNewPrice';
import { useEffect, useRef } from 'react';
import { getMapStyles, updateNewSettingForWallet } from './settings';

/** The host gives ids as numbers or as text. */
const isSame = (one?: Id | null, other?: Id | null) => String(one ?? '') === String(other ?? '');

/** A price was already shown there, and it may differ for another customer. */
const SCREENS_WITH_PRICE: (string | undefined)[] = [
  CREATE_STACK.BOOKING_STEP_TWO,
  CREATE_STACK.BOOKING_STEP_THREE,
  CREATE_STACK.FAVORITE_OR_ASSIGNED_DRIVER,
];

const applyNewAccount =
  (screen: string | undefined): AppThunk =>
  (dispatch, getState) => {
    const routes = openRoutes();
    // Also under another screen: guests sign in from the address picker.
    if (routes.includes(Modules.CREATION_STACK)) dispatch(changeUserAtStepOne(true));
    dispatch(endLoading);
    const isCreating = routes.at(-1) === Modules.CREATION_STACK;
    if (isCreating && SCREENS_WITH_PRICE.includes(screen) && getState().user.id) {
      dispatch(announceNewPrice);
    }
  };

/** Keeps the settings those of the signed-in customer and company. */
export const AppController = () => {
  const dispatch = useAppDispatch();
  const id = useAppSelector((state) => state.user.id);
  const companyId = useAppSelector((state) => state.user.company?.id);
  const token = useAppSelector((state) => state.user.access_token);
  const known = useRef({ id, companyId });
  const isMissing = useRef(false);

  useEffect(() => {
    const { current } = known;
    known.current = { id, companyId };
    const isOther = !isSame(current.id, id) || !isSame(current.companyId, companyId);
    // What an expired session was refused is asked for again when the same customer is back.
    if (!isOther && !isMissing.current) return;
    if (isMissing.current) dispatch(endError);
    isMissing.current = true;
    const screen = innerScreen();
    dispatch(
      updateNewSettingForWallet(() => {
        isMissing.current = false;
        dispatch(applyNewAccount(screen));
      }),
    );
  }, [id, companyId, token]);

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
