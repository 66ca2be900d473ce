/*
 * Builds the body of a booking request from the state, without changing it. Small helpers shape
 * the items, contacts, door addresses, schedule, payment and price detail, and
 * prepareCommonBookingParams puts them together. The prices come from the quote held in the form,
 * so one must be loaded before the body can carry a total. The mode decides whether the ids of the
 * saved draft and the real payment are sent.
 */
import { momentAt } from '@common/booking/placeClock';
import { withDialCode } from '@common/utils/phone';
import { MARITIME_COUNTRY, PAY_METHOD } from '@maritime/core/constants';
import type { MaritimeState } from '@maritime/state/hooks';
import { selectEPODEnable } from '@maritime/state/serverConfig/selectors';
import { selectChosenBank, selectOnlinePaymentFee } from '../prices';
import { toNumber } from '../rules/numbers';
import { isSameGroup } from '../rules/sailings';
import { getScheduleSameWebAdmin, selectIsD2D, selectIsEditMode } from '../selectors';
import type { GoodItem, LclContact, LclLocationData } from '../types';

/**
 * An empty side stays undefined, so it is left out and not sent as a measure of zero.
 */
const side = (text: string) => (text ? toNumber(text) : undefined);

/**
 * orderId counts from one, so the item at position 0 gets 1. Empty attachment slots, such as those
 * reserved for an unfinished upload, are filtered out.
 */
const itemOf = (item: GoodItem, position: number) => ({
  handlingUnitName: item.handlingName,
  commodityName: item.commodityName,
  length: side(item.length),
  height: side(item.height),
  width: side(item.width),
  weight: toNumber(item.weight),
  unitQuantity: toNumber(item.unitQuantity),
  description: item.description,
  commodityId: item.commodityId,
  handlingUnitId: item.handlingUnitId,
  itemAttachmentFiles: (item.itemAttachmentFiles ?? []).filter(Boolean),
  orderId: position + 1,
});

const contactOf = ({ locationDetail, contactName, contactPhone, contactDialCode }: LclContact) => ({
  note: locationDetail,
  contactName,
  contactPhone,
  contactDialCode,
  fullPhoneNumber: withDialCode(contactPhone, contactDialCode),
});

/**
 * JSON.stringify gives undefined for missing components, so jsonAddress is then absent instead of
 * holding the text "null".
 */
const doorOf = (place: LclLocationData | null, { addMe }: LclContact) => ({
  address: place?.address,
  jsonAddress: JSON.stringify(place?.addressComponents),
  addMe,
});

/** An edit that keeps its sailings sends them as they were booked. */
const scheduleOf = (state: MaritimeState) => {
  const booked = state.createBooking.selectedSchedules;
  const chosen = getScheduleSameWebAdmin(state);
  // Its text alone could be another ship's too, or be missing.
  const isKept = isSameGroup(booked, chosen) && booked?.description === chosen?.description;
  // Both conditions are needed: outside edit mode the chosen schedule is sent even if it equals
  // the booked one, and an edit that moves to another ship must not send the old one.
  return selectIsEditMode(state) && isKept ? booked : chosen;
};

/**
 * payMethod may hold a bank's code, which is how selectChosenBank finds the bank. Everything
 * except an invoice is therefore sent as a bank transfer, and bankInfo drops out of the JSON when
 * no bank matches.
 */
const paymentOf = (state: MaritimeState) =>
  JSON.stringify({
    method:
      state.createBooking.payMethod === PAY_METHOD.invoice
        ? PAY_METHOD.invoice
        : PAY_METHOD.bankTransfer,
    bankInfo: selectChosenBank(state),
  });

const detailOf = (state: MaritimeState) => {
  const form = state.createBooking;
  // The quote is null while a new price loads; the empty object lets the fields below become
  // undefined instead of failing.
  const { totalPrice, truckingData: truck, contractData: contract } = form.targetPrice.data ?? {};
  return {
    requireSignature: form.requireSignature,
    truckingFees: truck?.fees,
    vehicleTypeId: truck?.vehicleTypeId,
    typeTime: truck?.timeType,
    distance: truck?.distance,
    distanceFees: truck?.distanceFees,
    travelTime: truck?.travelTime,
    totalPrice,
    ratio: truck?.ratio,
    adminFee: contract?.adminFee,
    sellingRate: contract?.sellingRate,
    oceanLandFreightFee:
      toNumber(totalPrice) - (form.loadingServicesSelected ? toNumber(truck?.extraServiceFees) : 0),
    extraLoadingServicesFee: truck?.extraServiceFees,
    onlinePaymentServiceFee: selectOnlinePaymentFee(state),
    loadingServicesSelected: form.loadingServicesSelected,
    goodsInsuranceId: form.goodsInsurance,
    /** Measured only when the booking is confirmed. */
    distanceFromPortToDestination: 0 as number | null | undefined,
    electronicPodSelected: selectEPODEnable(state) && form.electronicPodSelected,
    isOuterCity: form.isOuterCity,
    outerCityPortAreaId: form.outerCityPortAreaId,
    isChangedTimeLine: true,
  };
};

/** The booking as the service stores it: "create" for the draft, "update" for every later save. */
export const prepareCommonBookingParams = (state: MaritimeState, mode: 'create' | 'update') => {
  const form = state.createBooking;
  const isUpdate = mode === 'update';
  // Null when creating, so no ids are sent even if the form still holds a draft. The code further
  // down is read from the draft itself, in both modes.
  const saved = isUpdate ? form.draftBooking : null;
  const contract = form.targetPrice.data?.contractData;
  // The chosen time is read on the clock of the pickup place. Cutting it to the minute, 09:30:45
  // to 09:30:00, also makes the milliseconds ".000", which is the exact text removed from
  // pickupDate below. The validity test there matters because toISOString throws on an invalid
  // date.
  const time = momentAt(form.pickUpAddress?.location, form.pickupTimeSelected).startOf('minute');
  // For a port pickup the spread of false adds nothing, so address, jsonAddress and addMe are
  // missing from pickUpAddress, while the contact, location and port are still set. The
  // destination gets its door fields in either case.
  return {
    id: saved?.streamId || undefined,
    schedule: scheduleOf(state),
    serviceType: form.serviceType,
    countryCode: MARITIME_COUNTRY,
    items: form.items.map(itemOf),
    pickupDate: time.isValid() ? time.toISOString().replace('.000', '') : undefined,
    detail: detailOf(state),
    contractDetailId: form.contractDetailId,
    pickUpAddress: {
      addressType: 'Pickup',
      id: saved?.pickupId || undefined,
      ...(selectIsD2D(state) && doorOf(form.pickUpAddress, form.pickupContact)),
      ...contactOf(form.pickupContact),
      location: form.pickUpAddress?.location,
      port: form.departPort,
      depot: {
        cyId: contract?.cyId,
        cyLat: contract?.cyLat,
        cyLong: contract?.cyLong,
        cyAddress: contract?.cyAddress,
        picName: form.departDepot?.picName,
        picPhoneNumber: form.departDepot?.picPhoneNumber,
        notes: form.departDepot?.notes,
      },
    },
    destinationAddresses: [
      {
        addressType: 'Destination',
        id: saved?.destinationId || undefined,
        ...doorOf(form.destinationAddress, form.destinationContact),
        ...contactOf(form.destinationContact),
        location: form.destinationAddress?.location,
        port: form.berthingPort,
        depot: { picName: '', picPhoneNumber: '', notes: '' },
      },
    ] as const,
    // A draft is made before the payment is chosen, and the service wants some text here.
    paymentMethod: isUpdate ? paymentOf(state) : 'paymentMethod',
    code: form.draftBooking?.code,
    day_buffer_final_stop: state.serverConfig.veskSettings.day_buffer_final_stop,
    scheduleInfoValid: form.scheduleInfoValid,
  };
};

/**
 * Derived from the function, so a field added there appears here by itself. The "as const" on
 * destinationAddresses makes it a tuple of exactly one entry, which can be read at index 0 without
 * a check.
 */
export type LclBookingBody = ReturnType<typeof prepareCommonBookingParams>;
