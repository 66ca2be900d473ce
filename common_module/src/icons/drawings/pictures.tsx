/*
 * Draws four pictures as SVG shapes: a map with pins, an agent at a desk, an empty search and a
 * chat bubble. The shapes paint in the order they are written, so what lies in front must come
 * last. SavedLocations and CSIcon are drawn on a grid of 160 by 120 but shown at 104 by 78, which
 * makes a unit 0.65 of a point both ways. The caller's props are spread after those sizes and win
 * over them. The other two set no size, so Canvas falls back to their grids.
 */
import { Colors } from '@common/ui/colors';
import { Circle, Ellipse, G, Path, Rect } from 'react-native-svg';
import type { Drawing } from '../types';
import { Canvas, Line, ROUND } from './pen';

const GREEN = Colors.grassThree;
/**
 * Also the shadow under a pin, where an opacity of 0.25 lets the map show through; the headset and
 * the desk use it at full strength.
 */
const DEEP = Colors.emeraldGreen;
const YELLOW = Colors.sunflowerYellowTwo;
const HAIR = Colors.greyishBrown;
const SKIN = '#f3c6a0';

/**
 * The point is the tip and not the middle, because scaling happens around 0, 0 after the move. The
 * head's centre ends 32 units times the scale above y: the heart pin at y 88 with scale 1.35 has
 * it at 88 - 43.2 = 44.8. The one colour paints both the pin and its sign, which the white disc
 * keeps apart.
 */
type MapPinProps = { x: number; y: number; scale?: number; color: string; sign: string };

/** A pin whose tip stands at the given point. Its sign is drawn around 0, 0 of its head. */
const MapPin = ({ x, y, scale = 1, color, sign }: MapPinProps) => (
  <G transform={`translate(${x} ${y}) scale(${scale})`}>
    <Ellipse cx={0} cy={0} rx={9} ry={3} fill={DEEP} opacity={0.25} />
    <Path d="M0 0C-13-13.5-19-22-19-32a19 19 0 0 1 38 0c0 10-6 18.5-19 32z" fill={color} />
    <Circle cx={0} cy={-32} r={12.5} fill={Colors.white} />
    <Path
      d={sign}
      transform="translate(0 -32)"
      fill={color}
      stroke={color}
      strokeWidth={1.5}
      {...ROUND}
    />
  </G>
);

/**
 * A sign has to fit the white disc of radius 12.5 together with its stroke of 1.5, which adds 0.75
 * on each side. The heart is symmetric around x 0, so a change to one half needs the mirrored
 * change in the other.
 */
const HEART =
  'M0 6.5C-4.5 3-6.5.7-6.5-2c0-2 1.4-3.4 3.2-3.4 1.4 0 2.6.7 3.3 2 .7-1.3 1.9-2 3.3-2 1.8 0 3.2 1.4 3.2 3.4C6.5.7 4.5 3 0 6.5z';
/**
 * The doorway is a notch 3.4 wide in the outline. The stroke eats 0.75 from each side of it, so
 * 1.9 stays white; a narrower notch would soon close up.
 */
const HOUSE = 'M-7-.5 0-6.5l7 6h-2V6h-3.3V2h-3.4v4H-5V-.5z';
/**
 * A lid above a body, as two closed shapes. They lie 3.5 apart, from -3.7 to -0.2, and the stroke
 * leaves a white gap of 2 between them.
 */
const CRATE = 'M-6.2-5.5H6.2v1.8H-6.2zM-5-.2H5V5.5H-5z';

/** A map with the places that a customer keeps. */
export const SavedLocations: Drawing = (canvas) => (
  <Canvas grid={[160, 120]} width={104} height={78} {...canvas}>
    <Path d="M8 54l48-12v60L8 114z" fill="#d3ecce" />
    <Path d="M56 42l48 12v60l-48-12z" fill="#b9e0b2" />
    <Path d="M104 54l48-12v60l-48 12z" fill="#d3ecce" />
    <Path
      d="M8 92l48-16 48 14 48-18M30 48.5v60M128 48v60"
      fill="none"
      stroke={Colors.white}
      strokeWidth={5}
    />
    <Path d="M62 100c6-8 16-4 22 0s14 6 20 4v10l-44-11z" fill="#9fdcf2" />
    <Path
      d="M32 84c14 14 30 16 48 4 16 4 32 2 48-12"
      fill="none"
      stroke={DEEP}
      strokeWidth={2.4}
      strokeDasharray="1 6"
      strokeLinecap="round"
    />
    <MapPin x={32} y={84} scale={0.8} color={YELLOW} sign={HOUSE} />
    <MapPin x={128} y={76} scale={0.8} color={Colors.aquaBlue} sign={CRATE} />
    <MapPin x={80} y={88} scale={1.35} color={GREEN} sign={HEART} />
  </Canvas>
);

/** An agent of the customer service at work. */
export const CSIcon: Drawing = (canvas) => (
  <Canvas grid={[160, 120]} width={104} height={78} {...canvas}>
    <Path
      d="M16 104C-2 76 10 40 42 28 66 18 84 6 112 12c36 8 48 56 32 92z"
      fill={Colors.lightGreenTwo}
    />
    <Path d="M44 106c0-22 10-32 26-35h20c16 3 26 13 26 35z" fill={GREEN} />
    <Path d="M72 58h16v13c0 10-16 10-16 0z" fill="#e5b088" />
    <Path
      d="M70 70.5 80 82l10-11.5"
      fill="none"
      stroke={Colors.white}
      strokeWidth={3.5}
      {...ROUND}
    />
    <Path d="M63.5 46V36C63.5 24 70 18 80 18s16.5 6 16.5 18v10z" fill={HAIR} />
    <Path d="M66 40c6-1 12-4 15-8 3 4 8 7 13 8v8c0 10-6 17-14 17s-14-7-14-17z" fill={SKIN} />
    <Line d="M74.5 47v1M85.5 47v1" color={HAIR} width={2.8} />
    <Line d="M75.5 55.5c2.5 2.7 6.5 2.7 9 0" color={HAIR} width={1.8} />
    <Line d="M62.5 44V37C62.5 22 70 15 80 15s17.5 7 17.5 22v7" color={DEEP} width={3.2} />
    <Rect x={58.5} y={41} width={8.5} height={14} rx={4} fill={YELLOW} />
    <Rect x={93} y={41} width={8.5} height={14} rx={4} fill={YELLOW} />
    <Line d="M97 54c0 6-4 8.5-9 8.5" color={DEEP} width={2.4} />
    <Circle cx={87} cy={62.5} r={2.6} fill={DEEP} />
    <Path
      d="M53 82a3 3 0 0 1 3-3h48a3 3 0 0 1 3 3v24H53z"
      fill={Colors.white}
      stroke={Colors.whiteTwo}
      strokeWidth={1.5}
    />
    <Circle cx={80} cy={92} r={4.5} fill={GREEN} />
    <Rect x={10} y={104} width={140} height={5} rx={2.5} fill={DEEP} />
    <Path
      d="M14 42a5 5 0 0 1 5-5h24a5 5 0 0 1 5 5v13a5 5 0 0 1-5 5h-3l2 8-10-8H19a5 5 0 0 1-5-5z"
      fill={YELLOW}
    />
    <Line d="M23 48.5h.01M31 48.5h.01M39 48.5h.01" color={Colors.white} width={4.5} />
    <Path
      d="M112 32a5 5 0 0 1 5-5h26a5 5 0 0 1 5 5v15a5 5 0 0 1-5 5h-15l-10 8 1.5-8H117a5 5 0 0 1-5-5z"
      fill={Colors.white}
      stroke={GREEN}
      strokeWidth={2}
      {...ROUND}
    />
    <Line d="M119.5 36h21M119.5 43h13" color={GREEN} width={2.8} />
  </Canvas>
);

/** In the same greys as the other empty lists. */
export const EmptySearchIcon: Drawing = (canvas) => (
  <Canvas grid={[82, 64]} {...canvas}>
    <Rect x={2} y={12} width={50} height={18} rx={3} fill="#E0E0E0" />
    <Rect x={2} y={35} width={50} height={18} rx={3} fill="#E0E0E0" />
    <Line d="M9 18.5h15M9 24.5h9M9 41.5h15M9 47.5h9" color="#F7F7F7" width={3} />
    <Line d="M65 47l11 11" color="#C4C4C4" width={7} />
    <Circle cx={49} cy={30} r={21} fill={Colors.white} stroke="#C4C4C4" strokeWidth={5} />
    <Line d="M42 26v2M56 26v2" color="#C4C4C4" width={4} />
    <Line d="M41.5 38.5c4-4.5 11-4.5 15 0" color="#C4C4C4" width={3} />
  </Canvas>
);

/**
 * The three dots are strokes only 0.01 long: the round caps of Line turn them into discs as wide
 * as the stroke, 2.6 units. The bubble is an outline without fill, so the background shows inside
 * it. Its colour is fixed here, as a colour from the caller goes to the canvas and not to the
 * lines.
 */
export const LiveChatIcon: Drawing = (canvas) => (
  <Canvas grid={[24, 24]} {...canvas}>
    <Line
      d="M12 2.5c5.5 0 9.7 3.7 9.7 8.5s-4.2 8.5-9.7 8.5c-.9 0-1.7-.1-2.5-.3L4.8 21.8l.5-4.6C3.4 15.6 2.3 13.4 2.3 11 2.3 6.2 6.5 2.5 12 2.5z"
      color={Colors.grassFive}
      width={1.9}
    />
    <Line d="M7.8 11h.01M12 11h.01M16.2 11h.01" color={Colors.grassFive} width={2.6} />
  </Canvas>
);
