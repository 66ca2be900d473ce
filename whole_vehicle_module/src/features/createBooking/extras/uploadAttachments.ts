/*
 * Uploads the booking's attachments in slot order and resolves with one entry per slot. `upload`
 * asks for an address, puts the file there and returns its object id; the thunk stores that id in
 * the slot, which is how a later run knows to skip it.
 */
import { isWebAddress } from '@common/api/addresses';
import { fileBody } from '@common/platform/files';
import { createAppThunk } from '@common/state/store';
import type { ApiError, Id } from '@common/state/types';
import { presignAttachmentApi, putFileApi } from '../api';
import { setItemAttachment } from '../state/createBookingSlice';
import { NO_ATTACHMENT, UPLOAD_ATTACHMENT } from '../state/outcomes';
import type { AttachmentSlot } from '../state/types';

const upload = async (slot: AttachmentSlot, uri: string) => {
  const reply = await presignAttachmentApi({
    attachment: {
      id: null,
      document_content_type: slot.document_content_type ?? '',
      document_file_name: slot.document_file_name ?? '',
      document_file_size: slot.document_file_size ?? 0,
    },
  });
  const { attachment_url, object_id } = reply?.attachment ?? {};
  // Checked before the file is read, so an incomplete reply ends in the thunk's catch.
  if (!object_id || !isWebAddress(attachment_url)) throw new Error('No address to put the file at');
  await putFileApi(attachment_url, await fileBody(uri));
  return object_id;
};

/** Sends the files that have no id yet, one by one. After a failure only the rest is left to send. */
export const uploadAttachmentThunk = createAppThunk(
  UPLOAD_ATTACHMENT,
  async (_: undefined, { dispatch, getState, rejectWithValue }) => {
    const getSlots = () => getState().vehicle.createBooking.itemAttachmentFiles ?? [];
    const ids: Id[] = [];
    try {
      for (const [itemIndex, slot] of getSlots().entries()) {
        // Skipped slots still add an entry, which keeps positions aligned: a sent file 7, an empty
        // slot and a new file give 7, `NO_ATTACHMENT` and the new id.
        if (slot.id || !slot.document_uri) {
          ids.push(slot.id || NO_ATTACHMENT);
          continue;
        }
        const id = await upload(slot, slot.document_uri);
        ids.push(id);
        // The slot may hold another file by now.
        if (getSlots()[itemIndex] === slot) {
          dispatch(setItemAttachment({ itemIndex, data: { ...slot, id } }));
        }
      }
      return ids;
    } catch (error) {
      // An error thrown by `upload` itself carries a message but no status.
      const { status, message } = error as ApiError;
      return rejectWithValue({ status, message });
    }
  },
);
