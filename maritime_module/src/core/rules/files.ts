import { isIOS } from '@common/platform/os';
import { now } from '@common/utils/now';
import { FILE_TYPE } from '../constants';

type CheckedFile = {
  type?: string;
  contentType?: string;
  size?: number;
  fileSize?: number;
  fileName?: string;
  filename?: string;
};

const KILOBYTE = 1024;
const MEGABYTE = KILOBYTE ** 2;
const IMAGE_TYPES = ['jpg', 'jpeg', 'pjpeg', 'x-png', 'gif', 'png'];

export const IMAGE_REGEX = new RegExp(`image/(${IMAGE_TYPES.join('|')})$`, 'i');

const PROOF_TYPES = [
  ...IMAGE_TYPES.map((type) => `image/${type}`),
  ...Object.values(FILE_TYPE).map((type) => (type.includes('/') ? type : `application/${type}`)),
];

const isBelow = (bytes: number | undefined, megabytes: number) =>
  Number((Number(bytes) / MEGABYTE).toFixed(2)) < megabytes;

/** True, or what is wrong with the file. */
const verdict = (file: CheckedFile, isKnownType: boolean, isSmall: boolean) =>
  (isKnownType && isSmall) || { type: isKnownType ? 'size' : 'type', file };

export const validateFileProof = (file: CheckedFile, limit = 5) => {
  const isProof = PROOF_TYPES.some((type) => file.type?.includes(type));
  return verdict(file, isProof, isBelow(file.size, limit));
};

/** Android doesn't always know an image's type: there its name may speak for it. */
export const validateFile = (file: CheckedFile, limit = 5) => {
  const byName = isIOS ? '' : `image/${file.fileName?.split('.')[1]}`;
  const isImage = IMAGE_REGEX.test(file.type ?? '') || IMAGE_REGEX.test(byName);
  return verdict(file, isImage, isBelow(file.fileSize, limit));
};

export const validateFilePDF = (file: CheckedFile, limit = 5) => {
  const isPdf = [file.type, file.contentType].some((type) => /\/pdf$/i.test(type ?? ''));
  return verdict(file, isPdf, isBelow(file.size, limit));
};

/** Allows 8 MB. The photos of a package have a tighter check of their own. */
export const validateFileFromImagePicker = (file: CheckedFile) => {
  if (/image\/heic$/i.test(file.filename ?? '')) return { invalidImg: [{ type: 'file', file }] };
  if (!IMAGE_REGEX.test(file.type ?? '')) return undefined;
  if (!isBelow(file.fileSize, 8)) return { invalidImg: [{ type: 'size', file }] };
  const name = file.fileName || 'screen_shoot.jpg';
  const filled = { data: '', mime: file.type, size: file.fileSize, name, fileName: name };
  return { file: Object.assign(file, filled) };
};

export const defaultFileImageName = () => `${now()}.jpg`;

/** A size as text; nothing from a gigabyte on. */
export const decodedData = (bytes: number) => {
  if (bytes < KILOBYTE) return `${bytes} Bytes`;
  if (bytes < MEGABYTE) return `${(bytes / KILOBYTE).toFixed(1)} KB`;
  return bytes < KILOBYTE ** 3 ? `${(bytes / MEGABYTE).toFixed(1)} MB` : undefined;
};

const PICKER_CACHE = '/react-native-image-crop-picker/';

/** Where the picked files lie within the picker's cache. */
export const setFilesFormData = (files: { path: string }[]) =>
  files.map(({ path }) => path.split(PICKER_CACHE)[1]);
