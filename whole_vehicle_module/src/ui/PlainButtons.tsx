/*
 * Offers two bare touchables, one around an icon and one around a text with an optional icon after
 * it. Both carry the button role and a hit area larger than what is drawn.
 */
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import type { ReactNode } from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  type TouchableOpacityProps,
  View,
  type ViewStyle,
} from 'react-native';

type IconButtonProps = TouchableOpacityProps & { icon: ReactNode };

/**
 * The caller's props are spread last, so they can replace the default hitSlop and role. An icon
 * has no text to read out, so pass an accessibilityLabel.
 */
export const IconButton = ({ icon, ...props }: IconButtonProps) => (
  <TouchableOpacity hitSlop={5} accessibilityRole="button" {...props}>
    {icon}
  </TouchableOpacity>
);

type TextButtonProps = {
  text: string;
  onPress?: () => void;
  rightIcon?: ReactNode;
  textStyle?: StyleProp<TextStyle>;
  buttonStyle?: StyleProp<ViewStyle>;
  /**
   * Left out, it is 0: the content vanishes for as long as it is pressed.
   */
  activeOpacity?: number;
  testID?: string;
};

export const TextButton = ({
  text,
  onPress,
  rightIcon,
  textStyle,
  buttonStyle,
  activeOpacity = 0,
  testID,
}: TextButtonProps) => (
  <TouchableOpacity
    onPress={onPress}
    hitSlop={10}
    activeOpacity={activeOpacity}
    accessibilityRole="button"
    style={[styles.row, buttonStyle]}
    testID={testID}
  >
    <NormalText medium size={14} color={Colors.grassTwo} style={textStyle}>
      {text}
    </NormalText>
    {rightIcon != null && <View style={styles.icon}>{rightIcon}</View>}
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  icon: { marginLeft: 5 },
});
