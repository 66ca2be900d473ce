/*
 * Lets the customer pick a picture or a document and turns it into an attachment slot. Both ways
 * run the same course: a picker, a check of type or size, then toSlot. A failed check shows an
 * alert and gives undefined, which toSlot hands on, so callers see one empty result for a
 * cancelled pick and a refused file. The slot is returned to the caller, and storing it is left to
 * them.
 */
import { systemAlert } from '@common/platform/alert';
import { type ImageOptions, type ImageSourceChoice, pickImage } from '@common/platform/imagePicker';
import { isIOS } from '@common/platform/os';
import { FilePicker, FileTypes, type PickedFile } from '@common/ui/FilePicker';
import { mayUseCamera } from '@common/ui/ImagePicker';
import { now } from '@common/utils/now';
import type { AttachmentSlot } from '@vehicle/features/createBooking/state/types';
import { translate } from '@vehicle/translate';
import dayjs from 'dayjs';

export const ALLOW_UPLOAD_FILE_TYPE: string[] = [
  FileTypes.doc,
  FileTypes.docx,
  FileTypes.pdf,
  FileTypes.plainText,
  FileTypes.images,
];
const MOST_BYTES = 6 * 1024 * 1024;

/**
 * void drops what systemAlert returns, so "return refuse(...)" both tells the customer and yields
 * the undefined of a refused file.
 */
const refuse = (reason: 'theMaximumFileSize' | 'fileNotSupport') =>
  void systemAlert(translate('invalidFile'), translate(reason));

/**
 * The match must reach the end of the text: "a.HEIC" gives HEIC, but "com.example.media/42" gives
 * undefined, because the slash after its last dot is no word character.
 */
const extensionOf = (name = '') => /\.(\w+)$/.exec(name)?.[1];

type Picture = { uri: string; fileName?: string; fileSize?: number };

/** A picture is named after the moment. One that is refused gives nothing, and says why. */
export const validateFileFromImagePicker = ({
  uri,
  fileName,
  fileSize,
}: Picture): PickedFile | undefined => {
  // An unknown size is refused for a picture, and exactly 6,291,456 bytes is already too large.
  if (fileSize == null || fileSize >= MOST_BYTES) return refuse('theMaximumFileSize');
  // Not every address ends in a file's name.
  const extension = extensionOf(uri) ?? extensionOf(fileName) ?? 'jpg';
  const time = dayjs(now());
  const name = `${time.format('YYYYMMDDHHmmss')}${time.unix()}.${extension}`;
  return {
    uri,
    name: name.replace(/HEIC|heic/g, 'jpg'),
    type: `image/${extension}`,
    size: fileSize,
  };
};

export const validateOther = (file: PickedFile): PickedFile | undefined => {
  // The picker of iOS offers nothing else.
  const isAllowed =
    isIOS || ALLOW_UPLOAD_FILE_TYPE.includes(file.type) || file.type.startsWith('image/');
  if (!isAllowed) return refuse('fileNotSupport');
  // Here an unknown size counts as 0 and passes, and a document of exactly 6 MB is still accepted.
  return (file.size ?? 0) > MOST_BYTES ? refuse('theMaximumFileSize') : file;
};

const toSlot = (file?: PickedFile): AttachmentSlot | undefined =>
  file && {
    allow_to_delete: true,
    document_file_name: file.name,
    document_content_type: file.type,
    document_uri: isIOS ? file.uri.replace(/^file:\/\//, '') : file.uri,
    document_file_size: file.size ?? 0,
  };

const OPTIONS: Record<ImageSourceChoice, ImageOptions> = {
  camera: {
    quality: 0.7,
    maxWidth: 1920,
    maxHeight: 1080,
    presentationStyle: 'fullScreen',
    saveToPhotos: !isIOS,
  },
  library: { quality: 1, maxWidth: 1000, maxHeight: 1000 },
};

/** Nothing when the customer backs out, or the picture is refused. */
export const pickPicture = async (source: ImageSourceChoice) => {
  if (!(await mayUseCamera())) return;
  const picture = (await pickImage(source, OPTIONS[source])).assets?.[0];
  if (picture?.uri) return toSlot(validateFileFromImagePicker({ ...picture, uri: picture.uri }));
};

export const pickDocument = async () => {
  const file = await FilePicker.pickDocument({ type: ALLOW_UPLOAD_FILE_TYPE });
  return toSlot(file && validateOther(file));
};
