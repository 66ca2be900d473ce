// Breaks, measures and cuts texts as the phones' native text nodes do.
import { createCanvas, GlobalFonts } from '@napi-rs/canvas';
import memoize from 'lodash/memoize.js';
import { FONTS } from '../../common_module/src/ui/fonts.ts';
import { root } from '../tools.mjs';

/**
 * The keys serve twice: as the names under which the fonts are registered with the canvas, and in
 * `fontOf`, to tell whether a `fontFamily` is one of ours.
 */
const FILES = {
  [FONTS.REGULAR]: '400Regular/Roboto_400Regular',
  [FONTS.MEDIUM]: '500Medium/Roboto_500Medium',
  [FONTS.BOLD]: '700Bold/Roboto_700Bold',
  [FONTS.ITALIC]: '400Regular_Italic/Roboto_400Regular_Italic',
};
for (const [name, file] of Object.entries(FILES)) {
  GlobalFonts.registerFromPath(`${root}node_modules/@expo-google-fonts/roboto/${file}.ttf`, name);
}
const brush = createCanvas(1, 1).getContext('2d');

/** In font sizes. Without a line height, Android keeps `top` and `bottom` free around a text. */
const ROBOTO = { ascent: 0.928, descent: 0.244, top: 1.056, bottom: 0.271 };
/** The phone's own font steps in, and makes its line higher. */
const THAI = { ascent: 1.061, descent: 0.45, top: 1.061, bottom: 0.45 };
const IS_THAI = /[\u0e00-\u0e7f]/;

const LOOK = [
  ...['color', 'fontFamily', 'fontSize', 'fontStyle', 'fontWeight', 'letterSpacing', 'lineHeight'],
  ...['textDecorationLine', 'textTransform'],
];
export const lookOf = (props, outer = { fontSize: 14 }) => {
  // Null and undefined leave the outer value, while 0 replaces it: `fontSize: 20` inside `{
  // fontSize: 14, color: 'red' }` gives 20 and still red.
  const own = LOOK.filter((name) => props[name] != null).map((name) => [name, props[name]]);
  return { ...outer, ...Object.fromEntries(own) };
};

const fontOf = ({ fontFamily, fontSize, fontStyle, fontWeight }) => {
  // 'bold' gives 700 and '500' gives 500; a missing weight or 'normal' isn't a number and falls to
  // 400.
  const weight = fontWeight === 'bold' ? 700 : Number(fontWeight) || 400;
  const plain = fontStyle === 'italic' ? FONTS.ITALIC : FONTS.REGULAR;
  const byWeight = weight >= 600 ? FONTS.BOLD : weight >= 500 ? FONTS.MEDIUM : plain;
  // A family of ours is kept below weight 600; from there on the bold file replaces it.
  const family = fontFamily in FILES && weight < 600 ? fontFamily : byWeight;
  return `${fontSize}px "${family}", Loma, sans-serif`;
};

/**
 * Lodash would take the text alone as the key, and a text would then keep the width of the first
 * font it was measured in.
 */
const measure = memoize(
  (text, font, spacing = 0) => {
    brush.font = font;
    // Spacing follows the last letter, too: three letters with a spacing of 2 become 6 wider.
    return brush.measureText(text).width + spacing * text.length;
  },
  (...key) => key.join('\n'),
);

const TRANSFORMS = {
  uppercase: (text) => text.toUpperCase(),
  lowercase: (text) => text.toLowerCase(),
  capitalize: (text) => text.replace(/(?<!\S)\S/g, (letter) => letter.toUpperCase()),
};

const words = new Intl.Segmenter('th', { granularity: 'word' });
/** Where a line may end: after spaces and hyphens, and between the words of a Thai text. */
const breaksIn = memoize((text) => {
  const places = new Set([text.length]);
  // A non-breaking space is no place to break, and a hyphen is one just between letters:
  // 'door-to-door' may break at 5 and 8, '1-2' nowhere inside.
  for (const { index, 0: gap } of text.matchAll(/[^\S\u00a0]+|(?<=\p{L})-(?=\p{L})/gu)) {
    places.add(index + gap.length);
  }
  for (const { index } of IS_THAI.test(text) ? words.segment(text) : []) {
    // Both neighbours have to be Thai, so the segmenter adds no places inside Latin words or
    // numbers.
    if (IS_THAI.test(text[index]) && IS_THAI.test(text[index - 1])) places.add(index);
  }
  return [...places].sort((one, other) => one - other);
});

/** The start and end of each line. */
const rangesIn = (text, room, widthOf) => {
  const isTooLong = (from, to) => widthOf(from, to) > room + 0.01;
  const ranges = [];
  let from = 0;
  let to = 0;
  // The next line starts where this one ends, so the ranges leave no gap and don't overlap.
  const end = (at) => {
    ranges.push([from, at]);
    from = at;
  };
  for (const next of breaksIn(text)) {
    // `to` is the last place that still fitted. With room for five equal letters, 'aa bb cc' has
    // the places 3, 6 and 8; 8 is too long, so the lines are 0 to 6 and 6 to 8.
    if (to > from && isTooLong(from, next)) end(to);
    to = next;
    // A word that is longer than the line is broken anywhere.
    while (isTooLong(from, to) && to - from > 1) {
      // One character is taken even if it doesn't fit; otherwise a very narrow room would keep the
      // loop from ending.
      let fits = from + 1;
      while (!isTooLong(from, fits + 1)) fits += 1;
      end(fits);
    }
    if (text.slice(from, to).includes('\n')) end(to);
  }
  // An empty text still gets one line, and 'a\n' gets a second, empty one.
  if (from < to || !ranges.length || text.endsWith('\n')) end(to);
  return ranges;
};

const sum = (pieces) => pieces.reduce((all, { width }) => all + width, 0);

/** The lines of `runs`, each a text and its `look`, and how much place they take. */
export const breakText = (runs, { room, most = Infinity, ellipsizeMode, isIOS, scale }) => {
  /** Android goes by whole pixels. */
  const onGrid = (value, round = Math.round) => (isIOS ? value : round(value * scale) / scale);
  let text = '';
  // Offsets are counted after the transform, since it can change a text's length: 'ß' becomes
  // 'SS'.
  const parts = runs.map(({ text: own, look }) => {
    const start = text.length;
    text += TRANSFORMS[look.textTransform]?.(own) ?? own;
    return { start, end: text.length, look, font: fontOf(look) };
  });
  /** The spaces at a line's end take no place. */
  const piecesOf = (from, to) => {
    const end = from + text.slice(from, to).trimEnd().length;
    return parts.flatMap((part) => {
      const shown = text.slice(Math.max(part.start, from), Math.min(part.end, end));
      if (part.start >= end || part.end <= from) return [];
      return { ...part, text: shown, width: measure(shown, part.font, part.look.letterSpacing) };
    });
  };

  const ranges = rangesIn(text, room, (from, to) => sum(piecesOf(from, to)));
  const isCut = ranges.length > most;
  // Starts from the end of the following line, so that the dots come after as many characters as
  // fit, not after the last whole word. With room for ten equal letters, 'Jakarta Surabaya'
  // becomes 'Jakarta S…'.
  const cut = ([start], [, end]) => {
    const dots = measure('…', parts[0].font);
    let last = end;
    while (last > start && sum(piecesOf(start, last)) + dots > room) last -= 1;
    const pieces = piecesOf(start, last);
    const piece = pieces.pop();
    return piece
      ? [...pieces, { ...piece, text: `${piece.text}…`, width: piece.width + dots }]
      : [];
  };

  let height = 0;
  const lines = ranges.slice(0, most).map((range, at, { length }) => {
    const isLast = at === length - 1;
    const isShortened = isCut && isLast && ellipsizeMode !== 'clip';
    const pieces = isShortened ? cut(range, ranges[at + 1]) : piecesOf(...range);
    // A line without pieces, such as an empty one, takes its height from the first run.
    const sides = (pieces.length ? pieces : parts.slice(0, 1)).map(({ look, text: shown = '' }) => {
      const font = IS_THAI.test(shown) ? THAI : ROBOTO;
      const above = onGrid(font.ascent * look.fontSize);
      const below = onGrid(font.descent * look.fontSize);
      if (look.lineHeight) {
        // What the line height adds is split evenly above and below, and is negative if the line
        // is lower than its font.
        const free = (onGrid(look.lineHeight, Math.ceil) - above - below) / 2;
        return [above + free, below + free];
      }
      // Android's extra place goes to the first line's top and the last line's bottom: at size 14
      // and scale 1, 15 instead of 13 above, and 4 instead of 3 below.
      return [
        isIOS || at ? above : onGrid(font.top * look.fontSize, Math.ceil),
        isIOS || !isLast ? below : onGrid(font.bottom * look.fontSize, Math.ceil),
      ];
    });
    const above = Math.max(0, ...sides.map(([one]) => one));
    const baseline = height + above;
    height = baseline + Math.max(0, ...sides.map(([, one]) => one));
    return { pieces, baseline, width: sum(pieces) };
  });

  // The small allowance keeps a rounding error from costing a whole pixel: at scale 3, 10.0001
  // stays 10.
  const upToPixel = (value) => Math.ceil(value * scale - 0.001) / scale;
  const isWrapped = ranges.length > text.split('\n').length;
  return {
    lines,
    isCut,
    width: isWrapped ? room : upToPixel(Math.max(...lines.map(({ width }) => width))),
    height: upToPixel(height),
  };
};
