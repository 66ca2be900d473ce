import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

type StripProps = {
  /** The panel stands on it, too. */
  heightValue: SharedValue<number>;
  /** With it, the strip also fades in. */
  fullHeight?: number;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** The growing box of a strip. Drawn only with it: the first step starts without any. */
export const Strip = ({ heightValue, fullHeight, style, children }: StripProps) => {
  const growth = useAnimatedStyle(() => ({
    height: heightValue.get(),
    opacity: fullHeight ? heightValue.get() / fullHeight : 1,
  }));
  return <Animated.View style={[style, growth]}>{children}</Animated.View>;
};
