import { recordsIn } from '@common/api/replies';
import { checkBpUser } from '@common/state/business';
import type { AppDispatch, RootState } from '@common/state/types';
import { isSameId } from '@common/utils/isSameId';
import { setDefaults, setItemAttachments, setNoteToDriver } from '../state/createBookingSlice';
import type { AttachmentSlot } from '../state/types';

type Defaults = { default_note?: string | null; booking_attachments?: AttachmentSlot[] | null };

/** A company has its own note and files for every booking. */
const getDefaults = ({ user, setting }: RootState) => {
  const source = (checkBpUser(user) ? user.joinedCompany : setting.serverConfig) as Defaults | null;
  return { note: source?.default_note || null, files: recordsIn(source?.booking_attachments) };
};

const toSlots = (files: AttachmentSlot[]) => [0, 1, 2].map((slot) => files[slot] ?? {});
const isFilled = (slot: AttachmentSlot) => Object.keys(slot).length > 0;
const isAmong = (files: AttachmentSlot[], { id }: AttachmentSlot) =>
  files.some((file) => isSameId(file.id, id));

/** What the customer has already put in stays. */
export const setDefaultNoteAndAttachment = (dispatch: AppDispatch, state: RootState) => {
  const { note, itemAttachmentFiles: slots, defaults } = state.vehicle.createBooking;
  const account = getDefaults(state);
  dispatch(setNoteToDriver(note ?? account.note));
  dispatch(setItemAttachments(slots ?? toSlots(account.files)));
  dispatch(
    setDefaults({
      note: note === null ? account.note : defaults.note,
      files: slots ? defaults.files : account.files,
    }),
  );
};

/**
 * The former account's own note and files go with it, and the new one's come. The customer's files
 * share the slots with them, if they fit in.
 */
export const setNoteAndAttacmentsInSwitchAccount = (
  dispatch: AppDispatch,
  getState: () => RootState,
) => {
  const state = getState();
  const { note, itemAttachmentFiles, defaults } = state.vehicle.createBooking;
  const account = getDefaults(state);
  const written = note === defaults.note ? null : note;
  const added = (itemAttachmentFiles ?? []).filter(
    (slot) => isFilled(slot) && !isAmong(defaults.files, slot),
  );
  const both = [...added, ...account.files.filter((file) => !isAmong(added, file))];
  dispatch(setNoteToDriver(written ?? account.note));
  dispatch(setItemAttachments(toSlots(both.length > 3 ? account.files : both)));
  dispatch(setDefaults({ note: written === null ? account.note : null, files: account.files }));
};
