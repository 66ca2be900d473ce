import { PixelRatio } from 'react-native';
import { SCREEN_WIDTH } from './sizes';

/** A `numberOfLines` that holds at the usual text size. A text that the phone enlarges may wrap. */
export const lineLimit = (lines: number) => (PixelRatio.getFontScale() > 1 ? undefined : lines);

/** On a narrow screen a time takes two lines, and must not break inside its date. */
export const keepDateWhole = (text: string) =>
  SCREEN_WIDTH < 390 ? text.replace(/-(?=\S)/g, '-\u2060') : text;
