/*
 * Opens the pickers for photos and documents and passes a file on only if its size and, for a
 * document, its type are accepted. A refusal shows an alert and ends there, and picking nothing
 * ends without one. pickImage and pickFile are the operations that a tile hands to ChoosePicker.
 */
import { systemAlert } from '@common/platform/alert';
import type { FormFile } from '@common/platform/formFile';
import { isIOS } from '@common/platform/os';
import { FilePicker, FileTypes, type PickedFile } from '@common/ui/FilePicker';
import { ImagePicker } from '@common/ui/ImagePicker';
import type { ImageFile, PickedImage } from '@common/utils/pickedImage';
import { translate } from '@maritime/translate';
import { ChoosePicker } from './ChoosePicker';

export const ALLOW_UPLOAD_FILE_TYPE: string[] = [
  FileTypes.doc,
  FileTypes.docx,
  FileTypes.pdf,
  FileTypes.plainText,
  FileTypes.images,
];
const MOST_MEGABYTES = 3;

const bytesToSize = (bytes: number) => bytes / 1_048_576;

const tellTooBig = () =>
  systemAlert('Invalid File', translate('theMaximunFileSizeIs', { size: `${MOST_MEGABYTES}MB` }));

/** A photo that is refused gives nothing, and says why. */
export const validateFileFromImagePicker = (photo: PickedImage): ImageFile | undefined => {
  const { uri = '', type: mime, fileSize: size } = photo;
  // A photo of unknown size is refused, and so is one of exactly 3 MB, whereas validateOther lets
  // both pass for a document.
  if (size == null || bytesToSize(size) >= MOST_MEGABYTES) return void tellTooBig();
  // The picker converts such a photo, and leaves its name.
  const name = photo.fileName?.replace(/HEIC|heic/g, 'jpg') || 'screen_shoot.jpg';
  // Not every address ends in a file's name.
  const extension = /\.(\w+)$/.exec(uri)?.[1];
  const type = extension ? `image/${extension}` : (mime ?? 'image/jpeg');
  // The spread comes first, so that the derived name and type replace the picker's own. The
  // reported type is kept as mime.
  return { ...photo, data: '', mime, size, name, fileName: name, type };
};

export const validateOther = ({ type, size }: PickedFile) => {
  // The picker of iOS offers nothing else.
  const isAllowed = isIOS || ALLOW_UPLOAD_FILE_TYPE.includes(type) || type.startsWith('image/');
  if (!isAllowed) {
    systemAlert(translate('invalidFile'), translate('fileNotSupport'));
    return false;
  }
  // An unknown size counts as 0 and passes. Exactly 3,145,728 bytes give 3, which is not above the
  // limit.
  const isTooBig = bytesToSize(size ?? 0) > MOST_MEGABYTES;
  if (isTooBig) tellTooBig();
  return !isTooBig;
};

type Upload = (file: FormFile) => void;

export const pickFile = async (upload: Upload) => {
  const file = await FilePicker.pickDocument({ type: ALLOW_UPLOAD_FILE_TYPE });
  // Comes after the wait, whether or not a file was chosen, and before the check, so that a
  // refusal is not announced while the sheet is still meant to be open.
  ChoosePicker.close();
  if (file && validateOther(file)) upload(file);
};

export const pickImage = (upload: Upload) =>
  ImagePicker.open(
    ({ assets }) => {
      // Only the first photo is looked at. A missing or empty list gives undefined, and nothing is
      // uploaded.
      const file = assets?.[0] && validateFileFromImagePicker(assets[0]);
      if (file) upload(file);
    },
    {
      dialogText: {
        title: translate('selectImage'),
        takePhotoText: translate('takePhoto'),
        libraryText: translate('library'),
      },
      mediaType: 'photo',
      cameraType: 'back',
      presentationStyle: 'fullScreen',
      maxWidth: 1000,
      maxHeight: 1000,
      quality: 1,
      cropping: false,
      includeBase64: false,
      includeExtra: false,
    },
  );
