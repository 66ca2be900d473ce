/*
 * Draws icons for calling, chatting, people and places on the shared pen's canvas. Coordinates
 * belong to the `grid`, and many icons show at a smaller default size that the caller can
 * override, since the remaining props are spread last. Solid icons cut their details out with the
 * even-odd rule, so the background shows through; outlined ones are built from `Line`. The handset
 * and the person's shoulders are shared constants, and editing one of them changes all the icons
 * built on it.
 */
import { Colors } from '@common/ui/colors';
import type { ReactNode } from 'react';
import type { ColorValue } from 'react-native';
import { Circle, Ellipse, G, Path, Rect } from 'react-native-svg';
import type { Drawing } from '../types';
import { Canvas, Line, ROUND } from './pen';

/**
 * A closed outline that spans 3 to 21 both ways on a grid of 24. The margin of 3 leaves room for
 * the strokes that its two users put around it.
 */
const HANDSET =
  'M3 6.5 6 3l3.3 4.6-1.8 2.6c1.3 2.6 3.7 5 6.3 6.3l2.6-1.8L21 18l-3.5 3C9.5 20.5 3.5 14.5 3 6.5z';

/**
 * A stroke in the colour of the fill thickens the handset and rounds its corners: half of 2 on
 * each side takes it from 3–21 to 2–22.
 */
export const CallIcon: Drawing = ({ color = Colors.white, ...canvas }) => (
  <Canvas grid={[24, 24]} width={20} height={20} {...canvas}>
    <Path d={HANDSET} fill={color} stroke={color} strokeWidth={2} {...ROUND} />
  </Canvas>
);

/**
 * The same handset as an outline, in a colour that `color` doesn't change.
 */
export const PhoneRightIcon: Drawing = (canvas) => (
  <Canvas grid={[24, 24]} width={20} height={20} {...canvas}>
    <Line d={HANDSET} color={Colors.blackTwo} width={1.8} />
  </Canvas>
);

/**
 * Three circles of radius 1.4 are cut out of the bubble at x 7.3, 12 and 16.7, evenly about its
 * middle. Without the even-odd rule they could vanish into the fill.
 */
export const ChatIcon: Drawing = ({ color = Colors.white, ...canvas }) => (
  <Canvas grid={[24, 24]} width={20} height={20} {...canvas}>
    <Path
      fillRule="evenodd"
      d="M5 3h14a3 3 0 0 1 3 3v9a3 3 0 0 1-3 3h-7.5L6 22v-4H5a3 3 0 0 1-3-3V6a3 3 0 0 1 3-3zM5.9 10.5a1.4 1.4 0 1 0 2.8 0 1.4 1.4 0 1 0-2.8 0zM10.6 10.5a1.4 1.4 0 1 0 2.8 0 1.4 1.4 0 1 0-2.8 0zM15.3 10.5a1.4 1.4 0 1 0 2.8 0 1.4 1.4 0 1 0-2.8 0z"
      fill={color}
    />
  </Canvas>
);

/**
 * The rear bubble is an open line that starts at x 20, beyond the front bubble's edge at 17, and
 * ends at 9.2, 16.8 below it. Closing it would draw a line across the front bubble.
 */
export const ChatTwoIcon: Drawing = ({ color = Colors.grassThree, ...canvas }) => (
  <Canvas grid={[24, 24]} width={20} height={20} {...canvas}>
    <Path
      d="M3.5 2h11A2.5 2.5 0 0 1 17 4.5v6a2.5 2.5 0 0 1-2.5 2.5H8.5L4.5 16.5V13h-1A2.5 2.5 0 0 1 1 10.5v-6A2.5 2.5 0 0 1 3.5 2z"
      fill={color}
    />
    <Line
      d="M20 8h.5A2.5 2.5 0 0 1 23 10.5v5.5a2.5 2.5 0 0 1-2.5 2.5H20v3.5l-4-3.5h-4.5A2.5 2.5 0 0 1 9.2 16.8"
      color={color}
      width={1.9}
    />
  </Canvas>
);

/** Someone who wears a headset. */
export const CSIcon2: Drawing = ({ fill = Colors.lightBlack, ...canvas }) => (
  <Canvas grid={[19, 24]} {...canvas}>
    <Line d="M2.8 9V8.2a6.7 6.7 0 0 1 13.4 0V9" color={fill} width={1.7} />
    <Rect x={1} y={8} width={3.6} height={5.4} rx={1.7} fill={fill} />
    <Rect x={14.4} y={8} width={3.6} height={5.4} rx={1.7} fill={fill} />
    <Line d="M16.2 13c0 1.8-1.5 2.7-4 2.7" color={fill} width={1.4} />
    <Circle cx={11} cy={15.6} r={1.3} fill={fill} />
    <Path
      d="M1.2 23.5c0-3.4 2.6-5 5.8-5.3.7.7 1.5 1 2.5 1s1.8-.3 2.5-1c3.2.3 5.8 1.9 5.8 5.3z"
      fill={fill}
    />
  </Canvas>
);

/**
 * The head ends at y 12.5 and the shoulders begin at 14.2, so the two fills stay apart. At the
 * default size the grid is halved.
 */
export const UserIcon: Drawing = ({ fill = Colors.grey_cecece, ...canvas }) => (
  <Canvas grid={[24, 24]} width={12} height={12} {...canvas}>
    <Circle cx={12} cy={7} r={5.5} fill={fill} />
    <Path d="M1.5 23c0-5.5 4.5-8.8 10.5-8.8S22.5 17.5 22.5 23z" fill={fill} />
  </Canvas>
);

/**
 * The outlined counterpart, with a fixed colour. The head sets its fill to none, because a circle
 * is black inside by default.
 */
export const UserIcon2: Drawing = (canvas) => (
  <Canvas grid={[24, 24]} width={20} height={20} {...canvas}>
    <Circle cx={12} cy={7.5} r={4.7} fill="none" stroke={Colors.blackTwo} strokeWidth={1.8} />
    <Line d="M3 21.5c0-4.3 3.8-6.8 9-6.8s9 2.5 9 6.8z" color={Colors.blackTwo} width={1.8} />
  </Canvas>
);

/**
 * The shoulders break off at 12.9, 14.1 instead of running down the right side. That keeps the
 * lower right corner free for a mark, which below starts at x 14.5 or further right.
 */
const PERSON = 'M2.5 20c0-4 3.2-6.3 7.5-6.3 1 0 2 .1 2.9.4';

/** A person beside a mark. */
const Person = ({ color, children }: { color?: ColorValue; children: ReactNode }) => (
  <>
    <Circle cx={10} cy={7} r={4.3} fill="none" stroke={color} strokeWidth={2} />
    <Line d={PERSON} color={color} />
    {children}
  </>
);

/**
 * The colour is given twice, since `Person` colours its own strokes and leaves its children as
 * they are. Both must change together.
 */
export const PersonTick: Drawing = (canvas) => (
  <Canvas grid={[24, 24]} {...canvas}>
    <Person color={Colors.grassThree}>
      <Line d="M14.5 18.3l2.5 2.5 5-5.3" color={Colors.grassThree} />
    </Person>
  </Canvas>
);

/**
 * The plus is centred on 18, 18 and reaches 3.5 each way, from 14.5 to 21.5.
 */
export const PersonWithPlus: Drawing = (canvas) => (
  <Canvas grid={[24, 24]} {...canvas}>
    <Person color={Colors.grassThree}>
      <Line d="M18 14.5v7M14.5 18h7" color={Colors.grassThree} />
    </Person>
  </Canvas>
);

/**
 * Centred on 18, 18 like the plus, but with arms that reach 2.5 each way, as diagonals look
 * longer.
 */
export const PersonWithX: Drawing = (canvas) => (
  <Canvas grid={[24, 24]} {...canvas}>
    <Person color={Colors.tomato}>
      <Line d="M15.5 15.5l5 5M20.5 15.5l-5 5" color={Colors.tomato} />
    </Person>
  </Canvas>
);

/** A person with a price tag. */
export const TagUser: Drawing = ({ fill = Colors.grey94, ...canvas }) => (
  <Canvas grid={[26, 32]} width={13} height={16} {...canvas}>
    <Circle cx={11} cy={7.5} r={6.5} fill={fill} />
    <Path d="M0 28c0-7 4.3-11.5 11-11.5 1.2 0 2.3.1 3.3.4L10.5 21v7z" fill={fill} />
    <Path
      fillRule="evenodd"
      d="M13 21.7l4.6-4.6a2 2 0 0 1 1.4-.6h4.5a2 2 0 0 1 2 2V23a2 2 0 0 1-.6 1.4L18.5 31a1.7 1.7 0 0 1-2.4 0l-3.1-3.1zM21.7 18.7a1.5 1.5 0 1 0 0 3 1.5 1.5 0 0 0 0-3z"
      fill={fill}
    />
  </Canvas>
);

/**
 * The default size is exactly half the grid, so the heart keeps its proportions.
 */
export const Heart: Drawing = ({ fill = Colors.tomato, ...canvas }) => (
  <Canvas grid={[24, 22]} width={12} height={11} {...canvas}>
    <Path
      d="M12 21C5 15.6 1.5 12 1.5 7.6 1.5 4.2 4 2 6.9 2 9 2 10.9 3.1 12 5c1.1-1.9 3-3 5.1-3 2.9 0 5.4 2.2 5.4 5.6C22.5 12 19 15.6 12 21z"
      fill={fill}
    />
  </Canvas>
);

/**
 * Two halves with a zigzag gap between them. The facing edges turn at matching heights, near y 8,
 * 11.5 and 15.7, and stay about 2.6 apart: 11.4 − 8.8 at the first turn. Move a corner on one side
 * and its partner must follow, or the crack narrows.
 */
export const BrokenHeart: Drawing = (canvas) => (
  <Canvas grid={[24, 22]} {...canvas}>
    <Path
      d="M10.3 20.5C4 15.5.8 11.9.8 7.6.8 4.2 3.3 2 6.2 2c1.7 0 3.3.7 4.4 2L8.8 8.5l3.4 3.2-2.6 4z"
      fill={Colors.tomato}
    />
    <Path
      d="M12.7 21C19.7 15.6 23.2 12 23.2 7.6 23.2 4.2 20.7 2 17.8 2c-1.9 0-3.7.9-4.8 2.6L11.4 8l3.5 3.3-2.7 4.4z"
      fill={Colors.tomato}
    />
  </Canvas>
);

/**
 * The page's outline cuts across its upper right corner, and the second stroke adds the fold
 * there. The dot ends at y 13 and the stem starts at 15, so their ends don't run together.
 */
export const Info: Drawing = ({ fill = Colors.warmGrey, ...canvas }) => (
  <Canvas grid={[22, 26]} {...canvas}>
    <Line
      d="M13.5 2.5H5A2 2 0 0 0 3 4.5v17a2 2 0 0 0 2 2h12a2 2 0 0 0 2-2V8zM13.5 2.5V8H19"
      color={fill}
      width={1.7}
    />
    <Circle cx={11} cy={11.7} r={1.3} fill={fill} />
    <Line d="M11 15v4.5" color={fill} />
  </Canvas>
);

/** A pin over a line to write a name on. */
export const LocationV1: Drawing = (canvas) => (
  <Canvas grid={[18, 22]} {...canvas}>
    <Line
      d="M9 16.5C5.3 12.9 3.5 10.2 3.5 7.2a5.5 5.5 0 0 1 11 0c0 3-1.8 5.7-5.5 9.3zM2 20.5h14"
      color={Colors.blackTwo}
      width={1.6}
    />
    <Circle cx={9} cy={7.2} r={1.7} fill={Colors.blackTwo} />
  </Canvas>
);

/**
 * The ring on the ground is left open between x 5 and 15 at y 13.7, so that it doesn't cross the
 * pin, whose tip reaches into it at 14.5. The pin's eye is an outline here, not a hole.
 */
export const LocationThreePathIcon: Drawing = ({ color = Colors.blackTwo, ...canvas }) => (
  <Canvas grid={[20, 20]} {...canvas}>
    <Line
      d="M10 14.5C6.5 11.3 5 9 5 6.5a5 5 0 0 1 10 0c0 2.5-1.5 4.8-5 8z"
      color={color}
      width={1.5}
    />
    <Circle cx={10} cy={6.5} r={1.7} fill="none" stroke={color} strokeWidth={1.5} />
    <Line
      d="M5 13.7c-1.9.5-3 1.2-3 2 0 1.6 3.6 2.8 8 2.8s8-1.2 8-2.8c0-.8-1.1-1.5-3-2"
      color={color}
      width={1.5}
    />
  </Canvas>
);

/** To choose a place on the map. */
export const MapLocationIcon: Drawing = (canvas) => (
  <Canvas grid={[24, 24]} {...canvas}>
    <Line
      d="M9 8.5 2.5 6v13L9 21.5l6.5-2.5 6 2.5V15M9 8.5v13M15.5 15.5V19"
      color={Colors.grassThree}
      width={1.8}
    />
    <Path
      fillRule="evenodd"
      d="M16.5 13.5c-3.3-3.3-5-5.4-5-7.8a5 5 0 0 1 10 0c0 2.4-1.7 4.5-5 7.8zm0-9.6a1.8 1.8 0 1 0 0 3.6 1.8 1.8 0 0 0 0-3.6z"
      fill={Colors.grassThree}
    />
  </Canvas>
);

/**
 * Three map panels lie behind a pin of the same colour. The group's half opacity is what sets them
 * apart, so the pin and its shadow must stay outside it. The panels keep gaps of 2 at the top and
 * at the bottom, for instance 17 to 19 and 14 to 16. The pin's eye is an even-odd hole around y
 * 10, through which the background shows.
 */
export const LocationV3: Drawing = ({ color = Colors.lightGray, ...canvas }) => (
  <Canvas grid={[50, 30]} {...canvas}>
    <G opacity={0.5}>
      <Path d="M9 12h8l-3 16H1zM19 12h12l2 16H16zM33 12h8l8 16H35z" fill={color} />
    </G>
    <Ellipse cx={25} cy={24.5} rx={4} ry={1.5} fill={color} />
    <Path
      fillRule="evenodd"
      d="M25 24c-5.7-5.7-8.5-9.7-8.5-14a8.5 8.5 0 0 1 17 0c0 4.3-2.8 8.3-8.5 14zm0-17.2a3.2 3.2 0 1 0 0 6.4 3.2 3.2 0 0 0 0-6.4z"
      fill={color}
    />
  </Canvas>
);
