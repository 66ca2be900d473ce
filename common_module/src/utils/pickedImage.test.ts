/*
 * 4,718,592 bytes are exactly 4.5 MiB and round up to 5, which is too much; one byte less rounds
 * to 4. An unknown size is refused too.
 */
import { validateFileFromImagePicker } from './pickedImage';

test.each([
  [{ fileSize: 4_718_591 }, 'screen_shoot.jpg'],
  [{ type: 'image/PNG', fileName: 'IMG_HEIC.heic' }, 'IMG_jpg.jpg'],
  [{ fileSize: 4_718_592 }, 'size'],
  [{ fileSize: undefined }, 'size'],
  [{ type: 'image/heic', fileName: 'a.heic' }, undefined],
])('a picked image %j gives %s', (picked, outcome) => {
  const { file, invalidImg } = validateFileFromImagePicker({
    type: 'image/jpeg',
    fileSize: 1,
    ...picked,
  });
  expect(file?.name ?? invalidImg?.[0]?.type).toBe(outcome);
});
