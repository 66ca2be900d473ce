/*
 * Holds the sizes, colours and styles that the contact fields have in common, so that a box keeps
 * the same look whether it is plain or in error. The error style only overrides colours and must
 * come after box in a style array.
 */
import { Colors } from '@common/ui/colors';
import { FONTS } from '@common/ui/fonts';
import { noOutline } from '@common/ui/Input';
import { StyleSheet } from 'react-native';

export const ICON_SIZE = 20;

/**
 * Disabled icons take the same gray as the placeholder of the phone input.
 */
export const getIconColor = (isDisabled: boolean) =>
  isDisabled ? Colors.gray1 : Colors.lightBlack;

/** The look that the fields of a stop share. */
export const fields = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 40,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderColor: Colors.grayBorder,
    borderRadius: 6,
  },
  error: { borderColor: Colors.redSecondary, backgroundColor: Colors.pink_feeceb },
  input: {
    flex: 1,
    alignSelf: 'stretch',
    minWidth: 0,
    padding: 0,
    color: Colors.lightBlack,
    fontFamily: FONTS.REGULAR,
    fontSize: 14,
    ...noOutline,
  },
  italic: { fontFamily: FONTS.ITALIC },
});
