import type { RefObject } from 'react';
import type { SharedValue } from 'react-native-reanimated';

type List = { getScrollableNode: () => unknown };

/** On the phones an active gesture stops the list under it by itself. */
export const useHeldScroll = (_list: RefObject<List | null>, _isHeld: SharedValue<number>) => {};
