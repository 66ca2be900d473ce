/*
 * Takes the customer from a completed step one to step two, past gates that can each hold her
 * back: agreeing to a full day, the time zone of the service, and the login. After them the return
 * discount is checked, the data is loaded and the screen is opened. The gates judge the choice
 * that was handed in, while loading compares the store before and after. Each gate that stops the
 * way turns the loading state off.
 */
import { FTL_TIME_TYPE } from '@common/booking/enums';
import { innerScreen, openInnerScreen } from '@common/navigation/navigation';
import { CREATE_STACK } from '@common/navigation/routes';
import type { AppThunk } from '@common/state/types';
import { getLocationTimeZone } from '@vehicle/booking/dates';
import { openLayer } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { FULL_DAY_POPUP_STEP_1 } from '@vehicle/ui/popupCodes';
import { fetchTally } from '../price/fetchTally';
import {
  type FirstStepState,
  setNumberOfLocations,
  setShowScreenLoading,
  toggleFullDayConfirmPopup,
} from '../state/firstStepSlice';
import { startsAtSamePlace } from '../stops/findPickup';
import { checkAutoSwitchReturnDiscount } from '../stops/roads';
import { checkLoginBeforeNextToStep2 } from './loginGate';
import { onPrepareToNext } from './prepareToNext';

/** Loads what step two needs and opens it, if the customer still waits for it. */
const openStepTwo =
  (hasSignedIn: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const before = getState();
    // The estimate may have failed. Step two doesn't wait for it.
    if (!before.vehicle.createBooking.tallyResponse) dispatch(fetchTally({}));
    const prepared = await dispatch(onPrepareToNext(hasSignedIn));
    if (!onPrepareToNext.fulfilled.match(prepared)) return;
    // Loading takes time, in which the customer may have left the screen or begun another route.
    // Opening step two then would pull her away from what she is doing.
    const isWaiting = innerScreen() === CREATE_STACK.FIRST_STEP_SCREEN;
    if (!isWaiting || !startsAtSamePlace(before, getState())) return;
    dispatch(setNumberOfLocations());
    openInnerScreen(CREATE_STACK.BOOKING_STEP_TWO);
  };

type Choice = Pick<FirstStepState, 'timeTypeSelected' | 'vehicleSelected' | 'serviceSetting'>;

/**
 * With the check switched off, or no time zone to compare with, the customer isn't stopped.
 */
const isElsewhere = ({ serviceSetting }: Choice) =>
  Boolean(serviceSetting?.check_time_zone && serviceSetting.time_zone) &&
  serviceSetting?.time_zone !== getLocationTimeZone();

/**
 * A full day without popup items has nothing to agree to and goes straight on.
 */
const needsConfirmation = ({ timeTypeSelected, vehicleSelected }: Choice) =>
  timeTypeSelected?.type === FTL_TIME_TYPE.FULL_DAY &&
  Boolean(
    vehicleSelected?.popups?.find(
      ({ popup_type }) => popup_type === FULL_DAY_POPUP_STEP_1.FULL_DAY_STEP_1,
    )?.popup_items?.length,
  );

/** Times would be misread in another zone, and guests sign in first. */
const goOn =
  (choice: Choice): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (isElsewhere(choice)) {
      dispatch(
        openLayer({
          name: LAYER_NAME.CONFIRMATION_DIALOG,
          childProps: { type: 'TIME_ZONE' },
          modalProps: { turnOnAnimated: false },
        }),
      );
      dispatch(setShowScreenLoading(false));
      return;
    }
    const proceed = async (hasSignedIn: boolean) => {
      await dispatch(checkAutoSwitchReturnDiscount);
      await dispatch(openStepTwo(hasSignedIn));
    };
    // Set by the callback. If the login gate calls it before returning, the await below covers the
    // whole way to step two. If it is called later, the value is still undefined and the await
    // ends at once.
    let proceeding: Promise<void> | undefined;
    dispatch(
      checkLoginBeforeNextToStep2(
        (hasSignedIn) => {
          proceeding = proceed(hasSignedIn);
        },
        () => dispatch(setShowScreenLoading(false)),
      ),
    );
    await proceeding;
  };

/** The step is complete. What a full day means has to be agreed to first. */
export const leaveStepOne =
  (choice: Choice): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!needsConfirmation(choice)) return dispatch(goOn(choice));
    dispatch(setShowScreenLoading(false));
    dispatch(
      toggleFullDayConfirmPopup({ visible: true, onNext: () => void dispatch(goOn(choice)) }),
    );
  };
