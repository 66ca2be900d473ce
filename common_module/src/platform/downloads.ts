import { Platform } from 'react-native';
import { isIOS } from './os';
import { requestPermission } from './permissions';

export type Download = {
  url: string;
  /** A bare name, without a folder. */
  fileName: string;
  /** For Android's list of downloads. */
  details?: { description: string; mime: string };
};

const ANDROID_10 = 29;

/** Later systems let every app save what it adds, and from Android 13 on never grant it. */
export const maySave = async () =>
  isIOS ||
  Number(Platform.Version) >= ANDROID_10 ||
  (await requestPermission('storage')) === 'granted';

const library = () =>
  (require('react-native-blob-util') as typeof import('react-native-blob-util')).default;

/** Into Android's public downloads, or the app's documents on iOS. An error status rejects. */
export const saveDownload = async ({ url, fileName, details }: Download) => {
  const { config, fs } = library();
  if (!isIOS) {
    // The library's `DownloadDir` is the app's own, which the customer never sees.
    const path = `${fs.dirs.LegacyDownloadDir}/${fileName}`;
    const manager = { useDownloadManager: true, notification: true, mediaScannable: true };
    await config({ addAndroidDownloads: { ...manager, ...details, path } }).fetch('GET', url);
    return;
  }
  // Here the library takes an error page for the file.
  const path = `${fs.dirs.DocumentDir}/${fileName}`;
  const { status } = (await config({ path }).fetch('GET', url)).info();
  if (status < 400) return;
  await fs.unlink(path);
  throw new Error(`The download was answered with ${status}`);
};
