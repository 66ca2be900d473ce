import type { ImageSourceChoice } from './imagePicker';

export type CropOptions = { width: number; height: number; cropping: true; mediaType: 'photo' };
export type CroppedImage = { path: string; filename?: string; size: number; mime: string };

/** Takes or picks a photo, and lets the customer crop it. Fails when it is cancelled, too. */
export const pickCroppedImage = async (
  choice: ImageSourceChoice,
  options: CropOptions,
): Promise<CroppedImage> => {
  // Loading it throws on a host that lacks its native part.
  const { default: picker } =
    require('react-native-image-crop-picker') as typeof import('react-native-image-crop-picker');
  return choice === 'camera' ? picker.openCamera(options) : picker.openPicker(options);
};
