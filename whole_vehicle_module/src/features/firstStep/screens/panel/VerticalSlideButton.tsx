/*
 * Draws the round arrow tab with which the customer slides the panel or, by a press, toggles it.
 * The tab holds no position of its own: the pan gesture reports to the panel's callbacks, the
 * panel changes `topValue`, and the tab's height, opacity and arrow follow that value. A slide
 * runs in the order start, updates, end, and the panel relies on it, since it measures the updates
 * from the start.
 */
import { Colors } from '@common/ui/colors';
import { translate } from '@vehicle/translate';
import { Images } from '@vehicle/ui/images';
import { VERTICAL_SLIDE_BUTTON_HEIGHT, VERTICAL_SLIDE_BUTTON_WIDTH } from '@vehicle/ui/layout';
import { IconButton } from '@vehicle/ui/PlainButtons';
import { Image, StyleSheet, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';
import type { PanelStops } from './panelStops';

type VerticalSlideButtonProps = {
  /**
   * Unlike the slide callbacks, it is called on the JavaScript thread and needn't be a worklet.
   */
  onPress?: () => void;
  /** Called on the interface thread, as the other two, with the points since the slide began. */
  onSlide: (translationY: number) => void;
  onStartSlide: () => void;
  onEndSlide: (translationY: number) => void;
  /** Where the panel's upper edge is, and where it can rest. */
  topValue: SharedValue<number>;
  stops: PanelStops;
  /**
   * False turns off both the gesture and all touches, so the tab can't be used while it is still
   * fading out.
   */
  canInteractive: boolean;
};

/** The tab on the panel's upper edge. */
export const VerticalSlideButton = ({
  onPress = () => {},
  onSlide,
  onStartSlide,
  onEndSlide,
  topValue,
  stops: { oneInput, twoInput, threeInput },
  canInteractive,
}: VerticalSlideButtonProps) => {
  const slide = usePanGesture({
    enabled: canInteractive,
    // Runs before the first update of a slide, so the panel has stored its starting top by the
    // time a translation arrives.
    onActivate: () => {
      'worklet';
      onStartSlide();
    },
    onUpdate: ({ translationY }) => {
      'worklet';
      onSlide(translationY);
    },
    // Ends a slide that had become active. A plain tap never gets that far and is left to
    // `onPress`.
    onDeactivate: ({ translationY }) => {
      'worklet';
      onEndSlide(translationY);
    },
  });
  // The tab is whole up to `threeInput` and gone from `twoInput` on. With these at 200 and 260, a
  // top of 230 gives half the height and half the opacity. Shrinking the height as well lets the
  // card below move up into the room.
  const height = useAnimatedStyle(() => {
    const positions = [0, threeInput, twoInput, oneInput];
    const shown = interpolate(topValue.get(), positions, [1, 1, 0, 0]);
    return { height: shown * VERTICAL_SLIDE_BUTTON_HEIGHT, opacity: shown };
  });
  const rotation = useAnimatedStyle(() => {
    // The arrow turns in the second quarter of the way. With `threeInput` at 200 it stays at 0
    // degrees up to a top of 50, reaches 90 at 75, and stays at 180 from 100 on.
    const points = [0, threeInput / 4, threeInput / 2, threeInput];
    const degrees = interpolate(topValue.get(), points, [0, 0, 180, 180], Extrapolation.CLAMP);
    return { transform: [{ rotate: `${degrees}deg` }] };
  });
  // The background image stands still; the rotation is applied to the circle and its arrow alone.
  const tab = (
    <View>
      <Image source={Images.bellBackgroundIcon} style={styles.tab} />
      <Animated.View style={[styles.circle, rotation]}>
        <Image source={Images.arrowWhiteDown} style={styles.arrow} />
      </Animated.View>
    </View>
  );
  return (
    <Animated.View style={[styles.place, height]} pointerEvents={canInteractive ? 'auto' : 'none'}>
      <GestureDetector gesture={slide}>
        <View>
          <IconButton
            icon={tab}
            onPress={onPress}
            hitSlop={10}
            activeOpacity={1}
            accessibilityLabel={translate('showMore')}
            testID="img_expand_collapse_location"
          />
        </View>
      </GestureDetector>
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  place: {
    alignSelf: 'flex-end',
    marginRight: 2,
    zIndex: 1,
  },
  tab: { width: VERTICAL_SLIDE_BUTTON_WIDTH, height: VERTICAL_SLIDE_BUTTON_HEIGHT },
  circle: {
    position: 'absolute',
    top: 7,
    alignSelf: 'center',
    width: 22,
    height: 22,
    borderRadius: 11,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.grassTwo,
  },
  arrow: { width: 10, height: 12 },
});
