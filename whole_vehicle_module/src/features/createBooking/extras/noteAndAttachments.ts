import { recordsIn } from '@common/api/replies';
import { checkBpUser } from '@common/state/business';
import type { AppDispatch, RootState } from '@common/state/types';
import { Toast } from '@common/ui/Toast';
import { isSameId } from '@common/utils/isSameId';
import { translate } from '@vehicle/translate';
import {
  setDefaults,
  setItemAttachments,
  setNoteToDriver,
  updateBookingTracking,
} from '../state/createBookingSlice';
import type { AccountDefaults, AttachmentSlot, DocumentReturnAddress } from '../state/types';

/** What makes it the account's address. The customer may have confirmed it as it was. */
const ADDRESS_FIELDS = ['latitude', 'longitude', 'recipient_name'] as const;

const SLOTS = 3;

type Served = { default_note?: string | null; booking_attachments?: AttachmentSlot[] | null };

/** A company has its own note and files for every booking. */
const getDefaults = (state: RootState): AccountDefaults => {
  const { user, setting } = state;
  const source = (checkBpUser(user) ? user.joinedCompany : setting.serverConfig) as Served | null;
  return {
    note: source?.default_note || null,
    files: recordsIn(source?.booking_attachments),
    returnAddress: setting.serverConfig.document_return_address as DocumentReturnAddress | null,
  };
};

const toSlots = (files: AttachmentSlot[]) =>
  Array.from({ length: SLOTS }, (_, slot) => files[slot] ?? {});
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
      ...account,
      note: note === null ? account.note : defaults.note,
      files: slots ? defaults.files : account.files,
    }),
  );
};

const isSameAddress = (one?: DocumentReturnAddress | null, other?: DocumentReturnAddress | null) =>
  ADDRESS_FIELDS.every((field) => one?.[field] === other?.[field]);

/**
 * The former account's own note, files and return address go with it, and the new one's come. The
 * customer's files share the slots with them, as far as they fit in.
 */
export const setNoteAndAttacmentsInSwitchAccount = (
  dispatch: AppDispatch,
  getState: () => RootState,
) => {
  const state = getState();
  const { note, itemAttachmentFiles, defaults, bookingTracking } = state.vehicle.createBooking;
  const account = getDefaults(state);
  const written = note === defaults.note ? null : note;
  const added = (itemAttachmentFiles ?? []).filter(
    (slot) => isFilled(slot) && !isAmong(defaults.files, slot) && !isAmong(account.files, slot),
  );
  const files = [...account.files, ...added];
  dispatch(setNoteToDriver(written ?? account.note));
  dispatch(setItemAttachments(toSlots(files)));
  if (added.length && files.length > SLOTS) Toast.show(translate('attachmentsWithoutRoom'));
  if (isSameAddress(bookingTracking, defaults.returnAddress)) dispatch(updateBookingTracking(null));
  dispatch(setDefaults({ ...account, note: written === null ? account.note : null }));
};
