import { openRoute } from '@common/navigation/navigation';
import { CREATE_STACK, Modules } from '@common/navigation/routes';
import { isIOS } from '@common/platform/os';
import type { AppThunk, RootState } from '@common/state/types';
import { Keyboard } from 'react-native';
import { convertSelectedAmount, getItems } from '../extras/extraRules';
import { sendPingPointEvent } from '../reports/selectionReports';
import { reportStepTwoDone } from '../reports/stepReports';
import { setForceValidate } from '../returnAddress/documentReturnSlice';
import { setAsisgnDriver } from '../state/createBookingSlice';
import { updateTimeTypeSelected } from '../state/firstStepSlice';
import { getGroup, getLocationsSelector } from '../state/selectors';
import type { CustomReimbursement } from '../state/types';

/** Whether more was typed than a driver may pay out. */
export const isOverCap = (item: CustomReimbursement) => {
  const cap = item.customer_maximum_cap_per_location ?? 0;
  const isCapped = Boolean(item.allow_user_to_enter_amount) && cap > 0;
  return isCapped && convertSelectedAmount(item.selected_amount) > cap;
};

export const validateReimbursement = ({ vehicle }: RootState) =>
  !getItems(getGroup(vehicle, 'custom_reimbursements')).some(isOverCap);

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
    // The field says so itself.
    if (!validateReimbursement(state)) return;

    dispatch(checkAssignDriverPickupTimeThunk);
    sendPingPointEvent(state);
    if (lacksReturnAddress(state)) {
      dispatch(setForceValidate(true));
      openRoute(Modules.DOCUMENT_RETURN);
      return;
    }
    reportStepTwoDone(state);
    navigation.navigate(CREATE_STACK.BOOKING_STEP_THREE);
  };
