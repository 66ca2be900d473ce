/*
 * Converts a stored booking back into the values of the booking form, filling gaps so that the
 * form gets usable text, lists and places. The pickup side depends on the service type, while the
 * destination is read as a door address in either case. The edit variant builds on the plain one
 * and adds the ids and sailings that link the form to its booking.
 */
import { onClockAt } from '@common/booking/placeClock';
import { now } from '@common/utils/now';
import { PAY_METHOD } from '@maritime/core/constants';
import { INITIAL_GOOD_ITEM } from '@maritime/state/createBooking/initialForm';
import { checkIsD2d, toPortData } from '@maritime/state/createBooking/rules/locations';
import { PICKUP_TIME_FORMAT } from '@maritime/state/createBooking/rules/pickupWindows';
import type {
  FormSnapshot,
  GoodItem,
  LclContact,
  LclLocationData,
} from '@maritime/state/createBooking/types';
import type { BookedItem, LclBookingAddress, LclBookingDetail } from '../types';

type Entry = LclBookingAddress | null | undefined;

/**
 * Empty or missing text yields an empty object, and malformed text an empty list, so a bad record
 * never stops the form from opening.
 */
const readComponents = (text?: string | null): LclLocationData['addressComponents'] => {
  try {
    return JSON.parse(text || '{}');
  } catch {
    return [];
  }
};

/** A booked address was served when it was booked, and is not checked again. */
const doorOf = (entry: Entry): LclLocationData => ({
  address: entry?.address ?? '',
  location: entry?.location ?? { latitude: 0, longitude: 0 },
  addressComponents: readComponents(entry?.jsonAddress),
  countryCode: '',
  isInside: true,
  checkedOSA: true,
});

const contactOf = (entry: Entry): LclContact => ({
  locationDetail: entry?.note ?? '',
  contactPhone: entry?.contactPhone ?? '',
  contactName: entry?.contactName ?? '',
  contactDialCode: entry?.contactDialCode ?? '',
  addMe: entry?.addMe ?? false,
});

/**
 * The spread order matters: the item overrides the initial values, even with null, and the lines
 * below then repair the fields that need it. Sizes and weight turn 0 into blank text, so 12.5
 * becomes '12.5' and 0 becomes '', whereas a quantity of 0 becomes '1'.
 */
const itemOf = (item: BookedItem): GoodItem => ({
  ...INITIAL_GOOD_ITEM,
  ...item,
  length: String(item.length || ''),
  width: String(item.width || ''),
  height: String(item.height || ''),
  weight: String(item.weight || ''),
  unitQuantity: String(item.unitQuantity || 1),
  handlingName: item.handlingUnitName,
  description: item.description?.toString(),
  handlingUnitId: item.handlingUnitId ?? '',
  commodityId: item.commodityId ?? '',
  additionalServices: item.additionalServices ?? [],
  itemAttachmentFiles: item.itemAttachmentFiles ?? [],
});

/** As the form holds it: the bank's code for a transfer, else the method's name. */
export const payMethodOf = ({ paymentMethod }: LclBookingDetail) =>
  paymentMethod?.method === PAY_METHOD.bankTransfer
    ? paymentMethod.bankInfo?.bankCode
    : paymentMethod?.method;

const pickupOf = (booking: LclBookingDetail): FormSnapshot => {
  const { pickupAddress, pickupDate, detail } = booking;
  // A pickup at a port sets the address alone, leaving contact, time, vehicle and loading fields
  // out of the form.
  if (!checkIsD2d(booking.serviceType)) {
    return { pickUpAddress: toPortData(pickupAddress?.port ?? {}) };
  }
  // The time is written as the clock at the pickup place shows it, not the user's own. Without a
  // stored date it starts from the current moment.
  return {
    pickUpAddress: doorOf(pickupAddress),
    pickupContact: contactOf(pickupAddress),
    pickupTimeSelected: onClockAt(pickupAddress?.location, pickupDate || now()).format(
      PICKUP_TIME_FORMAT,
    ),
    loadingServicesSelected: detail?.loadingServicesSelected,
    requireSignature: detail?.requireSignature,
    vehicleTypeId: detail?.vehicleTypeId,
  };
};

export const parseDataFromDetailToCreate = (booking: LclBookingDetail) => {
  // Only the first destination is carried into the form.
  const destination = booking.destinationAddresses?.[0];
  // Null entries are dropped before mapping, since itemOf reads fields straight from the item. If
  // none remain, the form below gets one initial item instead of an empty list.
  const items = booking.items?.filter(Boolean).map(itemOf) ?? [];
  return {
    ...pickupOf(booking),
    serviceType: booking.serviceType ?? null,
    destinationAddress: doorOf(destination),
    destinationContact: contactOf(destination),
    items: items.length ? items : [INITIAL_GOOD_ITEM],
    departPort: booking.pickupAddress?.port,
    departDepot: booking.pickupAddress?.depot,
    berthingPort: destination?.port,
    payMethod: payMethodOf(booking),
    goodsInsurance: booking.goodsInsurance?.id ?? undefined,
    contractDetailId: booking.contractDetailId,
    selectedSchedules: booking.schedule,
    electronicPodSelected: booking.detail?.electronicPodSelected,
  } satisfies FormSnapshot;
};

/** With what ties the form to the booking. */
export const toEditedForm = (booking: LclBookingDetail): FormSnapshot => {
  // The booked ports below are taken from this result, so they match what the form starts with.
  const form = parseDataFromDetailToCreate(booking);
  return {
    ...form,
    booked: {
      sailings: booking.schedule,
      ports: [form.departPort?.portId, form.berthingPort?.portId],
    },
    draftBooking: {
      pickupId: booking.pickupAddress?.id,
      destinationId: booking.destinationAddresses?.[0]?.id,
      account: booking.account,
      streamId: booking.id,
      code: booking.code,
    },
    additionalServices: booking.detail?.additionalServices ?? [],
  };
};
