/*
 * Shows short messages from anywhere in the app, through the system's toast where it takes the
 * text and through a drawn one otherwise. The current message lives in module variables, so
 * callers need no hook or context; the mounted host subscribes to them and renders again on each
 * change. A timer clears the message.
 */
import { systemToast } from '@common/platform/systemToast';
import { TopLayer } from '@common/platform/TopLayer';
import { useEffect, useSyncExternalStore } from 'react';
import { AccessibilityInfo, Platform, StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { Colors } from './colors';
import { Text } from './Text';

/**
 * An object and not a bare string, so that showing the same text twice counts as a change and is
 * announced again.
 */
type Message = { text: string };

const DEFAULT_MS = 2500;

let shown: Message | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;
const listeners = new Set<() => void>();

/**
 * Called without an argument, as the timer does, it removes the message.
 */
const set = (message?: Message) => {
  shown = message;
  for (const listener of listeners) listener();
};

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
};

export const Toast = {
  /** Shows a short text over the screen; a newer one takes its place. */
  show: (text: string, durationMs = DEFAULT_MS) => {
    if (systemToast(text, durationMs)) return;
    // Without this the older timer would cut the new message short: one shown 2000 ms after a
    // default toast would vanish after 500 ms.
    clearTimeout(timer);
    timer = setTimeout(set, durationMs);
    set({ text });
  },
};

/** Where toasts appear. The root view draws one, after everything else. */
export const ToastHost = () => {
  const message = useSyncExternalStore(subscribe, () => shown);

  // The live region on the view below works on Android; VoiceOver needs this explicit call.
  useEffect(() => {
    if (message && Platform.OS === 'ios') AccessibilityInfo.announceForAccessibility(message.text);
  }, [message]);

  if (!message) return null;
  return (
    <TopLayer>
      <View style={styles.layer} pointerEvents="none">
        <Animated.View
          entering={FadeIn.duration(150)}
          exiting={FadeOut.duration(150)}
          style={styles.toast}
          accessibilityLiveRegion="polite"
          testID="toast"
        >
          <Text h6 color={Colors.white} style={styles.text}>
            {message.text}
          </Text>
        </Animated.View>
      </View>
    </TopLayer>
  );
};

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingHorizontal: 24,
    paddingBottom: 96,
  },
  toast: {
    maxWidth: 420,
    paddingVertical: 12,
    paddingHorizontal: 18,
    borderRadius: 22,
    backgroundColor: 'rgba(40,40,40,0.94)',
  },
  text: { textAlign: 'center' },
});
