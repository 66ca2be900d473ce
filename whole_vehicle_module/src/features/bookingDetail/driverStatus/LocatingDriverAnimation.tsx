import { useAppSelector } from '@common/state/store';
import { AnimatedFloatingCircle } from '@common/ui/AnimatedFloatingCircle';
import { CircularProgressBar } from '@common/ui/CircularProgressBar';
import { Colors } from '@common/ui/colors';
import { SCREEN_WIDTH } from '@common/ui/sizes';
import { NormalText } from '@common/ui/Text';
import { useFromBooking } from '@vehicle/booking/hooks/fields';
import {
  useActiveColorByBookingTimeType,
  useBgColorByBookingTimeType,
} from '@vehicle/booking/hooks/timeTypeColors';
import { translate } from '@vehicle/translate';
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { selectCustomerTimeoutAt } from '../selectors';
import { getLocatingTexts } from './rules';

const CIRCLES = [0, 1, 2, 3];
const PULSE = 4000;

const TextBlock = () => {
  const [title, description] = useFromBooking(getLocatingTexts, shallowEqual);
  return (
    <View accessible accessibilityLiveRegion="polite" style={styles.texts}>
      <NormalText size={18} medium color={Colors.white}>
        {`${translate(title)}...`}
      </NormalText>
      <NormalText size={15} italic color={Colors.white}>
        {translate(description)}
      </NormalText>
    </View>
  );
};

const Search = ({ timeoutAt }: { timeoutAt: number }) => {
  const background = useBgColorByBookingTimeType();
  const active = useActiveColorByBookingTimeType();
  const [duration] = useState(() => Math.round(timeoutAt * 1000 - Date.now()));
  return (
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
          activeColor={active}
          passiveColor={background}
          radius={18}
          duration={duration}
        />
      </View>
      <TextBlock />
    </View>
  );
};

export const LocatingDriverAnimation = memo(function LocatingDriverAnimation() {
  const timeoutAt = useAppSelector(selectCustomerTimeoutAt);
  return timeoutAt ? <Search timeoutAt={timeoutAt} /> : null;
});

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
