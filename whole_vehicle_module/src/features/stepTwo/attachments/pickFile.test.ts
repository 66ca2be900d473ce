/*
 * Checks the size limits, the accepted types and the generated picture names of pickFile. The
 * verdict cases compare both the returned file and the alerts shown, since a refusal must give no
 * file and exactly one message.
 */
import '@app/texts';
import { Alert } from 'react-native';
import { validateFileFromImagePicker, validateOther } from './pickFile';

// With iOS off, validateOther really looks at the type; on iOS it would accept the Excel file.
jest.mock('@common/platform/os', () => ({ isIOS: false }));

const SIX_MB = 6 * 1_048_576;
const TOO_LARGE = 'Files uploaded must not exceed 6MB.';
const alert = jest.spyOn(Alert, 'alert');
beforeEach(() => alert.mockClear());

const expectVerdict = (file: unknown, refusal?: string) => {
  expect(Boolean(file)).toBe(!refusal);
  expect(alert.mock.calls).toEqual(refusal ? [['Invalid File', refusal]] : []);
};

it.each([
  [SIX_MB - 1, undefined],
  [SIX_MB, TOO_LARGE],
  [undefined, TOO_LARGE],
])('judges a picture of %s bytes', (fileSize, refusal) => {
  expectVerdict(validateFileFromImagePicker({ uri: 'file:///a.jpg', fileSize }), refusal);
});

it.each([
  ['application/pdf', SIX_MB, undefined],
  ['application/pdf', SIX_MB + 1, TOO_LARGE],
  ['image/webp', undefined, undefined],
  ['application/vnd.ms-excel', 1, 'This file type is not supported.'],
])('judges a document of type %s and %s bytes', (type, size, refusal) => {
  expectVerdict(validateOther({ uri: 'file:///a', name: 'a', type, size }), refusal);
});

it.each([
  ['file:///a.HEIC', 'jpg', 'image/HEIC'],
  ['content://com.example.media/42', 'png', 'image/png'],
])('names the picture at %s after the moment', (uri, extension, type) => {
  // Months count from 0, so 2 is March, and the milliseconds are 0, which leaves +now / 1000 a
  // whole number like the one in the name.
  const now = new Date(2024, 2, 5, 14, 7, 9);
  jest.useFakeTimers({ now });
  const file = validateFileFromImagePicker({ uri, fileName: 'b.png', fileSize: 1 });
  jest.useRealTimers();
  expect(file).toMatchObject({ name: `20240305140709${+now / 1000}.${extension}`, type });
});
