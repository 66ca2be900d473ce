import type { ReactNode } from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { Text } from './Text';
import { type Theme, useTheme } from './theme';

export type RadioButtonProps = {
  checked?: boolean;
  disabled?: boolean;
  onPress?: () => void;
  testID?: string;
  title?: ReactNode;
  titleStyle?: StyleProp<TextStyle>;
  disabledTitleStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  disabledContainerStyle?: StyleProp<ViewStyle>;
  /** Diameter of the circle. */
  size?: number;
  checkedColor?: string;
  uncheckedColor?: string;
  /** Inside of the circle. */
  customBgColor?: string;
  checkedIcon?: ReactNode;
  uncheckedIcon?: ReactNode;
};

export const circleColors = (
  { checked, disabled, checkedColor, uncheckedColor }: RadioButtonProps,
  { color }: Theme,
) => {
  if (disabled) return { ring: color.warmGrey, dot: color.warmGrey };
  return checked
    ? { ring: checkedColor || color.greenSecondary, dot: checkedColor || color.grassFive }
    : { ring: uncheckedColor || color.warmGrey, dot: undefined };
};

export const RadioButton = (props: RadioButtonProps) => {
  const theme = useTheme();
  const { checked = false, disabled = false, title } = props;
  const size = props.size ?? theme.checkBox.size;
  const { ring, dot } = circleColors(props, theme);
  const isText = typeof title === 'string' || typeof title === 'number';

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
      {isText ? (
        <Text
          style={[
            styles.title,
            {
              fontSize: theme.checkBox.fontSize,
              color: disabled ? theme.color.warmGrey : theme.checkBox.fontColor,
            },
            props.titleStyle,
            disabled && props.disabledTitleStyle,
          ]}
        >
          {title}
        </Text>
      ) : (
        title
      )}
    </TouchableOpacity>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  circle: { borderWidth: 1, alignItems: 'center', justifyContent: 'center' },
  title: { marginLeft: 10, flexShrink: 1 },
});
