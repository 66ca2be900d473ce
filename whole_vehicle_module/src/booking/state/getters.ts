// For `useVehicleSelector`. Position 0 is the pickup.

import { FTL_STATUS } from '@common/booking/enums';
import type { RootState } from '@common/state/types';
import { isSameId } from '@common/utils/isSameId';
import { createSelector } from '@reduxjs/toolkit';
import type {
  BookingLocation,
  ReimbursementItem,
  StopContact,
  VehicleBookingRecord,
} from '@vehicle/core/types';

export type VehicleState = RootState['vehicle'];

/**
 * Empty until a booking has been loaded and again once it is closed, so the getters built on it
 * have to cope with no record.
 */
export const getBooking = ({ booking }: VehicleState) => booking.detail;

export const getBookingField = <Field extends keyof VehicleBookingRecord>(
  vehicle: VehicleState,
  field: Field,
): VehicleBookingRecord[Field] | undefined => getBooking(vehicle)?.[field];

export const getReferenceType = (vehicle: VehicleState) => getBooking(vehicle)?.reference_type;

export const checkIsDeliveryInProgress = (vehicle: VehicleState) =>
  getBooking(vehicle)?.status === FTL_STATUS.delivery_in_progress;

/**
 * Gives 0 both without a booking and for one that has no completion time; the two cannot be told
 * apart here.
 */
export const getBookingCompletedAt = (vehicle: VehicleState) =>
  getBooking(vehicle)?.completed_at || 0;

// --- Stops ---

export const getBookingStop = (vehicle: VehicleState, position: number) =>
  getBooking(vehicle)?.locations?.[position];

/** Null also for 0, false and an empty text. */
export const getFieldByLocationId = <Field extends keyof BookingLocation>(
  vehicle: VehicleState,
  position: number,
  field: Field,
) => getBookingStop(vehicle, position)?.[field] || null;

/**
 * Falls back to an empty text, where `getFieldByLocationId` falls back to null.
 */
export const getContactFieldByLocationId = <Field extends keyof StopContact>(
  vehicle: VehicleState,
  position: number,
  field: Field,
) => getBookingStop(vehicle, position)?.contact?.[field] || '';

/** Cash and proof of delivery at a stop. */
export const getCPODValueBookingDetail = createSelector([getBookingStop], (stop) => ({
  codInvoiceFees: stop?.cod_invoice_fees,
  podNote: stop?.pod_note,
  codNote: stop?.cod_note,
  needPod: Boolean(stop?.need_pod),
  needCod: Boolean(stop?.need_cod),
  currency: stop?.format_fee_by_country?.split(' ')[0] || '',
}));

// --- What the driver recorded at a stop ---

const NONE: ReimbursementItem[] = [];

/**
 * Takes the kind first, so that each call makes an input selector with the (vehicle, position)
 * arguments that the memoized getters below are called with.
 */
const itemsOf =
  (kind: 'tolls' | 'parking' | 'custom') => (vehicle: VehicleState, position: number) => {
    // Anything but a list becomes the one shared `NONE`. A new empty list each time would look
    // like a change and make the memoized getters compute again.
    const items = getBooking(vehicle)?.location_reimbursements?.[position]?.[kind];
    return Array.isArray(items) ? items : NONE;
  };

/**
 * Keeps the order of the items, and an item without photos adds nothing. It builds a new list on
 * each call, so the getters use it as the memoized last step.
 */
const photosOf = (items: ReimbursementItem[]) => items.flatMap((item) => item.photo_urls ?? []);

export const getTollPhotosByLocationId = createSelector([itemsOf('tolls')], photosOf);
export const getParkingPhotosByLocationId = createSelector([itemsOf('parking')], photosOf);

/** One entry for each kind that the booking lists, in the booking's order. */
export const getCustomReimbursementsByLocationId = createSelector(
  [itemsOf('custom'), (vehicle: VehicleState) => getBooking(vehicle)?.custom_reimbursements_info],
  (items, kinds) =>
    (kinds ?? []).flatMap(({ id }): ReimbursementItem[] => {
      // Items of a kind that the booking does not list are left out, and a listed kind without
      // items adds no entry.
      const group = items.filter((item) => isSameId(item.vehicle_type_reimbursement_id, id));
      // A single item is passed on as the same object, with nothing to add up.
      if (group.length < 2) return group;
      const fees = group.reduce((sum, item) => sum + (item.fees ?? 0), 0);
      // Fees of 200, none and 50 become one entry with 250 and the photos of all three. Its other
      // fields, such as the confirmation mark, are those of the first item.
      return [{ ...group[0], photo_urls: photosOf(group), fees }];
    }),
);
