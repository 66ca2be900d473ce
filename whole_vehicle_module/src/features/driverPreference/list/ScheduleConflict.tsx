/*
 * Lets the user pick another pickup time at which a busy driver is free. The chosen day and its
 * slots are held as local state; the slots are worked out from the driver's blocking time and the
 * booked work in the store. Picking a day replaces the slots, and picking a slot opens a
 * confirmation. Only that confirmation writes to the booking, first the time and then the driver,
 * and leaves the screen afterwards.
 */
import { Icons } from '@common/icons/Icons';
import { useAppDispatch } from '@common/state/store';
import type { ServerPopup } from '@common/state/types';
import { Colors } from '@common/ui/colors';
import { InfoButton } from '@common/ui/InfoButton';
import { NormalText } from '@common/ui/Text';
import { Touchable } from '@common/ui/Touchable';
import { now } from '@common/utils/now';
import {
  DATE_IN_MILLISECOND,
  FORMAT_TYPE,
  formatDate,
  formatDateWithTomorrow,
} from '@vehicle/booking/dates';
import { openLayer, resetLayer } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import {
  setAsisgnDriver,
  setTimeAssignDriver,
} from '@vehicle/features/createBooking/state/createBookingSlice';
import {
  getFullDaySelectedAmount,
  getTimeTypeSelected,
  useVehicleSelector,
  type VehicleState,
} from '@vehicle/features/createBooking/state/selectors';
import type { PreferenceDriver } from '@vehicle/features/createBooking/state/types';
import { openExplanation } from '@vehicle/features/createBooking/steps/openExplanation';
import { convertTimeType } from '@vehicle/features/createBooking/time/timeTypes';
import { translate } from '@vehicle/translate';
import { useLeave } from '@vehicle/ui/useLeave';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { getAvailableTimeInDay } from '../availability';
import { Slots } from './Slots';
import { reportAssigned } from './useAssignDriver';

const LEAVING_DELAY = 200;

/**
 * Builds a new object on each call, so it has to be used with shallowEqual; with plain equality
 * each store change would render the component again. A missing estimate counts as 0.
 */
const getBookedWork = (vehicle: VehicleState) => ({
  ETA: vehicle.firstStep.locationCorrection?.estimated_working_time ?? 0,
  timeType: convertTimeType(getTimeTypeSelected(vehicle)?.type),
  vehicleTypeSettings: vehicle.firstStep.vehicleSelected?.settings,
  fullDaySelectedAmount: getFullDaySelectedAmount(vehicle),
});

/**
 * Falls back to 14 days only when the setting is null or undefined. A setting of 0 is kept.
 */
const getDaysAhead = ({ firstStep }: VehicleState) =>
  firstStep.serviceSetting?.maximum_pickup_time_days ?? 14;

type ScheduleConflictProps = { driver: PreferenceDriver; explanation?: ServerPopup };

/** The free times of a driver who is busy at the pickup time, day by day. */
export const ScheduleConflict = ({ driver, explanation }: ScheduleConflictProps) => {
  const dispatch = useAppDispatch();
  const leave = useLeave();
  const work = useVehicleSelector(getBookedWork, shallowEqual);
  const daysAhead = useVehicleSelector(getDaysAhead);
  const pickupTime = useVehicleSelector(getTimeTypeSelected)?.pickupTime;

  // Takes the day as an argument instead of reading the state, because a newly picked day is not
  // in the state until the next render.
  const slotsOf = (date: Date) =>
    getAvailableTimeInDay({
      ...work,
      blockingTime: driver.blockingTime?.data,
      step: driver.blockingTime?.step ?? 0,
      dayPickup: date.toISOString(),
    });
  // The time already agreed with this driver comes first, then the pickup time of the booking,
  // then the present. This is read once on mount, so a later change of either does not move the
  // day.
  const [day, setDay] = useState(() => new Date(driver.assignedTime || pickupTime || now()));
  // Held in state so that the array stays the same one between renders. Slots scrolls again
  // whenever it gets a new array, so working it out in each render would pull the strip back under
  // the user's finger.
  const [slots, setSlots] = useState(() => slotsOf(day));

  // The latest time allowed is counted from the press, not from the render: with 14 days ahead, a
  // press on the 1st at 10:00 allows up to the 15th at 10:00.
  const pickDay = () =>
    dispatch(
      openLayer({
        name: LAYER_NAME.DATE_TIME_PICKER,
        modalProps: { backDropColor: 'transparent' },
        childProps: {
          currentTime: day,
          mode: 'datetime',
          maximumTime: new Date(now() + daysAhead * DATE_IN_MILLISECOND),
          onClose: () => dispatch(resetLayer()),
          onOk: (time) => {
            const picked = new Date(time);
            setDay(picked);
            // Slots belong to a calendar day in local time. Going from 09:00 to 15:00 on one day
            // changes only the time held, while a new date brings new slots.
            if (picked.toDateString() !== day.toDateString()) setSlots(slotsOf(picked));
          },
        },
      }),
    );

  // Nothing is stored at this point, so backing out of the popup leaves the booking and the driver
  // as they were.
  const pickSlot = (slot: Date) =>
    dispatch(
      openLayer({
        name: LAYER_NAME.CONFIRM_NEW_PICKUP_TIME,
        modalProps: { allowCollapse: false },
        childProps: {
          driverName: driver.name ?? '',
          time: formatDate(slot, FORMAT_TYPE.HOUR_DAY_DATE_FORMAT),
          onAssignDriver: () => {
            // One string serves both the booking and the driver, so the two cannot disagree. It
            // keeps the milliseconds, which lets Slots find this very slot again and mark it.
            const assignedTime = slot.toISOString();
            reportAssigned();
            dispatch(setTimeAssignDriver(assignedTime));
            // Stores a copy with the new time, as the driver in the props comes from the store and
            // must not be changed in place.
            dispatch(setAsisgnDriver({ ...driver, assignedTime }));
            // Runs after both dispatches, so the choice is already stored when the screen goes.
            setTimeout(leave, LEAVING_DELAY);
          },
        },
      }),
    );

  // The date as key mounts a new strip for each day, so it starts from the left instead of keeping
  // the scroll position of the day before. The question button does nothing until the explanation
  // has arrived.
  return (
    <View style={styles.block}>
      <View style={styles.title}>
        <NormalText size={14} style={styles.shrink}>
          {translate('selectAvailablePickupSlot')}
        </NormalText>
        <InfoButton
          icon={<Icons.QuestionIcon />}
          hitSlop={15}
          onPress={() => explanation && dispatch(openExplanation(explanation))}
          testID="btn_slots_explanation"
        />
      </View>
      <Touchable onPress={pickDay} style={styles.day} testID="btn_slots_day">
        <NormalText medium size={14} style={styles.shrink}>
          {formatDateWithTomorrow(day)}
        </NormalText>
        <Icons.ChevronDown fill={Colors.grassThree} />
      </Touchable>
      <Slots
        key={day.toDateString()}
        slots={slots}
        assignedTime={driver.assignedTime}
        onPick={pickSlot}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  block: { gap: 10, paddingBottom: 15 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 5, marginHorizontal: 15 },
  shrink: { flexShrink: 1 },
  day: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    marginHorizontal: 15,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 5,
    borderColor: Colors.grayBorder,
    backgroundColor: Colors.white,
  },
});
