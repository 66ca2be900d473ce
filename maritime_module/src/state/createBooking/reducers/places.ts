import { changePlaceContact, type PlaceContact } from '@common/booking/placeContact';
import type { LclGeoPayload, Port } from '@common/booking/seaPlaces';
import { toNationalPhone } from '@common/utils/phone';
import { convertJSON, getDialCodeFromPhone } from '../../../core/utils';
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

const withoutPlus = (dialCode?: string | null) => dialCode?.replace('+', '');

const broughtBy = (place: PickedContact, held: LclContact): PlaceContact => {
  // A host writes a missing number as this word.
  const phone = place.contactPhoneNumber === 'null' ? '' : (place.contactPhoneNumber ?? '');
  // One that the host could not split still has its calling code in front.
  const ownCode = phone.startsWith('+') ? getDialCodeFromPhone(phone) : '';
  const dialCode = withoutPlus(place.dialCode) || ownCode || held.contactDialCode;
  return {
    name: place.contactName,
    phone: toNationalPhone(phone, dialCode),
    dialCode,
    detail: place.locationDetail,
  };
};

/** `left` is the place that the contact was for until now, if it is another one from now on. */
const changeContact = (held: LclContact, left: LclLocationData | null, given: PlaceContact) => {
  const { contact, brought } = changePlaceContact(
    {
      name: held.contactName,
      phone: held.contactPhone,
      dialCode: held.contactDialCode,
      detail: held.locationDetail,
    },
    left?.broughtContact ?? {},
    given,
  );
  const changed: LclContact = {
    locationDetail: contact.detail ?? '',
    contactPhone: contact.phone ?? '',
    contactName: contact.name ?? '',
    contactDialCode: contact.dialCode || getDialCodeFromPhone(''),
  };
  return { contact: changed, brought };
};

/** Those on their way, too: they are another route's. */
const forgetSailings = (form: BookingForm) => {
  form.shipSchedule = NO_SCHEDULES;
  form.activeSchedules = [];
  delete form.requests.schedule;
};

export const takePickup = (form: BookingForm, place: LclGeoPayload | Port) => {
  const isMoved = place.address || isPort(place);
  const held = form.pickupContact;
  const given = isPort(place) ? {} : broughtBy(place, held);
  const { contact, brought } = changeContact(held, isMoved ? form.pickUpAddress : null, given);
  form.pickupContact = contact;
  if (!isMoved) return;
  const { locationData, serviceType } = convertLocationDataFromNative(place);
  form.pickUpAddress = locationData && { ...locationData, broughtContact: brought };
  form.serviceType = serviceType;
  forgetSailings(form);
};

export const takeDestination = (form: BookingForm, place: LclGeoPayload) => {
  const held = form.destinationContact;
  const left = place.address ? form.destinationAddress : null;
  const { contact, brought } = changeContact(held, left, broughtBy(place, held));
  form.destinationContact = contact;
  if (!place.address) return;
  const door = toLocationData(place);
  form.destinationAddress = door && { ...door, broughtContact: brought };
  forgetSailings(form);
};

export const takePhoneBookEntry = (contact: LclContact, entry: PickedContact) => {
  if (entry.contactPhoneNumber) contact.contactPhone = entry.contactPhoneNumber;
  if (entry.contactName) contact.contactName = entry.contactName;
  if (entry.dialCode) {
    contact.contactDialCode =
      withoutPlus(entry.dialCode) || getDialCodeFromPhone(entry.contactPhoneNumber);
  }
};

export const takeLastPickup = (form: BookingForm, last?: LastCompletedBooking | null) => {
  const pickup = last?.address?.pickup;
  if (form.pickUpAddress || !pickup) return;
  form.serviceType = last.serviceType ?? null;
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
