/*
 * Renders a rounded label in one of two forms, a pressable one or a plain View, which share text
 * and style and so look alike.
 */
import { Colors } from '@common/ui/colors';
import { Text } from '@common/ui/Text';
import { Touchable } from '@common/ui/Touchable';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

type PillProps = {
  label: string;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** The widgets' small button. Without `onPress` it only looks like one. */
export const Pill = ({ label, onPress, style, testID }: PillProps) => {
  const text = (
    <Text medium size={13} color={Colors.greenSecondary}>
      {label}
    </Text>
  );
  // A plain View leaves the touch to a pressable parent, as in the wallet row of Statistic. The
  // testID is used only in the pressable form, where hitSlop stretches the height of 36 to 48.
  if (!onPress) return <View style={[styles.pill, style]}>{text}</View>;
  return (
    <Touchable onPress={onPress} hitSlop={6} style={[styles.pill, style]} testID={testID}>
      {text}
    </Touchable>
  );
};

const styles = StyleSheet.create({
  pill: {
    minWidth: 84,
    minHeight: 36,
    paddingHorizontal: 12,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.grassTen,
  },
});
