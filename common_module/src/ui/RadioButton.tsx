/*
 * Draws a radio button: a circle with a dot when checked, followed by a title, all in one
 * touchable row. Colours come from a separate pure function that weighs the props against the
 * theme. An icon given for the current state replaces the whole circle; if just one of the two
 * icons is given, the other state falls back to the drawn circle. The component holds no state, so
 * the caller must change checked after onPress.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { type ControlProps, ControlTitle } from './ControlTitle';
import { type Theme, useTheme } from './theme';

export type RadioButtonProps = ControlProps & {
  /** Diameter of the circle. */
  size?: number;
  /** Inside of the circle. */
  customBgColor?: string;
};

export const circleColors = (
  { checked, disabled, checkedColor, uncheckedColor }: RadioButtonProps,
  { color }: Theme,
) => {
  // Comes first so that grey wins over custom colours, whether the button is checked or not.
  if (disabled) return { ring: color.warmGrey, dot: color.warmGrey };
  // A custom checkedColor paints ring and dot alike, while the theme uses two different greens. An
  // empty string counts as absent. The unchecked case needs no dot colour, because no dot is drawn
  // then.
  return checked
    ? { ring: checkedColor || color.greenSecondary, dot: checkedColor || color.grassFive }
    : { ring: uncheckedColor || color.warmGrey, dot: undefined };
};

export const RadioButton = (props: RadioButtonProps) => {
  const theme = useTheme();
  const { checked = false, disabled = false, title } = props;
  // The dot and the radii derive from this: size 20 gives a ring radius of 10 and a dot 10 wide
  // with radius 5.
  const size = props.size ?? theme.checkBox.size;
  const { ring, dot } = circleColors(props, theme);

  return (
    <TouchableOpacity
      accessibilityRole="radio"
      aria-checked={checked}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={props.onPress}
      style={[styles.row, props.containerStyle, disabled && props.disabledContainerStyle]}
      testID={props.testID}
    >
      {(checked ? props.checkedIcon : props.uncheckedIcon) ?? (
        <View
          style={[
            styles.circle,
            {
              width: size,
              height: size,
              borderRadius: size / 2,
              borderColor: ring,
              backgroundColor: props.customBgColor ?? 'white',
            },
          ]}
        >
          {checked && (
            <View
              style={{
                width: size / 2,
                height: size / 2,
                borderRadius: size / 4,
                backgroundColor: dot,
              }}
            />
          )}
        </View>
      )}
      <ControlTitle
        title={title}
        disabled={disabled}
        titleStyle={[styles.title, props.titleStyle]}
        disabledTitleStyle={props.disabledTitleStyle}
      />
    </TouchableOpacity>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  circle: { borderWidth: 1, alignItems: 'center', justifyContent: 'center' },
  title: { marginLeft: 10 },
});
