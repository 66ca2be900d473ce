/*
 * Takes in uploads, gives out their addresses and serves their bytes, and also draws the outlines
 * and the harbour. An upload stays in the world's memory under a stream id, which the client
 * trades for an address and then fetches. Keys shaped like a drawn file need no upload: they lead
 * to the proofs pictures, which are made on request.
 */
import { proofUrl } from '@sandbox/world/booking/facts';
import { SEA_PAGES } from '@sandbox/world/shipments/texts';
import type { Context } from 'hono';
import { html } from 'hono/html';
import { must, service } from '../common';
import { page, TELL_PAGE } from '../pages';
import type { Env } from '../sandbox';
import { forSeaFreight } from '../seaFreight';
import { inIndonesia } from './access';

/**
 * The limit itself is allowed: a file of 8,388,608 bytes passes, one byte more is refused.
 */
const MOST_BYTES = 8 * 1024 * 1024;

/** The files of drivers, depots and seeded shipments are drawn when they are asked for. */
const drawnAddress = (key: string) => {
  // `door-12.svg` gives the drawing `door` and the number 12. Without a match both stay undefined
  // and the PDF pattern is tried. An upload's id such as `upload-3` has no file ending and fits
  // neither, so it is looked for among the uploads.
  const [, drawing, number] = /^([a-z]+)-(\d+)\.svg$/.exec(key) ?? [];
  if (drawing) return proofUrl(drawing, Number(number));
  return /^[a-z-]+\.pdf$/.test(key) ? `/pictures/proofs/${key}` : undefined;
};

export const isStored = (c: Context<Env>, key = '') =>
  c.env.world.sea.uploads.has(key) || Boolean(drawnAddress(key));

/** gateway/v1 */
export const files = service();

/** Guests upload too. A file with "refuse" in its name is refused. */
files.post('/uploader/temporary', forSeaFreight, async (c) => {
  inIndonesia(c.req.header('x-country-code'));
  // A body that cannot be parsed counts as a missing file and gets 400 instead of an unexpected
  // error.
  const { files: file } = await c.req.parseBody().catch(() => ({ files: undefined }));
  must(typeof file === 'object' && !Array.isArray(file), 400, 'Send one file');
  must(file.size <= MOST_BYTES, 413, 'The file is too large');
  must(!/refuse/i.test(file.name), 422, 'The file cannot be stored');
  const bytes = await file.arrayBuffer();
  // There is no await from here to `set`, so two uploads at the same time cannot take the same
  // number. With two stored, the next is `upload-3`.
  const { uploads } = c.env.world.sea;
  const stored = {
    streamId: `upload-${uploads.size + 1}`,
    contentType: file.type,
    fileName: file.name,
  };
  uploads.set(stored.streamId, { ...stored, bytes });
  // The bytes go into the map alone. The answer is a list, although only one file is taken at a
  // time.
  return c.json([stored]);
});

files.get('/download/url', forSeaFreight, (c) => {
  const keys = c.req.queries('streamId') ?? [];
  must(keys.length, 422, 'Say which files');
  // The key is encoded because a slash or question mark in it would otherwise change the path.
  const addressOf = (key: string) =>
    drawnAddress(key) ?? `/pictures/shipments/files/${encodeURIComponent(key)}`;
  return c.json(keys.map((key) => ({ key, value: addressOf(key) })));
});

/** pictures/shipments */
export const shipmentPictures = service();

shipmentPictures.get('/files/:key', (c) => {
  const file = c.env.world.sea.uploads.get(c.req.param('key'));
  return file ? c.body(file.bytes, 200, { 'content-type': file.contentType }) : c.notFound();
});

shipmentPictures.get('/pages/:name', (c) => {
  // Searching the entries matches only the table's own names, where a direct lookup would also
  // find inherited ones such as `constructor`.
  const found = Object.entries(SEA_PAGES).find(([name]) => name === c.req.param('name'));
  return found ? page(c, found[1][0], html`<p>${found[1][1]}</p>${TELL_PAGE}`) : c.notFound();
});

const UNIT_OUTLINES: Record<string, string> = {
  'box.svg': 'M3 7l9-4 9 4v10l-9 4-9-4zM3 7l9 4 9-4M12 11v10M7.5 5l9 4',
  'pallet.svg': 'M5 4h14v11H5zM12 4v5M2 15h20v3H2zM4 18v3M12 18v3M20 18v3',
  'crate.svg': 'M3 4h18v16H3zM3 8h18M3 16h18M6 16l12-8M6 8l12 8',
  'sack.svg': 'M9 7 7 3h10l-2 4c4 3 5 7 5 10q0 4-4 4H8q-4 0-4-4c0-3 1-7 5-10zM9 7h6',
  'drum.svg': 'M5 3h14v18H5zM4 3h16M4 9h16M4 15h16M4 21h16',
  'roll.svg': 'M7 6h11a4 6 0 0 1 0 12H7a4 6 0 0 1 0-12zM7 6a4 6 0 0 1 0 12M7 11v2',
};

shipmentPictures.get('/units/:file', (c) => {
  const found = Object.entries(UNIT_OUTLINES).find(([file]) => file === c.req.param('file'));
  if (!found) return c.notFound();
  const drawing = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24"><path d="${found[1]}" fill="#f3d9a8" stroke="#7a5a26" stroke-width="1.4" stroke-linejoin="round" stroke-linecap="round"/></svg>`;
  return c.body(drawing, 200, { 'content-type': 'image/svg+xml' });
});

const BOX_COLOURS = ['#00a651', '#ffdd00', '#ef7b5a', '#2e8bc0'];
/**
 * Five containers to a row, each row 16 higher than the last. Index 7 is the third in the second
 * row: x = 128 + 2 * 30 = 188, y = 176 - 16 = 160, and colour 7 % 4 = 3, the last.
 */
const container = (index: number) =>
  `<rect x="${128 + (index % 5) * 30}" y="${176 - Math.floor(index / 5) * 16}" width="28" height="14" rx="1" fill="${BOX_COLOURS[index % 4]}"/>`;

/**
 * Joined once when the module loads, and the same for each request. SVG paints in order, so the
 * sea must come after the hills whose feet it meets, and the hull after the sea.
 */
const HARBOUR = [
  '<svg xmlns="http://www.w3.org/2000/svg" width="800" height="1600" viewBox="0 -30 400 800">',
  '<path d="M0-30h400v400H0z" fill="#e3f4fb"/><circle cx="330" cy="110" r="26" fill="#fff3b0"/>',
  '<path d="M0 210q40-50 90 0zM290 210q60-62 110-20v20z" fill="#b5dfc3"/>',
  '<path d="M94 192v-44h26v44z" fill="#fff"/><path d="M98 154h18v6H98z" fill="#37474f"/>',
  ...Array.from({ length: 13 }, (_, index) => container(index)),
  '<path d="M0 210h400v560H0z" fill="#a8dcef"/><path d="M80 192h230l-26 32H96z" fill="#37474f"/>',
  '<path d="M50 244h60M160 258h90M290 240h60M70 330h50M260 370h70M130 460h80" stroke="#fff" stroke-width="3" stroke-linecap="round"/>',
  '</svg>',
].join('');

shipmentPictures.get('/harbour.svg', (c) =>
  c.body(HARBOUR, 200, { 'content-type': 'image/svg+xml' }),
);
