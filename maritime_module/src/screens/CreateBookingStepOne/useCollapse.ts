import { dropClickAfterDrag } from '@common/platform/dragClick';
import { useEffect } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { usePanGesture } from 'react-native-gesture-handler';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** What stays of the schedules when they are collapsed: their title bar. */
export const EXTRA_PADDING_SCHEDULE_VIEW = 30;
const THRESHOLD = 50;
const WHOLE_WAY = 400;
const SNAP_BACK = 200;

type Area = { height: number; fullHeight: number; isCollapsed: boolean };

/** `moved` counts downwards from where the finger began. */
export const heightWhileDragged = (moved: number, { height, fullHeight, isCollapsed }: Area) => {
  'worklet';
  const way = isCollapsed ? -moved : moved;
  if (way <= 0 || way > fullHeight) return height;
  return isCollapsed ? way + EXTRA_PADDING_SCHEDULE_VIEW : fullHeight - way;
};

/** Where the area goes when the finger lets go. Nothing: it stays as it is. */
export const settling = (moved: number, { height, fullHeight, isCollapsed }: Area) => {
  'worklet';
  const share = Math.min(height / fullHeight, 1);
  if (moved > THRESHOLD) return { collapses: true, duration: WHOLE_WAY * share };
  if (moved < -THRESHOLD) return { collapses: false, duration: WHOLE_WAY * (1 - share) };
  if (moved === 0 || Math.abs(moved) === THRESHOLD) return;
  if (moved > 0) return { collapses: false, duration: SNAP_BACK };
  return isCollapsed ? { collapses: true, duration: SNAP_BACK } : undefined;
};

/** A drag folds the schedules away, to see more of the map. New sailings open them again. */
export const useCollapse = (areSailingsBusy: boolean, canDrag: boolean) => {
  const fullHeight = useSharedValue(0);
  const height = useSharedValue<number | null>(null);
  const isCollapsed = useSharedValue(false);
  const touchedDownAt = useSharedValue(0);

  useEffect(() => {
    if (!areSailingsBusy) return;
    height.set(null);
    isCollapsed.set(false);
  }, [areSailingsBusy, height, isCollapsed]);

  const area = () => {
    'worklet';
    const full = fullHeight.get();
    return { height: height.get() ?? full, fullHeight: full, isCollapsed: isCollapsed.get() };
  };

  const drag = usePanGesture({
    enabled: canDrag,
    activeOffsetY: [-10, 10],
    failOffsetX: [-10, 10],
    // The library counts its translation from the moment of activation, some points later.
    onBegin: ({ absoluteY }) => {
      'worklet';
      touchedDownAt.set(absoluteY);
    },
    onUpdate: ({ absoluteY }) => {
      'worklet';
      if (fullHeight.get()) height.set(heightWhileDragged(absoluteY - touchedDownAt.get(), area()));
    },
    onDeactivate: ({ absoluteY }) => {
      'worklet';
      scheduleOnRN(dropClickAfterDrag);
      const end = fullHeight.get() && settling(absoluteY - touchedDownAt.get(), area());
      if (!end) return;
      const goal = end.collapses ? EXTRA_PADDING_SCHEDULE_VIEW : fullHeight.get();
      isCollapsed.set(end.collapses);
      height.set(area().height);
      height.set(withTiming(goal, { duration: end.duration }));
    },
  });

  const areaStyle = useAnimatedStyle(() => ({ height: height.get() ?? 'auto' }));

  /** For the content, which keeps its size while the area around it shrinks. */
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (layout.height > 0) fullHeight.set(layout.height);
  };

  return { drag, areaStyle, measure };
};
