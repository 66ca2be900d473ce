import type { ViewStyle } from 'react-native';

/** A browser would else lay out and paint all the rows whenever something moves in one of them. */
export const longListRow = (usualHeight: number) =>
  ({ contentVisibility: 'auto', containIntrinsicHeight: `auto ${usualHeight}px` }) as ViewStyle;
