import { FTL_TIME_TYPE } from '@common/booking/enums';
import type { AppThunk } from '@common/state/types';
import { getLocationTimeZone } from '@vehicle/booking/dates';
import { openLayer } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { checkNetworkToShowPopup } from '@vehicle/core/network';
import { trackNextButtonPress } from '@vehicle/features/createBooking/reports/nextReports';
import { loadMissingServices } from '@vehicle/features/createBooking/services/loadServices';
import { FIRST_STEP_MISSING } from '@vehicle/features/createBooking/state/enums';
import {
  type FirstStepState,
  setShowScreenLoading,
  toggleFullDayConfirmPopup,
} from '@vehicle/features/createBooking/state/firstStepSlice';
import { checkLoginBeforeNextToStep2 } from '@vehicle/features/createBooking/steps/loginGate';
import { onFirstStepNext } from '@vehicle/features/createBooking/steps/nextValidation';
import { openStepTwo } from '@vehicle/features/createBooking/steps/openStepTwo';
import { checkAutoSwitchReturnDiscount } from '@vehicle/features/createBooking/stops/roads';
import type { MapValues } from '@vehicle/ui/MapValueProvider';
import { FULL_DAY_POPUP_STEP_1 } from '@vehicle/ui/popupCodes';

/** What was chosen before the validation, which may change it. */
type Choice = Pick<FirstStepState, 'timeTypeSelected' | 'vehicleSelected' | 'serviceSetting'>;

/** Loading has to be gone before a date picker comes. */
const PICKER_DELAY = 100;

const isElsewhere = ({ serviceSetting }: Choice) =>
  Boolean(serviceSetting?.check_time_zone && serviceSetting.time_zone) &&
  serviceSetting?.time_zone !== getLocationTimeZone();

const needsConfirmation = ({ timeTypeSelected, vehicleSelected }: Choice) =>
  timeTypeSelected?.type === FTL_TIME_TYPE.FULL_DAY &&
  Boolean(
    vehicleSelected?.popups?.find(
      ({ popup_type }) => popup_type === FULL_DAY_POPUP_STEP_1.FULL_DAY_STEP_1,
    )?.popup_items?.length,
  );

/** The step is complete. Times would be misread in another zone, and guests sign in first. */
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

/** Opens step two, or shows what keeps the customer on the first one. */
export const pressNext =
  (map: MapValues): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const stopLoading = () => dispatch(setShowScreenLoading(false));
    const chooseTime = (type: Parameters<NonNullable<typeof map.chooseTimeRef.current>>[0]) => {
      stopLoading();
      setTimeout(() => map.chooseTimeRef.current?.(type), PICKER_DELAY);
    };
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

    const choice: Choice = getState().vehicle.firstStep;
    const checked = await dispatch(onFirstStepNext());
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
        stopLoading();
        return;
      case FTL_TIME_TYPE.SCHEDULE:
      case FTL_TIME_TYPE.FULL_DAY:
      case FTL_TIME_TYPE.LONG_HAUL:
        return chooseTime(outcome);
    }

    if (!needsConfirmation(choice)) return dispatch(goOn(choice));
    stopLoading();
    dispatch(
      toggleFullDayConfirmPopup({ visible: true, onNext: () => void dispatch(goOn(choice)) }),
    );
  };
