import { isIOS } from '@common/platform/os';
import { useAppSelector } from '@common/state/store';
import { SCREEN_HEIGHT } from '@common/ui/sizes';
import { useLinger } from '@common/utils/useLinger';
import {
  CONTAINER_WITH_THREE_ITEM_AND_SLIDE_ICON_HEIGHT,
  DIVIDER_HEIGHT,
  HEADER_HEIGHT,
  INPUT_ITEM_HEIGHT,
  MAP_Z_INDEX,
  VERTICAL_SLIDE_BUTTON_HEIGHT,
  VERTICAL_SLIDE_BUTTON_MARGIN_TOP,
} from '@vehicle/ui/layout';
import { useMapValues } from '@vehicle/ui/MapValueProvider';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  clamp,
  Extrapolation,
  interpolate,
  interpolateColor,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { NextButton } from '../next/NextButton';
import { FirstStepTallyBar } from '../strips/FirstStepTallyBar';
import { OnGoingBookingLabel } from '../strips/OnGoingBookingLabel';
import { ServiceNote } from '../strips/ServiceNote';
import { CurrentLocationButton } from './CurrentLocationButton';
import { LocationPickerCard } from './LocationPickerCard';
import { BELOW_PICKERS, getPanelStops, getRestingTop } from './panelStops';
import { VerticalSlideButton } from './VerticalSlideButton';

/** Fully expanded. */
const MIN_TOP = 0;
const SHADE = 'rgba(0, 0, 0, 0.8)';
/** Over everything else of the first step. */
const EXPANDED_Z_INDEX = 10;

const useStopCount = () =>
  useAppSelector(
    ({ vehicle: { firstStep } }) =>
      firstStep.locationPickerList.length + (firstStep.isReturnDiscount ? 1 : 0),
  );

/**
 * The panel's height: it follows the number of stops, and the customer slides it. `barsHeight` is
 * that of what stands below the card, and `ceiling` is where the pickers end.
 */
const usePanelTop = (
  stopCount: number,
  barsHeight: SharedValue<number>,
  ceiling: SharedValue<number>,
) => {
  const { top: topInset, bottom } = useSafeAreaInsets();
  const measuredHeight = useAppSelector(({ setting }) => setting.deviceHeight);
  const containerHeight = (isIOS ? SCREEN_HEIGHT : measuredHeight) - topInset - HEADER_HEIGHT;
  const stops = getPanelStops(containerHeight, bottom);
  const { threeInput, twoInput } = stops;
  const topValue = useSharedValue(twoInput);
  const slideStart = useSharedValue(0);

  const onTimingAnimated = (target: number, duration = 400) => {
    'worklet';
    topValue.set(withTiming(target, { duration }));
  };

  // On a low screen the bars can hide the only drop-off. The tab leads to it, as to further ones.
  const [isCramped, setIsCramped] = useState(false);
  useAnimatedReaction(
    () => {
      const room = twoInput + VERTICAL_SLIDE_BUTTON_MARGIN_TOP - ceiling.get();
      return barsHeight.get() - room > INPUT_ITEM_HEIGHT / 2;
    },
    (isNow, was) => {
      if (isNow !== Boolean(was)) scheduleOnRN(setIsCramped, isNow);
    },
  );
  const count = stopCount === 1 && isCramped ? 2 : stopCount;

  const before = useRef({ count: 0, stops });
  useEffect(() => {
    const target = getRestingTop(count, stops, { ...before.current, top: topValue.get() });
    if (target !== undefined) onTimingAnimated(target);
    before.current = { count, stops };
  }, [count, threeInput, twoInput]);

  // The bars push the panel up, but not its card under the pickers: then the stops scroll instead.
  const lift = useDerivedValue(() => {
    const resting = Math.max(topValue.get(), threeInput);
    const tab = interpolate(
      resting,
      [threeInput, twoInput],
      [VERTICAL_SLIDE_BUTTON_HEIGHT, 0],
      Extrapolation.CLAMP,
    );
    const cardTop = resting + VERTICAL_SLIDE_BUTTON_MARGIN_TOP + tab;
    return clamp(cardTop - ceiling.get(), 0, barsHeight.get());
  });

  const onStartSlide = () => {
    'worklet';
    // The bars hold a lower panel up as well: it has to follow the finger from where it is seen.
    slideStart.set(Math.max(topValue.get(), Math.min(lift.get(), threeInput)));
  };
  const onSlide = (translationY: number) => {
    'worklet';
    topValue.set(clamp(slideStart.get() + translationY, MIN_TOP, threeInput));
  };
  const onEndSlide = (translationY: number) => {
    'worklet';
    onTimingAnimated(translationY > 0 ? threeInput : MIN_TOP);
  };
  const onSwipe = () => onTimingAnimated(topValue.get() > MIN_TOP ? MIN_TOP : threeInput, 600);

  return {
    topValue,
    lift,
    stops,
    containerHeight,
    bottom,
    canSlide: count > 1,
    onStartSlide,
    onSlide,
    onEndSlide,
    onSwipe,
  };
};

type ShadeProps = { topValue: SharedValue<number>; threeInput: number; height: number };

/** Darkens what the expanded panel leaves free. */
const Shade = ({ topValue, threeInput, height }: ShadeProps) => {
  const shade = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(
      topValue.get(),
      [threeInput - 10, threeInput],
      [SHADE, 'transparent'],
    ),
  }));
  return <Animated.View style={[styles.shade, { height }, shade]} pointerEvents="none" />;
};

const Panel = () => {
  const {
    translateValue,
    tallyHeightValue,
    serviceNoteHeightValue,
    vehicleListHeightValue,
    editLabelHeightValue,
  } = useMapValues();
  const dropOffs = useAppSelector(({ vehicle }) => vehicle.firstStep.locationPickerList);
  const isReturnDiscount = useAppSelector(({ vehicle }) => vehicle.firstStep.isReturnDiscount);
  const stopCount = useStopCount();
  const ongoingBookingHeightValue = useSharedValue(0);
  // A value, not a function: animated styles follow only the values that they name themselves.
  const barsHeight = useDerivedValue(
    () => tallyHeightValue.get() + ongoingBookingHeightValue.get() + serviceNoteHeightValue.get(),
  );
  const ceiling = useDerivedValue(
    () => BELOW_PICKERS + vehicleListHeightValue.get() + editLabelHeightValue.get(),
  );
  const { topValue, lift, stops, containerHeight, bottom, ...slide } = usePanelTop(
    stopCount,
    barsHeight,
    ceiling,
  );
  const { oneInput, twoInput, threeInput } = stops;
  // A single stop leaves nothing to slide: neither tab nor shade, once they have faded.
  const hasSlide = useLinger(slide.canSlide || undefined);

  const place = useAnimatedStyle(() => {
    const rise = interpolate(
      topValue.get(),
      [threeInput - 10, threeInput],
      [EXPANDED_Z_INDEX, MAP_Z_INDEX.PICKER],
      Extrapolation.CLAMP,
    );
    return { top: clamp(topValue.get() - lift.get(), 0, oneInput), zIndex: Math.round(rise) };
  });
  const aside = useAnimatedStyle(() => {
    const distance = CONTAINER_WITH_THREE_ITEM_AND_SLIDE_ICON_HEIGHT + bottom + barsHeight.get();
    return { transform: [{ translateY: (translateValue.get() / 100) * distance }] };
  });

  const positions = [0, threeInput, twoInput, oneInput];
  const locating = useAnimatedStyle(() => {
    const top = interpolate(topValue.get(), positions, [20, 20, -20, -20]);
    // It gives way to the time button: there is no map left to move then.
    const room = Math.max(topValue.get(), threeInput) - lift.get() + top - ceiling.get();
    const shown =
      interpolate(topValue.get(), positions, [0, 1, 1, 1]) *
      interpolate(room, [-8, -6], [0, 1], Extrapolation.CLAMP);
    return { top, opacity: shown, transform: [{ scale: shown }] };
  });

  return (
    <Animated.View
      style={[styles.panel, { paddingBottom: bottom }, place]}
      pointerEvents="box-none"
      testID="location_panel"
    >
      {hasSlide && <Shade topValue={topValue} threeInput={threeInput} height={containerHeight} />}
      <Animated.View style={[styles.column, aside]} pointerEvents="box-none">
        {hasSlide && (
          <VerticalSlideButton
            onPress={slide.onSwipe}
            onStartSlide={slide.onStartSlide}
            onSlide={slide.onSlide}
            onEndSlide={slide.onEndSlide}
            topValue={topValue}
            stops={stops}
            canInteractive={slide.canSlide}
          />
        )}
        <CurrentLocationButton containerAnimatedStyle={[styles.locating, locating]} />
        <LocationPickerCard data={dropOffs} isReturnDiscountChecked={isReturnDiscount} />
        <ServiceNote />
        <FirstStepTallyBar />
        <View style={styles.gap} />
        <NextButton />
      </Animated.View>
      <OnGoingBookingLabel heightValue={ongoingBookingHeightValue} />
    </Animated.View>
  );
};

/** The stops and all that is under them. None where the pickup can't be served. */
export const LocationPicker = () => {
  const isUnserved = useAppSelector(({ vehicle }) => vehicle.firstStep.isShowPickupOSA);
  return isUnserved ? null : <Panel />;
};

const styles = StyleSheet.create({
  panel: { position: 'absolute', left: 0, right: 0, bottom: 0, paddingHorizontal: 10 },
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  column: { flex: 1, paddingTop: VERTICAL_SLIDE_BUTTON_MARGIN_TOP },
  locating: { position: 'absolute', left: 10, zIndex: 10 },
  gap: { height: DIVIDER_HEIGHT },
});
