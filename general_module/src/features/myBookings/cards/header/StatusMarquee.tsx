/*
 * Shows a status on one line and swings it when it is wider than its room. The layout callbacks of
 * the room and the text both feed `measured`, which derives `overflow`; that state decides between
 * a still track and `Swing`. `Swing` animates only while its block is in sight.
 */
import { type ReactNode, type RefObject, useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { CardText } from '../CardText';
import { useIsInSight } from '../useIsInSight';

const ONE_WAY = { duration: 2000 };
/**
 * How far to the right of its resting place the text swings, so that its beginning is clearly
 * seen.
 */
const RIGHT_END = 8;

type SwingProps = { overflow: number; block: RefObject<ViewInstance | null>; children: ReactNode };

const Swing = ({ overflow, block, children }: SwingProps) => {
  const isInSight = useIsInSight(block);
  const offset = useSharedValue(0);
  useEffect(() => {
    if (!isInSight) return;
    // With an overflow of 40 the text first moves from 0 to -40, then for ever between -40 and 8,
    // two seconds each way. The repeat turns back to where it started, so the first move has to
    // come before it and not inside it.
    const toAndFro = withRepeat(withTiming(RIGHT_END, ONE_WAY), -1, true);
    offset.set(withSequence(withTiming(-overflow, ONE_WAY), toAndFro));
    // Setting a plain value also stops the endless animation, when the card leaves sight or the
    // overflow changes.
    return () => offset.set(0);
  }, [isInSight, overflow, offset]);
  const moved = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));
  return <Animated.View style={[styles.track, moved]}>{children}</Animated.View>;
};

/** A status that doesn't fit moves to and fro. One that fits costs no animation. */
export const StatusMarquee = ({ status }: { status: string }) => {
  const block = useRef<ViewInstance>(null);
  // The two layouts may arrive in either order. Kept in a ref, the first one causes no new render
  // and waits for the other.
  const widths = useRef({ block: 0, text: 0 });
  const [overflow, setOverflow] = useState<number>();

  const measured = (part: 'block' | 'text', width: number) => {
    // A covered screen may measure as nothing.
    if (!width) return;
    widths.current[part] = width;
    const { block: room, text } = widths.current;
    // A text of 140 in a room of 100 gives 40; one of 90 gives undefined and stays still.
    if (room && text) setOverflow(text < room ? undefined : text - room);
  };

  const text = (
    <CardText
      medium
      size={16}
      onLayout={({ nativeEvent }) => measured('text', nativeEvent.layout.width)}
      testID="bookingStatus"
    >
      {status}
    </CardText>
  );
  return (
    <View
      ref={block}
      onLayout={({ nativeEvent }) => measured('block', nativeEvent.layout.width)}
      style={styles.block}
    >
      {overflow === undefined ? (
        <View style={styles.track}>{text}</View>
      ) : (
        <Swing overflow={overflow} block={block}>
          {text}
        </Swing>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  block: { flex: 1, overflow: 'hidden' },
  // Wider than any status, which so keeps its own width.
  track: { flexDirection: 'row', width: 1000 },
});
