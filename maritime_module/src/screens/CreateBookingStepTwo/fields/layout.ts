/*
 * The sizes and styles that the controls of the package form share, so that fields of different
 * kinds line up. `boxStyle` picks the frame of a field from its state, and the text styles are
 * laid over it by the control inside.
 */
import { FONTS } from '@common/ui/fonts';
import { MaritimeColors } from '@maritime/ui/colors';
import { StyleSheet } from 'react-native';

export const INPUT_HEIGHT = 44;
/** Between two fields, and between a field and its card's edge. */
export const INPUT_SPACING = 20;
export const CARD_MARGIN = 16;
export const CAPTION_MARGIN = 8;

export const fieldStyles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: INPUT_HEIGHT,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: MaritimeColors.whiteTwo,
    backgroundColor: MaritimeColors.white,
  },
  locked: { borderColor: MaritimeColors.grayThree, backgroundColor: MaritimeColors.grayThree },
  error: { borderColor: MaritimeColors.tomato, backgroundColor: MaritimeColors.lightTomato },
  text: {
    fontFamily: FONTS.REGULAR,
    fontSize: 16,
    color: MaritimeColors.greyishBrown,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  fill: { flex: 1, minWidth: 0 },
});

/**
 * Later entries win, so a locked field with an error shows the error colours. React Native skips
 * the `false` entries.
 */
export const boxStyle = (editable: boolean, error = false) => [
  fieldStyles.box,
  !editable && fieldStyles.locked,
  error && fieldStyles.error,
];

export type FieldProps = { index: number; editable: boolean };
