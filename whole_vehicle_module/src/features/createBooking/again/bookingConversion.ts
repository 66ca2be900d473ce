import { FTL_TIME_TYPE, type FtlTimeType } from '@common/booking/enums';
import type { AddressComponent } from '@common/state/actions';
import type { FirstStepLocation } from '@vehicle/core/firstStepTypes';
import { LOCATION_TYPE, PICKUP_KEY, PREFIX_DROP_OFF_KEY } from '@vehicle/core/locationKeys';
import type { BookingLocation, VehicleBookingRecord } from '@vehicle/core/types';
import isEqual from 'lodash/isEqual';
import { isTimeTypeEnabled } from '../time/timeTypeOffers';

export { getLocationTimeZone } from '@vehicle/booking/dates';

/** A booking's stop as the first step holds it. Position 0 is the pickup. */
export const convertToLocationFirstStep = (
  location: BookingLocation,
  index = 0,
): FirstStepLocation => {
  const isPickup = index === 0;
  const name = location.recipient_name || location.recipient_name_original || undefined;
  const phone = location.recipient_phone ?? undefined;
  const detail = location.description ?? undefined;
  return {
    id: location.id ?? undefined,
    // The second hyphen sets these keys apart from those of stops that are added by hand. Links
    // bring stops without an id.
    key: isPickup ? PICKUP_KEY : `${PREFIX_DROP_OFF_KEY}-${location.id ?? index}`,
    type: isPickup ? LOCATION_TYPE.PICKUP : LOCATION_TYPE.DROP_OFF,
    recipientName: name,
    recipientPhone: phone,
    isPayer: location.is_payer ?? undefined,
    isPhoneMask: location.is_phone_mask ?? undefined,
    addressComponents: location.address_components ?? undefined,
    address: location.name ?? undefined,
    latitude: location.latitude ?? undefined,
    longitude: location.longitude ?? undefined,
    contactId: location.contact_id,
    description: detail,
    contact: location.contact,
    // At a saved location it is that location's.
    broughtContact: location.contact_id ? { name, phone, detail } : undefined,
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

/** What a driver has done at a stop is no part of it: he signs the pickup, and not its copy. */
const isSameStop = (one: BookingLocation, other: BookingLocation) =>
  isEqual(
    convertToLocationFirstStep({ ...one, id: undefined }),
    convertToLocationFirstStep({ ...other, id: undefined }),
  );

/** The stops of a booking that is booked again or edited. */
export const getLocationsFromBooking = (booking?: VehicleBookingRecord | null) => {
  const [pickup, dropOff, ...others] = booking?.locations ?? [];
  const isPickupAlone =
    booking?.time_type === FTL_TIME_TYPE.FULL_DAY &&
    pickup &&
    dropOff &&
    others.length === 0 &&
    // The server repeats the pickup when a full-day booking has no drop-off.
    isSameStop(pickup, dropOff);
  if (isPickupAlone) return [convertToLocationFirstStep(pickup)];
  return (booking?.locations ?? []).map(convertToLocationFirstStep);
};

/** The time type to choose beforehand, if the vehicle still offers one like the booking's. */
export const getTimeTypeToBookingAgain = (booking: VehicleBookingRecord) => {
  const { LONG_HAUL, SCHEDULE } = FTL_TIME_TYPE;
  const time_type = booking.time_type as FtlTimeType | undefined;
  const display_time_type = booking.display_time_type as FtlTimeType | undefined;
  const settings = booking.vehicle_type?.settings;
  if (isTimeTypeEnabled(time_type, settings)) return time_type;
  if (time_type !== LONG_HAUL) return;
  if (display_time_type && display_time_type !== LONG_HAUL) return display_time_type;
  return isTimeTypeEnabled(SCHEDULE, settings) ? SCHEDULE : undefined;
};

export const getCountryCodeFromComponents = (components?: AddressComponent[] | null) =>
  components?.find(({ types }) => types?.includes('country'))?.short_name;
