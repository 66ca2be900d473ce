/*
 * Draws one entry of the open options, a time type or a quick choice, and plays its entrance. A
 * press hands the same option back to the list, which decides what follows. The icon grows and
 * shrinks while the label slides out beside it, each from its own shared value.
 */
import { FTL_TIME_TYPE } from '@common/booking/enums';
import { Touchable } from '@common/ui/Touchable';
import type { ServiceSetting, VehicleType } from '@vehicle/core/firstStepTypes';
import { useEffect } from 'react';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { TimeTypeIcon, TimeTypeLabel, timeTypeRow } from './TimeTypeLabel';
import { describeOption, type TimeTypeOption } from './timeTypeOptions';

type TimeTypeItemProps = TimeTypeOption & {
  onPress: (option: TimeTypeOption) => void;
  vehicleSelected: VehicleType | null;
  serviceSettings: ServiceSetting | null;
  index: number;
};

const DISTANCE = 10;
const MOVE = { duration: 200, easing: Easing.inOut(Easing.quad) };

export const TimeTypeItem = ({
  onPress,
  type,
  quickChoice,
  vehicleSelected,
  serviceSettings,
  index,
}: TimeTypeItemProps) => {
  const option = { type, quickChoice };
  const settings = vehicleSelected?.settings;
  // Only these two types can carry the mark. The result may be undefined, which Boolean turns into
  // false below.
  const isBeta =
    (type === FTL_TIME_TYPE.FULL_DAY && settings?.full_day_is_beta) ||
    (type === FTL_TIME_TYPE.LONG_HAUL && settings?.long_haul_is_beta);

  const scale = useSharedValue(1);
  const offset = useSharedValue(0);
  // Runs once for each mount. The icon takes 400 ms, up to 1.1 and back, and the label is in place
  // after 200.
  useEffect(() => {
    scale.set(withSequence(withTiming(1.1, MOVE), withTiming(1, MOVE)));
    offset.set(withTiming(DISTANCE, MOVE));
  }, []);
  const grow = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  // The label starts invisible against the icon; at 5 of 10 it is half visible and halfway out.
  const slide = useAnimatedStyle(() => ({
    opacity: offset.get() / DISTANCE,
    transform: [{ translateX: offset.get() }],
  }));

  return (
    <Touchable
      onPress={() => onPress(option)}
      style={timeTypeRow}
      testID={`sub_time_type_button_${index}`}
    >
      <Animated.View style={grow}>
        <TimeTypeIcon
          type={type}
          isQuickChoice={Boolean(quickChoice)}
          isSelected={false}
          isBeta={Boolean(isBeta)}
        />
      </Animated.View>
      <Animated.View style={slide}>
        <TimeTypeLabel {...describeOption(option, vehicleSelected, serviceSettings)} />
      </Animated.View>
    </Touchable>
  );
};
