/*
 * Opens the browser's own file chooser and turns the chosen picture, or a cancelled choice, into
 * the answer that the phones' picker would give.
 */
import type { ImageAnswer, ImageOptions, ImageSourceChoice } from './imagePicker';

/** A browser's file field plays both: on a phone's browser it offers the camera itself. */
export const pickImage = (
  choice: ImageSourceChoice,
  _options: ImageOptions,
): Promise<ImageAnswer> =>
  new Promise((resolve) => {
    const field = document.createElement('input');
    field.type = 'file';
    field.accept = 'image/*';
    if (choice === 'camera') field.setAttribute('capture', 'environment');
    field.oncancel = () => resolve({ didCancel: true });
    field.onchange = () => {
      const file = field.files?.[0];
      if (!file) return resolve({ didCancel: true });
      // A blob address lets the page show the file without reading or uploading it.
      const uri = URL.createObjectURL(file);
      resolve({
        assets: [{ uri, fileName: file.name, fileSize: file.size, type: file.type }],
      });
    };
    field.click();
  });
