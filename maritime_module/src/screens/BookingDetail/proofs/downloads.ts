/*
 * Saves files and images to the device and tells the outcome in a toast. Both entry points first
 * insist on a web address, then pass through the permission check and the shared save, except that
 * images on iOS go to the host. Errors caught here end in a message and are not thrown on, so
 * callers needn't handle them.
 */
import { isWebAddress } from '@common/api/addresses';
import { type Download, maySave, saveDownload } from '@common/platform/downloads';
import { isIOS } from '@common/platform/os';
import { Toast } from '@common/ui/Toast';
import { now } from '@common/utils/now';
import { MaritimeHostBridge } from '@maritime/core/MaritimeHostBridge';
import { translate } from '@maritime/translate';

type Address = string | null | undefined;

/**
 * Throws instead of returning null, so it must be called inside the `try` of its callers, which
 * turns the error into a toast.
 */
const webAddressOf = (address: Address) => {
  if (!isWebAddress(address)) throw new Error('The file has no web address');
  return address;
};

/** The server's name can't choose the folder. Android reads the path as an address, with escapes. */
const bareName = (fileName: Address) => {
  // Only the part after the last slash or backslash is kept: '../../data/list.pdf' becomes
  // 'list.pdf'.
  const name = fileName?.split(/[/\\]/).at(-1)?.replace(/[%?#]/g, '_').trim() ?? '';
  // Matches an empty name as well as '.' and '..', which would stand for a folder.
  return /^\.*$/.test(name) ? `file_${now()}` : name;
};

const save = async (download: Download, done: 'saved' | 'downloadCompleted') => {
  // A refusal ends with its own message and no error, so "download failed" isn't shown as well.
  if (!(await maySave())) return Toast.show(translate('writePermissionNeeded'));
  await saveDownload(download);
  Toast.show(translate(done));
};

const tellDownloadFailed = (error: unknown) => {
  // The download manager's message holds the address, whose signature opens the file to anybody.
  const { message, status } = (error ?? {}) as { message?: unknown; status?: unknown };
  // 'from a?x=1 Status' is logged as 'from a Status'.
  console.warn('A download failed:', String(message || status).replace(/\?\S*/g, ''));
  Toast.show(translate('downloadFailed'));
};

export const downloadFile = async ({ fileName, url }: { fileName?: Address; url?: Address }) => {
  try {
    await save({ url: webAddressOf(url), fileName: bareName(fileName) }, 'downloadCompleted');
  } catch (error) {
    tellDownloadFailed(error);
  }
};

export const downloadImage = async (address: string) => {
  try {
    const url = webAddressOf(address);
    if (isIOS) {
      return MaritimeHostBridge.downloadAndSaveImage(url, () => Toast.show(translate('saved')));
    }
    const details = { description: 'Image', mime: 'image/jpeg' };
    await save({ url, fileName: `image_${now()}.jpg`, details }, 'saved');
  } catch {
    Toast.show(translate('downloadFailed'));
  }
};
