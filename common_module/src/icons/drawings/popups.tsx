/*
 * Builds small pictures from shared parts such as a parcel, a pin, a pencil and a round seal. A
 * part is drawn at its own origin and moved into place by the transform that at makes, so a
 * picture mostly picks parts, places and an order of painting. Later parts cover earlier ones,
 * which is how seals and pencils come to lie in front. The caller's props reach only the canvas,
 * so they can change the size but not the inks and fills chosen here.
 */
import { Colors } from '@common/ui/colors';
import type { ReactNode } from 'react';
import { Circle, G, Path, Rect } from 'react-native-svg';
import type { Drawing } from '../types';
import { Canvas, Line, ROUND } from './pen';

// The pictures on the round white badges of the popups: green ink on a pale ground, with yellow for
// what matters and red for what is lost.
const GREEN = Colors.emeraldGreen;
const PALE = Colors.lightGreenTwo;
const YELLOW = Colors.sunflowerYellowTwo;
const RED = Colors.tomato;
/**
 * Set on a group, it is inherited by the shapes inside, and a shape's own attribute wins, as with
 * the thinner window of the van. Spread straight onto a shape, the order counts: a strokeWidth
 * must follow the spread to win, as the 1.6 in CopiedLocations does. It holds no fill, so a fill
 * written before the spread survives.
 */
const INK = { stroke: GREEN, strokeWidth: 2, ...ROUND };

/**
 * An offset left out counts as 0. For most parts the point is the top left corner of their box,
 * but for Pencil it is the writing tip, and the pencil rises from there about 17 units up and to
 * the right.
 */
type Placed = { x?: number; y?: number };

/**
 * Turns { x: 4 } into "translate(4 0)". It moves without scaling, so the ink keeps its width
 * wherever a part is placed.
 */
const at = ({ x = 0, y = 0 }: Placed) => `translate(${x} ${y})`;

/** A closed parcel: 26 wide, 22 high. */
const Parcel = (place: Placed) => (
  <G transform={at(place)} {...INK}>
    <Path d="M1 8 4.5 1h17L25 8v13H1z" fill={PALE} />
    <Path d="M1 8h24" fill="none" />
    <Path d="M10 8l1-7h4l1 7v5h-6z" fill={YELLOW} />
  </G>
);

/** A pin: 18 wide, 24 high. */
const Pin = ({ color = Colors.grassThree, ...place }: Placed & { color?: string }) => (
  <G transform={at(place)} {...INK}>
    <Path d="M9 23C3.7 17.6 1 13.5 1 9a8 8 0 0 1 16 0c0 4.5-2.7 8.6-8 14z" fill={color} />
    <Circle cx={9} cy={9} r={2.8} fill={Colors.white} />
  </G>
);

/** A pencil that writes at the given point. */
const Pencil = (point: Placed) => (
  <G transform={at(point)} {...INK}>
    <Path d="M0 0l1.3-5.5L13-17.2l4.2 4.2L5.5-1.3z" fill={YELLOW} />
    <Path d="M10.3-14.5l4.2 4.2" fill="none" />
  </G>
);

/** A written sheet: 24 wide, 32 high. */
const Paper = (place: Placed) => (
  <G transform={at(place)} {...INK}>
    <Path d="M3 1h13l7 7v21a2 2 0 0 1-2 2H3a2 2 0 0 1-2-2V3a2 2 0 0 1 2-2z" fill={PALE} />
    <Path d="M16 1v7h7" fill={Colors.white} />
  </G>
);

/** A disc with a sign: 16 wide and high. */
const Seal = ({ color, children, ...place }: Placed & { color: string; children: ReactNode }) => (
  <G transform={at(place)}>
    <Circle cx={8} cy={8} r={8} fill={color} stroke={Colors.white} strokeWidth={2} />
    {children}
  </G>
);

/**
 * Drawn for the inside of a Seal: both strokes run from 5.3 to 10.7, so they cross at 8, 8, the
 * centre of the disc. It moves along with the seal because it is a child of the seal's group.
 */
const Cross = () => <Line d="M5.3 5.3l5.4 5.4M10.7 5.3l-5.4 5.4" color={Colors.white} />;
/**
 * Also in the coordinates of a Seal, on its middle line x 8. The lower stroke is only 0.01 long
 * and becomes a dot 2.3 wide through its round ends. The colour is a parameter because the mark
 * must stand out on red as well as on yellow.
 */
const Exclamation = ({ color }: { color: string }) => (
  <Line d="M8 4v4.7M8 11.7v.01" color={color} width={2.3} />
);

/**
 * The triangle is painted twice. The first pass has a white stroke of 5, the second a dark one of
 * 1.8, so (5 - 1.8) / 2 = 1.6 units of white stay visible around it and part it from the person
 * behind. Both paths must stay the same, or the white rim becomes uneven.
 */
export const AccountWarning: Drawing = (canvas) => (
  <Canvas grid={[36, 36]} {...canvas}>
    <G {...INK}>
      <Path d="M2 30.5C2 23 7 19 14 19s12 4 12 11.5z" fill={PALE} />
      <Circle cx={14} cy={10} r={6.8} fill={PALE} />
    </G>
    <Path d="M25 17l7.5 14h-15z" fill={YELLOW} stroke={Colors.white} strokeWidth={5} {...ROUND} />
    <Path d="M25 17l7.5 14h-15z" fill={YELLOW} stroke={Colors.text} strokeWidth={1.8} {...ROUND} />
    <Line d="M25 21.8v4.2M25 28.7v.01" color={Colors.text} width={2.2} />
  </Canvas>
);

/**
 * The seal comes after the parcel to cover its lower right corner. Its centre is at 30, 29, and
 * with half of its white rim it reaches 9 units further, to x 39 of 40.
 */
export const PxCancel: Drawing = (canvas) => (
  <Canvas grid={[40, 40]} {...canvas}>
    <Parcel x={4} y={8} />
    <Seal x={22} y={21} color={RED}>
      <Cross />
    </Seal>
  </Canvas>
);

/**
 * The second arrow is the first one turned by half around the clock's centre 30, 30, so a point x,
 * y has its partner at 60 - x, 60 - y: the arc starts at 12.8, 25.5 and its partner at 47.2, 34.5.
 * Move a point in one and the other needs the same treatment. Between the clock's rim at 13.2 and
 * the arcs' inner edge at 16.2 a gap of 3 units stays free.
 */
export const RetryBooking: Drawing = (canvas) => (
  <Canvas grid={[60, 60]} {...canvas}>
    <Circle cx={30} cy={30} r={12} fill={YELLOW} stroke={GREEN} strokeWidth={2.4} />
    <Line d="M30 23.5V30l4.5 3" color={GREEN} width={2.8} />
    <Line
      d="M12.8 25.5a18 18 0 0 1 33.3-3.5M47.2 34.5a18 18 0 0 1-33.3 3.5"
      color={Colors.grassThree}
      width={3.6}
    />
    <Line d="M47.5 14v8.5H39M12.5 46v-8.5H21" color={Colors.grassThree} width={3.6} />
  </Canvas>
);

/**
 * The fold is an open path, yet it is filled: a fill closes the shape by itself, while the stroke
 * follows only the two lines that are drawn.
 */
export const Note: Drawing = (canvas) => (
  <Canvas grid={[34, 45]} {...canvas}>
    <G {...INK}>
      <Path
        d="M6 6h16l8 8v25a2.5 2.5 0 0 1-2.5 2.5H6A2.5 2.5 0 0 1 3.5 39V8.5A2.5 2.5 0 0 1 6 6z"
        fill={PALE}
      />
      <Path d="M22 6v8h8" fill={Colors.white} />
      <Rect x={8} y={19} width={17.5} height={9} rx={1.5} fill={YELLOW} />
      <Path d="M11.5 23.5h2.5M17 23.5h5M8.5 34h10" fill="none" />
    </G>
  </Canvas>
);

/**
 * Two rows carry ticks and the third has only a short line, which ends at 21, left of the pencil's
 * tip at 24.5. The pencil stands outside the group because it brings its own ink.
 */
export const EdittingBookingIcon: Drawing = (canvas) => (
  <Canvas grid={[50, 50]} {...canvas}>
    <G {...INK}>
      <Rect x={11} y={12} width={23} height={28} rx={2.5} fill={PALE} />
      <Path d="M17.5 9.5h10v5h-10z" fill={Colors.grassThree} />
      <Path d="M16 21l1.5 1.5 3-3.3M24 21h5.5M16 28l1.5 1.5 3-3.3M16 34.5h5" fill="none" />
    </G>
    <Pencil x={24.5} y={38.5} />
  </Canvas>
);

/**
 * Shown at 32 by 32 on a grid of 40, so a unit is 0.8 of a point unless the caller sets a size.
 * The scribble ends at 16.5, 29.5, just short of the pencil's tip at 20, 31.
 */
export const PaperWithPen: Drawing = (canvas) => (
  <Canvas grid={[40, 40]} width={32} height={32} {...canvas}>
    <Paper x={5} y={4} />
    <Line d="M11 17h12M11 22.5h7M11 29.5c1.5-2.5 3-2.5 3 0s1.5 2 2.5 0" color={GREEN} />
    <Pencil x={20} y={31} />
  </Canvas>
);

/**
 * The parcel's bottom edge lies at 10 + 21 = 31, so the tip at y 33 touches down just below it.
 */
export const BoxWithPen2: Drawing = (canvas) => (
  <Canvas grid={[40, 40]} {...canvas}>
    <Parcel x={3} y={10} />
    <Pencil x={20} y={33} />
  </Canvas>
);

/** Money on its way back. */
export const ReimbursementPopup: Drawing = (canvas) => (
  <Canvas grid={[40, 40]} {...canvas}>
    <G {...INK}>
      <Rect x={4} y={18} width={32} height={16} rx={2} fill={PALE} />
      <Circle cx={20} cy={26} r={4.5} fill={YELLOW} />
      <Path d="M9 26h.01M31 26h.01" fill="none" strokeWidth={2.8} />
    </G>
    <Line d="M31 13c0-4-3-6-7-6H10M14.5 2.5 10 7l4.5 4.5" color={Colors.grassThree} width={2.8} />
  </Canvas>
);

/**
 * The tick is last and white, as it must stand out on the green disc.
 */
export const GuaranteeIcon: Drawing = (canvas) => (
  <Canvas grid={[40, 40]} {...canvas}>
    <Path
      d="M20 3.5c4 3 8.3 4.3 13.5 4.5v10.5C33.5 27 28.5 33 20 36.5 11.5 33 6.5 27 6.5 18.5V8C11.7 7.8 16 6.5 20 3.5z"
      fill={PALE}
      {...INK}
    />
    <Circle cx={20} cy={19.5} r={8.5} fill={Colors.grassThree} />
    <Line d="M16 19.8l3 3 5.5-6" color={Colors.white} width={2.6} />
  </Canvas>
);

/** A place beyond the area that is served. */
export const OSAIcon: Drawing = (canvas) => (
  <Canvas grid={[40, 40]} {...canvas}>
    <Circle
      cx={15.5}
      cy={24.5}
      r={11.5}
      fill={PALE}
      stroke={GREEN}
      strokeWidth={2}
      strokeDasharray="4 3.2"
      strokeLinecap="round"
    />
    <Path d="M9.5 25 15.5 19.5l6 5.5M11.5 24v6h8v-6" fill="none" {...INK} />
    <Pin x={20} y={3} color={RED} />
  </Canvas>
);

/**
 * The road is painted first and the wheels last, so that the wheels cover both the road and the
 * lower edge of the van.
 */
export const DriverTransitIcon: Drawing = (canvas) => (
  <Canvas grid={[44, 44]} {...canvas}>
    <Line d="M4 33.5h36" color={Colors.lightGray} width={2.4} />
    <G {...INK}>
      <Path d="M9 13h17v17H9z" fill={PALE} />
      <Path d="M26 18h6.5l5.5 6.5V30H26z" fill={Colors.grassThree} />
      <Path d="M29 21h2.5l2.7 3.5H29z" fill={Colors.white} strokeWidth={1.4} />
      <Circle cx={15.5} cy={31} r={3.4} fill={YELLOW} />
      <Circle cx={31.5} cy={31} r={3.4} fill={YELLOW} />
    </G>
    <Line d="M3.5 17.5h2.5M2.5 22h3.5M4 26.5h2" color={Colors.grassThree} />
  </Canvas>
);

/**
 * The person stands outside the inked group and so has no outline, unlike the tag and its hole.
 */
export const SubAccountTagIcon: Drawing = (canvas) => (
  <Canvas grid={[40, 40]} {...canvas}>
    <G {...INK}>
      <Path
        d="M4 20 19 5h14a2.5 2.5 0 0 1 2.5 2.5v14L20.5 36.5a2.5 2.5 0 0 1-3.5 0L4 23.5a2.5 2.5 0 0 1 0-3.5z"
        fill={PALE}
      />
      <Circle cx={30} cy={10.5} r={2.2} fill={Colors.white} />
    </G>
    <Circle cx={19.5} cy={17} r={3.8} fill={Colors.grassThree} />
    <Path d="M12.5 28c0-4 3-6 7-6s7 2 7 6z" fill={Colors.grassThree} />
  </Canvas>
);

/**
 * The bin's group sets a red stroke in place of INK, while the pin keeps the green outline of its
 * own group.
 */
export const DustbinLocation: Drawing = (canvas) => (
  <Canvas grid={[40, 40]} {...canvas}>
    <Pin x={4} y={5} />
    <G stroke={RED} strokeWidth={2} {...ROUND}>
      <Path
        d="M21.5 20.5h13l-1.2 13.5a1.8 1.8 0 0 1-1.8 1.7h-7a1.8 1.8 0 0 1-1.8-1.7z"
        fill={Colors.lightRed}
      />
      <Path d="M19.5 20.5h17M25.5 20v-2.5h5V20M26 25.5v5.5M30 25.5v5.5" fill="none" />
    </G>
  </Canvas>
);

/**
 * The pale pin is painted first and lies behind; the front one is the same shape moved 8 left and
 * 8 down.
 */
export const MyLocationDuplicate: Drawing = (canvas) => (
  <Canvas grid={[30, 40]} {...canvas}>
    <Pin x={10} y={4} color={PALE} />
    <Pin x={2} y={12} />
  </Canvas>
);

/** Locations being copied: 40 wide, 23 high, with room for a sign on the right. */
const CopiedLocations = () => (
  <>
    <Rect
      x={8}
      y={1}
      width={18}
      height={15}
      rx={2}
      fill={Colors.white}
      {...INK}
      strokeWidth={1.6}
    />
    <Rect x={2} y={6} width={19} height={16} rx={2} fill={PALE} {...INK} strokeWidth={1.6} />
    <Path
      d="M11.5 19.5c-2.7-2.7-4-4.6-4-6.6a4 4 0 0 1 8 0c0 2-1.3 3.9-4 6.6z"
      fill={Colors.grassThree}
    />
    <Circle cx={11.5} cy={12.8} r={1.5} fill={Colors.white} />
  </>
);

/**
 * The grid must stay 40 by 23, the space that CopiedLocations is drawn for. The seal's centre is
 * at 30.5, 13.5, and its rim reaches 9 units further, to 39.5 and 22.5, so there is only half a
 * unit left at the right and at the bottom.
 */
export const MaximumCopyIcon: Drawing = (canvas) => (
  <Canvas grid={[40, 23]} {...canvas}>
    <CopiedLocations />
    <Seal x={22.5} y={5.5} color={RED}>
      <Exclamation color={Colors.white} />
    </Seal>
  </Canvas>
);

/**
 * Same layout as MaximumCopyIcon; only the colours tell them apart, so a shift of the seal belongs
 * in both.
 */
export const ReminderCopyIcon: Drawing = (canvas) => (
  <Canvas grid={[40, 23]} {...canvas}>
    <CopiedLocations />
    <Seal x={22.5} y={5.5} color={YELLOW}>
      <Exclamation color={Colors.text} />
    </Seal>
  </Canvas>
);
