/*
 * Picks a photo, scales it to cover the wanted size, and cuts off evenly what hangs over. The
 * result is a PNG.
 */
import type { CropOptions, CroppedImage } from './cropPicker';
import { fileBody } from './files';
import { type ImageSourceChoice, pickImage } from './imagePicker';

/** A browser has no cropping screen: the middle of the photo is taken. */
export const pickCroppedImage = async (
  choice: ImageSourceChoice,
  { width, height }: CropOptions,
): Promise<CroppedImage> => {
  const picked = (await pickImage(choice, {})).assets?.[0];
  if (!picked?.uri) throw new Error('No photo was chosen');

  const photo = await createImageBitmap(await fileBody(picked.uri));
  // The larger ratio leaves no gap: 4000×3000 for 600×600 gives 0.2, so 800×600 is drawn from x =
  // -100, y = 0.
  const scale = Math.max(width / photo.width, height / photo.height);
  const [wide, high] = [photo.width * scale, photo.height * scale];
  const canvas = new OffscreenCanvas(width, height);
  canvas.getContext('2d')?.drawImage(photo, (width - wide) / 2, (height - high) / 2, wide, high);
  const cropped = await canvas.convertToBlob({ type: 'image/png' });
  // Works only within this page, until it is revoked.
  const path = URL.createObjectURL(cropped);
  return { path, filename: picked.fileName, size: cropped.size, mime: cropped.type };
};
