import { FTL_TIME_TYPE, type FtlTimeType } from '@common/booking/enums';
import type { AddressComponent } from '@common/state/actions';
import type {
  FirstStepLocation,
  ServiceType,
  TimeTypeButton,
  TimeTypeSelection,
  VehicleType,
  VehicleTypeSettings,
} from '@vehicle/core/firstStepTypes';
import { LOCATION_TYPE, PICKUP_KEY, PREFIX_DROP_OFF_KEY } from '@vehicle/core/locationKeys';
import type { BookingLocation, VehicleBookingRecord } from '@vehicle/core/types';
import isEqual from 'lodash/isEqual';

export { getLocationTimeZone } from '@vehicle/booking/dates';

/** A booking's stop as the first step holds it. Position 0 is the pickup. */
export const convertToLocationFirstStep = (
  location: BookingLocation,
  index = 0,
): FirstStepLocation => {
  const isPickup = index === 0;
  return {
    id: location.id ?? undefined,
    // The second hyphen sets these keys apart from those of stops that are added by hand. Links
    // bring stops without an id.
    key: isPickup ? PICKUP_KEY : `${PREFIX_DROP_OFF_KEY}-${location.id ?? index}`,
    type: isPickup ? LOCATION_TYPE.PICKUP : LOCATION_TYPE.DROP_OFF,
    recipientName: location.recipient_name || location.recipient_name_original || undefined,
    recipientPhone: location.recipient_phone ?? undefined,
    isPayer: location.is_payer ?? undefined,
    isPhoneMask: location.is_phone_mask ?? undefined,
    addressComponents: location.address_components ?? undefined,
    address: location.name ?? undefined,
    latitude: location.latitude ?? undefined,
    longitude: location.longitude ?? undefined,
    contactId: location.contact_id,
    description: location.description ?? undefined,
    contact: location.contact,
    extraRequirementLocations: location.extra_requirement_locations?.map(
      ({ id: _, ...extra }) => extra,
    ),
    needCod: location.need_cod ?? undefined,
    needPod: location.need_pod ?? undefined,
    codNote: location.cod_note ?? undefined,
    podNote: location.pod_note ?? undefined,
    codInvoiceFees: location.cod_invoice_fees ?? undefined,
  };
};

const isSamePlace = ({ id: _, ...one }: BookingLocation, { id: __, ...other }: BookingLocation) =>
  isEqual(one, other);

/** The stops of a booking that is booked again or edited. */
export const getLocationsFromBooking = (booking?: VehicleBookingRecord | null) => {
  const [pickup, dropOff, ...others] = booking?.locations ?? [];
  const isPickupAlone =
    booking?.time_type === FTL_TIME_TYPE.FULL_DAY &&
    pickup &&
    dropOff &&
    others.length === 0 &&
    // The server repeats the pickup when a full-day booking has no drop-off.
    isSamePlace(pickup, dropOff);
  if (isPickupAlone) return [convertToLocationFirstStep(pickup)];
  return (booking?.locations ?? []).map(convertToLocationFirstStep);
};

export const offersLongHaul = (settings?: VehicleTypeSettings | null) =>
  Boolean(settings?.show_long_haul_time_type && settings.long_haul_enabled);

/** The time type to choose beforehand, if the vehicle still offers one like the booking's. */
export const getTimeTypeToBookingAgain = (booking: VehicleBookingRecord) => {
  const time_type = booking.time_type as FtlTimeType | undefined;
  const display_time_type = booking.display_time_type as FtlTimeType | undefined;
  const settings = booking.vehicle_type?.settings;
  const { IMMEDIATE, SCHEDULE, FULL_DAY, LONG_HAUL } = FTL_TIME_TYPE;
  const scheduled = settings?.schedule_enabled ? SCHEDULE : undefined;

  switch (time_type) {
    case IMMEDIATE:
      return settings?.immediate_enabled ? time_type : undefined;
    case SCHEDULE:
      return scheduled;
    case FULL_DAY:
      return settings?.full_day_enabled ? time_type : undefined;
    case LONG_HAUL:
      if (offersLongHaul(settings)) return time_type;
      return !display_time_type || display_time_type === LONG_HAUL ? scheduled : display_time_type;
    default:
      return time_type || undefined;
  }
};

/** Whether service and vehicle offer the time type. Not for "now", whose button has another name. */
export const isSameTimeType = (
  timeType: string | null | undefined,
  buttons: TimeTypeButton[],
  vehicleType?: VehicleType | null,
) => {
  const settings = vehicleType?.settings;
  const offered: Record<TimeTypeButton, unknown> = {
    immediate: settings?.immediate_enabled,
    schedule: settings?.schedule_enabled,
    full_day: settings?.full_day_enabled,
    long_haul: offersLongHaul(settings),
  };
  return buttons.some((button) => button === timeType && offered[button]);
};

type TimeTypeChange = {
  selectedService?: ServiceType | null;
  selectedVehicle?: VehicleType | null;
  preVehicle?: VehicleType | null;
  selectedTimeType?: TimeTypeSelection | null;
};

/** Whether another service or vehicle leaves the chosen time type without meaning. */
export const isResetTimeType = ({
  selectedService,
  selectedVehicle,
  preVehicle,
  selectedTimeType,
}: TimeTypeChange) => {
  if (!selectedTimeType || !preVehicle) return false;
  if (selectedTimeType.type === FTL_TIME_TYPE.IMMEDIATE) {
    const isSamePromise =
      selectedVehicle?.settings?.eta_within_time === preVehicle.settings?.eta_within_time;
    return Boolean(selectedVehicle?.quick_choices?.length) || !isSamePromise;
  }
  const buttons = selectedService?.booking_button_list ?? [];
  return !isSameTimeType(selectedTimeType.displayType, buttons, selectedVehicle);
};

export const getCountryCodeFromComponents = (components?: AddressComponent[] | null) =>
  components?.find(({ types }) => types?.includes('country'))?.short_name;
