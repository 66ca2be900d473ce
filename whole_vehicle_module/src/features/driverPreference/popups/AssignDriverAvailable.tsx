/*
 * Offers to turn a quick booking into a scheduled one so that a driver can be assigned or
 * favourites used. Agreeing reuses the pickup time already held if it is still valid and opens the
 * date picker otherwise; both ways end in the same function, which stores the time and decides
 * whether to move on to the driver screen. Declining only closes the dialog and leaves the booking
 * as it is.
 */
import { FTL_TIME_TYPE } from '@common/booking/enums';
import { useAppDispatch } from '@common/state/store';
import { useFirstPress } from '@common/utils/useFirstPress';
import { ASSIGN_DRIVER_TYPE } from '@vehicle/core/enums';
import type { LAYER_NAME } from '@vehicle/core/layerNames';
import type { LayerProps } from '@vehicle/core/layers';
import { setAssignDriverType } from '@vehicle/features/createBooking/state/createBookingSlice';
import { setTimeTypeSelected } from '@vehicle/features/createBooking/state/firstStepSlice';
import { useVehicleSelector } from '@vehicle/features/createBooking/state/selectors';
import { getPickupBounds, useDatePicker } from '@vehicle/features/createBooking/time/datePicker';
import {
  getMinPickupTimeV2,
  isValidBookingTime,
} from '@vehicle/features/createBooking/time/pickupTime';
import { translate } from '@vehicle/translate';
import { DialogV1 } from '@vehicle/ui/dialogs/DialogV1';
import { styles } from '@vehicle/ui/dialogs/styles';
import { Images } from '@vehicle/ui/images';
import { outlined } from './looks';

const { SCHEDULE } = FTL_TIME_TYPE;

/** A quick booking goes to all drivers. This offers to schedule it; its buttons close it last. */
export const AssignDriverAvailable = ({
  type,
  onNavigate,
  onClose,
}: LayerProps<LAYER_NAME.ASSIGN_DRIVER_AVAILABLE>) => {
  const dispatch = useAppDispatch();
  const { pickDateTime } = useDatePicker();
  const press = useFirstPress(500);
  const { timeTypeSelected, vehicleSelected, serviceSetting } = useVehicleSelector(
    ({ firstStep }) => firstStep,
  );
  const favorites = useVehicleSelector(({ createBooking }) => createBooking.favoriteDriverAmount);
  const isAssign = type === ASSIGN_DRIVER_TYPE.ASSIGN;

  // With favourites to send to, the type is stored and no screen opens. Without any, the
  // favourites screen opens, and the type is stored as well if the time came from the picker.
  // Assigning opens the screen in both cases and does not store the type here, whatever the number
  // of favourites.
  const schedule = (pickupTime: string, wasPicked: boolean) => {
    dispatch(setTimeTypeSelected({ type: SCHEDULE, pickupTime }));
    const hasFavorites = !isAssign && favorites > 0;
    if (hasFavorites || (wasPicked && !isAssign)) dispatch(setAssignDriverType(type));
    if (!hasFavorites) onNavigate();
    onClose();
  };

  const changeToSchedule = () => {
    const settings = vehicleSelected?.settings;
    // The earliest pickup time depends on the vehicle's settings. Without them nothing happens and
    // the dialog stays open.
    if (!settings) return;
    const held = timeTypeSelected?.pickupTime;
    // The held time is measured against the minimum for a scheduled booking, not a quick one. If
    // it fails, for instance because it has passed, the user has to pick a new one.
    if (held && isValidBookingTime(Date.parse(held), getMinPickupTimeV2(SCHEDULE, settings))) {
      return schedule(held, false);
    }
    // The bounds limit the picker and also give its starting value, which is the earliest time
    // allowed.
    const bounds = getPickupBounds(SCHEDULE, settings, serviceSetting);
    pickDateTime({
      ...bounds,
      value: bounds.minimumDate,
      timeType: SCHEDULE,
      showWarning: true,
      // The booking changes only here, on confirmation. Closing the picker without a choice does
      // not run this.
      onOk: (time) => schedule(time.toISOString(), true),
    });
  };

  return (
    <DialogV1
      mainIcon={isAssign ? Images.driverPreferences : Images.favDriver}
      title={translate(isAssign ? 'assignDriver' : 'favoriteDrivers')}
      subTitle={translate(
        isAssign ? 'assignDriverFeatureIsAvailable' : 'favoriteDriverFeatureIsAvailable',
      )}
      firstTitleBtn={translate('changeToSchedule')}
      firstBtnContainerStyle={outlined}
      onPressFirstBtn={() => press(changeToSchedule)}
      thirdTitleBtn={translate('keepQuick')}
      thirdBtnContainerStyle={styles.thirdGrassBtn}
      thirdBtnTextStyle={styles.textWhiteColor}
      onPressThirdBtn={onClose}
    />
  );
};
