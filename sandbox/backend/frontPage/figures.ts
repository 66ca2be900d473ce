// What the front page's pictures are made of. Each figure stands on its origin.

export const GREEN = '#40ae29';
export const DEEP = '#17752a';
export const YELLOW = '#ffdb00';
export const INK = '#27363b';

/**
 * SVG applies the scale first and then the move, so `x` and `y` are in the units of the
 * surrounding picture. At 0.68, the 40 wide `BOX` becomes 27.2 wide on the truck.
 */
export const at = (x: number, y: number, scale: number, figure: string) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${figure}</g>`;

export const shape = (fill: string, d: string, opacity = 1) =>
  `<path fill="${fill}" opacity="${opacity}" d="${d}"/>`;

/**
 * `more` goes into the tag as it is and must be ready-made attributes. The round caps turn a
 * stroke of almost no length, such as `h.1`, into a dot, which is how the ship gets its portholes.
 */
export const line = (stroke: string, width: number, d: string, more = '') =>
  `<path fill="none" stroke="${stroke}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" d="${d}" ${more}/>`;

export const dot = (fill: string, x: number, y: number, r: number, opacity = 1) =>
  `<circle fill="${fill}" cx="${x}" cy="${y}" r="${r}" opacity="${opacity}"/>`;

/**
 * `x` and `y` are the upper left corner, so a block that stands on the ground needs a `y` of minus
 * its height.
 */
export const block = (fill: string, x: number, y: number, width: number, height: number, r = 0) =>
  `<rect fill="${fill}" x="${x}" y="${y}" width="${width}" height="${height}" rx="${r}"/>`;

/**
 * The gradient's id is fixed, so a picture should hold one sky; a second would repeat the id that
 * the fill refers to.
 */
export const sky = (top: string, bottom: string) =>
  `<linearGradient id="sky" x2="0" y2="1"><stop stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient><rect width="100%" height="100%" fill="url(#sky)"/>`;

/**
 * Centred on the origin and without a fill of its own, so it takes SVG's default black, thinned by
 * the opacity.
 */
export const shadow = (width: number) => `<ellipse rx="${width / 2}" ry="4" opacity=".16"/>`;

export const CLOUD = shape(
  '#fff',
  'M0 0a9 9 0 0 1 3-17 13 13 0 0 1 24-4 10 10 0 0 1 15 7A7 7 0 0 1 41 0z',
  0.9,
);

/**
 * The pale halo comes first, so that the disc is painted over it.
 */
export const SUN = dot('#fff6c9', 0, 0, 22, 0.6) + dot('#ffd84d', 0, 0, 15);

/**
 * SVG's y grows downwards, so negative values rise from the foot of the trunk at the origin. The
 * last shape repeats the crown's right half as shade.
 */
export const TREE =
  block('#7a5a3a', -2, -16, 4, 16) +
  shape('#3d9c3a', 'M0-50c11 0 16 14 16 23S9-12 0-12s-16-6-16-15S-11-50 0-50z') +
  shape(DEEP, 'M0-50c11 0 16 14 16 23S9-12 0-12z', 0.35);

export const PALM =
  line('#8a6238', 4, 'M0 0q2-26 10-42') +
  shape(
    DEEP,
    'M10-42q-16-10-28 6 14-6 28-6-8-18-24-14 14 4 24 14 4-20 22-18-14 6-22 18 20-8 28 10-14-9-28-10z',
  );

/**
 * The outline starts and ends at y 0, so the houses stand on the line where `at` puts them.
 */
export const skyline = (fill: string) =>
  shape(
    fill,
    'M0 0v-52h22v-18h24v34h12v-58h10v-10h8v10h10v46h16v-26h28v40h14v-48l15-12 15 12v30h18v-20h26v36h12v-64h28v44h14v-22h24v30h24V0z',
  );

/**
 * The centre is 13 above the ground and the radius 14, so the tyre sinks 1 below the origin's
 * line.
 */
const wheel = (x: number) =>
  dot(INK, x, -13, 14) + dot('#dfe6e8', x, -13, 7) + dot('#8b969a', x, -13, 2.5);

export const BOX =
  block('#e5ab61', -20, -34, 40, 34, 2) +
  shape('#c98a3f', 'M10-34h8q2 0 2 2v30q0 2-2 2h-8z') +
  shape('#fff3dc', 'M-9-34h9v14l-4.5-3-4.5 3z') +
  line('#9a6526', 1.6, 'M-15-6h10M-15-10h6');

/**
 * Order is depth here, since later parts cover earlier ones: the shadow lies beneath everything
 * and the wheels come last, over the chassis.
 */
export const TRUCK = [
  shadow(190),
  block(INK, -86, -28, 168, 13, 3),
  block('#fff', -88, -96, 118, 70, 6),
  shape(GREEN, 'M-88-40q64 6 118-26v40H-82q-6 0-6-6z'),
  shape(YELLOW, 'M-88-46q64 6 118-27v7q-54 32-118 26z'),
  at(-56, -58, 0.68, BOX),
  shape(GREEN, 'M34-74q0-6 6-6h22q7 0 11 7l12 23q4 3 4 10v22H34z'),
  shape(DEEP, 'M34-32h55v14H34z'),
  shape('#cdeefa', 'M43-72h18q4 0 6 4l10 19H43z'),
  shape('#fff', 'M54-72h6L49-49h-6z', 0.6),
  line(DEEP, 2.5, 'M44-42h8'),
  block(YELLOW, 82, -42, 7, 7, 2),
  block(INK, 78, -22, 14, 7, 3),
  wheel(-52),
  wheel(58),
].join('');

/**
 * The ribs stand 7 apart, which divides the width of 35 into five equal parts.
 */
const container = (fill: string, x: number, y: number) =>
  block(fill, x, y, 35, 19, 1.5) +
  line(
    '#000',
    1.2,
    [7, 14, 21, 28].map((rib) => `M${x + rib} ${y + 4}v11`).join(''),
    'opacity=".16"',
  );

/**
 * Containers are 35 wide and set 37 apart, at -44, -7 and 30, which leaves gaps of 2. Rows are 20
 * apart for a height of 19. The hull follows the cargo and so is painted over anything that
 * reaches below its edge.
 */
export const SHIP = [
  block(YELLOW, -82, -96, 13, 18, 2),
  block(INK, -82, -96, 13, 5, 1),
  block('#fff', -90, -78, 36, 48, 2),
  block('#e8eff1', -95, -80, 46, 13, 3),
  line('#2c7c96', 4, 'M-87-73.5h30'),
  line('#9cc3cf', 3.5, 'M-82-57h.1M-72-57h.1M-62-57h.1M-82-46h.1M-72-46h.1M-62-46h.1'),
  ...[GREEN, '#f0654a', '#fff'].map((fill, index) => container(fill, -44 + index * 37, -51)),
  ...[YELLOW, '#29a8e0', GREEN].map((fill, index) => container(fill, -44 + index * 37, -71)),
  container('#f0654a', -7, -91),
  line('#fff', 2.5, 'M86-42v-18M81-53h10'),
  shape('#173f5c', 'M-100-31H64l10-11h34L82 4H-88z'),
  shape('#e2553c', 'M-94-8H89L82 4H-88z'),
  dot('#fff', 86, -31, 3),
].join('');

/**
 * `t` mirrors the curve before it, so crests and troughs alternate. One curve and 16 repeats of 30
 * span 510 from x -10, which reaches 500; the fill then drops 200 below.
 */
export const waves = (fill: string, y: number) =>
  shape(fill, `M-10 ${y}q15-8 30 0${'t30 0'.repeat(16)}v200H-10z`);

/**
 * The tip is at the origin, so `at` takes the very spot to be marked.
 */
export const pin = (fill: string) =>
  shape(fill, 'M0 0c-9-11-15-18-15-26a15 15 0 0 1 30 0C15-18 9-11 0 0z') + dot('#fff', 0, -26, 6);

export const sparkle = (fill: string) => shape(fill, 'M0-8q1 7 8 8-7 1-8 8-1-7-8-8 7-1 8-8z');

/**
 * Each coin sits 9 higher than the last, the odd ones 1.5 to the right so that the pile looks
 * stacked by hand. A count of 0 gives an empty string.
 */
export const coins = (count: number) =>
  Array.from({ length: count }, (_, index) =>
    at(
      index % 2 ? 1.5 : 0,
      -index * 9,
      1,
      block('#e9a800', -20, -9, 40, 9, 4) + block(YELLOW, -20, -9, 40, 6, 3),
    ),
  ).join('');

/**
 * `y` is the upper edge, and the dashes run 22 below it. The surface is 500 wide from x 0, so a
 * wider picture would show where it ends.
 */
export const road = (y: number, fill = '#55626a') =>
  block(fill, 0, y, 500, 100) +
  line('#fff', 2.5, `M4 ${y + 22}h500`, 'stroke-dasharray="20 18" opacity=".7"');
