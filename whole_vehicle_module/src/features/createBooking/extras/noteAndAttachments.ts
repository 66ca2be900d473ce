import { recordsIn } from '@common/api/replies';
import { checkBpUser } from '@common/state/business';
import type { AppDispatch, RootState } from '@common/state/types';
import { setItemAttachments, setNoteToDriver } from '../state/createBookingSlice';
import type { AttachmentSlot } from '../state/types';

type Defaults = { default_note?: string | null; booking_attachments?: AttachmentSlot[] | null };

/** A company has its own note and files for every booking. */
const getDefaults = ({ user, setting }: RootState) => {
  const source = (checkBpUser(user) ? user.joinedCompany : setting.serverConfig) as Defaults | null;
  return { note: source?.default_note, files: recordsIn(source?.booking_attachments) };
};

const toSlots = (files: AttachmentSlot[]) => [0, 1, 2].map((slot) => files[slot] ?? {});
const isFilled = (slot: AttachmentSlot) => Object.keys(slot).length > 0;

const setDefaultNote = (dispatch: AppDispatch, state: RootState) => {
  const { note } = getDefaults(state);
  if (note && state.vehicle.createBooking.note === null) dispatch(setNoteToDriver(note));
};

/** What the customer has already put in stays. */
export const setDefaultNoteAndAttachment = (dispatch: AppDispatch, state: RootState) => {
  setDefaultNote(dispatch, state);
  if (!state.vehicle.createBooking.itemAttachmentFiles) {
    dispatch(setItemAttachments(toSlots(getDefaults(state).files)));
  }
};

/** The customer's files and those of the new account share the slots, if they fit in. */
export const setNoteAndAttacmentsInSwitchAccount = (
  dispatch: AppDispatch,
  getState: () => RootState,
) => {
  const state = getState();
  setDefaultNote(dispatch, state);
  const { files } = getDefaults(state);
  const held = (state.vehicle.createBooking.itemAttachmentFiles ?? []).filter(isFilled);
  // They are there already when the customer returns to an account.
  const both = [...held, ...files.filter(({ id }) => !id || !held.some((slot) => slot.id === id))];
  dispatch(setItemAttachments(toSlots(both.length > 3 ? files : both)));
};
