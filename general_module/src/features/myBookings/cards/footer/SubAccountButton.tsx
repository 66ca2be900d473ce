/*
 * Draws the button that unfolds the tag box, and changes its looks as the box opens. The parent
 * owns and animates `boxHeight`; the colours, lower corners, padding and turning chevron are all
 * computed from that one height, so they keep step with the box without timings of their own. A
 * tap merely calls `onPress`, and `isOpen` serves accessibility alone. Beside a batch button the
 * label stands above the value, otherwise both share one line.
 */
import { Colors } from '@common/ui/colors';
import { FONTS } from '@common/ui/fonts';
import { responsiveFontSize } from '@common/ui/sizes';
import { myBookingsTranslate as t } from '@general/translate';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, {
  interpolate,
  interpolateColor,
  useAnimatedProps,
  useAnimatedStyle,
} from 'react-native-reanimated';
import type { BookingCardRecord } from '../../types';
import { AnimatedChevronDownIcon, AnimatedTagUserIcon } from './animatedIcons';
import { type BoxHeight, CLOSED_TO_OPEN, EARLY } from './boxHeight';

/**
 * Background when closed, then when open, in the order of `CLOSED_TO_OPEN`. `inks` has its white
 * at the other end, so that the text isn't white on the opened, white band.
 */
const BAND = [Colors.socialApple02, Colors.white];

type Props = {
  /**
   * Without a tag only the label and the chevron are drawn.
   */
  tag: BookingCardRecord['sub_account_tag'];
  bgColor?: string;
  boxHeight: BoxHeight;
  /** It shares its row with the batch button. */
  isHalf: boolean;
  isOpen: boolean;
  onPress: () => void;
};

export const SubAccountButton = ({ tag, bgColor, boxHeight, isHalf, isOpen, onPress }: Props) => {
  // Serves as the open colour of the texts and as the fill of both icons, so they end up alike.
  const color = bgColor ?? Colors.lightBlack;
  const inks = [Colors.white, color];
  const band = useAnimatedStyle(() => {
    // The lower corners lose their rounding as the box appears beneath them: 6 when closed, 3 at a
    // height of 100, 0 at 200.
    const radius = interpolate(boxHeight.get(), CLOSED_TO_OPEN, [6, 0]);
    // `EARLY` is 0, 40 and 200, so the padding grows from 4 to 8 within the first fifth and then
    // rests: 6 at a height of 20, 8 from 40 on. The wide layout needs none, as its one line sits
    // within the minimum height.
    const spacing = isHalf ? interpolate(boxHeight.get(), EARLY, [4, 8, 8]) : 0;
    return {
      backgroundColor: interpolateColor(boxHeight.get(), CLOSED_TO_OPEN, BAND),
      borderBottomLeftRadius: radius,
      borderBottomRightRadius: radius,
      paddingTop: spacing,
      paddingBottom: spacing,
    };
  });
  // Shared by the label and the tag's name, which so change colour together.
  const ink = useAnimatedStyle(() => ({
    color: interpolateColor(boxHeight.get(), CLOSED_TO_OPEN, inks),
  }));
  // The icons can't use `ink`, since their colour moves by opacity: `color` is laid over white and
  // is half opaque at a height of 100.
  const fill = useAnimatedProps(() => ({
    fillOpacity: interpolate(boxHeight.get(), CLOSED_TO_OPEN, [0, 1]),
  }));
  // A quarter of the way, at a height of 50, the chevron has turned by 45 degrees; fully open, it
  // stands upside down and points up.
  const turn = useAnimatedStyle(() => ({
    transform: [{ rotate: `${interpolate(boxHeight.get(), CLOSED_TO_OPEN, [0, 180])}deg` }],
  }));

  return (
    <Pressable
      accessibilityRole="button"
      aria-expanded={isOpen}
      onPress={onPress}
      style={styles.button}
      testID="subAccountSection"
    >
      <Animated.View style={[styles.band, !isHalf && styles.wide, band]}>
        <Animated.Text numberOfLines={1} style={[isHalf ? styles.small : styles.title, ink]}>
          {t('subAccountTag')}
        </Animated.Text>
        <View style={[styles.value, !isHalf && styles.wideValue]}>
          {tag && !isHalf && (
            <View>
              <AnimatedTagUserIcon width={13} height={16} fill={color} animatedProps={fill} />
            </View>
          )}
          {tag && (
            <Animated.Text numberOfLines={1} style={[styles.name, ink]}>
              {tag.sub_account_name}
            </Animated.Text>
          )}
          <Animated.View style={turn}>
            <AnimatedChevronDownIcon fill={color} animatedProps={fill} />
          </Animated.View>
        </View>
      </Animated.View>
    </Pressable>
  );
};

const styles = StyleSheet.create({
  button: { flex: 1 },
  band: {
    flexGrow: 1,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderTopLeftRadius: 6,
    borderTopRightRadius: 6,
  },
  wide: { flexDirection: 'row', gap: 10 },
  title: { fontFamily: FONTS.REGULAR, fontSize: responsiveFontSize(16) },
  small: { fontFamily: FONTS.REGULAR, fontSize: responsiveFontSize(12) },
  value: { flexDirection: 'row', alignItems: 'center', gap: 5, maxWidth: '100%' },
  wideValue: { flex: 1, justifyContent: 'flex-end' },
  name: { flexShrink: 1, fontFamily: FONTS.MEDIUM, fontSize: responsiveFontSize(16) },
});
