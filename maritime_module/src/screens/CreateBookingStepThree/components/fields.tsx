/*
 * Holds the border, fill and spacing shared by the step's input boxes, together with the arrow
 * that shows whether a box can be opened.
 */
import { Icons } from '@common/icons/Icons';
import { MaritimeColors } from '@maritime/ui/colors';
import { StyleSheet } from 'react-native';

/**
 * Colour is all that changes here; blocking the press is left to the box around it.
 */
export const Chevron = ({ isEnabled }: { isEnabled: boolean }) => (
  <Icons.IndentDownIcon color={isEnabled ? MaritimeColors.grass : MaritimeColors.grayTwo} />
);

/** The look that the step's boxes share. */
export const fields = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: MaritimeColors.whiteTwo,
    backgroundColor: MaritimeColors.white,
  },
  padded: { gap: 10, paddingVertical: 8, paddingHorizontal: 10 },
  locked: { backgroundColor: MaritimeColors.whiteSix },
  error: { borderColor: MaritimeColors.tomato, backgroundColor: MaritimeColors.lightTomato },
  fill: { flex: 1 },
});
