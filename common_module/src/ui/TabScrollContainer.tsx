import type { ComponentProps, Ref } from 'react';
import Animated from 'react-native-reanimated';
import type { ScrollHandle } from './useScrollSync';

type Props = Omit<ComponentProps<typeof Animated.ScrollView>, 'ref'> & { ref?: Ref<ScrollHandle> };

/** Scrolls one tab. Its `onScroll` may run on the display's thread. */
export const TabScrollContainer = ({ ref, ...settings }: Props) => (
  <Animated.ScrollView showsVerticalScrollIndicator={false} ref={ref as never} {...settings} />
);
