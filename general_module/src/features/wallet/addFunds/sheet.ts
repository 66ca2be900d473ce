/*
 * The common look of a bottom sheet, with its padding exported for sums with the inset.
 */
import { Colors } from '@general/core/colors';
import type { ViewStyle } from 'react-native';

export const SHEET_PADDING = 16;

export const sheet: ViewStyle = {
  paddingHorizontal: SHEET_PADDING,
  borderTopLeftRadius: 16,
  borderTopRightRadius: 16,
  backgroundColor: Colors.white,
};
