import type { SharedValue } from 'react-native-reanimated';

export const EXPAND_HEIGHT = 200;

/** From 0 to `EXPAND_HEIGHT`: how far the tag box is open. Its button follows it too. */
export type BoxHeight = SharedValue<number>;

export const CLOSED_TO_OPEN = [0, EXPAND_HEIGHT];
/** With a further point at the first fifth. */
export const EARLY = [0, EXPAND_HEIGHT / 5, EXPAND_HEIGHT];
