/*
 * Builds the step's text styles from one helper, so they share a colour and differ only in size
 * and font family.
 */
import { FONTS } from '@common/ui/fonts';
import { responsiveFontSize } from '@common/ui/sizes';
import { MaritimeColors } from '@maritime/ui/colors';
import { StyleSheet } from 'react-native';

const { REGULAR, MEDIUM, BOLD, ITALIC } = FONTS;

/**
 * The size is scaled when the module loads, so a style keeps that value for as long as the app
 * runs.
 */
const text = (size: number, fontFamily: string) => ({
  color: MaritimeColors.greyishBrown,
  fontSize: responsiveFontSize(size),
  fontFamily,
});

/**
 * The plain objects are exported besides the sheet, for places that need the raw values. `label`
 * is empty and leaves the text's look to other styles.
 */
export const textStyleObject = {
  biggestTitle: text(43, REGULAR),
  biggestTitleBold: text(43, BOLD),
  sectionHeading: text(33, REGULAR),
  sectionHeadingBold: text(33, BOLD),
  widgetTitleRegular: text(23, REGULAR),
  widgetTitleMedium: text(23, MEDIUM),
  widgetTitle: text(23, BOLD),
  widgetItemRegular: text(20, REGULAR),
  widgetItemMedium: text(20, MEDIUM),
  widgetItem: text(20, BOLD),
  bodyBigText: text(17, REGULAR),
  bodyBigTextMedium: text(17, MEDIUM),
  bodyBigTextBold: text(17, BOLD),
  bodyText: text(15, REGULAR),
  bodyTextMedium: text(15, MEDIUM),
  bodyTextBold: text(15, BOLD),
  labelRegular: text(13, REGULAR),
  labelMedium: text(13, MEDIUM),
  labelBold: text(13, BOLD),
  labelItalic: text(13, ITALIC),
  labelSmall: text(11, BOLD),
  label: {},
};

/**
 * Has the same keys as the object above, so a new style is added there only.
 */
export const textStyle = StyleSheet.create(textStyleObject);
