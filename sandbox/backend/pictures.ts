/*
 * Draws vehicles and small icons as SVG in the colour that the query asks for. The route picks a
 * drawing by file name and a colour by look, and puts the one into the other. The drawings are
 * laid out on a field 72 wide and 48 high.
 */
import { service } from './common';

/**
 * The centre is fixed at y 40, so the wheels reach down to 45 and a vehicle's body has to end just
 * above 40.
 */
const WHEEL = (x: number) =>
  `<circle cx="${x}" cy="40" r="5" fill="#333"/><circle cx="${x}" cy="40" r="2" fill="#fff"/>`;

/**
 * For icons made of strokes: nothing is filled, and the round caps reach 2 beyond the ends of the
 * path.
 */
const outline = (colour: string, path: string) =>
  `<path fill="none" stroke="${colour}" stroke-width="4" stroke-linecap="round" stroke-linejoin="round" d="${path}"/>`;

/**
 * The keys are the file names without their ending. A drawing gets only the main colour; windows
 * and wheels keep their own.
 */
const DRAWINGS: Record<string, (colour: string) => string> = {
  car: (colour) =>
    `<path fill="${colour}" d="M10 38V28q0-3 3-4l8-2 7-9q2-2 5-2h13q4 0 6 3l5 8 5 2q3 1 3 4v10z"/><path fill="#fff" d="M25 22l5-7h8v7zM41 15h6l5 7H41z"/>${WHEEL(23)}${WHEEL(56)}`,
  van: (colour) =>
    `<path fill="${colour}" d="M8 38V12q0-3 3-3h39q4 0 6 3l8 12q2 2 2 5v9z"/><path fill="#fff" d="M50 14h2l7 10h-9z"/>${WHEEL(20)}${WHEEL(55)}`,
  pickup: (colour) =>
    `<path fill="${colour}" d="M6 38V24h34V13q0-2 2-2h9q3 0 5 3l6 10 5 1q2 1 2 3v10z"/><path fill="#fff" d="M45 15h6l5 8H45z"/>${WHEEL(18)}${WHEEL(56)}`,
  truck: (colour) =>
    `<path fill="${colour}" d="M5 36V8h40v28zM47 38V15h11l9 11v12z"/><path fill="#fff" d="M51 19h5l6 7H51z"/>${WHEEL(17)}${WHEEL(57)}`,
  lorry: (colour) =>
    `<path fill="${colour}" d="M2 35V5h50v30zM54 38V14h10l7 11v13z"/><path fill="#fff" d="M57 18h5l5 7H57z"/>${WHEEL(12)}${WHEEL(24)}${WHEEL(62)}`,
  above: (colour) =>
    `<path fill="${colour}" d="M28 6q0-4 8-4t8 4v36q0 4-8 4t-8-4z"/><path fill="#fff" d="M30 12q6-3 12 0v5H30z"/>`,
  // Fills a square, as the shipment's map wants it.
  truckAbove: (colour) =>
    `<g stroke="#28415e" stroke-linejoin="round"><path fill="${colour}" d="M28 15V6q0-4 8-4t8 4v9z"/><path fill="#fff" d="M27 15h18v31H27z"/></g><path fill="#28415e" d="M30 12l1-5q5-2 10 0l1 5q-6-2-12 0z"/><path stroke="${colour}" stroke-width="2" d="M31 23h10M31 30.5h10M31 38h10"/>`,
  bank: (colour) => outline(colour, 'M16 18L36 6l20 12zM22 24v12M36 24v12M50 24v12M16 42h40'),
  card: (colour) => outline(colour, 'M12 9h48v30H12zM12 18h48M19 31h12'),
  // The arc ends 0.1 beside its start and is then closed. An arc that ends exactly where it starts
  // would not be drawn at all. The circles of the next icons do the same.
  immediate: (colour) => outline(colour, 'M36 6a18 18 0 1 0 .1 0zM36 13v11l8 5'),
  schedule: (colour) => outline(colour, 'M19 10h34v32H19zM19 20h34M28 5v9M44 5v9'),
  full_day: (colour) =>
    outline(
      colour,
      'M36 15a9 9 0 1 0 .1 0zM36 3v4M36 41v4M15 24h4M53 24h4M21 9l3 3M51 9l-3 3M21 39l3-3M51 39l-3-3',
    ),
  long_haul: (colour) =>
    outline(
      colour,
      'M20 31a5 5 0 1 0 .1 0zM52 7a5 5 0 1 0 .1 0zM26 36h22a7 7 0 0 0 0-12H26a7 7 0 0 1 0-12h20',
    ),
};

const COLOURS: Record<string, string> = {
  active: '#00a651',
  inactive: '#9b9b9b',
  light: '#ffffff',
};

/** Vehicles, drawn where a real service would keep photographs. */
export const pictures = service();

pictures.get('/:file', (c) => {
  const name = c.req.param('file').replace(/\.svg$/, '');
  const drawing = DRAWINGS[name];
  if (!drawing) return c.notFound();
  // Both a missing look and an unknown one give the active green.
  const colour = COLOURS[c.req.query('look') ?? 'active'] ?? '#00a651';
  // Cutting 12 off the left and the right of the 72 leaves a square of 48, with its middle still
  // at 36, the axis of the truck.
  const box = name === 'truckAbove' ? '12 0 48 48' : '0 0 72 48';
  return c.body(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${box}">${drawing(colour)}</svg>`,
    200,
    { 'content-type': 'image/svg+xml', 'cache-control': 'max-age=3600' },
  );
});
