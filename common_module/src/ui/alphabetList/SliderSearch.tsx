/*
 * Turns touches on a column of letters into throttled calls of `scrollToItem`. For "th" the
 * letters are separate buttons in a scrolling column; otherwise one view follows the finger, works
 * out the letter from its height, and also serves screen readers as an adjustable control. All
 * these ways end in `select`, which drops repeats, remembers the position and hands the letter to
 * the throttled function kept in `request`.
 */
import { hapticTick } from '@common/platform/haptics';
import { throttle } from '@common/utils/throttle';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  AccessibilityInfo,
  type GestureResponderEvent,
  Pressable,
  ScrollView,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { Colors } from '../colors';
import { Text } from '../Text';

type SliderSearchProps = {
  keys: readonly string[];
  scrollToItem: (letter: string) => void;
  language?: string;
};

const LETTER_HEIGHT = 14;
const COLUMN_PADDING = 2;
const JUMP_INTERVAL = 400;
const NONE = -1;

const Letter = ({ children }: { children: string }) => (
  // The cells have a fixed height, by which the finger is followed.
  <Text bold size={10} useRF={false} color={Colors.blackTwo} maxFontSizeMultiplier={1.2}>
    {children}
  </Text>
);

/** The letters along the edge of the list. A finger on them leads to their sections. */
export const SliderSearch = ({ keys, scrollToItem, language = 'en' }: SliderSearchProps) => {
  // A ref, so that touch events arriving before the next draw already compare with the newest
  // position. `reached` repeats it as state for the value told to screen readers.
  const selected = useRef(NONE);
  const request = useRef<(letter: string) => void>(undefined);
  // Calls the `scrollToItem` of the latest draw, so a new function from the parent does not
  // rebuild the throttle.
  const jump = useEffectEvent(scrollToItem);
  const [reached, setReached] = useState(0);
  const [room, setRoom] = useState(0);
  // On a short screen the letters move closer, or the last ones would be out of reach.
  const fitting = (room - 2 * COLUMN_PADDING) / keys.length;
  // With 26 keys and a room of 300, `fitting` is (300 - 4) / 26, about 11.4, and the cells shrink
  // to that; a room of 500 gives about 19.1 and they stay at 14. Before the first layout `room` is
  // 0 and `fitting` negative, so the full height is used.
  const cellHeight = fitting > 0 ? Math.min(LETTER_HEIGHT, fitting) : LETTER_HEIGHT;

  // The joined keys are the dependency, so an equal list in a new array keeps the running
  // throttle. When the letters do change, a jump still waiting for an old letter is cancelled.
  useEffect(() => {
    const throttled = throttle((letter: string) => jump(letter), JUMP_INTERVAL);
    request.current = throttled;
    return () => throttled.cancel();
  }, [keys.join('\n')]);

  const select = (position: number) => {
    // A finger moving within one cell sends many events, but only the first leads to a jump.
    if (position === selected.current) return;
    selected.current = position;
    setReached(position);
    request.current?.(keys[position] ?? '');
  };

  // This return has to stay below the hooks, which must run in the same order on every draw.
  if (keys.length === 0) return null;

  if (language.toLowerCase() === 'th') {
    return (
      <View style={[styles.place, styles.tall]}>
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.scrolled}>
          {keys.map((letter, position) => (
            <Pressable
              key={letter}
              accessibilityRole="button"
              onPress={() => select(position)}
              style={styles.tapped}
            >
              <Letter>{letter}</Letter>
            </Pressable>
          ))}
        </ScrollView>
      </View>
    );
  }

  const follow = (event: GestureResponderEvent, isStart: boolean) => {
    // With cells of 14, a touch at 30 gives floor(30 / 14) = 2, the third letter. The cells take
    // no pointer events, so the height is measured from the column and not from a single cell. A
    // finger above or below the column gives an index without a key, and is ignored.
    const position = Math.floor(event.nativeEvent.locationY / cellHeight);
    if (!keys[position]) return;
    // Has to come before `select`, which overwrites the position compared here. A new touch ticks
    // even on the letter already selected.
    if (isStart || position !== selected.current) hapticTick();
    select(position);
  };

  // A screen reader's user steps from letter to letter.
  const step = (by: 1 | -1) => {
    // From `NONE` an increment reaches the first letter, while a decrement gives -2, finds no key
    // and changes nothing.
    let position = selected.current + by;
    // Empty keys are skipped in the direction of the step. Past either end the key is undefined,
    // which stops the loop.
    while (keys[position] === '') position += by;
    const letter = keys[position];
    if (!letter) return;
    select(position);
    AccessibilityInfo.announceForAccessibility(letter);
  };

  return (
    <View
      style={styles.place}
      pointerEvents="box-none"
      onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)}
    >
      <View
        accessible
        accessibilityRole="adjustable"
        accessibilityLabel="A–Z"
        aria-valuenow={reached}
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        onAccessibilityAction={({ nativeEvent }) =>
          step(nativeEvent.actionName === 'increment' ? 1 : -1)
        }
        onStartShouldSetResponder={() => true}
        onResponderTerminationRequest={() => false}
        onResponderGrant={(event) => follow(event, true)}
        onResponderMove={(event) => follow(event, false)}
        style={[styles.column, styles.followed]}
        testID="alphabet_index"
      >
        {keys.map((letter) => (
          <View key={letter} pointerEvents="none" style={[styles.cell, { height: cellHeight }]}>
            <Letter>{letter}</Letter>
          </View>
        ))}
      </View>
    </View>
  );
};

const look: ViewStyle = {
  width: 30,
  backgroundColor: Colors.whiteTen,
  borderTopLeftRadius: 16,
  borderBottomLeftRadius: 16,
};

const styles = StyleSheet.create({
  place: { position: 'absolute', top: 0, bottom: 0, right: 0, justifyContent: 'center' },
  column: { ...look, paddingVertical: COLUMN_PADDING },
  // In a browser the page would scroll with the finger and take it away from the column.
  followed: { touchAction: 'none', userSelect: 'none' } as ViewStyle,
  cell: { alignItems: 'center', justifyContent: 'center' },
  tall: { ...look, overflow: 'hidden' },
  scrolled: { paddingVertical: 5 },
  tapped: { paddingVertical: 2, minHeight: 24, justifyContent: 'center', alignItems: 'center' },
});
