/*
 * Draws the pictures for the stages of a shipment and a set of separate small icons. The stage
 * pictures hand their props to Stage, which takes the colour for its disc, passes the rest to the
 * canvas and gives the shapes inside a white fill and a black outline to inherit. The separate
 * icons use the canvas directly, with fixed colours except for the two user icons, which take
 * theirs from fill. Sizes come before the spread props, so a caller can replace them. Canvas here
 * is the root one, which is given a width and a height but no grid.
 */
import type { ReactNode } from 'react';
import { Circle, G, Path, Rect, type SvgProps } from 'react-native-svg';
import { Canvas } from '../Canvas';
import type { Drawing } from '../types';
import { CAR_FRONT, HANDSET, line, Parcel } from './figures';

/**
 * The disc of a stage without a colour. Loading falls back to it as well, so that the ribs of its
 * container match the disc behind.
 */
const DISC = '#F1F1F1';
const NAVY = '#1B3A5C';
const ORANGE = '#F7941E';

/** A picture of a stage: black outlines and white shapes on a disc in the stage's colour. */
const Stage = ({ color, children, ...canvas }: SvgProps & { children: ReactNode }) => (
  <Canvas width={36} height={36} {...canvas}>
    <Circle cx={18} cy={18} r={18} fill={color || DISC} />
    <G fill="#FFF" stroke="#000" strokeWidth={0.9} strokeLinecap="round" strokeLinejoin="round">
      {children}
    </G>
  </Canvas>
);

/**
 * The wheels follow the body and the cab to cover their lower edges. Shapes with no fill or stroke
 * of their own get white and black from Stage.
 */
export const DispatchIcon: Drawing = (canvas) => (
  <Stage {...canvas}>
    <Rect x={5.5} y={10.5} width={15.5} height={13.5} rx={1} />
    <Path d="M21 14.5h4.7c.4 0 .8.2 1 .5l3 4c.2.2.3.5.3.8V24h-9z" />
    <Path d="M23 16.5h2.5l2.2 3H23z" fill={NAVY} strokeWidth={0.5} />
    <Circle cx={11} cy={24.5} r={2.5} />
    <Circle cx={25} cy={24.5} r={2.5} />
    <Path d="M28.7 21.8h1.3" stroke={ORANGE} strokeWidth={1.2} />
    <Path d="M9 16.8h8M14.2 13.8l3 3-3 3" fill="none" strokeWidth={1.3} />
  </Stage>
);

/**
 * The trolley is drawn upright and then tilted by 14 degrees to the left around 18, 18, the centre
 * of the disc. Its frame needs fill="none": an open path would otherwise take the white of the
 * group and fill the area between handle and base. The wheel comes after the frame and hides the
 * corner where it bends.
 */
export const PickupIcon: Drawing = (canvas) => (
  <Stage {...canvas}>
    <G transform="rotate(-14 18 18)">
      <Rect x={15.5} y={11.8} width={12} height={12} rx={0.8} />
      <Path d="M19.8 11.8h3.4v4.4l-1.7-1.1-1.7 1.1z" strokeWidth={0.7} />
      <Path d="M17.5 21.7h2.5" stroke={ORANGE} strokeWidth={1.1} />
      <Path d="M8.8 7.2h3.4c.6 0 1.1.5 1.1 1.1v16.6h15" fill="none" strokeWidth={1.5} />
      <Circle cx={13.3} cy={26} r={2.7} />
      <Circle cx={13.3} cy={26} r={0.5} fill="#000" />
    </G>
  </Stage>
);

/** A quay crane with its hook over a container ship. */
const Loading = ({ color }: Pick<SvgProps, 'color'>) => (
  <>
    <Path d="M8 27V10.5h3.6V27M8 21l3.6-5M8 16l3.6 5" fill="none" />
    <Path d="M9.8 5.8v3M9.8 5.8 5.6 8.8M9.8 5.8l13 3" fill="none" strokeWidth={0.7} />
    <Rect x={5} y={8.8} width={21} height={2} rx={0.5} />
    <Path d="M21.8 10.8v2.7" fill="none" />
    <Rect x={17} y={13.5} width={9.6} height={4.5} rx={0.4} />
    <Path d="M19.3 14.9v1.7M21.8 14.9v1.7M24.3 14.9v1.7" stroke={color || DISC} strokeWidth={1.2} />
    <Path d="M27.5 22.5v-3.3h2.5v3.3" />
    <Path d="M14.5 22.5h17l-2 5.5H16.7z" />
    <Path d="M16 25.8h14.3L29.5 28H16.7z" fill={NAVY} />
    <Path d="M17.5 21.2h7.5" stroke={ORANGE} strokeWidth={1.3} />
    <Path d="M6.5 28h6.6" fill="none" strokeWidth={1.3} />
  </>
);

/**
 * The colour is needed twice: Stage paints the disc with it, and Loading draws the ribs of the
 * container in it, as if they were cut through to the disc. Stage does not hand its colour to its
 * children, so without this prop the ribs would stay in the default grey on a coloured disc.
 */
export const LoadingStageIcon: Drawing = (canvas) => (
  <Stage {...canvas}>
    <Loading color={canvas.color} />
  </Stage>
);

/**
 * The matrix mirrors the crane and the ship from left to right: x becomes 36 - x and y stays, so
 * the hook moves from 21.8 to 14.2. The 36 is the width of the disc; another number would push the
 * picture off its centre. The disc lies outside the group.
 */
export const BerthingStageIcon: Drawing = (canvas) => (
  <Stage {...canvas}>
    <G transform="matrix(-1 0 0 1 36 0)">
      <Loading color={canvas.color} />
    </G>
  </Stage>
);

/**
 * The scale shrinks line widths too, so a width of 1 comes out as 0.86, close to the 0.9 that the
 * measuring lines inherit from Stage. These lines lie outside the scaled group, in units of the
 * disc.
 */
export const MeasureIcon: Drawing = (canvas) => (
  <Stage {...canvas}>
    <G transform="translate(7 11.2) scale(.86)">
      <Parcel strokeWidth={1} />
    </G>
    <Path d="M7.9 8.8h15.4M7.9 7.3v3M23.3 7.3v3M27 13v14M25.5 13h3M25.5 27h3" fill="none" />
  </Stage>
);

/**
 * Painted from back to front: the funnel, the cabin, then the hull, which hides the cabin's foot
 * between 14.2 and 16.5. The waves are last and run across the hull's lower edge.
 */
export const ShipIcon: Drawing = (canvas) => (
  <Stage {...canvas}>
    <Rect x={16} y={5.5} width={4} height={3.5} rx={0.5} fill={ORANGE} />
    <Path d="M12.8 9h10.4c.6 0 1 .4 1 1v6.5H11.8V10c0-.6.4-1 1-1z" />
    <Path d="M14 11.3h8v2.4h-8z" fill={NAVY} strokeWidth={0.5} />
    <Path d="m18 14.2 9.5 2.9c.4.1.6.5.5.9l-2.8 8.5H10.8L8 18c-.1-.4.1-.8.5-.9z" />
    <Path d="M18 14.2v12" fill="none" />
    <Path
      d="M6.5 26.5c1.9 0 2.9-1.2 3.8-1.2s1.9 1.2 3.9 1.2 2.9-1.2 3.8-1.2 1.9 1.2 3.9 1.2 2.9-1.2 3.8-1.2 1.9 1.2 3.8 1.2M10.5 29.8c1.9 0 2.8-1.2 3.7-1.2s1.9 1.2 3.8 1.2 2.9-1.2 3.8-1.2 1.9 1.2 3.7 1.2"
      fill="none"
      stroke={NAVY}
      strokeWidth={1.3}
    />
  </Stage>
);

/**
 * Only moved and not scaled, so the line width of 0.9 is the same as that of Stage, without the
 * correction that MeasureIcon needs.
 */
export const DeliveryStageIcon: Drawing = (canvas) => (
  <Stage {...canvas}>
    <G transform="translate(8.5 8)">
      <Parcel strokeWidth={0.9} />
    </G>
  </Stage>
);

/**
 * One colour serves as the stroke of the person and as the fill of the heart. It is taken out of
 * the props, so the canvas does not receive it. The shoulder line breaks off near x 10 to leave
 * room for the heart, which starts at 11.8.
 */
export const UserLove: Drawing = ({ fill = '#282828', ...canvas }) => (
  <Canvas width={21} height={15} {...canvas}>
    <G stroke={fill} strokeWidth={1.4} {...line}>
      <Circle cx={7.5} cy={4} r={3.2} />
      <Path d="M10.5 14.2H1c0-3.3 2.6-4.9 6.5-4.9 1 0 1.9.1 2.7.3" />
    </G>
    <Path
      d="M16 14.8c-2.3-1.6-4.2-3.2-4.2-5.2 0-1.4 1-2.4 2.3-2.4.8 0 1.5.4 1.9 1.1.4-.7 1.1-1.1 1.9-1.1 1.3 0 2.3 1 2.3 2.4 0 2-1.9 3.6-4.2 5.2z"
      fill={fill}
    />
  </Canvas>
);

/**
 * The slash runs from 11.3, 9.3 to 16.7, 14.7, through the ring's centre at 14, 12. Half its
 * length is about 3.8 and the ring's radius 3.9, so it ends on the ring; a change of the radius
 * has to move both ends.
 */
export const UserBan: Drawing = ({ fill = '#282828', ...canvas }) => (
  <Canvas width={19} height={17} {...canvas}>
    <G stroke={fill} strokeWidth={1.4} {...line}>
      <Circle cx={7.5} cy={4} r={3.2} />
      <Path d="M8.3 14.2H1c0-3.3 2.6-4.9 6.5-4.9.6 0 1.1 0 1.6.1" />
      <Circle cx={14} cy={12} r={3.9} />
      <Path d="m11.3 9.3 5.4 5.4" />
    </G>
  </Canvas>
);

/**
 * The given point is the top left corner of a box 12 wide and 11 high. The lid is painted over the
 * upper 3 units and the tape over the lid.
 */
const Box = ({ x, y }: { x: number; y: number }) => (
  <G transform={`translate(${x} ${y})`}>
    <Rect width={12} height={11} rx={0.8} fill="#C98B4E" />
    <Path d="M0 .8C0 .4.4 0 .8 0h10.4c.4 0 .8.4.8.8V3H0z" fill="#DDA466" />
    <Rect x={4.6} width={2.8} height={5} fill="#F3D3A4" />
    <Path d="M7.8 9h2.4" stroke="#8A5A2B" strokeWidth={0.9} strokeLinecap="round" />
  </G>
);

/**
 * The arc takes the long way round, which its large-arc flag asks for, and the line to 46.5, 58.5
 * adds the tail. The lower boxes start 13 apart and are 12 wide, which leaves a gap of 1, and the
 * upper box at x 21 stands midway between 14.5 and 27.5.
 */
export const GoodsWithCircleIcon: Drawing = (canvas) => (
  <Canvas width={54} height={61} {...canvas}>
    <Path
      d="M35.7 50.7A25.5 25.5 0 1 1 47.9 41.4L46.5 58.5z"
      fill="#FFDB00"
      stroke="#FFF"
      strokeWidth={2.5}
      strokeLinejoin="round"
    />
    <Box x={21} y={13} />
    <Box x={14.5} y={24.7} />
    <Box x={27.5} y={24.7} />
    <Path
      d="M12 36.5h30v2.3H12zM13.5 38.8h4v3h-4zM25 38.8h4v3h-4zM36.5 38.8h4v3h-4z"
      fill="#8A5A2B"
    />
  </Canvas>
);

/**
 * The outline is an open path, so the base gets no line. The butt caps must follow the spread to
 * replace a cap that line may set.
 */
export const TriangleIcon: Drawing = (canvas) => (
  <Canvas width={16} height={10} {...canvas}>
    <Path d="M0 10 8 1l8 9z" fill="#FFF" />
    <Path d="M.3 9.7 8 1l7.7 8.7" stroke="#dbdbdb" {...line} strokeLinecap="butt" />
  </Canvas>
);

/**
 * The even-odd rule turns the window, an outline inside the cab, into a hole. Body and wheels are
 * both white, so the wheels can be told apart only by the gap around them: their radius is 1.8 and
 * that of the arches 2.7.
 */
export const Truck: Drawing = (canvas) => (
  <Canvas width={19} height={12} {...canvas}>
    <Path
      d="M1 .3h9.5c.6 0 1 .4 1 1v8.4H7a2.7 2.7 0 0 0-5.3 0H1c-.6 0-1-.4-1-1V1.3c0-.6.4-1 1-1zM12.3 2.8h2.9c.4 0 .7.2.9.5l2.5 3.2c.3.3.4.6.4 1v1.2c0 .6-.4 1-1 1h-.5a2.7 2.7 0 0 0-5.2-.5zM13.5 4v2.6h3.8l-1.9-2.4a.6.6 0 0 0-.4-.2z"
      fill="#FFF"
      fillRule="evenodd"
    />
    <Circle cx={4.35} cy={10} r={1.8} fill="#FFF" />
    <Circle cx={14.9} cy={10} r={1.8} fill="#FFF" />
  </Canvas>
);

export const Car: Drawing = (canvas) => (
  <Canvas width={17} height={16} {...canvas}>
    <Path d={CAR_FRONT} fill="#FFF" fillRule="evenodd" />
  </Canvas>
);

/**
 * The headband is a half circle of radius 5.2 from x 2.8 to 13.2, which are the middles of the two
 * ear pieces. Moving an ear piece means moving the end of the band with it.
 */
export const ContactCs: Drawing = (canvas) => (
  <Canvas width={16} height={20} {...canvas}>
    <G fill="#FFF">
      <Circle cx={8} cy={6.3} r={3.5} />
      <Rect x={1.7} y={5} width={2.2} height={3.8} rx={1.1} />
      <Rect x={12.1} y={5} width={2.2} height={3.8} rx={1.1} />
      <Path d="M0 20c0-4.6 3-7 8-7s8 2.4 8 7z" />
    </G>
    <G stroke="#FFF" strokeWidth={1.2} {...line}>
      <Path d="M2.8 5.8a5.2 5.2 0 0 1 10.4 0M13.2 8.5c0 1.9-1.5 2.7-3.7 2.7" />
    </G>
  </Canvas>
);

/** A speech bubble with its tail at the lower left, on a square of 24 units. */
const BUBBLE = 'M2.2 21.8l1.4-5.1A9.7 9.7 0 1 1 7.3 20.4z';

/**
 * The bubble's square of 24 units shrinks to 24 * 0.467 = 11.2, and a margin of 1.4 on both sides
 * makes up the 14. The handset is scaled a second time within it, to about 0.24 of its own size.
 */
export const WhatsApp: Drawing = (canvas) => (
  <Canvas width={14} height={14} {...canvas}>
    <Rect width={14} height={14} rx={2.1} fill="#25D366" />
    <G transform="translate(1.4 1.4) scale(.467)">
      <Path d={BUBBLE} stroke="#FFF" strokeWidth={2} {...line} />
      <Path d={HANDSET} transform="translate(5.9 5.4) scale(.51)" fill="#FFF" />
    </G>
  </Canvas>
);

/**
 * The same bubble at 24 * 0.875 = 21 units with margins of 7.5, which gives 36. It has no ground
 * of its own and is white throughout, so it needs a darker one behind it.
 */
export const WhatsAppBig: Drawing = (canvas) => (
  <Canvas width={36} height={36} {...canvas}>
    <G transform="translate(7.5 7.5) scale(.875)">
      <Path d={BUBBLE} stroke="#FFF" strokeWidth={2} {...line} />
      <Path d={HANDSET} transform="translate(5.9 5.4) scale(.51)" fill="#FFF" />
    </G>
  </Canvas>
);

/**
 * The envelope is painted over the phone and hides its right side between y 14 and 30.5. The flap
 * comes last, so it covers the upper ends of the folds.
 */
export const EPOD: Drawing = (canvas) => (
  <Canvas width={40} height={40} {...canvas}>
    <Rect x={5} y={2} width={20} height={36} rx={3.5} fill="#FFF" stroke="#000" strokeWidth={2} />
    <Path d="M12.5 5.5h5M13.5 34.5h3" stroke="#000" strokeWidth={1.5} {...line} />
    <G stroke="#000" strokeWidth={1.3} strokeLinejoin="round">
      <Rect x={11} y={14} width={27} height={16.5} rx={1.5} fill="#F6E3C5" />
      <Path d="m11.5 30 9.8-8.2M37.5 30l-9.8-8.2" fill="none" />
      <Path d="m11.5 14.5 11.8 9.3c.7.6 1.7.6 2.4 0l11.8-9.3z" fill="#FBF1DF" />
    </G>
  </Canvas>
);
