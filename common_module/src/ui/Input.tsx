/*
 * Draws a text field with an optional label, icons on either side and a message below. The look
 * comes from the theme, and the caller's styles are laid over it. Focus is kept here just to
 * colour the border; the text itself stays with the caller, whose remaining properties go to the
 * `TextInput` untouched.
 */
import { type ReactNode, type Ref, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputInstance,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Colors } from './colors';
import { FONTS } from './fonts';
import { Text } from './Text';
import { useTheme } from './theme';

/**
 * A function is called on each render of the field, an element is drawn as given.
 */
type Icon = ReactNode | (() => ReactNode);

export type InputProps = TextInputProps & {
  /**
   * Not picked out below, so it travels with `rest` and points at the inner `TextInput`, not at
   * the outer view.
   */
  ref?: Ref<TextInputInstance>;
  label?: ReactNode;
  leftIcon?: Icon;
  rightIcon?: Icon;
  /**
   * Colours the border only. `errorMessage` shows by itself, so a caller who wants both must set
   * both.
   */
  isError?: boolean;
  errorMessage?: string;
  errorStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  inputContainerStyle?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
};

const draw = (icon: Icon) => (typeof icon === 'function' ? icon() : icon);

export const Input = ({
  label,
  leftIcon,
  rightIcon,
  isError = false,
  errorMessage,
  errorStyle,
  containerStyle,
  inputContainerStyle,
  inputStyle,
  style,
  onFocus,
  onBlur,
  ...rest
}: InputProps) => {
  // The theme's entry has the same name as this component, hence the new name.
  const { Input: look } = useTheme();
  const [isFocused, setFocused] = useState(false);
  // A text label is also what screen readers say for the field. For an element there is no such
  // text, so the caller has to pass an `accessibilityLabel`, which wins in either case.
  const isTextLabel = typeof label === 'string';
  // Used for multiline fields alone, and placed before `inputStyle` and `style` so that both can
  // still change it.
  const { left, right, top, bottom } = look.paddingMultipleInput;

  return (
    <View style={[look.containerStyle, containerStyle]}>
      {isTextLabel && label ? <Text style={look.labelStyle}>{label}</Text> : label}
      <View
        style={[
          styles.row,
          look.inputContainerStyle,
          isFocused && styles.focused,
          inputContainerStyle,
          isError && styles.error,
        ]}
      >
        {leftIcon ? <View style={look.leftIconContainerStyle}>{draw(leftIcon)}</View> : null}
        <TextInput
          accessibilityLabel={isTextLabel ? label : undefined}
          placeholderTextColor={look.placeholderTextColor}
          {...rest}
          onFocus={(event) => {
            // `onFocus` and `onBlur` are taken out of `rest` so that the border changes and the
            // caller's handler still runs.
            setFocused(true);
            onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocused(false);
            onBlur?.(event);
          }}
          style={[
            styles.input,
            look.inputStyle,
            rest.multiline && {
              paddingLeft: left,
              paddingRight: right,
              paddingTop: top,
              paddingBottom: bottom,
              textAlignVertical: 'top',
            },
            inputStyle,
            style,
          ]}
        />
        {rightIcon ? <View style={look.rightIconContainerStyle}>{draw(rightIcon)}</View> : null}
      </View>
      {errorMessage ? (
        <Text
          accessibilityLiveRegion="polite"
          style={[styles.message, look.errorStyle, errorStyle]}
        >
          {errorMessage}
        </Text>
      ) : null}
    </View>
  );
};

/** The cursor or the border shows the focus of a text field, in place of the browser's outline. */
export const noOutline = { outlineStyle: 'solid', outlineWidth: 0 } as const;

/**
 * In the row's style list `error` comes after `focused` and the caller's container style, so a
 * wrong field keeps its red border while it is being edited. `minWidth: 0` lets the input get
 * narrower than its content in a browser, which leaves room for the icons.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  input: {
    flex: 1,
    minWidth: 0,
    fontFamily: FONTS.REGULAR,
    ...noOutline,
  },
  focused: { borderColor: Colors.grass },
  message: { marginTop: 4 },
  error: { borderColor: Colors.tomato },
});
