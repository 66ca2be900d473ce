/*
 * Drives the picker from the static `open` to the callback, with the permission question and the
 * platform's picker mocked. Each test mounts the component first, because `open` does nothing
 * until one has mounted. Pressing a button closes the sheet, asks for the permission and only then
 * starts the picker, and the tests break that chain at different points.
 */
import { pickImage } from '@common/platform/imagePicker';
import { requestPermission } from '@common/platform/permissions';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ImagePicker } from './ImagePicker';

jest.mock('@common/platform/imagePicker', () => ({ pickImage: jest.fn() }));
jest.mock('@common/platform/permissions', () => ({ requestPermission: jest.fn() }));

const picture = { assets: [{ uri: 'file:///van.jpg' }] };
const callback = jest.fn();

beforeEach(() => {
  jest.clearAllMocks();
  jest.mocked(requestPermission).mockResolvedValue('granted');
  jest.mocked(pickImage).mockResolvedValue(picture);
});

/**
 * `open` sets state from outside React's own events, so `act` is needed for the sheet to be drawn
 * before the next step.
 */
const open = (...options: Parameters<typeof ImagePicker.open>) =>
  act(async () => ImagePicker.open(...options));

test.each([
  ['Take Photo', 'camera'],
  ['Library', 'library'],
])('%s hands the picture over', async (button, choice) => {
  await render(<ImagePicker />);
  await open(callback, { maxWidth: 900 });
  await fireEvent.press(screen.getByText(button));
  expect(pickImage).toHaveBeenCalledWith(choice, { maxWidth: 900 });
  expect(callback).toHaveBeenCalledWith(picture);
  expect(screen.queryByText(button)).toBeNull();
});

// The last column counts the launches of the platform's picker: 0 when the permission stops the
// way there, 1 when the customer cancels in the picker itself.
test.each([
  ['the camera is refused', () => jest.mocked(requestPermission).mockResolvedValue('blocked'), 0],
  ['asking fails', () => jest.mocked(requestPermission).mockRejectedValue(new Error()), 0],
  [
    'the customer backs out',
    () => jest.mocked(pickImage).mockResolvedValue({ didCancel: true }),
    1,
  ],
])('calls nothing back when %s', async (_, arrange, launches) => {
  arrange();
  await render(<ImagePicker />);
  await open(callback);
  // Even the library asks for the camera permission first, so refusing the camera stops this
  // button as well.
  await fireEvent.press(screen.getByText('Library'));
  expect(pickImage).toHaveBeenCalledTimes(launches);
  expect(callback).not.toHaveBeenCalled();
});

test('an `open` that comes during the permission question decides who gets the picture', async () => {
  let answer = (_status: 'granted') => {};
  jest.mocked(requestPermission).mockReturnValue(
    new Promise((resolve) => {
      // The promise stays pending until the test calls `answer`, which holds the picker between
      // its question and the launch.
      answer = resolve;
    }),
  );
  const later = jest.fn();
  await render(<ImagePicker />);
  await open(callback, { quality: 1 });
  await fireEvent.press(screen.getByText('Library'));
  await open(later, { quality: 0.5, dialogText: { title: 'Proof' } });
  // The sheet is open again here, but its texts hold just a title, so the button has no "Library"
  // label to find.
  expect(screen.queryByText('Library')).toBeNull();
  await act(async () => answer('granted'));
  // `dialogText` is meant for the sheet and is taken out before the options go to the platform.
  expect(pickImage).toHaveBeenCalledWith('library', { quality: 0.5 });
  expect(later).toHaveBeenCalledWith(picture);
  expect(callback).not.toHaveBeenCalled();
});

test('the picker drawn last serves', async () => {
  await render(<ImagePicker />);
  const below = ImagePicker.__singletonRef;
  await render(<ImagePicker />);
  await open(callback);
  expect(below?.isVisible()).toBe(false);
  expect(ImagePicker.__singletonRef?.isVisible()).toBe(true);
});
