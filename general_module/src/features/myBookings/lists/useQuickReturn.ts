/*
 * Turns a list's scrolling into an offset between 0, strip in full view, and
 * HEADER_EXPANDED_HEIGHT, strip hidden.
 */
import { isIOS } from '@common/platform/os';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { useAnimatedScrollHandler, useSharedValue, withTiming } from 'react-native-reanimated';
import { HEADER_EXPANDED_HEIGHT } from './sizes';

/** How far one tab's list has pushed the search strip up. It follows on the display's thread. */
export const useQuickReturn = () => {
  const offset = useSharedValue(0);
  const lastY = useSharedValue(0);
  const handleScroll = useAnimatedScrollHandler({
    onBeginDrag: ({ contentOffset }) => {
      lastY.set(contentOffset.y);
    },
    onScroll: ({ contentOffset: { y } }) => {
      // Above the top of the list, in a bounce, the strip is shown in full.
      if (y < 0) return offset.set(0);
      // Adds the distance since the last event and clamps it. From offset 50, a scroll from 100 to
      // 130 gives 80, cut to 67; going back to 110 gives 47.
      offset.set(Math.min(Math.max(offset.get() + y - lastY.get(), 0), HEADER_EXPANDED_HEIGHT));
      lastY.set(y);
    },
  });
  const reveal = () => offset.set(withTiming(0, { duration: 200 }));
  const onMomentumScrollEnd = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    if (isIOS && nativeEvent.contentOffset.y === 0) reveal();
  };
  return { offset, reveal, handleScroll, onMomentumScrollEnd };
};
