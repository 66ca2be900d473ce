import {
  Platform,
  type StyleProp,
  TouchableNativeFeedback,
  TouchableOpacity,
  type TouchableOpacityProps,
  View,
  type ViewStyle,
} from 'react-native';

type TouchableProps = Omit<TouchableOpacityProps, 'style'> & { style?: StyleProp<ViewStyle> };

/** A pressable area that answers the finger as the phone's own controls do. */
export const Touchable = ({ children, style, ...props }: TouchableProps) => {
  if (Platform.OS !== 'android') {
    return (
      <TouchableOpacity accessibilityRole="button" style={style} {...props}>
        {children}
      </TouchableOpacity>
    );
  }
  // The feedback overwrites the accessibility and layout properties of the view it wraps, so both
  // get them.
  return (
    <TouchableNativeFeedback accessibilityRole="button" {...props}>
      <View {...props} style={style}>
        {children}
      </View>
    </TouchableNativeFeedback>
  );
};
