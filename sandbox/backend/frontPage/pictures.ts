/*
 * Draws the front page's illustrations as SVG on request. Each scene pairs a size with a draw
 * function, which returns fragments put together from the shared figures. The route finds the
 * scene by the file name in the address, joins its fragments in order and wraps them in an svg
 * element of that size. The language in the query matters only to the two scenes with captions,
 * coast and night.
 */
import { wordsOf } from '@sandbox/world/frontPage';
import { service } from '../common';
import {
  at,
  BOX,
  block,
  CLOUD,
  coins,
  DEEP,
  dot,
  GREEN,
  INK,
  line,
  PALM,
  pin,
  road,
  SHIP,
  SUN,
  shadow,
  shape,
  sky,
  skyline,
  sparkle,
  TREE,
  TRUCK,
  waves,
  YELLOW,
} from './figures';

/**
 * The size serves as both the picture's width and height and its viewBox, so one unit in a drawing
 * is one pixel. Fragments paint in array order: a later one covers an earlier one.
 */
type Scene = { size: [width: number, height: number]; draw: (language?: string) => string[] };

/**
 * The x is the middle of the text and the y its baseline. The text goes into the markup as it is,
 * so it must not hold a bare ampersand or angle bracket.
 */
const caption = (x: number, y: number, size: number, weight: number, fill: string, text: string) =>
  `<text x="${x}" y="${y}" text-anchor="middle" font-family="Roboto,Helvetica,Arial,sans-serif" font-size="${size}" font-weight="${weight}" fill="${fill}">${text}</text>`;

/**
 * Seven stripes of 18 run from 97 to 97 + 7 * 18 = 223, the same span as the shop's roof. Even
 * ones are green, so both outer stripes are. The arc of radius 9 rounds each stripe off at 76 + 9
 * = 85.
 */
const awning = Array.from({ length: 7 }, (_, index) =>
  shape(index % 2 ? '#fff' : GREEN, `M${97 + index * 18} 56h18v20a9 9 0 0 1-18 0z`),
).join('');

// Cards crop their pictures to the phone's width: what matters stands in the middle.
const SCENES: Record<string, Scene> = {
  truck: {
    size: [320, 160],
    draw: () => [
      sky('#8fd6f2', '#eefaf0'),
      at(280, 32, 0.9, SUN),
      at(18, 38, 0.9, CLOUD),
      at(0, 128, 1, skyline('#b5dfdc')),
      block('#8ed06c', 0, 118, 320, 14),
      at(24, 124, 0.9, TREE),
      at(296, 124, 0.75, TREE),
      road(129),
      line('#fff', 3.5, 'M40 66h20M28 80h32M46 94h14'),
      at(164, 143, 1.05, TRUCK),
    ],
  },
  parcels: {
    size: [320, 160],
    // The three feet, 18 wide, are set evenly under the plank: it spans 88 to 232, and they leave
    // 4 free at either end.
    draw: () => [
      sky('#ffe9a3', '#fff8e1'),
      dot('#ffdc6b', 160, 120, 104, 0.55),
      block('#f2d391', 0, 134, 320, 26),
      line('#d9a43a', 2.5, 'M44 106q-4-66 60-72t170 26', 'stroke-dasharray="1 8"'),
      at(44, 120, 0.9, pin(GREEN)),
      at(276, 70, 0.9, pin('#f0654a')),
      at(160, 146, 1, shadow(170)),
      block('#9a6b3c', 88, 130, 144, 6, 1),
      ...[92, 151, 210].map((x) => block('#7d5430', x, 136, 18, 9)),
      at(124, 130, 1.55, BOX),
      at(192, 130, 1.7, BOX),
      at(152, 76, 1.25, BOX),
      dot(GREEN, 222, 74, 15),
      line('#fff', 4, 'M215 74l5 5 9-10'),
    ],
  },
  ship: {
    size: [320, 160],
    // The waves follow the ship, so that they pass in front of its hull.
    draw: () => [
      sky('#7fd4e6', '#e4f8f6'),
      at(36, 34, 0.85, SUN),
      at(246, 40, 0.9, CLOUD),
      shape('#7cc4a4', 'M236 116q30-34 56-30t50 30zM-20 116q30-24 70 0z'),
      at(290, 92, 0.7, PALM),
      block('#35b6c4', 0, 112, 320, 48),
      at(156, 130, 1.05, SHIP),
      waves('#14a3b4', 132),
      waves('#0b8ca1', 150),
    ],
  },
  shop: {
    size: [320, 160],
    // The awning has to come after the window and the door: it hangs down to 85, and they begin at
    // 84.
    draw: () => [
      sky('#cfd4fb', '#f3f1ff'),
      at(0, 138, 1, skyline('#c2c4ee')),
      at(250, 34, 0.8, CLOUD),
      block('#a9add8', 0, 136, 320, 24),
      block('#fffaf0', 102, 30, 116, 108, 3),
      block(DEEP, 97, 24, 126, 9, 3),
      block(YELLOW, 132, 38, 56, 13, 4),
      line(DEEP, 3, 'M141 44.5h38'),
      block('#bfe6f4', 112, 84, 56, 40, 3),
      at(128, 124, 0.55, BOX),
      at(152, 124, 0.7, BOX),
      block(DEEP, 178, 84, 30, 54, 2),
      block('#bfe6f4', 183, 92, 20, 20, 2),
      dot(YELLOW, 202, 119, 2),
      awning,
      at(62, 140, 1.25, TREE),
      at(250, 144, 0.95, BOX),
      at(246, 112, 0.65, BOX),
    ],
  },
  coast: {
    size: [400, 230],
    draw: (language) => [
      sky('#08708c', '#8fe0dc'),
      at(338, 118, 1.1, SUN),
      at(22, 112, 1, CLOUD),
      shape('#3f9f8a', 'M290 182q40-48 72-44t70 44zM-30 182q50-50 120 0z'),
      at(42, 160, 0.9, PALM),
      block('#22aebd', 0, 176, 400, 54),
      at(198, 198, 1.1, SHIP),
      waves('#0f9aae', 200),
      waves('#087f98', 219),
      caption(200, 44, 26, 700, '#fff', wordsOf('coast', language).title),
      caption(200, 69, 15, 400, '#fff', wordsOf('coast', language).content),
    ],
  },
  savings: {
    size: [200, 125],
    // The yellow disc lies 2 to the right of and below the green one of the same radius, so only
    // its rim shows. The last coins come after both and stand in front.
    draw: () => [
      sky('#d9f3cf', '#f3fbe9'),
      dot('#bfe8ad', 100, 84, 66),
      block('#a5da8d', 0, 106, 200, 19),
      at(62, 110, 0.9, coins(3)),
      at(100, 110, 0.9, coins(6)),
      dot('#e9a800', 132, 62, 29),
      dot(GREEN, 130, 60, 29),
      line('#fff', 4.5, 'M119 72l22-24'),
      dot('#fff', 120, 51, 5.5),
      dot('#fff', 140, 69, 5.5),
      at(139, 110, 0.9, coins(2)),
      at(62, 52, 1.1, sparkle('#ffc400')),
      at(86, 28, 0.7, sparkle(GREEN)),
    ],
  },
  route: {
    size: [200, 125],
    // The green route is thinner than the white streets and painted over them. It starts at
    // 52,100, turns up at x 100 and ends at 144,62, so the pins have to move with it.
    draw: () => [
      block('#e9f1ec', 0, 0, 200, 125),
      shape('#bfe3f2', 'M150 0h50v52q-34-10-50-52z'),
      block('#c9e8b9', 8, 6, 44, 44, 6),
      block('#c9e8b9', 112, 92, 60, 40, 6),
      line('#fff', 9, 'M0 100h100v30M60 0v100M100 100V62h100M60 56H0M100 62V0M144 62v22h60'),
      line(GREEN, 5, 'M52 100h40q8 0 8-8V70q0-8 8-8h36'),
      at(52, 100, 0.85, pin(DEEP)),
      at(100, 66, 0.85, pin('#ffc400')),
      at(146, 62, 1.05, pin('#f0654a')),
    ],
  },
  driver: {
    size: [200, 125],
    draw: () => [
      sky('#ffdccb', '#fff3e6'),
      dot('#ffc9ae', 100, 84, 62),
      shape(GREEN, 'M54 125q2-32 34-36h24q32 4 34 36z'),
      shape('#cf9163', 'M91 76h18v14q-9 12-18 0z'),
      shape(DEEP, 'M88 87l12 12-9 8-9-17zM112 87l-12 12 9 8 9-17z'),
      block(YELLOW, 116, 108, 14, 6, 2),
      dot('#cf9163', 78, 60, 5),
      dot('#cf9163', 122, 60, 5),
      block('#e5ab7e', 79, 32, 42, 51, 21),
      shape(GREEN, 'M77 48q0-26 23-26t23 26z'),
      shape(DEEP, 'M73 51q27-17 54 0-27-5-54 0z'),
      dot(YELLOW, 100, 33, 4),
      dot(INK, 91, 59, 2.2),
      dot(INK, 109, 59, 2.2),
      shape('#fff', 'M92 69h16q-2 7-8 7t-8-7z'),
      shape('#f0544a', 'M146 56c-22-14-15-30-6-28q4 1 6 5 2-4 6-5c9-2 16 14-6 28z'),
      at(54, 46, 1, sparkle('#ffb400')),
    ],
  },
  night: {
    size: [200, 230],
    // Each star has both its numbers, so the defaults of 0 never apply. The beam of light is
    // painted before the truck, which covers its near end.
    draw: (language) => [
      sky('#141f4d', '#51489b'),
      ...[
        [22, 20],
        [60, 84],
        [180, 30],
        [96, 100],
        [14, 96],
        [188, 112],
      ].map(([x = 0, y = 0]) => at(x, y, 0.4, sparkle('#fff'))),
      shape('#ffe9a3', 'M142 80a16 16 0 1 0 16 22 14 14 0 0 1-16-22z'),
      at(-10, 196, 0.75, skyline('#242b63')),
      line(
        '#ffd84d',
        3,
        'M40 134v1M48 142v1M40 150v1M14 152v1M108 142v1M170 132v1M178 142v1M170 152v1',
      ),
      road(194, '#1b2148'),
      shape('#fff3b0', 'M152 182l48-10v34z', 0.4),
      at(98, 206, 0.62, TRUCK),
      caption(100, 38, 18, 700, YELLOW, wordsOf('night', language).title),
      caption(100, 58, 13, 400, '#fff', wordsOf('night', language).content),
    ],
  },
};

/** The pictures of the front page's services and news. */
export const frontPagePictures = service();

frontPagePictures.get('/:file', (c) => {
  // The ending may be left out: "truck.svg" and "truck" find the same scene.
  const scene = SCENES[c.req.param('file').replace(/\.svg$/, '')];
  // Asking for the size also turns away names that every object inherits, such as "constructor",
  // which are found but have no size.
  if (!scene?.size) return c.notFound();
  const [width, height] = scene.size;
  const drawing = scene.draw(c.req.query('lang')).join('');
  // Pictures may be cached for an hour. The language is part of the address, so a cached caption
  // is not shown for another language.
  return c.body(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${drawing}</svg>`,
    200,
    { 'content-type': 'image/svg+xml; charset=utf-8', 'cache-control': 'max-age=3600' },
  );
});
