/*
 * Draws small action, state and calendar marks on a coordinate grid that each one names for its
 * canvas. Paths are written to fit that grid, not the default width and height, and the caller's
 * properties come last so that they can replace those sizes. The property that sets the colour
 * differs from mark to mark (fill, color or a name of its own), and some marks have fixed colours.
 * The calendar marks share one sheet and add only what lies on it.
 */
import { Colors } from '@common/ui/colors';
import type { ReactNode } from 'react';
import type { ColorValue } from 'react-native';
import { Circle, Path, Rect } from 'react-native-svg';
import type { Drawing } from '../types';
import { Canvas, Line, ROUND } from './pen';

/**
 * The rear sheet is an open line that stops at 15.5, 4.5 and 4.5, 15.5, short of the front sheet,
 * which starts at 8. The gap between them therefore stays transparent on any ground.
 */
export const CopyIcon: Drawing = ({ fill = Colors.grassThree, ...canvas }) => (
  <Canvas grid={[24, 24]} width={18} height={18} {...canvas}>
    <Line
      d="M15.5 4.5v-.2A2.3 2.3 0 0 0 13.2 2H4.3A2.3 2.3 0 0 0 2 4.3v8.9a2.3 2.3 0 0 0 2.3 2.3h.2"
      color={fill}
      width={2.2}
    />
    <Rect x={8} y={8} width={14} height={14} rx={2.6} fill={fill} />
  </Canvas>
);

/**
 * The pencil's body is stroked in its own fill colour, which rounds the corners and adds 0.8 units
 * on each side. The short thick line is the separate end piece.
 */
export const EditIcon: Drawing = ({ color = Colors.emeraldGreen, ...canvas }) => (
  <Canvas grid={[24, 24]} width={14} height={14} {...canvas}>
    <Path
      d="M3 21l1.2-5.8L14.5 4.9l4.6 4.6L8.8 19.8z"
      fill={color}
      stroke={color}
      strokeWidth={1.6}
      {...ROUND}
    />
    <Line d="M17.6 2.9l3.5 3.5" color={color} width={3.4} />
  </Canvas>
);

export const Eye: Drawing = ({ color = Colors.warmGrey, ...canvas }) => (
  <Canvas grid={[24, 15]} {...canvas}>
    <Line
      d="M1.2 7.5C3.8 3.5 7.6 1.2 12 1.2s8.2 2.3 10.8 6.3c-2.6 4-6.4 6.3-10.8 6.3S3.8 11.5 1.2 7.5z"
      color={color}
    />
    <Circle cx={12} cy={7.5} r={3.4} fill={color} />
  </Canvas>
);

export const Dustbin: Drawing = (canvas) => (
  <Canvas grid={[24, 24]} {...canvas}>
    <Line
      d="M3.5 6h17M8.5 6V4.2A1.7 1.7 0 0 1 10.2 2.5h3.6a1.7 1.7 0 0 1 1.7 1.7V6M5.5 6l.9 13.6a2 2 0 0 0 2 1.9h7.2a2 2 0 0 0 2-1.9L18.5 6M10 10.5v6.5M14 10.5v6.5"
      color={Colors.tomato}
    />
  </Canvas>
);

/**
 * With a backgroundColor the cross shrinks from 1.5–10.5 to 3.8–8.2 to stay inside the disc, which
 * fills the grid. An empty string counts as no background. The fill colours the cross in both
 * cases.
 */
export const X: Drawing<{ backgroundColor?: string }> = ({
  fill = Colors.warmGrey,
  backgroundColor,
  ...canvas
}) => (
  <Canvas grid={[12, 12]} {...canvas}>
    {backgroundColor ? (
      <>
        <Circle cx={6} cy={6} r={6} fill={backgroundColor} />
        <Line d="M3.8 3.8l4.4 4.4M8.2 3.8 3.8 8.2" color={fill} width={1.6} />
      </>
    ) : (
      <Line d="M1.5 1.5l9 9M10.5 1.5l-9 9" color={fill} />
    )}
  </Canvas>
);

/**
 * Reads mainColor alone for its lines; a fill or color from the caller merely travels on to the
 * canvas.
 */
export const XIcon: Drawing<{ mainColor?: string }> = ({
  mainColor = Colors.lightBlack,
  ...canvas
}) => (
  <Canvas grid={[20, 20]} {...canvas}>
    <Line d="M3.5 3.5l13 13M16.5 3.5l-13 13" color={mainColor} width={2.2} />
  </Canvas>
);

/** On a disc of its own, so that it shows on a photo too. */
export const TimesRounded: Drawing = ({ fill = Colors.dimGray, ...canvas }) => (
  <Canvas grid={[24, 24]} {...canvas}>
    <Circle cx={12} cy={12} r={10} fill={fill} stroke={Colors.white} strokeWidth={1.5} />
    <Line d="M8.5 8.5l7 7M15.5 8.5l-7 7" color={Colors.white} />
  </Canvas>
);

/**
 * Coloured through fill, whereas VIcon below reads color, so swapping one tick for the other means
 * renaming that property.
 */
export const CheckedIcon: Drawing = ({ fill = Colors.grass, ...canvas }) => (
  <Canvas grid={[16, 12]} {...canvas}>
    <Line d="M1.8 6.2l4.2 4 8.2-8.4" color={fill} width={2.4} />
  </Canvas>
);

export const VIcon: Drawing = ({ color = Colors.warmGrey, ...canvas }) => (
  <Canvas grid={[20, 20]} {...canvas}>
    <Line d="M3.5 10.6l4.3 4.2 8.7-9" color={color} width={2.2} />
  </Canvas>
);

export const CheckIconGreen: Drawing = (canvas) => (
  <Canvas grid={[40, 40]} {...canvas}>
    <Circle cx={20} cy={20} r={18} fill={Colors.grassThree} />
    <Line d="M11.5 20.5l6 6 11.5-12" color={Colors.white} width={4} />
  </Canvas>
);

export const Plus: Drawing = (canvas) => (
  <Canvas grid={[14, 14]} {...canvas}>
    <Line d="M7 1.5v11M1.5 7h11" color={Colors.grass} width={2.6} />
  </Canvas>
);

/**
 * Its horizontal bar equals the one in MinusIcon, so switching between the two doesn't move the
 * bar. Only this one lets the caller choose the colour.
 */
export const PlusIcon: Drawing<{ strokeColor?: string }> = ({
  strokeColor = Colors.lightBlack,
  ...canvas
}) => (
  <Canvas grid={[20, 20]} {...canvas}>
    <Line d="M10 3.5v13M3.5 10h13" color={strokeColor} width={1.8} />
  </Canvas>
);

export const MinusIcon: Drawing = (canvas) => (
  <Canvas grid={[20, 20]} {...canvas}>
    <Line d="M3.5 10h13" color={Colors.lightBlack} width={1.8} />
  </Canvas>
);

/**
 * An explicit color wins, then fill, then the default green: a fill of blue alone gives blue,
 * while blue with a color of red gives red. The fallback works only while fill stands before color
 * in the list.
 */
export const CirclePlus: Drawing = ({ fill = Colors.grass, color = fill, ...canvas }) => (
  <Canvas grid={[22, 22]} {...canvas}>
    <Circle cx={11} cy={11} r={9.8} fill="none" stroke={color} strokeWidth={1.8} />
    <Line d="M11 6.5v9M6.5 11h9" color={color} />
  </Canvas>
);

/**
 * Despite its name, fillBorder colours the ring, the question mark and the dot alike. The ring
 * reaches 8.9 + 0.9 = 9.8 units from the centre, inside the grid's 10.
 */
export const QuestionIcon: Drawing<{ fillBorder?: string }> = ({
  fillBorder = Colors.gray1,
  ...canvas
}) => (
  <Canvas grid={[20, 20]} width={14} height={14} {...canvas}>
    <Circle cx={10} cy={10} r={8.9} fill="none" stroke={fillBorder} strokeWidth={1.8} />
    <Line
      d="M7.3 7.7C7.3 6.2 8.4 5.2 10 5.2s2.7 1 2.7 2.4c0 1.9-2.7 2-2.7 4"
      color={fillBorder}
      width={1.9}
    />
    <Circle cx={10} cy={14.5} r={1.2} fill={fillBorder} />
  </Canvas>
);

export const InfoOutlineIcon: Drawing = ({ fill = Colors.grassThree, ...canvas }) => (
  <Canvas grid={[20, 20]} width={14} height={14} {...canvas}>
    <Circle cx={10} cy={10} r={8.9} fill="none" stroke={fill} strokeWidth={1.8} />
    <Line d="M10 9.5v5" color={fill} width={2.2} />
    <Circle cx={10} cy={5.9} r={1.3} fill={fill} />
  </Canvas>
);

export const ErrorIcon: Drawing = (canvas) => (
  <Canvas grid={[20, 20]} width={16} height={16} {...canvas}>
    <Circle cx={10} cy={10} r={9.5} fill={Colors.tomato} />
    <Line d="M10 5v5.5" color={Colors.white} width={2.4} />
    <Circle cx={10} cy={14.6} r={1.4} fill={Colors.white} />
  </Canvas>
);

/** A calendar sheet: 20 wide, 22 high. */
const Sheet = ({ color, children }: { color?: ColorValue; children: ReactNode }) => (
  <>
    <Rect
      x={1}
      y={3.5}
      width={18}
      height={17.5}
      rx={2.5}
      fill="none"
      stroke={color}
      strokeWidth={2}
    />
    <Line d="M1.5 8.8h17M6 1.2v3.8M14 1.2v3.8" color={color} />
    {children}
  </>
);

/**
 * The days are lines of 0.01 units that need round ends to show as dots. They sit at 13 and 17,
 * below the sheet's header line at 8.8.
 */
export const CalendarIcon: Drawing = (canvas) => (
  <Canvas grid={[20, 22]} {...canvas}>
    <Sheet color={Colors.warmGrey}>
      <Line
        d="M6 13h.01M10 13h.01M14 13h.01M6 17h.01M10 17h.01"
        color={Colors.warmGrey}
        width={2.2}
      />
    </Sheet>
  </Canvas>
);

/**
 * One colour goes to both the sheet and the marked day, so the two can't drift apart.
 */
export const CalendarTodayIcon: Drawing = ({ color = Colors.warmGrey, ...canvas }) => (
  <Canvas grid={[20, 22]} {...canvas}>
    <Sheet color={color}>
      <Rect x={4.8} y={12} width={5.5} height={5.5} rx={1} fill={color} />
    </Sheet>
  </Canvas>
);

export const DatePicker: Drawing = (canvas) => (
  <Canvas grid={[20, 22]} {...canvas}>
    <Sheet color={Colors.warmGrey}>
      <Line d="M6.5 13.2l3.5 3.5 3.5-3.5" color={Colors.warmGrey} />
    </Sheet>
  </Canvas>
);

export const PickedDate: Drawing = (canvas) => (
  <Canvas grid={[20, 22]} {...canvas}>
    <Sheet color={Colors.grass}>
      <Line d="M6 14.8l2.8 2.7 5.2-5.2" color={Colors.grass} />
    </Sheet>
  </Canvas>
);

/** A wallet. */
export const CreditIcon: Drawing = ({ color = Colors.warmGrey, ...canvas }) => (
  <Canvas grid={[22, 20]} width={13} height={12} {...canvas}>
    <Path
      d="M3.5 4.8 15.6 1.2a1.6 1.6 0 0 1 2 1.6v2"
      fill="none"
      stroke={color}
      strokeWidth={2}
      {...ROUND}
    />
    <Path
      fillRule="evenodd"
      d="M3.5 4.5h15.5A2.5 2.5 0 0 1 21.5 7v10a2.5 2.5 0 0 1-2.5 2.5H3.5A2.5 2.5 0 0 1 1 17V7a2.5 2.5 0 0 1 2.5-2.5zM16.5 10.2a1.8 1.8 0 1 0 0 3.6 1.8 1.8 0 0 0 0-3.6z"
      fill={color}
    />
  </Canvas>
);

/**
 * The arc runs anticlockwise from the left, through the bottom and right, to 6, 5.3 and on to 3.5,
 * 7.5. That point is also the corner of the arrowhead, so changing one means changing the other.
 */
export const Cashback: Drawing = (canvas) => (
  <Canvas grid={[24, 24]} {...canvas}>
    <Line d="M3 12a9 9 0 1 0 3-6.7L3.5 7.5M3.5 2.5v5h5" color={Colors.grassThree} />
    <Line
      d="M14.5 9.2c-.5-.8-1.4-1.2-2.5-1.2-1.5 0-2.5.7-2.5 1.9 0 2.7 5.2 1.3 5.2 4.1 0 1.3-1.2 2-2.7 2-1.2 0-2.2-.5-2.7-1.3M12 6.5V8M12 16v1.5"
      color={Colors.grassThree}
      width={1.7}
    />
  </Canvas>
);
