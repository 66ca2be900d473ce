/*
 * Writes picked places and contacts into the form. A new pickup or destination address also drops
 * the sailings, which belong to the earlier route, while a place without an address updates only
 * the contact. A phone book entry changes a contact alone, and the last completed booking supplies
 * a pickup only while the form has none.
 */
import type { LclGeoPayload, Port } from '@common/booking/seaPlaces';
import { convertJSON, getDialCodeFromPhone } from '@maritime/core/utils';
import { FETCH_SHIP_SCHEDULE } from '../actionTypes';
import { NO_SCHEDULES } from '../initialForm';
import {
  checkIsD2d,
  convertLocationDataFromNative,
  isPort,
  toLocationData,
  toPortData,
} from '../rules/locations';
import type { BookingForm, LastCompletedBooking, LclContact, LclLocationData } from '../types';

type PickedContact = Pick<
  LclGeoPayload,
  'locationDetail' | 'contactName' | 'contactPhoneNumber' | 'dialCode'
>;

/**
 * "+84" becomes "84". A missing code stays undefined, so callers can fall back with ||.
 */
const withoutPlus = (dialCode?: string | null) => dialCode?.replace('+', '');

/** What a place doesn't tell of its contact stays as it was. */
const contactAt = (place: PickedContact, held: LclContact): LclContact => ({
  locationDetail: place.locationDetail || held.locationDetail,
  // A host writes a missing number as this word.
  contactPhone:
    (place.contactPhoneNumber !== 'null' && place.contactPhoneNumber) || held.contactPhone,
  contactName: place.contactName || held.contactName,
  contactDialCode: withoutPlus(place.dialCode) || held.contactDialCode || getDialCodeFromPhone(''),
});

/** Those on their way, too: they are another route's. */
const forgetSailings = (form: BookingForm) => {
  form.shipSchedule = NO_SCHEDULES;
  form.activeSchedules = [];
  // Without the stored request id, the reducers ignore the reply that is still on its way.
  delete form.requests[FETCH_SHIP_SCHEDULE];
};

export const takePickup = (form: BookingForm, place: LclGeoPayload | Port) => {
  if (!isPort(place)) form.pickupContact = contactAt(place, form.pickupContact);
  // A port counts as a place even without an address; it brings no contact, so the held one stays.
  if (!place.address && !isPort(place)) return;
  const { locationData, serviceType } = convertLocationDataFromNative(place);
  form.pickUpAddress = locationData;
  form.serviceType = serviceType;
  forgetSailings(form);
};

export const takeDestination = (form: BookingForm, place: LclGeoPayload) => {
  form.destinationContact = contactAt(place, form.destinationContact);
  if (!place.address) return;
  form.destinationAddress = toLocationData(place);
  forgetSailings(form);
};

export const takePhoneBookEntry = (contact: LclContact, entry: PickedContact) => {
  if (entry.contactPhoneNumber) contact.contactPhone = entry.contactPhoneNumber;
  if (entry.contactName) contact.contactName = entry.contactName;
  if (entry.dialCode) {
    // A code of "+" alone is empty once stripped, and the code is then derived from the number.
    contact.contactDialCode =
      withoutPlus(entry.dialCode) || getDialCodeFromPhone(entry.contactPhoneNumber);
  }
};

export const takeLastPickup = (form: BookingForm, last?: LastCompletedBooking | null) => {
  const pickup = last?.address?.pickup;
  // A pickup already in the form is never replaced by the earlier one.
  if (form.pickUpAddress || !pickup) return;
  form.serviceType = last.serviceType ?? null;
  // A door pickup is rebuilt from the stored address, with its components parsed from JSON; for
  // other service types the port is used, or an empty one if none was stored.
  form.pickUpAddress = checkIsD2d(last.serviceType)
    ? {
        address: pickup.address ?? undefined,
        location: pickup.location ?? undefined,
        countryCode: last.countryCode ?? undefined,
        addressComponents:
          convertJSON<LclLocationData['addressComponents']>(pickup.jsonAddress) ?? undefined,
        isInside: true,
        checkedOSA: true,
      }
    : toPortData(pickup.port ?? {});
};
