import { makeSure, unlessDone } from '@common/api/unheard';
import type { Id } from '@common/state/types';
import { createShared } from '@common/state/underWay';
import { STATUS_ID } from '@maritime/core/constants';
import type { LclBookingBody } from '@maritime/state/createBooking/requests/bookingBody';
import * as TYPE from '../actionTypes';
import * as api from '../api';
import type { CancelledToEdit, LclBookingDetail, LocationNote } from '../types';
import { createChange } from './bookingThunks';

export const updateBookingDetail = createChange<unknown, LclBookingBody>(
  TYPE.UPDATE_BOOKING_DETAIL,
  async (body) => (await api.updateBookingDetailApi(body))?.data,
);

const NOTE_FAILURE = 'Failed to update note';

const notesOf = ({
  pickupAddress: from,
  destinationAddresses,
}: LclBookingDetail): api.NotesBody => {
  const to = destinationAddresses?.[0];
  if (!from || !to) throw { message: NOTE_FAILURE };
  return {
    pickupAddress: { id: from.id, note: from.note },
    destinationAddresses: [{ id: to.id, note: to.note }],
  };
};

// Each request carries both notes: one sent beside another would put the other's old text back.
const noteRequests = createShared<api.NotesBody>();

export const updateLocationNote = createChange<LocationNote, LocationNote>(
  TYPE.UPDATE_LOCATION_NOTE,
  async ({ note, addressType }, { booking, getState, isOpen }) => {
    let failure: unknown;
    await noteRequests.queue(async (saved = notesOf(booking)) => {
      const body: api.NotesBody =
        addressType === 'Pickup'
          ? { ...saved, pickupAddress: { ...saved.pickupAddress, note } }
          : { ...saved, destinationAddresses: [{ ...saved.destinationAddresses[0], note }] };
      try {
        await api.updateLocationNoteApi(booking.id ?? '', body);
        return body;
      } catch (error) {
        failure = error;
        // A reload may show that only the answer was lost. A booking that was left has no reloads.
        const open = getState().maritime.bookingDetail;
        return isOpen() && open.statusValue ? notesOf(open) : saved;
      }
    }, booking.id);
    if (failure) throw failure;
    return { note, addressType };
  },
  NOTE_FAILURE,
);

export const changeStageToGoingToPickup = createChange<unknown, Id>(
  TYPE.CHANGE_STAGE_TO_GOING_TO_PICKUP,
  (bookingId) => api.changeStageToGoingToPickupApi(bookingId),
  'Failed to update Going to pickup',
);

/** Takes the method and its bank as JSON text, as the service keeps them. */
export const updatePaymentMethod = createChange<string, string>(
  TYPE.UPDATE_PAYMENT_METHOD,
  async (text, { booking }) => {
    await api.updatePaymentMethodApi(booking.id ?? '', text);
    return text;
  },
  'Failed to update payment method',
);

type Withdrawal = { data?: CancelledToEdit | null } | null | undefined;

/** Not to be done twice: if nobody answers, the booking itself tells whether it has been done. */
const withdrawOnce = (bookingId: Id, statusId: number, withdraw: () => Promise<Withdrawal>) => {
  const find = async () =>
    (await api.findBooking({ bookingId })).statusId === statusId
      ? { data: { statusId } }
      : undefined;
  const subject = `shipment ${bookingId} to ${statusId}`;
  return makeSure(() => unlessDone(withdraw, find), find, { subject });
};

export const cancelBooking = createChange<unknown, Id | undefined>(
  TYPE.CANCEL_BOOKING,
  async (reasonId, { booking: { id } }) => {
    const cancel = () => api.cancelBookingApi(id ?? '', reasonId);
    return (await withdrawOnce(id ?? '', STATUS_ID.CANCELED, cancel))?.data;
  },
  'Failed to cancel booking',
);

/** Where a driver has the booking, it is only held for the edit, and may be so again. */
export const cancelToEdit = createChange<CancelledToEdit | undefined, Id>(
  TYPE.CANCEL_TO_EDIT,
  async (bookingId) => {
    const hold = () => api.cancelToEditApi(bookingId);
    return (await withdrawOnce(bookingId, STATUS_ID.CANCELED_TO_EDIT, hold))?.data ?? undefined;
  },
);

export const saveBooking = createChange<boolean, { bookingId: Id; isSaved: boolean }>(
  TYPE.SAVE_BOOKING,
  async ({ bookingId, isSaved }) => {
    await api.saveBookingApi(bookingId, isSaved);
    return isSaved;
  },
);
