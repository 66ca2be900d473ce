/*
 * Draws the top bar of a card: the status, and the booking's id, which a press copies. The status
 * measures both itself and its box, and slides only if it is the wider of the two and the screen
 * is shown.
 */
import { Icons } from '@common/icons/Icons';
import { useIsScreenShown } from '@common/navigation/useIsScreenShown';
import type { Id } from '@common/state/types';
import { Colors } from '@common/ui/colors';
import { copyAndTell } from '@common/ui/copyAndTell';
import { spoken } from '@common/ui/spoken';
import { Text } from '@common/ui/Text';
import { Touchable } from '@common/ui/Touchable';
import { MOENGAGE_EVT } from '@portal/core/constants';
import { PortalHostBridge } from '@portal/core/PortalHostBridge';
import { translate } from '@portal/translate';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

/** A label that is wider than its box moves to and fro. */
const Marquee = ({ text }: { text: string }) => {
  const [box, setBox] = useState(0);
  const [width, setWidth] = useState(0);
  // Both widths start at 0 and arrive by separate layout events. Until the box is measured the
  // overflow counts as 0, so a label measured first doesn't set off. A label of 180 in a box of
  // 120 gives 60.
  const overflow = box ? width - box : 0;
  const isShown = useIsScreenShown();
  const x = useSharedValue(0);
  const moved = useAnimatedStyle(() => ({ transform: [{ translateX: x.get() }] }));

  useEffect(() => {
    if (overflow <= 0 || !isShown) return;
    // The label rests at its start for a moment first. -1 repeats without end and true reverses
    // every other run: with an overflow of 60 it takes two seconds from 0 to -60 and two seconds
    // back.
    const timer = setTimeout(
      () => x.set(withRepeat(withTiming(-overflow, { duration: 2000 }), -1, true)),
      400,
    );
    // Runs when the screen is hidden, the overflow changes or the card goes. Clearing the timer
    // stops a start that is still pending, and setting 0 cancels a running animation and puts the
    // label back at its beginning.
    return () => {
      clearTimeout(timer);
      x.set(0);
    };
  }, [isShown, overflow, x]);

  return (
    <View style={styles.box} onLayout={({ nativeEvent }) => setBox(nativeEvent.layout.width)}>
      <Animated.View style={[styles.track, moved]}>
        <Text
          bold
          size={13}
          color={Colors.white}
          onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
          testID="txt_card_status"
        >
          {text}
        </Text>
      </Animated.View>
    </View>
  );
};

export const CardHeader = ({ status, bookingId }: { status: string; bookingId?: Id | null }) => {
  // A missing id becomes an empty string, so that the words "null" and "undefined" are neither
  // shown nor copied.
  const id = String(bookingId ?? '');
  const copy = () => {
    PortalHostBridge.trackMoengageEvent(
      MOENGAGE_EVT.SELECT_COPY_BOOKING_ID_ON_RECENT_BOOKINGS_FRONT_PAGE,
    );
    copyAndTell(id, translate('copied'));
  };
  return (
    <View style={styles.header}>
      <Marquee text={status.toLocaleUpperCase()} />
      <Touchable
        onPress={copy}
        accessibilityLabel={`${spoken('copy')} ${id}`}
        style={styles.id}
        testID="btn_copy_id"
      >
        <Text medium size={13} color={Colors.white}>
          {id}
        </Text>
        <Icons.CopyIcon fill={Colors.yellowChat} />
      </Touchable>
    </View>
  );
};

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 14,
    backgroundColor: Colors.socialApple02,
  },
  box: { flex: 1, overflow: 'hidden' },
  // Wider than any label, which so keeps its own width.
  track: { flexDirection: 'row', width: 1000 },
  id: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 42, paddingHorizontal: 14 },
});
