import { useState } from 'react';
import { usePanGesture } from 'react-native-gesture-handler';
import {
  type SharedValue,
  useAnimatedReaction,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** How far the footer is open, in points, and what opens and closes it. */
export const useSheet = (maxHeight: number) => {
  const position = useSharedValue(0);
  const dragStart = useSharedValue(0);
  const touchedDownAt = useSharedValue(0);
  const wasDragged = useSharedValue(false);

  const drag = usePanGesture({
    testID: 'footer_drag',
    activeOffsetY: [-10, 10],
    // The library counts its translation from the moment of activation, some points later.
    onBegin: ({ absoluteY }) => {
      'worklet';
      touchedDownAt.set(absoluteY);
      wasDragged.set(false);
    },
    onActivate: () => {
      'worklet';
      dragStart.set(position.get());
      wasDragged.set(true);
    },
    onUpdate: ({ absoluteY }) => {
      'worklet';
      const dy = absoluteY - touchedDownAt.get();
      position.set(Math.min(Math.max(dragStart.get() - dy, 0), maxHeight));
    },
    onDeactivate: ({ absoluteY }) => {
      'worklet';
      position.set(absoluteY > touchedDownAt.get() ? 0 : maxHeight);
    },
  });

  const toggle = () =>
    position.set(withTiming(position.get() > 0 ? 0 : maxHeight, { duration: 500 }));
  // A browser ends a drag of the mouse with a click.
  const onTap = () => {
    if (wasDragged.get()) wasDragged.set(false);
    else toggle();
  };

  return { position, drag, onTap };
};

/** For screen readers, which must not find what is clipped away. */
export const useIsOpen = (position: SharedValue<number>) => {
  const [isOpen, setOpen] = useState(false);
  useAnimatedReaction(
    () => position.get() > 0,
    (now, before) => {
      if (now !== (before ?? false)) scheduleOnRN(setOpen, now);
    },
  );
  return isOpen;
};
