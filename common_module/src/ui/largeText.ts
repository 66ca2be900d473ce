import { PixelRatio } from 'react-native';
import { SCREEN_WIDTH } from './sizes';

/** A `numberOfLines` that holds at the usual text size. A text that the phone enlarges may wrap. */
export const lineLimit = (lines: number) => (PixelRatio.getFontScale() > 1 ? undefined : lines);

const joinHyphens = (text: string) => text.replace(/-(?=\S)/g, '-\u2060');

/** On a narrow screen a time takes two lines, and must not break inside its date. */
export const keepDateWhole = (text: string) => (SCREEN_WIDTH < 390 ? joinHyphens(text) : text);

/** For a few words that belong on one line: a countdown, a date, an amount with its sign. */
export const unbroken = (text: string) => joinHyphens(text).replace(/ /g, '\u00a0');

/** "Van - B 1011 KX" wraps before its plate, never inside it. */
export const keepPlateWhole = (text: string) =>
  text.replace(/ - (.+)$/, (_, plate: string) => ` - ${plate.replace(/ /g, '\u00a0')}`);
