/*
 * Handles the press that leaves step two, which ends in one of three ways: the customer stays, is
 * led to the document return form, or goes on to step three. The reimbursements are checked before
 * anything is changed. Then the time picked with the driver is moved into the first step's time
 * type, and only after that is the return address looked at.
 */
import { openRoute } from '@common/navigation/navigation';
import { CREATE_STACK, Modules } from '@common/navigation/routes';
import { isIOS } from '@common/platform/os';
import type { AppThunk, RootState } from '@common/state/types';
import { Keyboard } from 'react-native';
import { getCountryCode } from '../account/accountRules';
import { getCapWarning, getItems } from '../extras/extraRules';
import { sendPingPointEvent } from '../reports/selectionReports';
import { reportStepTwoDone } from '../reports/stepReports';
import { setForceValidate } from '../returnAddress/documentReturnSlice';
import { setAsisgnDriver, setMoreOptionsExpanded } from '../state/createBookingSlice';
import { updateTimeTypeSelected } from '../state/firstStepSlice';
import { getGroup, getLocationsSelector } from '../state/selectors';

/**
 * An empty list passes, since every holds for no items. One item with a cap warning is enough to
 * fail.
 */
const validateReimbursement = (state: RootState) =>
  getItems(getGroup(state.vehicle, 'custom_reimbursements')).every(
    (item) => !getCapWarning(item, getCountryCode(state)),
  );

/** The free time that was picked with the driver becomes the pickup time, also in place of "soon". */
export const checkAssignDriverPickupTimeThunk: AppThunk = (dispatch, getState) => {
  const { createBooking, firstStep } = getState().vehicle;
  const { assignDriver } = createBooking;
  if (!assignDriver?.assignedTime) return;
  const { assignedTime, ...driver } = assignDriver;
  const { type, quickChoice } = firstStep.timeTypeSelected ?? {};
  dispatch(
    updateTimeTypeSelected({
      pickupTime: new Date(assignedTime).toISOString(),
      ...(quickChoice && { displayType: type, quickChoice: undefined }),
    }),
  );
  // The driver is handed back without assignedTime. Once that is gone from the state, the guard
  // above ends a second run.
  dispatch(setAsisgnDriver({ ...driver, showBlock: false }));
};

const RETURN_ADDRESS_FIELDS = [
  'address_1',
  'recipient_name',
  'recipient_phone',
  'postal_code',
  'city',
  'state',
  'latitude',
  'longitude',
] as const;

/**
 * All three conditions have to hold. A latitude or longitude of 0 counts as lacking, and without
 * bookingTracking every field does.
 */
const lacksReturnAddress = ({ vehicle }: RootState) =>
  vehicle.firstStep.locationCorrection?.cod_pod === 'new_gen_pod' &&
  getLocationsSelector(vehicle).some(({ needPod }) => needPod) &&
  RETURN_ADDRESS_FIELDS.some((field) => !vehicle.createBooking.bookingTracking?.[field]);

type CreationNavigation = { navigate: (screen: typeof CREATE_STACK.BOOKING_STEP_THREE) => void };

/** Next of step two. Papers that have nowhere to go back to lead to their form first. */
export const nextToStepThree =
  (navigation: CreationNavigation): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    if (isIOS) Keyboard.dismiss();
    // The field of the amount says what is wrong, and may be folded away.
    if (!validateReimbursement(state)) {
      dispatch(setMoreOptionsExpanded({ value: true }));
      return;
    }

    dispatch(checkAssignDriverPickupTimeThunk);
    sendPingPointEvent(state);
    if (lacksReturnAddress(state)) {
      dispatch(setForceValidate(true));
      openRoute(Modules.DOCUMENT_RETURN);
      return;
    }
    // Reached only when no check has sent the customer elsewhere, so a press that ends at the form
    // isn't reported as a finished step.
    reportStepTwoDone(state);
    navigation.navigate(CREATE_STACK.BOOKING_STEP_THREE);
  };
