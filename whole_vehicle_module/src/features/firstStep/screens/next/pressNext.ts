/*
 * Runs everything that happens between a press on Next and the second step. In order, it reports
 * the press, checks the network, loads missing services, takes a snapshot of the choices and
 * validates them. The outcome of the validation then picks one reaction: an error signal on the
 * map screen, a time picker, staying put, or leaving with the snapshot.
 */
import { FTL_TIME_TYPE } from '@common/booking/enums';
import type { AppThunk } from '@common/state/types';
import { checkNetworkToShowPopup } from '@vehicle/core/network';
import { trackNextButtonPress } from '@vehicle/features/createBooking/reports/nextReports';
import { loadMissingServices } from '@vehicle/features/createBooking/services/loadServices';
import { FIRST_STEP_MISSING } from '@vehicle/features/createBooking/state/enums';
import { setShowScreenLoading } from '@vehicle/features/createBooking/state/firstStepSlice';
import { onFirstStepNext } from '@vehicle/features/createBooking/steps/nextValidation';
import { leaveStepOne } from '@vehicle/features/createBooking/steps/openStepTwo';
import type { MapValues } from '@vehicle/ui/MapValueProvider';

/** Loading has to be gone before a date picker comes. */
const PICKER_DELAY = 100;

/** Opens step two, or shows what keeps the customer on the first one. */
export const pressNext =
  (map: MapValues): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const stopLoading = () => dispatch(setShowScreenLoading(false));
    const chooseTime = (type: Parameters<NonNullable<typeof map.chooseTimeRef.current>>[0]) => {
      // The ref is read when the timer fires, not when it is set, so a picker that has gone by
      // then is simply skipped.
      stopLoading();
      setTimeout(() => map.chooseTimeRef.current?.(type), PICKER_DELAY);
    };
    // Trying again starts from the top, so the press is reported again and the network checked
    // anew. Loading is switched off afterwards, whichever way that run returned.
    const tryAgain = async () => {
      await dispatch(pressNext(map));
      stopLoading();
    };

    dispatch(trackNextButtonPress);
    const { isLostConnection } = await checkNetworkToShowPopup(tryAgain);
    if (isLostConnection) return;

    // What was chosen for the pickup before may not be offered at this one.
    dispatch(setShowScreenLoading(true));
    await dispatch(loadMissingServices);
    stopLoading();

    // What was chosen before the validation, which may change it.
    const choice = getState().vehicle.firstStep;
    const checked = await dispatch(onFirstStepNext());
    // A validation that was rejected carries no outcome to act on, so the customer stays on this
    // step.
    if (!onFirstStepNext.fulfilled.match(checked)) return;
    const outcome = checked.payload;
    switch (outcome) {
      case FIRST_STEP_MISSING.SERVICE:
        return map.startServiceErr();
      case FIRST_STEP_MISSING.VEHICLE:
        return map.startVehicleErr();
      case FIRST_STEP_MISSING.TIME_TYPE:
        return map.timeTypePressRef.current?.();
      case FIRST_STEP_MISSING.LOCATION:
        stopLoading();
        return map.startPickerErr();
      case FIRST_STEP_MISSING.INVALID_TIME_SWITCH_LONG_HAUL:
        return chooseTime(FTL_TIME_TYPE.LONG_HAUL);
      case FIRST_STEP_MISSING.NONE:
        // Despite its name, this outcome does not lead to step two: it ends here with nothing
        // shown.
        stopLoading();
        return;
      case FTL_TIME_TYPE.SCHEDULE:
      case FTL_TIME_TYPE.FULL_DAY:
      case FTL_TIME_TYPE.LONG_HAUL:
        return chooseTime(outcome);
    }

    // Reached only by outcomes that no case above has caught. It hands over the snapshot, not the
    // state as the validation left it.
    return dispatch(leaveStepOne(choice));
  };
