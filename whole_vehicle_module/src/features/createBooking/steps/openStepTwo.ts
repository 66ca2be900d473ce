import { innerScreen, openInnerScreen } from '@common/navigation/navigation';
import { CREATE_STACK } from '@common/navigation/routes';
import type { AppThunk } from '@common/state/types';
import { fetchTally } from '../price/fetchTally';
import { setNumberOfLocations } from '../state/firstStepSlice';
import { startsAtSamePlace } from '../stops/findPickup';
import { onPrepareToNext } from './prepareToNext';

/** Loads what step two needs and opens it, if the customer still waits for it. */
export const openStepTwo =
  (hasSignedIn: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const before = getState();
    // The estimate may have failed. Step two doesn't wait for it.
    if (!before.vehicle.createBooking.tallyResponse) dispatch(fetchTally({}));
    const prepared = await dispatch(onPrepareToNext(hasSignedIn));
    if (!onPrepareToNext.fulfilled.match(prepared)) return;
    const isWaiting = innerScreen() === CREATE_STACK.FIRST_STEP_SCREEN;
    if (!isWaiting || !startsAtSamePlace(before, getState())) return;
    dispatch(setNumberOfLocations());
    openInnerScreen(CREATE_STACK.BOOKING_STEP_TWO);
  };
