import {
  type CameraOptions,
  type ImageLibraryOptions,
  type ImagePickerResponse,
  launchCamera,
  launchImageLibrary,
} from 'react-native-image-picker';
import { maySave } from './downloads';

export type ImageSourceChoice = 'camera' | 'library';
export type ImageOptions = Partial<CameraOptions & ImageLibraryOptions> & {
  useFrontCamera?: boolean;
  cropping?: boolean;
};
export type ImageAnswer = ImagePickerResponse;

/** Never fails: an answer without `assets` tells of a failure. */
export const pickImage = async (
  choice: ImageSourceChoice,
  options: ImageOptions,
): Promise<ImageAnswer> => {
  const launch = choice === 'camera' ? launchCamera : launchImageLibrary;
  try {
    // The camera of an older Android doesn't open for a photo that may not be saved.
    const saveToPhotos = Boolean(options.saveToPhotos) && (await maySave());
    return await launch({ mediaType: 'photo', ...options, saveToPhotos });
  } catch (error) {
    return { errorCode: 'others', errorMessage: String(error) };
  }
};
