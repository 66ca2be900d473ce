import type { RefObject } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollViewInstance } from 'react-native';

/** Properties for a horizontal list that tells where it has come to rest. */
export const useScrollEnd = (
  _list: RefObject<ScrollViewInstance | null>,
  onEnd: (x: number) => void,
) => ({
  onMomentumScrollEnd: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    onEnd(nativeEvent.contentOffset.x),
});
