/*
 * Draws a button whose look comes from two tables: `BARE` by `type`, and `TYPES` by `btnType`,
 * laid over it. `panelOf` stacks the panel's styles, and `Button` picks the title colour and the
 * greyed look to match. While loading, a spinner takes the place of icon and title.
 */
import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  type TouchableOpacityProps,
  View,
  type ViewStyle,
} from 'react-native';
import { Colors } from './colors';
import { Text } from './Text';
import { fontSize, type Theme, useTheme } from './theme';

export type ButtonProps = Omit<TouchableOpacityProps, 'style'> & {
  title?: ReactNode;
  btnType?: 'primary' | 'secondary' | 'error';
  size?: 'lg' | 'md' | 'sm';
  /** The look of a button without `btnType`. */
  type?: 'solid' | 'outline' | 'clear';
  /**
   * Blocks presses like `disabled`, but without the greyed look.
   */
  loading?: boolean;
  icon?: ReactNode;
  iconPosition?: 'left' | 'right' | 'top' | 'bottom';
  buttonStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  disabledStyle?: StyleProp<ViewStyle>;
  disabledTitleStyle?: StyleProp<TextStyle>;
};

const BARE = {
  solid: { panel: { backgroundColor: Colors.grass }, title: Colors.white },
  outline: {
    panel: { borderWidth: 1, borderColor: Colors.grass, backgroundColor: 'transparent' },
    title: Colors.grass,
  },
  clear: { panel: { backgroundColor: 'transparent' }, title: Colors.grass },
} as const;

/**
 * What an entry here leaves unset still comes from `BARE`: `primary` together with `type` outline
 * keeps the outline's border.
 */
const TYPES = {
  primary: { panel: { backgroundColor: Colors.grass }, title: Colors.white },
  secondary: {
    panel: { backgroundColor: Colors.white, borderWidth: 1, borderColor: Colors.grass },
    title: Colors.grass,
  },
  error: { panel: { backgroundColor: 'rgb(244, 67, 54)' }, title: Colors.white },
} as const;

const HEIGHTS = { lg: 'h_1', md: 'h_2', sm: 'h_3' } as const;

/**
 * Later entries win, so the order is the precedence: base, `type`, `btnType`, `size`, then the
 * caller's own style.
 */
const panelOf = ({ btnType, size, type = 'solid', buttonStyle }: ButtonProps, theme: Theme) => {
  // A height from the caller is exact, so it is taken out to clear the least height and vertical
  // padding first: with `{ height: 30 }` and a `size`, the panel is 30 high. A `paddingVertical`
  // of the caller's own still applies, as `own` comes last.
  const { height, ...own } = StyleSheet.flatten(buttonStyle) ?? {};
  return [
    styles.panel,
    BARE[type].panel,
    btnType && { borderRadius: theme.button.borderRadius.r_1, ...TYPES[btnType].panel },
    // A least height, so that a large or wrapped title is never cut.
    size && { width: '100%' as const, minHeight: theme.button.height[HEIGHTS[size]] },
    // With its border it stays as high as a filled button beside it.
    size && btnType === 'secondary' && { paddingVertical: 7 },
    height !== undefined && { height, minHeight: 0, paddingVertical: 0 },
    own,
  ];
};

export const Button = (props: ButtonProps) => {
  const theme = useTheme();
  // `size` and `buttonStyle` are picked out just to keep them from `rest`; `panelOf` reads them
  // from `props`.
  const {
    title,
    btnType,
    size: _size,
    type = 'solid',
    loading = false,
    icon,
    iconPosition = 'left',
    buttonStyle: _buttonStyle,
    titleStyle,
    containerStyle,
    disabledStyle,
    disabledTitleStyle,
    disabled = false,
    ...rest
  } = props;
  const color = btnType ? TYPES[btnType].title : BARE[type].title;
  // Decides which pair of disabled styles fits: a grey ground for filled buttons, a grey border
  // for the others. `clear` has no border width, so there only the title turns grey.
  const filled = btnType ? btnType !== 'secondary' : type === 'solid';
  const isText = typeof title === 'string' || typeof title === 'number';

  // Props after `rest` cannot be replaced by the caller, those before it can: a passed
  // `accessibilityLabel` wins over the title, while `disabled` stays in force during loading.
  return (
    <View style={[styles.container, containerStyle]}>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={isText ? String(title) : undefined}
        activeOpacity={0.7}
        {...rest}
        aria-busy={loading}
        disabled={disabled || loading}
        style={[
          panelOf(props, theme),
          DIRECTIONS[iconPosition],
          disabled && [filled ? styles.disabledFilled : styles.disabledOutline, disabledStyle],
        ]}
      >
        {loading ? (
          <ActivityIndicator color={color} />
        ) : (
          <>
            {icon}
            {isText ? (
              <Text
                medium
                style={[
                  styles.title,
                  { color },
                  titleStyle,
                  disabled && [
                    filled ? styles.disabledFilledTitle : styles.disabledOutlineTitle,
                    disabledTitleStyle,
                  ],
                ]}
              >
                {title}
              </Text>
            ) : (
              title
            )}
          </>
        )}
      </TouchableOpacity>
    </View>
  );
};

/**
 * The icon is rendered before the title in every case; the reversed directions move it to the
 * right or the bottom.
 */
const DIRECTIONS = {
  left: { flexDirection: 'row' },
  right: { flexDirection: 'row-reverse' },
  top: { flexDirection: 'column' },
  bottom: { flexDirection: 'column-reverse' },
} as const;

const styles = StyleSheet.create({
  container: { borderRadius: 0 },
  panel: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 8,
    paddingHorizontal: 12,
    gap: 8,
    borderRadius: 0,
  },
  title: { fontSize: fontSize.size.h5, fontWeight: '500', textAlign: 'center', flexShrink: 1 },
  disabledFilled: { backgroundColor: Colors.whiteTwo },
  disabledFilledTitle: { color: Colors.brownishGrey },
  disabledOutline: { borderColor: Colors.whiteTwo },
  disabledOutlineTitle: { color: Colors.warmGreyTwo },
});
