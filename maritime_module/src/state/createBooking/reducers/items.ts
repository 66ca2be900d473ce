/*
 * Edits the goods items of the form and the files attached to them. An upload in form.uploads
 * knows its target only by item and file position, so a reducer that removes, copies or replaces
 * items or files has to correct the uploads in the same step. An upload starts by reserving an
 * empty slot, and when it ends its id leads to the slots that wait for it, wherever they have
 * moved. The two functions at the end fill in default ids and file addresses without touching what
 * the customer has entered.
 */
import type { Id } from '@common/state/types';
import type { SettingsPair } from '@maritime/state/serverConfig/types';
import type { PayloadAction } from '@reduxjs/toolkit';
import { INITIAL_GOOD_ITEM } from '../initialForm';
import type {
  AttachmentSlot,
  BookingForm,
  GoodItem,
  GoodItemValues,
  ItemErrorName,
  ItemField,
  LclItemAttachment,
} from '../types';

type Form = BookingForm;
type Defaults = { defaultCommodity?: Id | null; defaultTypeUnit?: Id | null };
type FieldChange = { index: number; name: ItemField; value: GoodItemValues[ItemField] };
type ErrorChange = {
  index: number;
  name: ItemErrorName | 'resetDimensionError';
  isError?: boolean;
};

export const isSameSlot = (one: AttachmentSlot, other: AttachmentSlot) =>
  one.itemIndex === other.itemIndex && one.fileIndex === other.fileIndex;

/**
 * Whatever is written to a slot ends the wait for it, so an upload that finishes later can't
 * overwrite the newer content.
 */
const forgetUpload = (form: Form, slot: AttachmentSlot) => {
  form.uploads = form.uploads.filter((upload) => !isSameSlot(upload, slot));
};

/** Gives the slot that was filled: a position past the end is the next free one. */
const fillSlot = (form: Form, slot: AttachmentSlot, file: LclItemAttachment | null) => {
  const files = form.items[slot.itemIndex]?.itemAttachmentFiles;
  if (!files) return undefined;
  // With two files, a fileIndex of 5 becomes 2, so the list never gets a hole.
  const filled = { itemIndex: slot.itemIndex, fileIndex: Math.min(slot.fileIndex, files.length) };
  files[filled.fileIndex] = file;
  forgetUpload(form, filled);
  return filled;
};

/** A position that names no item changes nothing: its card was removed a moment ago. */
export const itemReducers = {
  addGoodItem: (form: Form, { payload }: PayloadAction<Defaults>) => {
    form.items.push({
      ...INITIAL_GOOD_ITEM,
      commodityId: payload.defaultCommodity ?? '',
      handlingUnitId: payload.defaultTypeUnit ?? '',
    });
  },
  removeGoodItem: (form: Form, { payload: index }: PayloadAction<number>) => {
    // Without this check splice would count a position of -1 from the end and remove the last
    // item.
    if (!form.items[index]) return;
    form.items.splice(index, 1);
    form.uploads = form.uploads.filter(({ itemIndex }) => itemIndex !== index);
    // After item 1 is removed, an upload for item 2 must point to item 1, where its card now is.
    for (const upload of form.uploads) if (upload.itemIndex > index) upload.itemIndex -= 1;
  },
  duplicateGoodItem: (form: Form, { payload: index }: PayloadAction<number>) => {
    const item = form.items[index];
    if (!item) return;
    // push returns the new length, so one less is the position of the copy.
    const itemIndex = form.items.push({ ...item, errors: {} }) - 1;
    // The copy waits for the same files.
    const awaited = form.uploads.filter((upload) => upload.itemIndex === index);
    // The copied records keep their id on purpose: uploadEnded fills all slots with that id, in
    // the original and in the copy.
    form.uploads.push(...awaited.map((upload) => ({ ...upload, itemIndex })));
  },
  setDataFieldGoodItem: (form: Form, { payload }: PayloadAction<FieldChange>) => {
    const item = form.items[payload.index];
    if (item) Object.assign(item, { [payload.name]: payload.value });
  },
  setErrorFieldGoodItem: (form: Form, { payload }: PayloadAction<ErrorChange>) => {
    const { index, name, isError = false } = payload;
    const item = form.items[index];
    if (!item) return;
    item.errors ??= {};
    // This name is a command and not a field of errors; it clears the dimension error whatever
    // isError says.
    if (name === 'resetDimensionError') item.errors.dimension = false;
    else item.errors[name] = isError;
  },
  resetItemErrors: (form: Form) => {
    for (const item of form.items) item.errors = {};
  },
  setForceValidationFlag: (form: Form, { payload }: PayloadAction<number>) => {
    form.forceValidationFlag = payload;
  },
  setGoodItems: (form: Form, { payload }: PayloadAction<GoodItem[]>) => {
    form.items = payload;
    // The old positions mean nothing in the new list. An upload that is still running finds no
    // slot when it ends.
    form.uploads = [];
  },
  setItemIsCollasp: (form: Form, { payload: index }: PayloadAction<number>) => {
    const item = form.items[index];
    if (item) item.isExpanded = !item.isExpanded;
  },

  setItemAttachment: (
    form: Form,
    { payload }: PayloadAction<AttachmentSlot & { data: LclItemAttachment | null }>,
  ) => {
    fillSlot(form, payload, payload.data);
  },
  removeItemAttachment: (form: Form, { payload }: PayloadAction<AttachmentSlot>) => {
    const { itemIndex, fileIndex } = payload;
    form.items[itemIndex]?.itemAttachmentFiles.splice(fileIndex, 1);
    // This must come before the shift below. With file 1 removed, the upload for file 2 moves to
    // position 1 and would otherwise be forgotten in its place.
    forgetUpload(form, payload);
    for (const upload of form.uploads) {
      if (upload.itemIndex === itemIndex && upload.fileIndex > fileIndex) upload.fileIndex -= 1;
    }
  },
  uploadStarted: (form: Form, { payload }: PayloadAction<AttachmentSlot & { id: string }>) => {
    const slot = fillSlot(form, payload, null);
    // Records the slot that was really filled, not the requested one, which may lie past the end
    // of the list.
    if (slot) form.uploads.push({ ...slot, id: payload.id });
  },
  uploadEnded: (
    form: Form,
    { payload }: PayloadAction<{ id: string; data: LclItemAttachment | null }>,
  ) => {
    // Collected before the loop, because fillSlot replaces form.uploads on each pass.
    const slots = form.uploads.filter(({ id }) => id === payload.id);
    for (const slot of slots) fillSlot(form, slot, payload.data);
  },
};

export const takeDefaults = ({ items: [first] }: Form, settings: SettingsPair[]) => {
  if (!first) return;
  const setting = (name: string) => settings.find(({ key }) => key === name)?.value ?? '';
  // Only an empty id is filled, so a choice already made stays.
  first.handlingUnitId ||= setting('default_package_unit');
  first.commodityId ||= setting('default_commodity');
};

/** Sets nothing but `uri`: the customer may have typed, or removed files, since it was asked for. */
export const takeAttachmentAddresses = (
  form: Form,
  items: Pick<GoodItem, 'itemAttachmentFiles'>[],
) => {
  const addressed = items.flatMap((item) => item.itemAttachmentFiles ?? []);
  for (const file of form.items.flatMap((item) => item.itemAttachmentFiles ?? [])) {
    if (!file?.streamId) continue;
    // Matched by streamId and not by position, since files may have moved in the meantime.
    const found = addressed.find((other) => other?.streamId === file.streamId);
    if (found) file.uri = found.uri;
  }
};
