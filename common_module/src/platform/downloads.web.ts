/*
 * Fetches the file whole, then has a temporary link save it under its name.
 */
import type { Download } from './downloads';

const KEPT_MS = 60_000;

export const maySave = async () => true;

/** Into the browser's downloads. */
export const saveDownload = async ({ url, fileName }: Download) => {
  const reply = await fetch(url, { cache: 'no-store' });
  // `fetch` does not reject on an error status.
  if (!reply.ok) throw new Error(`The download was answered with ${reply.status}`);
  const href = URL.createObjectURL(await reply.blob());
  Object.assign(document.createElement('a'), { href, download: fileName }).click();
  // The browser may still be reading after the click.
  setTimeout(() => URL.revokeObjectURL(href), KEPT_MS);
};
