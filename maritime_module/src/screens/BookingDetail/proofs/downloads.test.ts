/*
 * Checks how files and images are saved on both platforms: the names they get, the addresses that
 * are refused, the permission needed and what the user is told. The platform is switched by a
 * flag, the Android version by a spy, and the blob library's `config` shows what Android's
 * download manager was asked for. Toasts are recorded in order, so a test can compare the whole
 * list of messages. Each test starts as Android 34 with the permission blocked.
 */
import { providePermissions } from '@common/platform/permissions';
import { Toast } from '@common/ui/Toast';
import { openSandbox, settled } from '@sandbox/testing';
import { Platform } from 'react-native';
import library from 'react-native-blob-util';
import { downloadFile, downloadImage } from './downloads';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outer variables only if their
 * names begin with "mock". The getter reads the flag at each access, so a test can switch platform
 * halfway.
 */
let mockIsIOS = false;
jest.mock('@common/platform/os', () => ({
  get isIOS() {
    return mockIsIOS;
  },
}));

const url = 'https://files.test/a?signature=secret';
const config = jest.mocked(library.config);
const toast = jest.spyOn(Toast, 'show').mockImplementation(() => {});
const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
const version = jest.spyOn(Platform, 'Version', 'get');
/**
 * Replaces the library's answer for the next `config` call only; later calls get the usual mock
 * again.
 */
const answer = (fetch: () => Promise<unknown>) => config.mockReturnValueOnce({ fetch } as never);
const asked = () => config.mock.lastCall?.[0].addAndroidDownloads;

// `clearAllMocks` forgets the calls but keeps the implementations, so the toast and the console
// stay silent.
beforeEach(() => {
  mockIsIOS = false;
  jest.clearAllMocks();
  version.mockReturnValue(34);
  providePermissions({ request: async () => 'blocked' });
});

// In '..%2Fb#1.pdf' there is no real slash, so the whole name stays and its % and # become
// underscores. 'a/..' leaves just '..', which gives way to a name made from the time.
test.each([
  ['list.pdf', /^list\.pdf$/],
  ['../../data/list.pdf', /^list\.pdf$/],
  ['a\\b.pdf', /^b\.pdf$/],
  ['..%2Fb#1.pdf', /^\.\._2Fb_1\.pdf$/],
  ['a/..', /^file_\d+$/],
  [null, /^file_\d+$/],
])('the file %s stays in the public downloads', async (fileName, name) => {
  await downloadFile({ fileName, url });
  expect(asked()?.path?.replace('/downloads/', '')).toMatch(name);
  expect(toast.mock.calls).toEqual([['Download completed']]);
});

// The file is tried as on Android and the image as on iOS, hence two failure messages for each
// address.
test.each(['file:///data/token', 'content://contacts', 'signature_not_require_en'])(
  '%s is given to neither system nor host',
  async (address) => {
    await downloadFile({ fileName: 'a.pdf', url: address });
    mockIsIOS = true;
    const { host } = openSandbox();
    await downloadImage(address);
    expect(config).not.toHaveBeenCalled();
    expect(host.callsOf('downloadAndSaveImage')).toEqual([]);
    expect(toast.mock.calls).toEqual([['Download failed'], ['Download failed']]);
  },
);

// The pattern expects "a" directly before " Status": everything from the question mark to the next
// space is cut, including the full stop after the address.
test('a failure is told, and its address is logged without the signature', async () => {
  answer(() => Promise.reject(new Error(`Failed to download from ${url}. Status Code = 16`)));
  await downloadFile({ fileName: 'a.pdf', url });
  expect(toast.mock.calls).toEqual([['Download failed']]);
  expect(String(warn.mock.calls)).toMatch(/files\.test\/a Status/);
});

test('on iOS the host saves an image, and an error page is not kept as a file', async () => {
  mockIsIOS = true;
  const { host } = openSandbox();
  await downloadImage(url);
  // "Saved" is told in the host's callback and not by `downloadImage` itself, so pending work has
  // to finish first.
  await settled();
  expect(host.callsOf('downloadAndSaveImage')).toHaveLength(1);

  // The request itself succeeds here; only the status of 403 marks the answer as a failure, and
  // the file already written is removed.
  answer(async () => ({ info: () => ({ status: 403 }) }));
  await downloadFile({ fileName: 'a.pdf', url });
  expect(library.fs.unlink).toHaveBeenCalledWith('/documents/a.pdf');
  expect(toast.mock.calls).toEqual([['Saved'], ['Download failed']]);
});

// Version 28 is Android 9 and 29 is Android 10. The permission is blocked in both halves, so the
// second one passes only because it isn't needed.
test('only before Android 10 does an image need the storage permission', async () => {
  version.mockReturnValue(28);
  await downloadImage(url);
  expect(config).not.toHaveBeenCalled();
  expect(toast).toHaveBeenLastCalledWith(expect.stringContaining('needs your permission'));

  version.mockReturnValue(29);
  await downloadImage(url);
  expect(asked()).toMatchObject({
    mime: 'image/jpeg',
    path: expect.stringMatching(/image_\d+\.jpg$/),
  });
  expect(toast).toHaveBeenLastCalledWith('Saved');
});
