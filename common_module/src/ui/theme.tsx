/*
 * Defines two themes and hands one of them to components through a React context. Both are built
 * from the same sizes and font weights and the same input styles; they differ in colours, button
 * heights, avatars and check boxes. A screen wraps its content in `ThemeProvider`, and the
 * components below it read the values with `useTheme`.
 */
import { createContext, type ReactNode, useContext } from 'react';
import { Colors, ftlColor } from './colors';
import { FONTS } from './fonts';

const weight = {
  regular: FONTS.REGULAR,
  medium: FONTS.MEDIUM,
  bold: FONTS.BOLD,
  italic: FONTS.ITALIC,
};

/**
 * Kept under `size`, so that spreading it into a text theme puts the table in the right place.
 */
export const fontSize = {
  size: { h1: 32, h2: 28, h3: 24, h4: 20, h5: 16, h6: 14, h7: 12, h8: 10 },
};

export type TextTheme = {
  size: Record<'h1' | 'h2' | 'h3' | 'h4' | 'h5' | 'h6' | 'h7' | 'h8', number>;
  weight: Record<'regular' | 'medium' | 'bold' | 'italic', string>;
  color: { defaultColor: string };
};

export const razTextTheme: TextTheme = {
  ...fontSize,
  weight,
  color: { defaultColor: Colors.lightBlack },
};
/**
 * Differs from `razTextTheme` in its default colour alone. The size and weight tables are the same
 * objects, so changing one at run time would change both themes.
 */
export const ftlTextTheme: TextTheme = {
  ...fontSize,
  weight,
  color: { defaultColor: ftlColor.text },
};
/**
 * The same object under a second name, not a copy.
 */
export const maritimeTextTheme: TextTheme = razTextTheme;

/**
 * `as const` keeps `textAlign` as the literal "left". As a plain string it would not fit React
 * Native's style types.
 */
export const razInputTheme = {
  containerStyle: { paddingHorizontal: 0 },
  inputContainerStyle: {
    borderRadius: 4,
    borderColor: 'rgb(219, 219, 219)',
    borderWidth: 1,
    backgroundColor: 'white',
  },
  inputStyle: {
    textAlign: 'left',
    minHeight: 60,
    fontSize: razTextTheme.size.h6,
    color: 'rgb(74, 74, 74)',
    paddingHorizontal: 13,
  },
  placeholderTextColor: 'rgb(161, 161, 161)',
  leftIconContainerStyle: { paddingLeft: 10 },
  rightIconContainerStyle: { paddingRight: 10 },
  errorStyle: {
    color: 'rgb(161, 161, 161)',
    fontSize: razTextTheme.size.h7,
    fontFamily: razTextTheme.weight.regular,
  },
  labelStyle: {
    fontSize: razTextTheme.size.h5,
    paddingBottom: 10,
    fontFamily: razTextTheme.weight.medium,
  },
  paddingMultipleInput: { left: 15, right: 15, bottom: 15, top: 15 },
} as const;

/**
 * The type of every theme is taken from this object. The casts to string widen the colours, since
 * a literal type would force the other theme to use the very same values.
 */
export const razTheme = {
  button: { borderRadius: { r_1: 4, r_2: 8 }, height: { h_1: 54, h_2: 48, h_3: 40 } },
  textStyle: razTextTheme,
  avatar: { rounded: true, size: { s_1: 32, s_2: 40, s_3: 100 } },
  color: Colors as Record<string, string>,
  checkBox: {
    size: 20,
    fontSize: 17,
    fontColor: Colors.greyishBrown as string,
    backgroundColor: 'transparent',
  },
  Input: razInputTheme,
  infoItem: {
    separatorBgColor: Colors.warmGrey as string,
    dashColor: Colors.black as string,
  },
  radioButton: {
    size: 17,
    fontSize: 17,
    fontColor: Colors.greyishBrown as string,
    backgroundColor: 'transparent',
  },
};
/**
 * A field added to `razTheme` becomes required in `ftlTheme` too, and the compiler points it out.
 */
export type Theme = typeof razTheme;

/**
 * Used for check boxes and radio buttons alike, so a change here shows in both.
 */
const ftlCheckBox = {
  size: 20,
  fontSize: 16,
  fontColor: ftlColor.text as string,
  backgroundColor: 'transparent',
};

export const ftlTheme: Theme = {
  button: { borderRadius: { r_1: 4, r_2: 8 }, height: { h_1: 60, h_2: 48, h_3: 36 } },
  textStyle: ftlTextTheme,
  avatar: { rounded: true, size: { s_1: 40, s_2: 82, s_3: 94 } },
  color: ftlColor,
  checkBox: ftlCheckBox,
  Input: razInputTheme,
  infoItem: { separatorBgColor: ftlColor.lightGray, dashColor: ftlColor.black },
  radioButton: ftlCheckBox,
};

/**
 * Components outside a provider get `razTheme`.
 */
const ThemeContext = createContext<Theme>(razTheme);

/**
 * The nearest provider wins. Pass a theme that is the same object between renders, because a new
 * one makes all components that read it render again.
 */
export const ThemeProvider = ({ theme, children }: { theme: Theme; children: ReactNode }) => (
  <ThemeContext.Provider value={theme}>{children}</ThemeContext.Provider>
);

export const useTheme = () => useContext(ThemeContext);
