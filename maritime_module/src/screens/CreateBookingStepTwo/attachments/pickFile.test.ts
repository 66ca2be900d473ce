/*
 * Checks the limits of size and type for picked files, and the name and type that a photo is
 * given, by calling both validators and reading what reaches Alert. The platform is mocked as not
 * iOS, because validateOther accepts each type there and the zip could not be refused.
 */
import { Alert } from 'react-native';
import { validateFileFromImagePicker, validateOther } from './pickFile';

jest.mock('@common/platform/os', () => ({ isIOS: false }));

/**
 * Exactly 3 × 1,048,576 bytes, the edge where the two validators differ: a photo of this size is
 * refused, a document is accepted.
 */
const THREE_MB = 3_145_728;
const TOO_LARGE = 'The maximum supported file sizes are 3MB. Please try again.';
const alert = jest.spyOn(Alert, 'alert');
beforeEach(() => alert.mockClear());

test.each([
  ['photo', THREE_MB - 1, undefined],
  ['photo', THREE_MB, TOO_LARGE],
  ['photo', undefined, TOO_LARGE],
  ['application/pdf', THREE_MB, undefined],
  ['application/pdf', THREE_MB + 1, TOO_LARGE],
  ['image/webp', undefined, undefined],
  ['application/zip', 1, 'This file type is not supported.'],
])('judges a %s of %s bytes', (type, size, refusal) => {
  const verdict =
    type === 'photo'
      ? validateFileFromImagePicker({ uri: 'file:///a.jpg', fileSize: size })
      : validateOther({ uri: 'file:///a', name: 'a', type, size });
  expect(Boolean(verdict)).toBe(!refusal);
  expect(alert.mock.calls).toEqual(refusal ? [['Invalid File', refusal]] : []);
});

// The first address ends in '.jpg', which outweighs the reported 'image/png'. The second has no
// extension, so the reported type stays.
test.each([
  ['file:///a.jpg', 'crate.HEIC', 'crate.jpg', 'image/jpg'],
  ['content://com.example.media/42', undefined, 'screen_shoot.jpg', 'image/png'],
])('names the photo at %s', (uri, fileName, name, type) => {
  const photo = { uri, fileName, fileSize: 1, type: 'image/png' };
  expect(validateFileFromImagePicker(photo)).toMatchObject({ uri, name, type });
});
