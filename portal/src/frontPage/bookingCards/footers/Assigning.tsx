/*
 * Draws a placeholder in the frame of a footer: grey shapes for the lines, the name and two
 * buttons, swept by a lighter band. One shared value moves the band in all the shapes, so they
 * stay in step, and it runs only while the screen is shown.
 */
import { useIsScreenShown } from '@common/navigation/useIsScreenShown';
import { SCREEN_WIDTH } from '@common/ui/sizes';
import { useEffect } from 'react';
import { type DimensionValue, StyleSheet, View } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { BUTTON_SIZE, Frame, Row } from './parts';

const BAND = 28;

type ShapeProps = { x: SharedValue<number>; width: DimensionValue; height?: number };

/**
 * A negative margin puts the band just left of the shape, where it is clipped, so nothing of it
 * shows at x = 0.
 */
const Shape = ({ x, width, height = 10 }: ShapeProps) => {
  const swept = useAnimatedStyle(() => ({ transform: [{ translateX: x.get() }] }));
  return (
    <View style={[styles.shape, { width, height, borderRadius: height / 2 }]}>
      <Animated.View style={[styles.band, swept]} />
    </View>
  );
};

/** The outline of the driver who is still being sought. */
export const Assigning = () => {
  const x = useSharedValue(0);
  // The front page stays below every other screen.
  const isShown = useIsScreenShown();
  useEffect(() => {
    if (!isShown) return;
    // Without a reverse, each run of 1.4 seconds starts again from 0. The distance is the same for
    // all the shapes, so the band leaves a narrow one sooner than a wide one.
    x.set(withRepeat(withTiming(SCREEN_WIDTH / 2, { duration: 1400 }), -1));
    // A plain value cancels the endless animation, which would otherwise run on while another
    // screen is in front.
    return () => x.set(0);
  }, [isShown, x]);

  const button = <Shape x={x} width={BUTTON_SIZE} height={BUTTON_SIZE} />;
  return (
    <Frame
      buttons={
        <>
          {button}
          {button}
        </>
      }
      testID="footer_assigning"
    >
      <View style={styles.lines}>
        <Shape x={x} width="85%" />
        <Shape x={x} width="55%" />
        <Row>
          <Shape x={x} width={20} height={20} />
          <Shape x={x} width="50%" />
        </Row>
      </View>
    </Frame>
  );
};

const styles = StyleSheet.create({
  lines: { gap: 8 },
  shape: { overflow: 'hidden', backgroundColor: 'rgba(225,225,225,0.35)' },
  band: {
    width: BAND,
    height: '100%',
    marginLeft: -BAND,
    backgroundColor: 'rgba(255,255,255,0.3)',
  },
});
