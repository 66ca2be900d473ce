/*
 * Reads the window size once and derives the scaling functions from it. Widths and text follow the
 * shorter side and heights the longer one, so the scale is the same whether the app starts upright
 * or on its side. The spacing, border and shadow tables are fixed numbers that do not scale.
 */
import { Dimensions } from 'react-native';

// Read once: rotating or splitting the window changes no size.
const { width, height } = Dimensions.get('window');
const shorterSide = Math.min(width, height);
const longerSide = Math.max(width, height);

/**
 * These are the width and height as they were at the start, not sorted by length.
 */
export const SCREEN_WIDTH = width;
export const SCREEN_HEIGHT = height;
export const Screen = { width, height };

/** Scales a width of the 375 by 667 design to this device. */
export const responsiveWidth = (value: number) => Math.round((shorterSide / 375) * value);
/**
 * On a longer side of 844, 56 gives 70.86 and is rounded to 71.
 */
export const responsiveHeight = (value: number) => Math.round((longerSide / 667) * value);
/**
 * The default factor applies half of the change. With a shorter side of 450, 16 scales to 19 after
 * rounding, so the text gets 17.5.
 */
export const responsiveFontSize = (size: number, factor = 0.5) =>
  size + factor * (responsiveWidth(size) - size);

export const Dimension = { D1: 4, D2: 8, D3: 12, D4: 16, D5: 24, D6: 32, D7: 48, D8: 56 } as const;
export const BorderDimension = { R1: 4, R2: 6, R3: 8 } as const;

/**
 * iOS draws from the four shadow values, Android from `elevation`, so both are given.
 */
const shadow = (height: number, opacity: number, radius: number, elevation: number) => ({
  shadowColor: '#000',
  shadowOffset: { width: 0, height },
  shadowOpacity: opacity,
  shadowRadius: radius,
  elevation,
});

export const shadowStyle = {
  ELEVATION_1: shadow(1, 0.18, 1, 1),
  ELEVATION_2: shadow(1, 0.2, 1.41, 2),
  ELEVATION_3: shadow(1, 0.22, 2.22, 3),
  ELEVATION_4: shadow(2, 0.23, 2.62, 4),
  ELEVATION_5: shadow(4, 0.6, 4.65, 28),
  ELEVATION_6: shadow(3, 0.27, 4.65, 6),
  ELEVATION_8: shadow(4, 0.3, 4.65, 8),
  ELEVATION_9: shadow(4, 0.32, 5.46, 9),
  ELEVATION_12: shadow(6, 0.37, 7.49, 12),
  ELEVATION_16: shadow(8, 0.44, 10.32, 16),
  ELEVATION_24: shadow(12, 0.58, 16, 24),
} as const;
