/*
 * Turns the time buttons and the chosen vehicle into options for a picker, then words both those
 * options and the choice already made. Options come either from the offered time types or from the
 * vehicle's quick choices, and the describing functions rebuild their texts from the arguments on
 * each call, keeping no state. An option and a selection share the same title helper and the same
 * arrival promise, so their wording agrees. A null or undefined vehicle is accepted throughout.
 */
import { FTL_TIME_TYPE, type FtlTimeType } from '@common/booking/enums';
import { Colors } from '@common/ui/colors';
import { myMoment } from '@vehicle/booking/dates';
import type {
  QuickChoice,
  ServiceSetting,
  TimeTypeButton,
  TimeTypeSelection,
  VehicleType,
} from '@vehicle/core/firstStepTypes';
import { getOfferedTimeTypes } from '@vehicle/features/createBooking/time/timeTypeOffers';
import {
  getTimeTypeColor,
  getTimeTypeString,
} from '@vehicle/features/createBooking/time/timeTypes';
import { translate } from '@vehicle/translate';

const { IMMEDIATE, SCHEDULE, FULL_DAY, LONG_HAUL } = FTL_TIME_TYPE;
type Vehicle = VehicleType | null | undefined;

export type TimeTypeOption = { type: FtlTimeType; quickChoice?: QuickChoice };

export const getTimeTypeOptions = (buttons: TimeTypeButton[], vehicle: Vehicle): TimeTypeOption[] =>
  getOfferedTimeTypes(buttons, vehicle).map((type) => ({ type }));

/**
 * Each quick choice becomes its own IMMEDIATE option, so two choices give two options of the same
 * type and only quickChoice tells them apart.
 */
export const getQuickOptions = (vehicle: Vehicle): TimeTypeOption[] =>
  (vehicle?.quick_choices ?? []).map((quickChoice) => ({ type: IMMEDIATE, quickChoice }));

export const hasQuickChoices = (vehicle: Vehicle) => Boolean(vehicle?.quick_choices?.length);

const getPromise = (vehicle: Vehicle) => {
  // Only null or undefined falls back to 45; a setting of 0 is kept and shown as 0.
  const value = vehicle?.settings?.eta_within_time ?? 45;
  return `< ${translate('textETAWithinTimeWithValue', { value })}`;
};

const describeTimeType = (type: FtlTimeType, vehicle: Vehicle, setting?: ServiceSetting | null) => {
  switch (type) {
    case IMMEDIATE:
      return hasQuickChoices(vehicle)
        ? translate('textQuickChoiceDescription')
        : getPromise(vehicle);
    case SCHEDULE:
      return translate('textScheduleDescription', {
        value: setting?.maximum_pickup_time_days ?? '',
      });
    case FULL_DAY:
      return translate('textFullDayDescription', {
        value: vehicle?.settings?.full_day_working_time ?? '',
      });
    case LONG_HAUL:
      return vehicle?.longhaul_description;
  }
};

/** The two lines beside an option's icon. */
export const describeOption = (
  { type, quickChoice }: TimeTypeOption,
  vehicle: Vehicle,
  setting?: ServiceSetting | null,
) =>
  quickChoice
    ? { title: quickChoice.name_on_mobile, detail: undefined }
    : {
        title: getTimeTypeString(type, hasQuickChoices(vehicle)),
        detail: describeTimeType(type, vehicle, setting),
      };

/** Every market reads the same date here, so it takes neither the country's form nor its names. */
const formatPickupTime = (time?: string) =>
  time ? myMoment(time).locale('en').format('H:mm, D-MMM-YY') : undefined;

/** The two lines beside the icon of what has been chosen. */
export const describeSelection = (selection: TimeTypeSelection | null, vehicle: Vehicle) => {
  const { type, displayType, quickChoice, pickupTime } = selection ?? {};
  if (!displayType) return { title: translate('textSelectTime'), color: Colors.lightBlack };
  // A long haul hides the choice's name and shows its pickup time instead; other types show the
  // name alone.
  if (quickChoice?.id) {
    const isLongHaul = type === LONG_HAUL;
    return {
      title: isLongHaul ? '' : quickChoice.name_on_mobile,
      detail: isLongHaul ? formatPickupTime(pickupTime) : undefined,
      color: Colors.lightBlack,
    };
  }
  // displayType can be IMMEDIATE while type is LONG_HAUL; such a selection shows its pickup time,
  // not the arrival promise.
  const isPromised = displayType === IMMEDIATE && type !== LONG_HAUL;
  return {
    title: getTimeTypeString(displayType, hasQuickChoices(vehicle)),
    detail: isPromised ? getPromise(vehicle) : formatPickupTime(pickupTime),
    color: getTimeTypeColor(displayType),
  };
};
