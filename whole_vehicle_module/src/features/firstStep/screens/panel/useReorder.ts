import { useHeldScroll } from '@common/platform/heldScroll';
import { getStore, useAppDispatch } from '@common/state/store';
import type { FirstStepLocation } from '@vehicle/core/firstStepTypes';
import { setHoverLocation } from '@vehicle/features/createBooking/state/firstStepSlice';
import { BUTTON_GROUP_HEIGHT } from '@vehicle/ui/layout';
import { useLayoutEffect, useRef } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import type Animated from 'react-native-reanimated';
import {
  clamp,
  useAnimatedRef,
  useAnimatedScrollHandler,
  useSharedValue,
} from 'react-native-reanimated';
import { getHoverIndex, getTargetSlot, holdInList, moveItem, SLOT } from './reorder';
import { moveStop } from './stopActions';

/** How long a dropped row takes to its new place. */
export const SETTLE_MS = 150;
const SCROLL_EVERY_MS = 500;

const readStops = () => getStore().getState().vehicle.firstStep.locationPickerList;
const readKeys = () => readStops().map(({ key }) => key);

/**
 * The list of drop-offs and the one that is dragged through it. `order` says where each row is
 * drawn. The store follows after the drop, and then finds every row in its place already.
 */
export const useReorder = (dropOffs: FirstStepLocation[]) => {
  const dispatch = useAppDispatch();
  const list = useAnimatedRef<Animated.ScrollView>();
  const order = useSharedValue(dropOffs.map(({ key }) => key));
  /** The dragged stop, until its new place is written. */
  const activeKey = useSharedValue('');
  const activeIndex = useSharedValue(-2);
  const hoverIndex = useSharedValue(-1);
  const isDragging = useSharedValue(0);
  const dragY = useSharedValue(0);
  /** The floating copy of the dragged row is drawn. */
  const isCopied = useSharedValue(0);
  /** The direction in which the list scrolls by itself, or 0. */
  const isAutoScroll = useSharedValue(0);
  const scrollYValue = useSharedValue(0);
  const listHeightValue = useSharedValue(0);
  const contentHeight = useSharedValue(0);
  const fingerY = useSharedValue(0);
  const grabbedAt = useSharedValue(0);

  useHeldScroll(list, isDragging);

  const getLastOffset = () => {
    'worklet';
    return Math.max(0, contentHeight.get() - listHeightValue.get() - BUTTON_GROUP_HEIGHT);
  };

  // --- On the interface thread ---

  /** Brings the row under the finger, and the others out of its way. */
  const follow = () => {
    'worklet';
    const held = holdInList(fingerY.get() + scrollYValue.get() - grabbedAt.get(), {
      activeIndex: activeIndex.get(),
      scrollY: scrollYValue.get(),
      listHeight: listHeightValue.get(),
    });
    const keys = order.get();
    dragY.set(held.dragY);
    hoverIndex.set(getHoverIndex(activeIndex.get(), held.dragY, keys.length));
    const from = keys.indexOf(activeKey.get());
    const to = getTargetSlot(hoverIndex.get());
    if (from >= 0 && from !== to) order.set(moveItem(keys, from, to));
    return held.direction;
  };

  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => {
    scrollYValue.set(contentOffset.y);
    if (isDragging.get()) follow();
  });

  // --- On the application's ---

  const scrollTimer = useRef<ReturnType<typeof setInterval>>(undefined);
  const autoScroll = (direction: number) => {
    clearInterval(scrollTimer.current);
    if (!direction) return;
    scrollTimer.current = setInterval(() => {
      const y = clamp(scrollYValue.get() + direction * SLOT, 0, getLastOffset());
      list.current?.scrollTo({ y, animated: true });
    }, SCROLL_EVERY_MS);
  };

  const onLift = (index: number) => {
    const stop = readStops()[index];
    if (stop) dispatch(setHoverLocation({ ...stop, index }));
  };

  const rest = () => {
    activeKey.set('');
    activeIndex.set(-2);
  };

  const onDrop = (key: string, to: number, isMoved: boolean) => {
    autoScroll(0);
    const finish = () => {
      dispatch(setHoverLocation(null));
      if (isMoved) dispatch(moveStop(key, to));
      order.set(readKeys());
      rest();
    };
    if (isMoved) setTimeout(finish, SETTLE_MS);
    else finish();
  };

  const keys = dropOffs.map(({ key }) => key).join();
  useLayoutEffect(() => {
    const present = readKeys();
    order.set(present);
    const dragged = getStore().getState().vehicle.firstStep.hoverLocation;
    if (!dragged || present.includes(dragged.key)) return;
    // The stop has been taken from under the finger.
    autoScroll(0);
    isDragging.set(0);
    isAutoScroll.set(0);
    rest();
    dispatch(setHoverLocation(null));
  }, [keys]);

  useLayoutEffect(() => () => clearInterval(scrollTimer.current), []);

  const onListLayout = ({ nativeEvent }: LayoutChangeEvent) =>
    listHeightValue.set(nativeEvent.layout.height - BUTTON_GROUP_HEIGHT);

  const lastHeight = useRef(0);
  /** A new row shows itself. */
  const onListDataChange = (_: number, height: number) => {
    if (lastHeight.current > 0 && height > lastHeight.current) {
      list.current?.scrollTo({ y: height, animated: true });
    }
    lastHeight.current = height;
    contentHeight.set(height);
  };

  return {
    list,
    onScroll,
    onListLayout,
    onListDataChange,
    drag: {
      order,
      activeKey,
      activeIndex,
      hoverIndex,
      isDragging,
      dragY,
      isCopied,
      isAutoScroll,
      scrollYValue,
      fingerY,
      grabbedAt,
      getLastOffset,
      follow,
      autoScroll,
      onLift,
      onDrop,
    },
  };
};

export type Drag = ReturnType<typeof useReorder>['drag'];
