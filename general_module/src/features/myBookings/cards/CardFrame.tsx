import { isIOS } from '@common/platform/os';
import { StyleSheet, TouchableOpacity, type TouchableOpacityProps } from 'react-native';

/** It has no role of its own: it holds buttons, and "Details" does what a tap on it does. */
export const CardFrame = ({ style, ...props }: TouchableOpacityProps) => (
  <TouchableOpacity
    accessible={!isIOS}
    activeOpacity={0.7}
    style={[styles.card, style]}
    {...props}
  />
);

const styles = StyleSheet.create({
  card: { borderRadius: 6, overflow: 'hidden' },
});
