import { StyleSheet, View } from 'react-native';
import { AnimatedFloatingCircle } from './AnimatedFloatingCircle';
import { CircularProgressBar } from './CircularProgressBar';
import { Colors } from './colors';
import { SCREEN_WIDTH } from './sizes';
import { NormalText } from './Text';

const CIRCLES = [0, 1, 2, 3];
const PULSE = 4000;

type LocatingBandProps = {
  title: string;
  description: string;
  background: string;
  activeColor: string;
  /** Milliseconds until the disc is full. Read once. */
  duration: number;
};

/** The head of a booking's detail while it waits for a driver, by road and by sea. */
export const LocatingBand = ({
  title,
  description,
  background,
  activeColor,
  duration,
}: LocatingBandProps) => (
  <View
    pointerEvents="none"
    style={[styles.block, { backgroundColor: background }]}
    testID="locating_driver"
  >
    {/* In a layer of their own the circles stay below the disc, however high they climb. */}
    <View style={styles.area}>
      {CIRCLES.map((index) => (
        <AnimatedFloatingCircle
          key={index}
          initialZIndex={index}
          delayTime={(index * PULSE) / CIRCLES.length}
          startColor="#ffffff00"
          endColor={background}
          widthBase={32}
          viewCount={CIRCLES.length}
          widthIncreaseBase={48}
          animationTime={PULSE}
        />
      ))}
    </View>
    <View style={styles.area}>
      <CircularProgressBar
        activeColor={activeColor}
        passiveColor={background}
        radius={18}
        duration={duration}
      />
    </View>
    <View accessible accessibilityLiveRegion="polite" style={styles.texts}>
      <NormalText size={18} medium color={Colors.white}>
        {`${title}...`}
      </NormalText>
      <NormalText size={15} italic color={Colors.white}>
        {description}
      </NormalText>
    </View>
  </View>
);

const styles = StyleSheet.create({
  block: { minHeight: 120, justifyContent: 'center', overflow: 'hidden' },
  area: {
    ...StyleSheet.absoluteFill,
    left: -SCREEN_WIDTH / 1.5,
    alignItems: 'center',
    justifyContent: 'center',
    zIndex: 0,
  },
  texts: { gap: 4, marginLeft: 120, marginRight: 20, paddingVertical: 8, zIndex: 1 },
});
