/*
 * Makes one drop-off draggable by a long press. The gesture runs on the UI thread and writes to
 * the shared values in drag, and every row watches the common order to slide into its new slot.
 * The dragged row stays out of that until it is dropped; then it settles from where the finger
 * left it, and onDrop is told the result on the JS thread.
 */
import { Colors } from '@common/ui/colors';
import type { FirstStepLocation } from '@vehicle/core/firstStepTypes';
import { LOCATION_TYPE } from '@vehicle/core/locationKeys';
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { usePanGesture } from 'react-native-gesture-handler';
import Animated, {
  Easing,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { LocationPickerInput } from './LocationPickerInput';
import { getTargetSlot, SLOT } from './reorder';
import { type Drag, SETTLE_MS } from './useReorder';

const HOLD_MS = 200;
const LIFTED = 1.05;
/**
 * This easing runs slightly past the slot and comes back. It is used only when the row really
 * changed its place.
 */
const SETTLE = { duration: SETTLE_MS, easing: Easing.out(Easing.back(1)) };

type DropOffRowProps = {
  data: FirstStepLocation;
  index: number;
  totalLocation: number;
  isHasRoundTripLocation: boolean;
  drag: Drag;
};

const Row = ({ data, index, totalLocation, isHasRoundTripLocation, drag }: DropOffRowProps) => {
  const { key } = data;
  const { order, activeKey, activeIndex, hoverIndex, isDragging, dragY, isCopied } = drag;
  const { isAutoScroll, scrollYValue, fingerY, grabbedAt, getLastOffset, follow } = drag;
  const { autoScroll, onLift, onDrop } = drag;
  // The index counts only for the first render. Later moves come from the reaction below or from
  // the drop.
  const top = useSharedValue(index * SLOT);
  const lift = useSharedValue(1);

  useAnimatedReaction(
    () => order.get().indexOf(key),
    (slot, previous) => {
      // A row missing from the order has no slot to go to, and the dragged one gets its place when
      // it is dropped.
      if (slot < 0 || slot === previous || activeKey.get() === key) return;
      // Neighbours glide aside during a drag; outside of one, a new order is taken over without
      // animation.
      top.set(isDragging.get() ? withTiming(slot * SLOT) : slot * SLOT);
    },
  );

  const hold = usePanGesture({
    enabled: totalLocation > 1,
    activateAfterLongPress: HOLD_MS,
    onActivate: ({ absoluteY }) => {
      'worklet';
      // One row at a time: a second finger on another row finds the key taken. The drop handler
      // below does not clear it, so the end of the gesture alone does not free the list.
      if (activeKey.get()) return;
      const slot = order.get().indexOf(key);
      activeKey.set(key);
      activeIndex.set(slot);
      hoverIndex.set(slot);
      dragY.set(0);
      fingerY.set(absoluteY);
      // Kept as a position in the scrolled content: a finger at 400 with the list scrolled by 120
      // gives 520.
      grabbedAt.set(absoluteY + scrollYValue.get());
      isDragging.set(1);
      lift.set(withTiming(LIFTED, { duration: 100 }));
      scheduleOnRN(onLift, slot);
    },
    onUpdate: ({ absoluteY }) => {
      'worklet';
      if (activeKey.get() !== key || !isDragging.get()) return;
      fingerY.set(absoluteY);
      const direction = follow();
      // Scrolling ends at the edges: upwards at 0, downwards one point before the last offset, so
      // a fraction cannot keep it running. With direction 0 the answer has no effect.
      const canScroll =
        direction < 0 ? scrollYValue.get() > 0 : scrollYValue.get() < getLastOffset() - 1;
      const scrolling = canScroll ? direction : 0;
      // The finger moves many times a second, so the JS thread is called only when the scrolling
      // starts, stops or turns.
      if (scrolling === isAutoScroll.get()) return;
      isAutoScroll.set(scrolling);
      scheduleOnRN(autoScroll, scrolling);
    },
    onDeactivate: () => {
      'worklet';
      if (activeKey.get() !== key || !isDragging.get()) return;
      // Read before hoverIndex is reset to -1 further down, as the target would be lost otherwise.
      const slot = getTargetSlot(hoverIndex.get());
      const isMoved = slot !== activeIndex.get();
      const settle = isMoved ? SETTLE : undefined;
      // The row's own top stood still during the drag. It first jumps to where the finger left it,
      // so the next line animates from there and not from the old slot.
      top.set(activeIndex.get() * SLOT + dragY.get());
      top.set(withTiming(slot * SLOT, settle));
      lift.set(withTiming(1, settle));
      isDragging.set(0);
      isAutoScroll.set(0);
      hoverIndex.set(-1);
      scheduleOnRN(onDrop, key, slot, isMoved);
    },
  });

  const place = useAnimatedStyle(() => {
    // Lift returns to exactly 1 only when the settling ends, so the row stays above its neighbours
    // until it has landed.
    const isLifted = lift.get() !== 1;
    return {
      transform: [{ translateY: top.get() }, { scale: lift.get() }],
      zIndex: isLifted ? 2 : 1,
      backgroundColor: isLifted ? Colors.white : 'transparent',
      // The copy above the list follows the finger in its place.
      opacity: isLifted && isDragging.get() && isCopied.get() ? 0 : 1,
    };
  });

  return (
    <Animated.View style={[styles.row, place]}>
      <LocationPickerInput
        type={LOCATION_TYPE.DROP_OFF}
        data={data}
        index={index}
        totalLocation={totalLocation}
        isHasRoundTripLocation={isHasRoundTripLocation}
        gesture={hold}
      />
    </Animated.View>
  );
};

/** Drawn again only when its own stop changes: another's change makes a new list of all. */
export const DropOffRow = memo(Row);

const styles = StyleSheet.create({ row: { position: 'absolute', left: 0, right: 0 } });
