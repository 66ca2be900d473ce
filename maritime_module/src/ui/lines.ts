import { type LayoutRectangle, PixelRatio } from 'react-native';

export const LINE = 20;

/** Of a text with `lineHeight: LINE`. By its height, because browsers don't count lines. */
export const hasWrapped = ({ width, height }: LayoutRectangle) =>
  width > 0 && height > LINE * PixelRatio.getFontScale() * 1.5;
