/*
 * Draws arrows, chevrons and a few plain shapes from the shared pen: `Canvas` for the root, `Line`
 * for open strokes and `ROUND` for the ends of raw paths. Path coordinates are plotted on the
 * `grid` given to the canvas, while width and height set another size where one is wanted. Caller
 * props are spread last and win over both. Some icons are recoloured by `color`, others by `fill`,
 * and some have a fixed colour, so check the signature before swapping one for another.
 */
import { Colors } from '@common/ui/colors';
import { Circle, Path, Rect } from 'react-native-svg';
import type { Drawing } from '../types';
import { Canvas, Line, ROUND } from './pen';

export const ChevronRight: Drawing = ({ color = Colors.warmGrey, ...canvas }) => (
  <Canvas grid={[20, 20]} {...canvas}>
    <Line d="M7.5 4.5 13 10l-5.5 5.5" color={color} />
  </Canvas>
);

export const ChevronLeft: Drawing = (canvas) => (
  <Canvas grid={[20, 20]} {...canvas}>
    <Line d="M13 3.5 6.5 10 13 16.5" color={Colors.warmGrey} width={2.2} />
  </Canvas>
);

/**
 * The grid is 12 high but the height is 20, which gives the flat chevron a square box like its
 * neighbours'.
 */
export const ChevronDown: Drawing = ({ fill = Colors.warmGrey, ...canvas }) => (
  <Canvas grid={[20, 12]} height={20} {...canvas}>
    <Line d="M4.5 3.3 10 8.7l5.5-5.4" color={fill} />
  </Canvas>
);

/**
 * The size is the grid reduced by nearly the same factor both ways: 8 of 10 is 0.8 and 13 of 16
 * about 0.81.
 */
export const ArrowRightIcon: Drawing = ({ color = Colors.grass, ...canvas }) => (
  <Canvas grid={[10, 16]} width={8} height={13} {...canvas}>
    <Line d="M2 2l6 6-6 6" color={color} width={2.2} />
  </Canvas>
);

export const RightIcon2: Drawing = ({ fill = Colors.grassFive, ...canvas }) => (
  <Canvas grid={[8, 14]} {...canvas}>
    <Line d="M1.2 1.2 6.8 7l-5.6 5.8" color={fill} width={2} />
  </Canvas>
);

/**
 * The shaft stops at 4.5, half a unit short of the tip at 4, where the stroke of the head covers
 * its end.
 */
export const BackIcon: Drawing = (canvas) => (
  <Canvas grid={[24, 24]} {...canvas}>
    <Line d="M20 12H4.5M11 5l-7 7 7 7" color={Colors.lightBlack} width={2.2} />
  </Canvas>
);

/**
 * The stroke has the colour of the fill and serves to round the corners. It adds 0.7 on each side,
 * so the flat edge at y 1 reaches up to 0.3.
 */
export const IndentDownIcon: Drawing = ({ color = Colors.grass, ...canvas }) => (
  <Canvas grid={[14, 7]} {...canvas}>
    <Path d="M1.2 1h11.6L7 6z" fill={color} stroke={color} strokeWidth={1.4} {...ROUND} />
  </Canvas>
);

export const IndentUpIcon: Drawing = ({ color = Colors.grass, ...canvas }) => (
  <Canvas grid={[14, 7]} {...canvas}>
    <Path d="M1.2 6h11.6L7 1z" fill={color} stroke={color} strokeWidth={1.4} {...ROUND} />
  </Canvas>
);

/** Its base stays open, so that it grows out of the box below it. */
export const CaretUpSolidIcon: Drawing = ({
  fill = Colors.white,
  stroke = fill,
  strokeWidth = 24,
  ...canvas
}) => (
  <Canvas grid={[24, 13]} viewBox="0 0 480 260" {...canvas}>
    <Path d="M20 260 240 24l220 236z" fill={fill} />
    <Path
      d="M20 260 240 24l220 236"
      fill="none"
      stroke={stroke}
      strokeWidth={strokeWidth}
      {...ROUND}
    />
  </Canvas>
);

/**
 * The disc comes first, or it would cover the arrow.
 */
export const GreenArrowDownIcon: Drawing = (canvas) => (
  <Canvas grid={[20, 20]} {...canvas}>
    <Circle cx={10} cy={10} r={9} fill={Colors.lightGreenTwo} />
    <Line d="M6 8.3l4 4 4-4" color={Colors.grassThree} />
  </Canvas>
);

export const EnterLocation: Drawing = ({ color = Colors.warmGrey, ...canvas }) => (
  <Canvas grid={[24, 24]} width={20} height={20} {...canvas}>
    <Line
      d="M11 3H6a2 2 0 0 0-2 2v14a2 2 0 0 0 2 2h5M10 12h10.5M16 7l5 5-5 5"
      color={color}
      width={2.2}
    />
  </Canvas>
);

/**
 * The large arc runs from 7.5 down and round to 16.5 and leaves the top open, where the bar at x
 * 12 stands.
 */
export const ExitAppIcon: Drawing = (canvas) => (
  <Canvas grid={[24, 24]} {...canvas}>
    <Line d="M7.5 5.5a8.5 8.5 0 1 0 9 0M12 2.5v9" color={Colors.blackTwo} width={2.2} />
  </Canvas>
);

export const Download: Drawing = ({ fill = Colors.grassThree, ...canvas }) => (
  <Canvas grid={[20, 20]} {...canvas}>
    <Line d="M10 2.5v10M5.5 8.5 10 13l4.5-4.5M2.5 17.5h15" color={fill} width={2.2} />
  </Canvas>
);

/** The tab on the upper edge of a sheet; the sheet's arrow stands on it. */
export const PullTagIcon: Drawing = ({ fill = Colors.lightBlue, ...canvas }) => (
  <Canvas grid={[64, 18]} {...canvas}>
    <Path
      d="M0 18c6 0 8-3 10-8l1.5-4C13 2 15 0 19 0h26c4 0 6 2 7.5 6l1.5 4c2 5 4 8 10 8z"
      fill={fill}
    />
  </Canvas>
);

/**
 * Two separate curves in one path; the second `M` lifts the pen.
 */
export const TwoLineCurve: Drawing = (canvas) => (
  <Canvas grid={[24, 24]} {...canvas}>
    <Line d="M3 14C3 8 8 3.5 14 3.5h7M9 20.5c0-4 2-7 6-7h6" color={Colors.grassThree} />
  </Canvas>
);

/**
 * Fills its grid to the edges, which a shape without a stroke can do unclipped.
 */
export const Rectangle: Drawing = (canvas) => (
  <Canvas grid={[24, 16]} {...canvas}>
    <Rect width={24} height={16} rx={4} fill={Colors.grassThree} />
  </Canvas>
);
