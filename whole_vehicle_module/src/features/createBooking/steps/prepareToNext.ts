/*
 * Gets the store ready for step two and succeeds only if the loads it depends on do. Defaults and
 * resets are dispatched first, then the extras are fetched, and the favorite drivers and
 * initPodCodStepTwo follow side by side. A failed answer about the stops is tolerated, while a
 * failure of one of the other loads rejects the whole.
 */
import { createAppThunk } from '@common/state/store';
import type { ApiError, AppDispatch, RootState } from '@common/state/types';
import { createAsyncThunk } from '@reduxjs/toolkit';
import { getDefaultPod } from '@vehicle/core/account';
import { ASSIGN_DRIVER_TYPE } from '@vehicle/core/enums';
import { fetchFavoriteDriverAmount } from '../drivers/favoriteDrivers';
import { initPodCodStepTwo } from '../extras/codPod';
import { fetchExtraService } from '../extras/fetchExtraService';
import { setDefaultNoteAndAttachment } from '../extras/noteAndAttachments';
import { setAssignDriverType } from '../state/createBookingSlice';
import { OUTCOMES } from '../state/firstStepOutcomes';
import {
  checkResetExtraServices,
  resetPodCod,
  setLocationCorrectionData,
} from '../state/firstStepSlice';
import { checkFirstStepLocations } from '../stops/locationChecks';

/** Without an answer the last one holds. */
const fetchLocationCorrection = createAppThunk(
  'BOOKING_CREATION/FETCH_LOCATION_CORRECTION_DATA',
  async (_: undefined, { dispatch, getState }) => {
    try {
      const answer = await checkFirstStepLocations(getState());
      // An empty answer replaces the stored one with null. Only an error leaves it as it was.
      dispatch(setLocationCorrectionData(answer ?? null));
      return true;
    } catch {
      return false;
    }
  },
);

const createPreparation = createAsyncThunk.withTypes<{
  state: RootState;
  dispatch: AppDispatch;
  rejectValue: ApiError | 'Error' | undefined;
}>();

/** Loads what step two needs. Who has just signed in gets an answer about the stops of her own. */
export const onPrepareToNext = createPreparation(
  OUTCOMES.onPrepareToNext.type,
  async (hasSignedIn: boolean | undefined, { dispatch, getState, rejectWithValue }) => {
    const state = getState();
    const { firstStep, createBooking } = state.vehicle;
    setDefaultNoteAndAttachment(dispatch, state);
    if (!createBooking.assignDriverType && !state.user.id) {
      dispatch(setAssignDriverType(ASSIGN_DRIVER_TYPE.ALL));
    }
    dispatch(
      checkResetExtraServices({
        serviceId: firstStep.serviceSelected?.id,
        vehicleId: firstStep.vehicleSelected?.id,
        timeType: firstStep.timeTypeSelected?.type,
      }),
    );
    dispatch(resetPodCod({ defaultPod: getDefaultPod(state), isFromStepTwo: true }));
    // Awaited, so that a new answer is stored before the extras are fetched. Its result isn't
    // looked at, since a failure here doesn't stop the preparation.
    if (hasSignedIn) await dispatch(fetchLocationCorrection());

    const extras = await dispatch(fetchExtraService());
    // Ends with the error of the extras, before the other two loads are started.
    if (fetchExtraService.rejected.match(extras)) return rejectWithValue(extras.payload);

    // A guest has no user id, so the first slot is undefined. A dispatched thunk resolves to an
    // action even when it fails, which is why the failures are found with match below and not
    // caught.
    const [favorites, podCod] = await Promise.all([
      state.user.id ? dispatch(fetchFavoriteDriverAmount()) : undefined,
      dispatch(initPodCodStepTwo()),
    ]);
    const hasFailed =
      fetchFavoriteDriverAmount.rejected.match(favorites) ||
      initPodCodStepTwo.rejected.match(podCod);
    return hasFailed ? rejectWithValue('Error') : true;
  },
);
