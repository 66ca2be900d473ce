/*
 * Shows a text with a moving green band below it while the sailings are being fetched. One shared
 * value holds the band's place: the effect animates it, and the animated style turns it into a
 * shift to the side. The clip around both hides whatever part of the band lies outside the bar.
 */
import { Text } from '@common/ui/Text';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { card } from '../card';

// A green band, twice as long as the bar and soft at both ends, slides through it: one pass fills
// the bar, the next wipes it. Its places are parts of its own length.
const BAND = { before: -100, filling: -25, past: 50 };

type SchedulePlaceholderProps = {
  isLoading?: boolean;
  /** Seconds for a pass. */
  timing?: number;
};

export const SchedulePlaceholder = ({ isLoading, timing = 1 }: SchedulePlaceholderProps) => {
  const place = useSharedValue(BAND.before);
  // A change of isLoading or timing starts again from the empty bar. While loading, the two passes
  // repeat without end, so the cleanup has to cancel them; otherwise a single pass fills the bar
  // and stops there. The step of no duration puts the band back at the start of each round, a jump
  // nobody sees because both places lie outside the bar.
  useEffect(() => {
    const passTo = (goal: number) => withTiming(goal, { duration: 1000 * timing });
    place.set(BAND.before);
    place.set(
      isLoading
        ? withRepeat(
            withSequence(
              withTiming(BAND.before, { duration: 0 }),
              passTo(BAND.filling),
              passTo(BAND.past),
            ),
            -1,
          )
        : passTo(BAND.filling),
    );
    return () => cancelAnimation(place);
  }, [place, isLoading, timing]);
  // The percentage counts from the band's own width, two bars. At -100 the band ends where the bar
  // begins; at -25 it reaches from half a bar before to half a bar after, so its solid middle
  // covers the bar exactly; at 50 it begins where the bar ends.
  const slide = useAnimatedStyle(() => ({ transform: [{ translateX: `${place.get()}%` }] }));

  return (
    <View style={card.below} accessibilityRole="progressbar">
      <View style={styles.clip}>
        <Text italic size={14} color={MaritimeColors.warmGreyTwo} style={styles.text}>
          {translate('gettingSchedules')}
        </Text>
        <Animated.View style={[styles.band, slide]}>
          <Svg width="100%" height="100%">
            <Defs>
              <LinearGradient id="scheduleBand" x1="0" y1="0" x2="1" y2="0">
                <Stop offset="0" stopColor={MaritimeColors.white} />
                <Stop offset="0.25" stopColor={MaritimeColors.grass} />
                <Stop offset="0.75" stopColor={MaritimeColors.grass} />
                <Stop offset="1" stopColor={MaritimeColors.white} />
              </LinearGradient>
            </Defs>
            <Rect width="100%" height="100%" fill="url(#scheduleBand)" />
          </Svg>
        </Animated.View>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  clip: { overflow: 'hidden', borderRadius: card.plain.borderRadius },
  text: { padding: 14, textAlign: 'center' },
  band: { width: '200%', height: 6 },
});
