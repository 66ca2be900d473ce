/*
 * Checks when a photo that is asked to be saved really is saved on Android, by running the picker
 * with a faked OS version and storage permission.
 */
import { Platform } from 'react-native';
import { launchCamera } from 'react-native-image-picker';
import { pickImage } from './imagePicker';
import { providePermissions } from './permissions';

jest.mock('./os', () => ({ isIOS: false }));
jest.mock('react-native-image-picker', () => ({ launchCamera: jest.fn() }));

// On 28 the permission decides; on 29 a refusal changes nothing.
test.each([
  [28, 'granted', true],
  [28, 'denied', false],
  [29, 'denied', true],
] as const)(
  'on Android API %i with the storage %s, a photo is taken and saved: %s',
  async (version, storage, saveToPhotos) => {
    jest.spyOn(Platform, 'Version', 'get').mockReturnValue(version);
    providePermissions({ request: async () => storage });
    await pickImage('camera', { saveToPhotos: true });
    expect(launchCamera).toHaveBeenLastCalledWith({ mediaType: 'photo', saveToPhotos });
  },
);
