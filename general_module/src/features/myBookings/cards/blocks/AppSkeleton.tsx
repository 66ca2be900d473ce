/*
 * Draws placeholder shapes in SVG with a band of light running across them. The children go into a
 * clip path, so only their outlines count, and a full-size base rectangle and the moving Highlight
 * are painted through them. Highlight is mounted only while useIsInSight reports the view in
 * sight. The shape helpers hang on the component itself and serve as its children, in view box
 * units.
 */
import { Colors } from '@common/ui/colors';
import { type ReactNode, useEffect, useId, useRef } from 'react';
import { View, type ViewInstance } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedProps,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import Svg, { ClipPath, Defs, G, LinearGradient, Rect, Stop } from 'react-native-svg';
import { useIsInSight } from '../useIsInSight';

const SWEEP = { duration: 800, easing: Easing.linear };

const AnimatedRect = Animated.createAnimatedComponent(Rect);

type Size = { width: number; height: number };

const Highlight = ({ width, height, fill }: Size & { fill: string }) => {
  // Runs from a full width on the left to a full width on the right, e.g. -320 to 320, so the jump
  // back to the start falls outside the view box.
  const x = useSharedValue(-width);
  useEffect(() => {
    x.set(withRepeat(withTiming(width, SWEEP), -1));
    // The repeat has no end (-1), so it must be cancelled when the highlight unmounts.
    return () => cancelAnimation(x);
  }, [width, x]);
  const swept = useAnimatedProps(() => ({ x: x.get() }));
  return <AnimatedRect width={width} height={height} fill={fill} animatedProps={swept} />;
};

type Props = {
  containerWidth: number;
  viewBoxWidth: number;
  viewBoxHeight: number;
  children: ReactNode;
};

const Skeleton = (props: Props) => {
  const { containerWidth, viewBoxWidth: width, viewBoxHeight: height, children } = props;
  const view = useRef<ViewInstance>(null);
  const isInSight = useIsInSight(view);
  // Only word characters stay, so that the id fits a url(#…) reference. The prefix keeps two
  // skeletons on one screen from using each other's clip path and gradient.
  const id = useId().replace(/\W/g, '');
  return (
    <View ref={view} aria-hidden collapsable={false} style={{ opacity: 0.05 }} testID="skeleton">
      <Svg
        width={containerWidth}
        height={(containerWidth * height) / width}
        viewBox={`0 0 ${width} ${height}`}
      >
        <Defs>
          <ClipPath id={`${id}shapes`}>{children}</ClipPath>
          <LinearGradient id={`${id}light`}>
            <Stop offset={0} stopColor={Colors.lightBlack} />
            <Stop offset={0.5} stopColor={Colors.white} />
            <Stop offset={1} stopColor={Colors.lightBlack} />
          </LinearGradient>
        </Defs>
        <G clipPath={`url(#${id}shapes)`}>
          <Rect width={width} height={height} fill={Colors.lightBlack} />
          {isInSight && <Highlight width={width} height={height} fill={`url(#${id}light)`} />}
        </G>
      </Svg>
    </View>
  );
};

type Shape = Size & { x: number; y: number };

/** Shapes that stand for what is to come, swept by a highlight. */
export const AppSkeleton = Object.assign(Skeleton, {
  Text: (shape: Shape) => <Rect {...shape} />,
  Avatar: (shape: Shape) => <Rect {...shape} rx={shape.width / 2} ry={shape.height / 2} />,
  Box: (shape: Shape) => <Rect {...shape} rx={10} ry={10} />,
});
