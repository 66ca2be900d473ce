/** The font families, one per weight. */
export const FONTS = {
  REGULAR: 'Roboto-Regular',
  MEDIUM: 'Roboto-Medium',
  BOLD: 'Roboto-Bold',
  ITALIC: 'Roboto-Italic',
} as const;
