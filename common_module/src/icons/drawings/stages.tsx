/*
 * Draws the round pictures for the stages of a booking, and a small stack of boxes. An icon picks
 * the colour of its disc from the caller's props or a default and hands the other props through
 * Stage to the canvas. BookingIcon and Stripping read the colour from color, the timeline icons
 * from fill, so the wrong prop leaves the disc in its default grey or white. Order is shared by
 * BookingIcon and TimelineBookedIcon, and a change to it shows in both.
 */
import { Colors } from '@common/ui/colors';
import type { ReactNode } from 'react';
import type { ColorValue } from 'react-native';
import { Circle, G, Path, Rect, type SvgProps } from 'react-native-svg';
import type { Drawing } from '../types';
import { Canvas, Line, ROUND } from './pen';

/**
 * The width is in units of the grid, so the outline grows with the picture.
 */
const INK = { stroke: Colors.black, strokeWidth: 0.9, ...ROUND };

/**
 * The disc's colour has a name of its own because the icons take it from different props. The
 * children are left out of SvgProps to be declared again as required.
 */
type StageProps = Omit<SvgProps, 'children'> & { disc: ColorValue; children: ReactNode };

/** White shapes in black ink on a disc, whose colour tells how far the stage is. */
const Stage = ({ disc, children, ...canvas }: StageProps) => (
  <Canvas grid={[36, 36]} {...canvas}>
    <Circle cx={18} cy={18} r={18} fill={disc} />
    <G fill={Colors.white} {...INK}>
      {children}
    </G>
  </Canvas>
);

/** A clipboard with what was ordered. */
const Order = () => (
  <>
    <Rect x={10.5} y={9} width={15} height={18.5} rx={1.5} />
    <Path d="M15 7.5h6a.8.8 0 0 1 .8.8v2.4h-7.6V8.3a.8.8 0 0 1 .8-.8z" fill={Colors.goldenTainoi} />
    <Path
      d="M13.3 15l1.2 1.2 2-2.3M18.8 15.3h4M13.3 19.7l1.2 1.2 2-2.3M18.8 20h4M18.8 24h4M13.5 24h2.7"
      fill="none"
    />
  </>
);

/**
 * With || an empty colour falls back as well, which a default in the parameters would not do.
 */
export const BookingIcon: Drawing = ({ color, ...canvas }) => (
  <Stage disc={color || Colors.greyThree} {...canvas}>
    <Order />
  </Stage>
);

/** A container whose doors stand open. */
export const Stripping: Drawing = ({ color, ...canvas }) => (
  <Stage disc={color || Colors.greyThree} {...canvas}>
    <Path d="M11 9.5h14v15H11z" fill={Colors.blackTwo} />
    <Path d="M11 9.5 6.5 11.5v15.5L11 24.5zM25 9.5l4.5 2v15.5L25 24.5z" />
    <Path d="M8.8 14v8M27.2 14v8" fill="none" />
    <Path
      d="M12.5 18h5.5v6.5h-5.5zM18 18h5.5v6.5H18zM15.2 12.5h5.6V18h-5.6z"
      fill={Colors.goldenTainoi}
    />
    <Path d="M18 26v4M16.3 28.5 18 30.2l1.7-1.7" fill="none" />
  </Stage>
);

/**
 * Has a fill besides the stroke, so it must not be spread over a shape with another fill.
 */
const BOX = { fill: Colors.goldenTainoi, stroke: Colors.himalaya, strokeWidth: 0.9, ...ROUND };

/**
 * The three boxes share their edges at x 8 and y 6.3, so these show as single lines. The marks sit
 * at the middles of the boxes: (1.2 + 8) / 2 = 4.6 for the left one.
 */
export const GoodsIcon: Drawing = (canvas) => (
  <Canvas grid={[16, 13]} {...canvas}>
    <Path d="M4.8.6h6.4v5.7H4.8zM1.2 6.3H8v5.9H1.2zM8 6.3h6.8v5.9H8z" {...BOX} />
    <Line d="M8 .8v2M4.6 6.5v2M11.4 6.5v2" color={Colors.himalaya} width={1.3} />
  </Canvas>
);

export const TimelineBookedIcon: Drawing = ({ fill, ...canvas }) => (
  <Stage disc={fill || Colors.whiteTwo} {...canvas}>
    <Order />
  </Stage>
);

/**
 * The wheels are centred at 24.3, just below the body's edge at 24, and must come after it to
 * cover that edge.
 */
export const TimelineDriverDispatchedIcon: Drawing = ({ fill, ...canvas }) => (
  <Stage disc={fill || Colors.whiteTwo} {...canvas}>
    <Path d="M10.5 11.5h10v12.5h-10z" />
    <Path d="M20.5 15h4l3.5 4.2V24h-7.5z" />
    <Path d="M22.3 16.8h1.5l1.9 2.4h-3.4z" fill={Colors.deepSky} />
    <Circle cx={14.5} cy={24.3} r={2.2} />
    <Circle cx={24} cy={24.3} r={2.2} />
    <Path d="M5.5 14.5h3M4.5 18h4M6 21.5h2.5" fill="none" />
  </Stage>
);

/**
 * The arrow ends at y 15 and the box begins at 17.5, which keeps the two apart.
 */
export const TimelinePickupIcon: Drawing = ({ fill, ...canvas }) => (
  <Stage disc={fill || Colors.whiteTwo} {...canvas}>
    <Path d="M10 17.5h16V28H10z" />
    <Path d="M16 17.5h4v3.8h-4z" fill={Colors.goldenTainoi} />
    <Path d="M18 6.5l4.3 4.5h-2.5v4h-3.6v-4h-2.5z" />
  </Stage>
);
