import { isIOS } from '@common/platform/os';
import { Colors } from '@common/ui/colors';
import { FONTS } from '@common/ui/fonts';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

/** What the rows have in common. Which of these a row honours, its own props say. */
export type VehicleRowProps = {
  title?: string;
  price?: string;
  description?: string;
  /** Opens the explanation; without it there is no eye. */
  onPressEyeIcon?: () => void;
  /** Greys the row. What a press does then is up to the screen. */
  disableInEditMode?: boolean;
  onPressRow?: () => void;
  /** The whole row can be pressed. */
  touchRow?: boolean;
  wrapperStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
};

export const getBgColorInEditMode = (isLocked?: boolean) =>
  isLocked ? Colors.greyThree : Colors.white;

const inputText = {
  marginTop: 10,
  paddingHorizontal: 10,
  paddingVertical: isIOS ? 8 : 5,
  borderWidth: 1,
  borderColor: Colors.grayBorder,
  borderRadius: 6,
  color: Colors.lightBlack,
  fontFamily: FONTS.REGULAR,
  fontSize: 14,
} as const;

export const styles = StyleSheet.create({
  wapper: { paddingHorizontal: 15 },
  containerRowDirection: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: 15,
  },
  containerColumnDirection: { paddingVertical: 15 },
  separate: { borderBottomWidth: 1, borderBottomColor: Colors.grayBorder },
  noSeparate: { borderBottomWidth: 0 },
  checkedBoxContainer: { marginRight: 0 },
  inputText,
  inputTextMuptipleLine: {
    ...inputText,
    paddingVertical: 10,
    maxHeight: 98,
    textAlignVertical: 'top',
  },
  // For an empty field: its placeholder is italic.
  italic: { fontStyle: 'italic' },
  normal: { fontStyle: 'normal' },
  dropdown: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: 8,
    paddingVertical: 12,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderColor: Colors.whiteSeven,
    borderRadius: 4,
  },
});
