/*
 * Lays the location panel over the lower part of the first step and lets it slide between resting
 * places. `usePanelTop` owns `topValue`, the panel's upper edge in points from the top of the
 * content area, so a smaller value means a taller panel. The store's stop count moves that edge
 * through an effect, and the slide tab moves it through the callbacks returned here. The panel's
 * place, its layer, the shade and the locating button are all animated styles that derive from
 * this one value, so nothing re-renders while the customer slides.
 */
import { isIOS } from '@common/platform/os';
import { useAppSelector } from '@common/state/store';
import { SCREEN_HEIGHT } from '@common/ui/sizes';
import { useLinger } from '@common/utils/useLinger';
import {
  CONTAINER_WITH_THREE_ITEM_AND_SLIDE_ICON_HEIGHT,
  DIVIDER_HEIGHT,
  HEADER_HEIGHT,
  MAP_Z_INDEX,
  VERTICAL_SLIDE_BUTTON_MARGIN_TOP,
} from '@vehicle/ui/layout';
import { useMapValues } from '@vehicle/ui/MapValueProvider';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  clamp,
  Extrapolation,
  interpolate,
  interpolateColor,
  type SharedValue,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { NextButton } from '../next/NextButton';
import { FirstStepTallyBar } from '../strips/FirstStepTallyBar';
import { OnGoingBookingLabel } from '../strips/OnGoingBookingLabel';
import { ServiceNote } from '../strips/ServiceNote';
import { CurrentLocationButton } from './CurrentLocationButton';
import { LocationPickerCard } from './LocationPickerCard';
import { getPanelStops, getRestingTop } from './panelStops';
import { VerticalSlideButton } from './VerticalSlideButton';

/** Fully expanded. */
const MIN_TOP = 0;
const SHADE = 'rgba(0, 0, 0, 0.8)';
/** Over everything else of the first step. */
const EXPANDED_Z_INDEX = 10;

/**
 * The return leg counts as a stop: one drop-off with a return gives 2, which is enough to make the
 * panel slide.
 */
const useStopCount = () =>
  useAppSelector(
    ({ vehicle: { firstStep } }) =>
      firstStep.locationPickerList.length + (firstStep.isReturnDiscount ? 1 : 0),
  );

/** The panel's height: it follows the number of stops, and the customer slides it. */
const usePanelTop = (stopCount: number) => {
  const { top: topInset, bottom } = useSafeAreaInsets();
  const measuredHeight = useAppSelector(({ setting }) => setting.deviceHeight);
  // Must describe the same area that the panel is laid out in, as the resting places are measured
  // from its top.
  const containerHeight = (isIOS ? SCREEN_HEIGHT : measuredHeight) - topInset - HEADER_HEIGHT;
  const stops = getPanelStops(containerHeight, bottom);
  const { threeInput, twoInput } = stops;
  // The initial value counts on the first render alone. Later changes of the screen or the stops
  // reach the panel through the effect below.
  const topValue = useSharedValue(twoInput);
  const slideStart = useSharedValue(0);

  const onTimingAnimated = (target: number, duration = 400) => {
    'worklet';
    topValue.set(withTiming(target, { duration }));
  };

  // What the effect saw last time. The count starts at 0 and the top at `twoInput`, which is a
  // resting place, so a panel that mounts with three stops still moves to `threeInput`.
  const before = useRef({ count: 0, stops });
  // `stops` is a new object on each render, so the effect depends on its numbers. `oneInput` is a
  // fixed distance from `twoInput` and changes with it.
  useEffect(() => {
    // The old stops are needed here, because the panel's top is compared with where it could rest
    // before. With the panel expanded at 0, going from 2 stops to 3 gives undefined and it stays
    // expanded.
    const target = getRestingTop(stopCount, stops, { ...before.current, top: topValue.get() });
    if (target !== undefined) onTimingAnimated(target);
    before.current = { count: stopCount, stops };
  }, [stopCount, threeInput, twoInput]);

  const onStartSlide = () => {
    'worklet';
    // The translation counts from the start of the slide, so it has to be added to the top of that
    // moment. Adding it to the current top would count the same distance again on each update.
    slideStart.set(topValue.get());
  };
  const onSlide = (translationY: number) => {
    'worklet';
    // With `threeInput` at 300 and a start from there, a translation of -120 gives 180, while 50
    // stays at 300.
    topValue.set(clamp(slideStart.get() + translationY, MIN_TOP, threeInput));
  };
  const onEndSlide = (translationY: number) => {
    'worklet';
    // The direction alone decides, not the distance: 5 points down collapse the panel, and a
    // translation of 0 or less expands it.
    onTimingAnimated(translationY > 0 ? threeInput : MIN_TOP);
  };
  // A press on the tab toggles the panel. A top that is still on its way counts as not expanded,
  // so the press expands it.
  const onSwipe = () => onTimingAnimated(topValue.get() > MIN_TOP ? MIN_TOP : threeInput, 600);

  return {
    topValue,
    stops,
    containerHeight,
    bottom,
    canSlide: stopCount > 1,
    onStartSlide,
    onSlide,
    onEndSlide,
    onSwipe,
  };
};

type ShadeProps = { topValue: SharedValue<number>; threeInput: number; height: number };

/** Darkens what the expanded panel leaves free. */
const Shade = ({ topValue, threeInput, height }: ShadeProps) => {
  // The colour changes over the last 10 points before `threeInput`. With `threeInput` at 300, the
  // shade is full up to 290 and gone from 300 on.
  const shade = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(
      topValue.get(),
      [threeInput - 10, threeInput],
      [SHADE, 'transparent'],
    ),
  }));
  // Anchored to the bottom with the full content height, it reaches above the panel's own edge. It
  // takes no touches, so it can't block what it covers.
  return <Animated.View style={[styles.shade, { height }, shade]} pointerEvents="none" />;
};

const Panel = () => {
  const { translateValue, tallyHeightValue, serviceNoteHeightValue } = useMapValues();
  const dropOffs = useAppSelector(({ vehicle }) => vehicle.firstStep.locationPickerList);
  const isReturnDiscount = useAppSelector(({ vehicle }) => vehicle.firstStep.isReturnDiscount);
  const stopCount = useStopCount();
  const ongoingBookingHeightValue = useSharedValue(0);
  // A value, not a function: animated styles follow only the values that they name themselves.
  const barsHeight = useDerivedValue(
    () => tallyHeightValue.get() + ongoingBookingHeightValue.get() + serviceNoteHeightValue.get(),
  );
  const { topValue, stops, containerHeight, bottom, ...slide } = usePanelTop(stopCount);
  const { oneInput, twoInput, threeInput } = stops;
  // A single stop leaves nothing to slide: neither tab nor shade, once they have faded.
  const hasSlide = useLinger(slide.canSlide || undefined);

  // The layer falls from the expanded one to the picker's over the last 10 points before
  // `threeInput`. Without the clamp it would keep changing on the way to `twoInput`.
  const place = useAnimatedStyle(() => {
    const rise = interpolate(
      topValue.get(),
      [threeInput - 10, threeInput],
      [EXPANDED_Z_INDEX, MAP_Z_INDEX.PICKER],
      Extrapolation.CLAMP,
    );
    // The bars need room too, so they lift the edge: a top of 300 with 48 points of bars gives
    // 252. The rounding is there because the interpolation passes through fractions and a layer is
    // a whole number.
    return { top: clamp(topValue.get() - barsHeight.get(), 0, oneInput), zIndex: Math.round(rise) };
  });
  // `translateValue` is a percentage of the way down: 50 moves the column by half the distance,
  // 100 by the whole of it, bars and bottom inset included.
  const aside = useAnimatedStyle(() => {
    const distance = CONTAINER_WITH_THREE_ITEM_AND_SLIDE_ICON_HEIGHT + bottom + barsHeight.get();
    return { transform: [{ translateY: (translateValue.get() / 100) * distance }] };
  });

  // Must rise from left to right for the interpolation. `getPanelStops` keeps at least 20 points
  // between 0, `threeInput` and `twoInput`, even on a low screen.
  const positions = [0, threeInput, twoInput, oneInput];
  // The button shrinks and fades as the panel expands: with `threeInput` at 300, a top of 150
  // shows it at half size. Between `threeInput` and `twoInput` it moves from 20 points below the
  // column's top to 20 above.
  const locating = useAnimatedStyle(() => {
    const top = interpolate(topValue.get(), positions, [20, 20, -20, -20]);
    const shown = interpolate(topValue.get(), positions, [0, 1, 1, 1]);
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
  // Unmounting the panel drops its shared values, so a place that the customer chose by sliding is
  // lost when the panel comes back.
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
