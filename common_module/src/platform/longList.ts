import type { ViewStyle } from 'react-native';

/** For the rows of a list that keeps hundreds drawn. Phones lay out only what changes anyway. */
export const longListRow = (_usualHeight: number): ViewStyle | undefined => undefined;
