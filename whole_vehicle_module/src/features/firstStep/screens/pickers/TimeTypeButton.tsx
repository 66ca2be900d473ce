/*
 * Draws the row that shows the chosen time and opens or closes the time options. It keeps no open
 * state of its own: the parent passes that down and gets the presses, while the icon and the
 * label's slide follow from it. The label stays mounted when hidden, so it can slide both ways.
 */
import { Image } from '@common/ui/Image';
import { Touchable } from '@common/ui/Touchable';
import type { TimeTypeSelection, VehicleType } from '@vehicle/core/firstStepTypes';
import { Images } from '@vehicle/ui/images';
import { TIME_TYPE_LAYOUT } from '@vehicle/ui/layout';
import { useEffect } from 'react';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { TimeTypeIcon, TimeTypeLabel, timeTypeRow } from './TimeTypeLabel';
import { describeSelection } from './timeTypeOptions';

type TimeTypeButtonProps = {
  onPress: () => void;
  isShowOption: boolean;
  showQuickChoices: boolean;
  vehicleSelected: VehicleType | null;
  timeType: TimeTypeSelection | null;
};

const ButtonIcon = ({
  isShowOption,
  showQuickChoices,
  timeType,
}: Pick<TimeTypeButtonProps, 'isShowOption' | 'showQuickChoices' | 'timeType'>) => {
  // Comes first, so the back icon wins over a chosen time: a press now leads back to the types.
  if (showQuickChoices) return <Image source={Images.timeTypeBackIcon} style={PICTURE} />;
  if (!timeType?.displayType) {
    const picture = isShowOption ? Images.timeTypeSelected : Images.timeTypeUnselected;
    return <Image source={picture} style={PICTURE} />;
  }
  return (
    <TimeTypeIcon
      type={timeType.displayType}
      isQuickChoice={Boolean(timeType.quickChoice)}
      isSelected
    />
  );
};

const DISTANCE = 8;

/** Says when the vehicle comes. While the options are open, only its icon stays, to close them. */
export const TimeTypeButton = ({
  onPress,
  vehicleSelected,
  timeType,
  ...view
}: TimeTypeButtonProps) => {
  const { isShowOption } = view;
  // Starts at the closed position, so the label is there at once and doesn't slide in on mount.
  const offset = useSharedValue(DISTANCE);
  useEffect(() => {
    offset.set(
      withTiming(isShowOption ? 0 : DISTANCE, { duration: 200, easing: Easing.inOut(Easing.quad) }),
    );
  }, [isShowOption]);
  // One value drives both: at 4 of 8 the label is half faded and 4 from the icon, at 0 it is
  // invisible.
  const slide = useAnimatedStyle(() => ({
    opacity: offset.get() / DISTANCE,
    transform: [{ translateX: offset.get() }],
  }));

  return (
    <Touchable
      onPress={onPress}
      accessibilityState={{ expanded: isShowOption }}
      style={timeTypeRow}
      testID="select_time"
    >
      <ButtonIcon {...view} timeType={timeType} />
      <Animated.View style={slide}>
        <TimeTypeLabel
          {...describeSelection(timeType, vehicleSelected)}
          detailTestID="tv_pickup_time"
        />
      </Animated.View>
    </Touchable>
  );
};

const PICTURE = { width: TIME_TYPE_LAYOUT.ICON_SIZE, height: TIME_TYPE_LAYOUT.ICON_SIZE };
