/*
 * Turns a pressed time option into the stored time selection. Options from the list enter through
 * chooseTimeType and pass the guard; then the selection is stored at once, or a date picker opens
 * whose onOk stores it later. chooseTimeAgain and renewPickupTime skip the guard and start from a
 * time type that is chosen already. The selection keeps type, which is booked, apart from
 * displayType, which the customer sees, and the two may differ.
 */
import { AppFlyerUtils } from '@common/analytics/appsflyer';
import { FTL_TIME_TYPE, type FtlTimeType } from '@common/booking/enums';
import type { AppThunk } from '@common/state/types';
import { MOENGAGE_EVT, VehicleMoengage } from '@vehicle/core/analytics';
import type { QuickChoice } from '@vehicle/core/firstStepTypes';
import { VehicleNativeFunction } from '@vehicle/core/VehicleNativeFunction';
import { trackScheduleTimeTypePress } from '@vehicle/features/createBooking/reports/nextReports';
import {
  setLocationsErr,
  setTimeTypeSelected,
} from '@vehicle/features/createBooking/state/firstStepSlice';
import { showChangeBookingRequirementIfNeeded } from '@vehicle/features/createBooking/steps/changeGuard';
import {
  type DatePickerOptions,
  getPickupBounds,
} from '@vehicle/features/createBooking/time/datePicker';
import { getQuickPickupTime } from '@vehicle/features/createBooking/time/pickupTime';
import { offersLongHaul } from '@vehicle/features/createBooking/time/timeTypeOffers';
import { hasQuickChoices, type TimeTypeOption } from './timeTypeOptions';

const { IMMEDIATE, SCHEDULE, LONG_HAUL } = FTL_TIME_TYPE;
const MINUTE = 60_000;

type PickDateTime = (options: DatePickerOptions) => void;

/** What was wrong with the stops may be right for another time type: Next checks them again. */
const clearLocationErrors = () =>
  setLocationsErr({
    forAll: true,
    indexes: [],
    isOSAError: false,
    isOutSideCountryErr: false,
    isDistanceErr: false,
    isFMZErr: false,
  });

const chooseQuickChoice =
  (quickChoice: QuickChoice): AppThunk =>
  (dispatch) => {
    const { id, schedule_time, time_type } = quickChoice;
    dispatch(clearLocationErrors());
    // A quick choice looks immediate whatever it books: with the time_type 'schedule' it is stored
    // as type 'schedule' and displayType 'now'. Without a time_type both are immediate.
    dispatch(
      setTimeTypeSelected({
        type: time_type ?? IMMEDIATE,
        displayType: IMMEDIATE,
        quickChoice,
        pickupTime: getQuickPickupTime(quickChoice).toISOString(),
      }),
    );
    VehicleNativeFunction.trackMoengageEvent(
      MOENGAGE_EVT.QUICK_CHOICES_SELECTED,
      { 'Quick Choice ID': id, 'Schedule Time': schedule_time, 'Time Type': time_type },
      'moengage',
    );
  };

/** A time type that comes with a pickup time. */
const choosePickupTime =
  (type: FtlTimeType, pickDateTime: PickDateTime): AppThunk =>
  (dispatch, getState) => {
    const { timeTypeSelected, vehicleSelected, serviceSetting } = getState().vehicle.firstStep;
    // Runs before the picker opens, so the errors go even if no time is confirmed. The same type
    // keeps them.
    if (timeTypeSelected?.type !== type) dispatch(clearLocationErrors());

    const bounds = getPickupBounds(type, vehicleSelected?.settings, serviceSetting);
    const { minimumDate, maximumDate } = bounds;
    const held = timeTypeSelected?.pickupTime && new Date(timeTypeSelected.pickupTime);
    // A time chosen earlier is offered again when it lies within the bounds, ends included. With
    // 8:31 as the earliest, 8:10 gives way to 8:31. Without a maximumDate there is no upper limit.
    const isHeldOffered = held && held >= minimumDate && (!maximumDate || held <= maximumDate);
    pickDateTime({
      ...bounds,
      value: isHeldOffered ? held : minimumDate,
      onOk: (time) => {
        dispatch(setTimeTypeSelected({ type, pickupTime: time.toISOString() }));
        VehicleMoengage.trackingPickupTime(time, type);
      },
    });
  };

/**
 * What the component lends to the thunk: ways to change its local view, and its date picker.
 */
type Picker = { close: () => void; showQuickChoices: () => void; pickDateTime: PickDateTime };

export const chooseTimeType =
  (option: TimeTypeOption, { close, showQuickChoices, pickDateTime }: Picker): AppThunk =>
  (dispatch, getState) => {
    const { type, quickChoice } = option;
    const choose = () => {
      const { vehicleSelected } = getState().vehicle.firstStep;
      if (!vehicleSelected) return;

      // Comes before the checks of the type, since a quick choice has a type as well and would be
      // taken for a plain one.
      if (quickChoice) {
        close();
        dispatch(chooseQuickChoice(quickChoice));
        return;
      }
      if (type === IMMEDIATE) {
        AppFlyerUtils.trackBooking1ImmediatePress();
        // Nothing is stored yet. The options stay open with the second list, and a choice from it
        // comes through this thunk again, with its quickChoice.
        if (hasQuickChoices(vehicleSelected)) return showQuickChoices();
        close();
        dispatch(setTimeTypeSelected({ type }));
        return;
      }
      if (type === SCHEDULE) dispatch(trackScheduleTimeTypePress);
      // Closes first, so the options are gone when the picker opens.
      close();
      dispatch(choosePickupTime(type, pickDateTime));
    };
    dispatch(showChangeBookingRequirementIfNeeded(choose));
  };

/**
 * Asks for another pickup time when Next finds the chosen one too early, or the route to be one
 * with a fixed price. Where the vehicle hides that time type, the customer keeps seeing the old one.
 */
export const chooseTimeAgain =
  (timeType: FtlTimeType, pickDateTime: PickDateTime): AppThunk =>
  (dispatch, getState) => {
    const { timeTypeSelected, vehicleSelected, serviceSetting } = getState().vehicle.firstStep;
    if (!timeTypeSelected?.displayType || !vehicleSelected) return;

    const { settings } = vehicleSelected;
    const { displayType, quickChoice } = timeTypeSelected;
    // The bounds belong to the type that is asked for, which may differ from the one stored. The
    // picker opens at the earliest time, not at the old one.
    const bounds = getPickupBounds(timeType, settings, serviceSetting);
    pickDateTime({
      ...bounds,
      value: bounds.minimumDate,
      timeType: timeType || displayType,
      showWarning: true,
      onOk: (time) => {
        // For a vehicle that offers long haul the new type is shown and the quick choice dropped.
        // Otherwise a quick choice shown as 'now' keeps its look, though another type is stored
        // under it.
        const shown = offersLongHaul(settings)
          ? { displayType: timeType }
          : { displayType, quickChoice };
        dispatch(setTimeTypeSelected({ type: timeType, pickupTime: time.toISOString(), ...shown }));
        VehicleMoengage.trackingPickupTime(time, timeType);
      },
    });
  };

/** A booking that is made again takes a while to complete: its pickup moves by that, once. */
export const renewPickupTime: AppThunk = (dispatch, getState) => {
  const { timeTypeSelected, vehicleSelected } = getState().vehicle.firstStep;
  // Without the flag the time was renewed before or never needed it; without a pickupTime there is
  // nothing to move.
  if (!timeTypeSelected?.isDataFromDeepLink || !timeTypeSelected.pickupTime) return;

  const { type, displayType, pickupTime } = timeTypeSelected;
  const settings = vehicleSelected?.settings;
  // A buffer of 0 counts as 1 minute too, as does a missing one.
  const buffer = settings?.buffer_time_for_pick_time_single || 1;
  // Long haul that was shown as a schedule gets its own look, but only where the vehicle shows
  // that type.
  const isFixedPrice =
    displayType === SCHEDULE && type === LONG_HAUL && settings?.show_long_haul_time_type;
  // Leaves isDataFromDeepLink out, which keeps a second run from moving the time again. With a
  // buffer of 5, 10:00 becomes 10:05.
  dispatch(
    setTimeTypeSelected({
      type,
      displayType: isFixedPrice ? LONG_HAUL : displayType,
      pickupTime: new Date(Date.parse(pickupTime) + buffer * MINUTE).toISOString(),
    }),
  );
};
