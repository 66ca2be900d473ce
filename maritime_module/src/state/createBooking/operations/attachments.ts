/*
 * Uploads the files attached to goods and finds download addresses for those already stored. An
 * upload is announced to the form under a fresh id before any work starts, and its end is reported
 * under the same id whether it succeeded or not.
 */
import { appendFile, type FormFile } from '@common/platform/formFile';
import { createAppOperation } from '@common/state/store';
import type { AppThunk } from '@common/state/types';
import { showError } from '@maritime/core/fullScreen';
import { getImageFromAWSPathApi } from '@maritime/state/serverConfig/api';
import { nanoid } from '@reduxjs/toolkit';
import { GET_ATTACHMENT_ADDRESSES } from '../actionTypes';
import { uploadFilesApi } from '../api';
import { uploadEnded, uploadStarted } from '../createBookingSlice';
import type { AttachmentSlot, GoodItem } from '../types';

/** The answer goes to this slot wherever it has moved by then, and nowhere if it is gone. */
export const uploadAttachment =
  ({ file, ...slot }: AttachmentSlot & { file: FormFile }): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const id = nanoid();
    dispatch(uploadStarted({ ...slot, id }));
    try {
      const form = new FormData();
      await appendFile(form, 'files', file);
      const reply = await uploadFilesApi(getState().maritime.app.country_code, form);
      // An answer without a first file ends the upload with null and shows no error.
      const stored = Array.isArray(reply) ? reply[0] : undefined;
      dispatch(uploadEnded({ id, data: stored ? { ...stored, uri: file.uri } : null }));
    } catch {
      // Must be read before the upload is ended below. If its slot was removed meanwhile, the
      // failure is no longer worth a message.
      const isWanted = getState().maritime.createBooking.uploads.some((upload) => upload.id === id);
      dispatch(uploadEnded({ id, data: null }));
      if (isWanted) dispatch(showError('Cannot upload'));
    }
  };

type WithFiles = Pick<GoodItem, 'itemAttachmentFiles'>;

const withAddresses = async (item: WithFiles): Promise<WithFiles> => {
  // Empty slots and files without a streamId add no key, and an item left with no keys is returned
  // without a request.
  const keys = (item.itemAttachmentFiles ?? []).flatMap((file) => file?.streamId ?? []);
  if (!keys.length) return item;
  const addresses = await getImageFromAWSPathApi(keys);
  return {
    ...item,
    itemAttachmentFiles: item.itemAttachmentFiles.map(
      (file) =>
        file && { ...file, uri: addresses?.find((one) => one?.key === file.streamId)?.value },
    ),
  };
};

/** Gives the form's stored files their download addresses. */
export const getImageFromAWSPaths = createAppOperation<WithFiles[], WithFiles[] | undefined>(
  GET_ATTACHMENT_ADDRESSES,
  async (items) => {
    const addressed = [];
    // One item at a time, so the results keep the order of the items. A single failure fails the
    // whole operation.
    for (const item of items ?? []) addressed.push(await withAddresses(item));
    return addressed;
  },
);
