/*
 * Gathers the small signs used on buttons and controls. Some pass straight through to the app's
 * common `Icons`; the rest are drawn here as strokes on a small square grid. `sign` and `disc` are
 * factories that turn a path into a component: a `sign` is one stroke that the caller can recolour
 * with `fill`, while a `disc` has a white stroke on a green circle, both fixed. The factories run
 * while the module loads, so they must stand above the icons made with them.
 */
import { Canvas, Line } from '@common/icons/drawings/pen';
import { Icons } from '@common/icons/Icons';
import type { Drawing } from '@common/icons/types';
import { spoken } from '@common/ui/spoken';
import { View } from 'react-native';
import { Circle, Path } from 'react-native-svg';
import { GREEN, GREY, INK, WHITE } from './palette';

// What the rest of the app has a sign for keeps that sign.
export const CsIcon: Drawing = (canvas) => <Icons.CSIcon2 {...canvas} />;
/**
 * Like its neighbours it is wrapped in a function, so `Icons` is read when the icon is drawn and
 * not while this module loads.
 */
export const BackIcon: Drawing = (canvas) => <Icons.BackIcon {...canvas} />;
export const CallIcon: Drawing = (canvas) => <Icons.CallIcon {...canvas} />;
export const ChatIcon: Drawing = (canvas) => <Icons.ChatIcon {...canvas} />;
export const CopyIcon: Drawing = (canvas) => <Icons.CopyIcon {...canvas} />;
export const EditIcon: Drawing = (canvas) => <Icons.EditIcon {...canvas} />;
export const InfoIcon: Drawing = (canvas) => <Icons.InfoOutlineIcon {...canvas} />;
/**
 * Draws `Icons.Duplicate`; the "duplicate" entry of `getIcon` draws `Icons.DuplicateIcon`.
 */
export const DuplicateIconV2: Drawing = (canvas) => <Icons.Duplicate {...canvas} />;
export const BubleTimeIcon: Drawing = (canvas) => <Icons.BubleTimeIcon {...canvas} />;
export const DownArrowSolidIcon: Drawing = (canvas) => <Icons.ArrowDownSolidIcon {...canvas} />;
export const UpArrowSolidIcon: Drawing = (canvas) => <Icons.ArrowUpIcon {...canvas} />;
export const ErrorIcon: Drawing = (canvas) => <Icons.ErrorIcon {...canvas} />;

/** One stroke on a square grid, in the colour of `fill`. */
const sign =
  (size: number, d: string, color: string): Drawing =>
  ({ fill = color, ...canvas }) => (
    <Canvas grid={[size, size]} {...canvas}>
      <Line d={d} color={fill} />
    </Canvas>
  );

/**
 * Both strokes run from 2 to 14 through the middle, 8, and leave 2 free at the ends for the
 * stroke's width.
 */
export const PlusIcon = sign(16, 'M8 2v12M2 8h12', WHITE);
export const MinusIcon = sign(16, 'M2 8h12', WHITE);
export const WhiteTickIcon = sign(14, 'M2 7.5 5.5 11 12 3.5', WHITE);
export const XIcon = sign(14, 'M2 2l10 10M12 2 2 12', INK);
/**
 * Goes from (2, 4.5) down to (7, 9.5) and up to (12, 4.5). The one below is its mirror image, with
 * 4.5 and 9.5 exchanged.
 */
export const ChervonDownIcon = sign(14, 'M2 4.5l5 5 5-5', GREY);
export const ChervonUpIcon = sign(14, 'M2 9.5l5-5 5 5', GREY);
export const ChervonRightIcon = sign(14, 'M4.5 2l5 5-5 5', GREY);
export const NextIcon = sign(18, 'M2 9h14M10.5 3.5 16 9l-5.5 5.5', GREEN);
/**
 * The arc runs clockwise the long way round a circle of radius 7 and leaves a gap at the upper
 * right, where the second stroke sets the arrowhead's corner.
 */
export const RefreshIcon = sign(20, 'M17 11a7 7 0 1 1-1.6-5.5M16.5 2v4.5H12', GREEN);
export const ShowOptionIcon = sign(16, 'M3.5 3 8 7.5 12.5 3M3.5 8.5 8 13l4.5-4.5', GREEN);
/**
 * `ShowOptionIcon` upside down: each height y there is 16 - y here, so 3 becomes 13 and 7.5
 * becomes 8.5.
 */
export const CloseOptionIcon = sign(16, 'M3.5 13 8 8.5l4.5 4.5M3.5 7.5 8 3l4.5 4.5', GREEN);

/**
 * The circle's radius of 10 fills the grid of 20 to its edges. It has to come before the line, or
 * it would cover it.
 */
const disc =
  (d: string): Drawing =>
  (canvas) => (
    <Canvas grid={[20, 20]} {...canvas}>
      <Circle cx={10} cy={10} r={10} fill={GREEN} />
      <Line d={d} color={WHITE} />
    </Canvas>
  );

export const CircleDownIcon = disc('M6 8.5l4 4 4-4');
export const CircleUpIcon = disc('M6 11.5l4-4 4 4');
export const SubmittedIcon = disc('M5.5 10.5l3 3 6-6.5');

/**
 * A full circle of radius 7 around (7, 7), made of two half arcs. It starts and ends at the top
 * and is closed, so another shape can be appended to the same path.
 */
const DISC = 'M7 0a7 7 0 1 0 0 14A7 7 0 0 0 7 0z';

/**
 * The arrow lies inside the disc in one path, and the even-odd rule leaves what is enclosed twice
 * unpainted. So the arrow is a hole that shows the ground behind it: a shaft from 3 to 7 and a
 * head from 7 to its tip at 11.
 */
export const DownArrowIcon: Drawing = (canvas) => (
  <Canvas grid={[14, 14]} {...canvas}>
    <Path d={`${DISC}M6 3h2v4h2.6L7 11 3.4 7H6z`} fill={GREY} fillRule="evenodd" />
  </Canvas>
);

/**
 * The same hole turned over: each height y becomes 14 - y, so the tip moves from 11 to 3.
 */
export const UpArrowIcon: Drawing = (canvas) => (
  <Canvas grid={[14, 14]} {...canvas}>
    <Path d={`${DISC}M6 11h2V7h2.6L7 3 3.4 7H6z`} fill={GREY} fillRule="evenodd" />
  </Canvas>
);

/** It always stands alone in a button, so it carries that button's name. */
export const ThreeDotIcon: Drawing = (canvas) => (
  <View accessibilityLabel={spoken('menu')}>
    <Canvas grid={[24, 24]} {...canvas}>
      {[5, 12, 19].map((x) => (
        <Circle key={x} cx={x} cy={12} r={2.2} fill={GREY} />
      ))}
    </Canvas>
  </View>
);

/**
 * Three parts in one path: a ring of radius 7.3 around (8, 8), the hook, and a stroke 0.1 long
 * that makes the dot.
 */
const QUESTION =
  'M8 .7a7.3 7.3 0 1 0 0 14.6A7.3 7.3 0 0 0 8 .7zM5.8 6.2a2.2 2.2 0 1 1 3.3 1.9C8.4 8.5 8 8.9 8 9.5M8 11.9v.1';

type QuestionIconProps = { fillBorder?: string; fillMask?: string };

/** `fillMask` is painted over `fillBorder`, which shows only where that is translucent. */
export const QuestionIcon = ({ fillBorder = INK, fillMask = GREY }: QuestionIconProps) => (
  <Canvas grid={[16, 16]}>
    <Line d={QUESTION} color={fillBorder} width={1.1} />
    <Line d={QUESTION} color={fillMask} width={1.4} />
  </Canvas>
);
