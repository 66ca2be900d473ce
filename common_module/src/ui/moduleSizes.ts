/*
 * Offers the scaling functions without rounding, and a table of sizes made with them. The table is
 * computed once, when the module loads, from the window size that `sizes.ts` has read.
 */
import { SCREEN_HEIGHT, SCREEN_WIDTH } from './sizes';

export { SCREEN_HEIGHT, SCREEN_WIDTH, Screen } from './sizes';

// The maritime, general and profile screens scale as `sizes.ts` does, but keep the fractions.
export const responsiveWidth = (value: number) =>
  (Math.min(SCREEN_WIDTH, SCREEN_HEIGHT) / 375) * value;
/**
 * Heights follow the longer side: on a screen of 390 by 844, 100 becomes about 126.5.
 */
export const responsiveHeight = (value: number) =>
  (Math.max(SCREEN_WIDTH, SCREEN_HEIGHT) / 667) * value;
/**
 * Text grows by half of what a width would: with a shorter side of 450, 16 would scale to 19.2 and
 * becomes 17.6.
 */
export const responsiveFontSize = (size: number, factor = 0.5) =>
  size + (responsiveWidth(size) - size) * factor;

/**
 * The numbers in the names give no order of size: WIDTH_8 is made from 64 and WIDTH_9 from 20. The
 * radii are not scaled.
 */
export const DIMENSION = {
  WIDTH_1: responsiveWidth(4),
  WIDTH_2: responsiveWidth(8),
  WIDTH_3: responsiveWidth(12),
  WIDTH_4: responsiveWidth(16),
  WIDTH_5: responsiveWidth(24),
  WIDTH_6: responsiveWidth(32),
  WIDTH_7: responsiveWidth(48),
  WIDTH_8: responsiveWidth(64),
  WIDTH_9: responsiveWidth(20),
  WIDTH_10: responsiveWidth(10),
  WIDTH_11: responsiveWidth(50),
  WIDTH_12: responsiveWidth(74),
  WIDTH_13: responsiveWidth(40),
  WIDTH_14: responsiveWidth(94),
  WIDTH_15: responsiveWidth(20),
  HEIGHT_1: responsiveHeight(4),
  HEIGHT_2: responsiveHeight(8),
  HEIGHT_3: responsiveHeight(12),
  HEIGHT_4: responsiveHeight(16),
  HEIGHT_5: responsiveHeight(24),
  HEIGHT_6: responsiveHeight(32),
  HEIGHT_7: responsiveHeight(48),
  HEIGHT_8: responsiveHeight(64),
  HEIGHT_9: responsiveHeight(300),
  HEIGHT_10: responsiveHeight(30),
  HEIGHT_11: responsiveHeight(10),
  HEIGHT_12: responsiveHeight(20),
  RADIUS_1: 4,
  RADIUS_2: 6,
  SCREEN_HEIGHT,
  SCREEN_WIDTH,
} as const;
