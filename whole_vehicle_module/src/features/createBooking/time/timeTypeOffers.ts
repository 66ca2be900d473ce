/*
 * Works out which time types a service and a vehicle offer together, and whether a chosen one
 * survives a change of either. The service contributes an ordered list of buttons, the vehicle's
 * settings switch each type on or off, and a type counts only if both agree. The reset check
 * builds on that list and adds stricter rules for immediate bookings.
 */
import { FTL_TIME_TYPE, type FtlTimeType } from '@common/booking/enums';
import type {
  ServiceType,
  TimeTypeButton,
  TimeTypeSelection,
  VehicleType,
  VehicleTypeSettings,
} from '@vehicle/core/firstStepTypes';

const { IMMEDIATE, SCHEDULE, FULL_DAY, LONG_HAUL } = FTL_TIME_TYPE;

/**
 * Long haul needs both flags; either one alone doesn't offer it.
 */
export const offersLongHaul = (settings?: VehicleTypeSettings | null) =>
  Boolean(settings?.show_long_haul_time_type && settings.long_haul_enabled);

/**
 * Missing settings or an unknown type count as not enabled, so a vehicle without settings offers
 * nothing.
 */
export const isTimeTypeEnabled = (
  timeType?: FtlTimeType,
  settings?: VehicleTypeSettings | null,
) => {
  switch (timeType) {
    case IMMEDIATE:
      return Boolean(settings?.immediate_enabled);
    case SCHEDULE:
      return Boolean(settings?.schedule_enabled);
    case FULL_DAY:
      return Boolean(settings?.full_day_enabled);
    case LONG_HAUL:
      return offersLongHaul(settings);
    default:
      return false;
  }
};

/** What service and vehicle both offer, in the service's order. */
export const getOfferedTimeTypes = (
  buttons: TimeTypeButton[] | null | undefined,
  vehicle?: VehicleType | null,
): FtlTimeType[] =>
  (buttons ?? [])
    .map((button) => (button === 'immediate' ? IMMEDIATE : button))
    .filter((timeType) => isTimeTypeEnabled(timeType, vehicle?.settings));

export const isSameTimeType = (
  timeType: FtlTimeType,
  buttons: TimeTypeButton[] | null | undefined,
  vehicle?: VehicleType | null,
) => getOfferedTimeTypes(buttons, vehicle).includes(timeType);

type TimeTypeChange = {
  selectedService?: ServiceType | null;
  selectedVehicle?: VehicleType | null;
  preVehicle?: VehicleType | null;
  selectedTimeType: TimeTypeSelection;
};

/**
 * Whether another service or vehicle leaves the chosen time type without meaning. Quick choices
 * have rules of their own.
 */
export const isResetTimeType = ({
  selectedService,
  selectedVehicle,
  preVehicle,
  selectedTimeType: { type, displayType = type },
}: TimeTypeChange) => {
  const buttons = selectedService?.booking_button_list;
  // Compares the type as it is shown: a long haul displayed as "schedule" holds as long as the
  // schedule button is offered.
  if (!isSameTimeType(displayType, buttons, selectedVehicle)) return true;
  if (type !== IMMEDIATE) return false;
  // A vehicle that is known by its id alone has promised nothing yet.
  const promise = preVehicle?.settings?.eta_within_time;
  // Only null and undefined count as no promise; a 0 is still compared. If the old vehicle
  // promised 30 and the new one states nothing, the two differ and the choice is reset.
  const isSamePromise = promise == null || promise === selectedVehicle?.settings?.eta_within_time;
  // A vehicle with quick choices resets a plain immediate selection even when the promise is the
  // same.
  return Boolean(selectedVehicle?.quick_choices?.length) || !isSamePromise;
};
