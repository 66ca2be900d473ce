import type { FtlTimeType } from '@common/booking/enums';
import { isIOS } from '@common/platform/os';
import { useAppDispatch } from '@common/state/store';
import type { AppDispatch, AppThunk } from '@common/state/types';
import { minutesAhead } from '@common/utils/now';
import { VehicleMoengage } from '@vehicle/core/analytics';
import { openLayer } from '@vehicle/core/appSlice';
import type { ServiceSetting, VehicleTypeSettings } from '@vehicle/core/firstStepTypes';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { VehicleNativeFunction } from '@vehicle/core/VehicleNativeFunction';
import { translate } from '@vehicle/translate';
import { setTimeTypeSelected } from '../state/firstStepSlice';
import { getDefaultPickupTime, getLatestPickupTime, getMinPickupMinutes } from './pickupTime';
import { getTimeTypeColor } from './timeTypes';

/** iOS takes dates and draws the picker here; the Android host takes minutes and days from now. */
export type DatePickerOptions = {
  value: Date;
  minimumDate?: Date;
  maximumDate?: Date;
  minMinutes?: number;
  maxDays?: number;
  /** Android. */
  mode?: 'date' | 'datetime';
  timeType?: FtlTimeType;
  /** iOS: says that the time chosen before can't be had any more. */
  showWarning?: boolean;
  onOk: (time: Date) => void;
};

const openPicker = (dispatch: AppDispatch, options: DatePickerOptions) => {
  const { value, timeType, onOk } = options;
  if (isIOS) {
    dispatch(
      openLayer({
        name: LAYER_NAME.DATE_TIME_PICKER,
        childProps: {
          onOk: (time) => onOk(new Date(time)),
          currentTime: value,
          maximumTime: options.maximumDate,
          mininalTime: options.minimumDate,
          mode: 'datetime',
          timeType,
          showWarning: options.showWarning,
        },
        modalProps: { backDropColor: 'transparent' },
      }),
    );
    return;
  }
  VehicleNativeFunction.showAndroidDatePicker({
    value: String(value.getTime()),
    label: timeType ? translate('originalPickupTimeIs') : '',
    maximumDate: options.maxDays ?? 0,
    color: getTimeTypeColor(timeType),
    bufferTime: 0,
    // The host counts by the phone's clock.
    minimumDate: options.minMinutes ? options.minMinutes + minutesAhead() : 0,
    mode: options.mode ?? 'datetime',
    callback: (time) => {
      const stamp = Number(time);
      if (stamp) onOk(new Date(stamp));
    },
  });
};

export const useDatePicker = () => {
  const dispatch = useAppDispatch();
  return { pickDateTime: (options: DatePickerOptions) => openPicker(dispatch, options) };
};

/** What the pickers offer for a time type: from the vehicle's lead to the area's last day. */
export const getPickupBounds = (
  timeType: FtlTimeType,
  settings?: VehicleTypeSettings | null,
  serviceSetting?: ServiceSetting | null,
) => {
  const earliest = getDefaultPickupTime(timeType, settings);
  const maxDays = serviceSetting?.maximum_pickup_time_days ?? 0;
  return {
    minimumDate: earliest,
    maximumDate: getLatestPickupTime(maxDays, earliest),
    minMinutes: getMinPickupMinutes(timeType, settings),
    maxDays,
    mode: 'date',
  } as const;
};

/** The picker has to go before the next step comes. */
const PICKER_CLOSES = isIOS ? 600 : 200;

/** Asks for a new pickup time, because the one chosen before has become too early. */
export const reChoosePickupTime =
  (timeType?: FtlTimeType, afterPick?: () => void): AppThunk =>
  (dispatch, getState) => {
    const { timeTypeSelected, vehicleSelected, serviceSetting } = getState().vehicle.firstStep;
    if (!timeTypeSelected || !vehicleSelected) return;
    const type = timeType ?? timeTypeSelected.type;
    const bounds = getPickupBounds(type, vehicleSelected.settings, serviceSetting);

    openPicker(dispatch, {
      ...bounds,
      value: bounds.minimumDate,
      timeType: type,
      showWarning: true,
      onOk: (time) => {
        dispatch(setTimeTypeSelected({ pickupTime: time.toISOString(), type }));
        VehicleMoengage.trackingPickupTime(time, type);
        if (afterPick) setTimeout(afterPick, PICKER_CLOSES);
      },
    });
  };
