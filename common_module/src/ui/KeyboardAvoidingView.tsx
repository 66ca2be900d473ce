/*
 * Wraps a screen's content so that it makes room for the keyboard, by padding on iOS and by no
 * behaviour of its own elsewhere.
 */
import { isIOS } from '@common/platform/os';
import {
  type KeyboardAvoidingViewProps,
  KeyboardAvoidingView as PlatformView,
  StyleSheet,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/**
 * A `style` from the caller replaces the white, filling one instead of adding to it.
 */
export const KeyboardAvoidingView = ({ children, ...props }: KeyboardAvoidingViewProps) => {
  // The default offset; an explicit 0 is kept.
  const { top } = useSafeAreaInsets();
  return (
    <PlatformView
      behavior={isIOS ? 'padding' : undefined}
      style={styles.white}
      {...props}
      keyboardVerticalOffset={props.keyboardVerticalOffset ?? top}
    >
      <View style={styles.content}>{children}</View>
    </PlatformView>
  );
};

const styles = StyleSheet.create({
  white: { flex: 1, backgroundColor: 'white' },
  content: { flex: 1 },
});
