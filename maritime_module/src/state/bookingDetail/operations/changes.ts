import type { Id } from '@common/state/types';
import { createShared } from '@common/state/underWay';
import { STATUS_ID } from '../../../core/constants';
import type { LclBookingBody } from '../../createBooking/requests/bookingBody';
import * as TYPE from '../actionTypes';
import * as api from '../api';
import type { LclBookingDetail, LocationNote } from '../types';
import { createChange } from './bookingThunks';

export const updateBookingDetail = createChange<unknown, LclBookingBody>(
  TYPE.UPDATE_BOOKING_DETAIL,
  async (body) => (await api.updateBookingDetailApi(body))?.data,
  { distinctBy: (body) => body },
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
  async ({ note, addressType }, { booking }) => {
    await noteRequests.queue(async (saved = notesOf(booking)) => {
      const body: api.NotesBody =
        addressType === 'Pickup'
          ? { ...saved, pickupAddress: { ...saved.pickupAddress, note } }
          : { ...saved, destinationAddresses: [{ ...saved.destinationAddresses[0], note }] };
      await api.updateLocationNoteApi(booking.id ?? '', body);
      return body;
    }, booking.id);
    return { note, addressType };
  },
  { fallback: NOTE_FAILURE, distinctBy: (change) => change },
);

export const changeStageToGoingToPickup = createChange<unknown, Id>(
  TYPE.CHANGE_STAGE_TO_GOING_TO_PICKUP,
  (bookingId) => api.changeStageToGoingToPickupApi(bookingId),
  { fallback: 'Failed to update Going to pickup', about: (bookingId) => bookingId },
);

/** Takes the method and its bank as JSON text, as the service keeps them. */
export const updatePaymentMethod = createChange<string, string>(
  TYPE.UPDATE_PAYMENT_METHOD,
  async (text, { booking }) => {
    await api.updatePaymentMethodApi(booking.id ?? '', text);
    return text;
  },
  { fallback: 'Failed to update payment method', distinctBy: (text) => text },
);

export const cancelBooking = createChange<unknown, Id | undefined>(
  TYPE.CANCEL_BOOKING,
  async (reasonId, { booking, makeSure }) => {
    const reply = await makeSure(
      () => api.cancelBookingApi(booking.id ?? '', reasonId),
      ({ statusId }) => (statusId === STATUS_ID.CANCELED ? { data: undefined } : undefined),
    );
    return reply?.data;
  },
  { fallback: 'Failed to cancel booking' },
);

export const saveBooking = createChange<boolean, { bookingId: Id; isSaved: boolean }>(
  TYPE.SAVE_BOOKING,
  async ({ bookingId, isSaved }) => {
    await api.saveBookingApi(bookingId, isSaved);
    return isSaved;
  },
  { about: ({ bookingId }) => bookingId, distinctBy: ({ isSaved }) => isSaved },
);
