/*
 * Draws two icons whose colour can fade in over white under the caller's control. `Shape` does the
 * work for both: given `animatedProps`, it lays a coloured copy of the path over a white one and
 * moves the upper one's opacity; without them it draws a single path in the plain colour.
 */
import { Colors } from '@common/ui/colors';
import type { ComponentProps } from 'react';
import Animated from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';

/**
 * Made once for the module: created during a render, it would be a new component type each time,
 * and React would mount the path anew.
 */
const AnimatedPath = Animated.createAnimatedComponent(Path);

type Fill = {
  fill: string;
  /** Carries the `fillOpacity` of this colour, which lies over white. */
  animatedProps?: ComponentProps<typeof AnimatedPath>['animatedProps'];
};

/** A browser's drawings take no moving colour, but a moving opacity. */
const Shape = ({ d, fill, animatedProps }: Fill & { d: string }) => (
  <>
    <Path d={d} fillRule="evenodd" fill={animatedProps ? Colors.white : fill} />
    {animatedProps && (
      <AnimatedPath d={d} fillRule="evenodd" fill={fill} animatedProps={animatedProps} />
    )}
  </>
);

const CHEVRON =
  'M5.3 7.3a1 1 0 0 1 1.4 0L10 10.6l3.3-3.3a1 1 0 0 1 1.4 1.4l-4 4a1 1 0 0 1-1.4 0l-4-4a1 1 0 0 1 0-1.4z';

export const AnimatedChevronDownIcon = (fill: Fill) => (
  <Svg width={20} height={20} viewBox="0 0 20 20">
    <Shape d={CHEVRON} {...fill} />
  </Svg>
);

const TAG_USER =
  'M33 2a20 20 0 1 0 0 40 20 20 0 0 0 0-40zM0 84c0-21 13-35 33-35 4 0 7 .4 10 1.2L31 63v21z' +
  'M39 65l14-14a6 6 0 0 1 4-2h14a6 6 0 0 1 6 6v14a6 6 0 0 1-2 4L56 92a5 5 0 0 1-7 0L39 82z' +
  'M65 56a5 5 0 1 0 0 10 5 5 0 0 0 0-10z';

type Size = { width: number; height: number };

/**
 * The size goes to the `Svg` and the rest to the path. The drawing keeps its proportions: at 13 by
 * 16 it is scaled to a sixth, 13 wide and about 15.7 high.
 */
export const AnimatedTagUserIcon = ({ width, height, ...fill }: Fill & Size) => (
  <Svg width={width} height={height} viewBox="0 0 78 94" fill="none">
    <Shape d={TAG_USER} {...fill} />
  </Svg>
);
