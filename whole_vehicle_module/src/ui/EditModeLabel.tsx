import { useAppDispatch, useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { SCREEN_WIDTH } from '@common/ui/sizes';
import { NormalText } from '@common/ui/Text';
import { selectIsEditing } from '@vehicle/core/appSlice';
import { DISABLED_TYPE, setDisabledEditType } from '@vehicle/core/editLock';
import { translate } from '@vehicle/translate';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { EDIT_LABEL_HEIGHT, MAP_Z_INDEX } from './layout';
import { useMapValues } from './MapValueProvider';

const REFUSAL_MS = 2000;

const nameOf = (type: string) => {
  if (type === DISABLED_TYPE.SERVICE) return translate('textServiceType');
  if (type === DISABLED_TYPE.VEHICLE) return translate('textVehicleType');
  return type;
};

type EditModeLabelProps = {
  /** Grows with the banner, to push what stands below it. */
  editLabelHeightValue?: SharedValue<number>;
};

/** Two strips side by side: the banner's own, and the red one that slides in for a refusal. */
const Banner = ({ editLabelHeightValue }: EditModeLabelProps) => {
  const refused = useAppSelector(({ vehicle }) => vehicle.firstStep.disabledEditType);
  const isRefusing = refused !== DISABLED_TYPE.NONE;

  // The red strip keeps its text while it slides away.
  const [lastRefused, setLastRefused] = useState(refused);
  if (isRefusing && refused !== lastRefused) setLastRefused(refused);

  const offset = useSharedValue(0);
  useEffect(() => {
    offset.set(withTiming(isRefusing ? -SCREEN_WIDTH : 0));
  }, [isRefusing]);

  const height = useAnimatedStyle(() => ({
    height: editLabelHeightValue ? editLabelHeightValue.get() : EDIT_LABEL_HEIGHT,
  }));
  const slide = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));

  return (
    <Animated.View style={[styles.banner, height]} pointerEvents="none">
      <Animated.View style={[styles.strips, slide]}>
        <View style={[styles.strip, styles.editing]} aria-hidden={isRefusing}>
          <NormalText size={12} {...ONE_LINE}>
            {translate('youAreEditingMode')}
          </NormalText>
        </View>
        <View
          style={[styles.strip, styles.refusing]}
          aria-hidden={!isRefusing}
          accessibilityLiveRegion="polite"
        >
          <NormalText size={12} color={Colors.white} {...ONE_LINE}>
            {translate('textCannotEdited', { value: nameOf(lastRefused) })}
          </NormalText>
        </View>
      </Animated.View>
    </Animated.View>
  );
};

/** Says that a booking is being edited and, for a moment, what of it cannot be changed. */
export const EditModeLabel = ({ editLabelHeightValue }: EditModeLabelProps) => {
  const dispatch = useAppDispatch();
  const isEditing = useAppSelector(selectIsEditing);
  const refused = useAppSelector(({ vehicle }) => vehicle.firstStep.disabledEditType);

  // Not cleared when the banner leaves: the next screen's banner must not start in red.
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => {
    clearTimeout(timer.current);
    if (refused === DISABLED_TYPE.NONE) return;
    timer.current = setTimeout(() => {
      dispatch(setDisabledEditType(DISABLED_TYPE.NONE));
    }, REFUSAL_MS);
  }, [refused]);

  useEffect(() => {
    editLabelHeightValue?.set(withTiming(isEditing ? EDIT_LABEL_HEIGHT : 0, { duration: 1000 }));
  }, [isEditing, editLabelHeightValue]);

  return isEditing ? <Banner editLabelHeightValue={editLabelHeightValue} /> : null;
};

export const EditModeLabelForFirstStep = () => {
  const { editLabelHeightValue } = useMapValues();
  return <EditModeLabel editLabelHeightValue={editLabelHeightValue} />;
};

/** The banner's height is fixed, and others stand on it. */
const ONE_LINE = {
  numberOfLines: 1,
  // What is cut is the middle of a name, never what is said of it.
  ellipsizeMode: 'middle',
  adjustsFontSizeToFit: true,
  minimumFontScale: 0.7,
  maxFontSizeMultiplier: 1.4,
} as const;

const styles = StyleSheet.create({
  banner: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: SCREEN_WIDTH,
    zIndex: MAP_Z_INDEX.SERVICE_TYPE,
    overflow: 'hidden',
  },
  strips: { flex: 1, flexDirection: 'row', width: 2 * SCREEN_WIDTH },
  strip: {
    width: SCREEN_WIDTH,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 10,
  },
  editing: { backgroundColor: Colors.sunflowerYellowTwo },
  refusing: { backgroundColor: Colors.red },
});
