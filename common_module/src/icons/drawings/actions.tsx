/*
 * Draws action icons and two map pins as vector shapes. Most drawings take their colour out of the
 * props, if they have one to set, and spread the rest over a default width and height, so the
 * caller's size wins. No viewBox is set here: the path coordinates are units of the default box.
 * Shapes paint in the order in which they are written, the later ones on top. Figures that several
 * icons need come from `figures`, so a change there shows in more than one icon.
 */
import { Circle, G, Path, Rect } from 'react-native-svg';
import { Canvas } from '../Canvas';
import type { Drawing } from '../types';
import { CAR_FRONT, HANDSET, line, MapPin, Parcel } from './figures';

/**
 * The handset is scaled before it is moved, so an x of 20 lands at 20 × 0.64 − 1.1 = 11.7. Its
 * stroke scales too: 2 × 0.64 = 1.28, which matches the 1.3 of the sound waves.
 */
export const PhoneCall: Drawing = (canvas) => (
  <Canvas width={16} height={16} {...canvas}>
    <G stroke="#444" {...line}>
      <Path d={HANDSET} transform="translate(-1.1 1.3) scale(.64)" strokeWidth={2} />
      <Path d="M9.7 4.1a3.4 3.4 0 0 1 2.4 2.4M10.2 1.1a6.3 6.3 0 0 1 4.8 4.8" strokeWidth={1.3} />
    </G>
  </Canvas>
);

/**
 * `fill` is taken out of the props and colours the strokes as well. The frame starts at 0.7
 * because half its stroke lies outside: it spans 0.05 to 17.95 of 18, and a smaller inset would be
 * clipped.
 */
export const BusinessCard: Drawing = ({ fill = '#A1A1A1', ...canvas }) => (
  <Canvas width={18} height={15} {...canvas}>
    <G stroke={fill} strokeWidth={1.3} {...line}>
      <Rect x={0.7} y={0.7} width={16.6} height={13.6} rx={2} />
      <Path d="M11.3 4.9h3.2M11.3 7.5h3.2M11.3 10.1h3.2" />
    </G>
    <G fill={fill}>
      <Circle cx={6.2} cy={5.4} r={1.9} />
      <Path d="M2.9 11.2c0-2.2 1.3-3.3 3.3-3.3s3.3 1.1 3.3 3.3z" />
    </G>
  </Canvas>
);

export const Envelope: Drawing = ({ fill = '#A1A1A1', ...canvas }) => (
  <Canvas width={18} height={14} {...canvas}>
    <G stroke={fill} strokeWidth={1.3} {...line}>
      <Rect x={0.7} y={0.7} width={16.6} height={12.6} rx={2} />
      <Path d="M1.3 1.7 9 7.7l7.7-6M1.4 12.4l5-6.6M16.6 12.4l-5-6.6" />
    </G>
  </Canvas>
);

export const Home: Drawing = ({ fill = '#A1A1A1', ...canvas }) => (
  <Canvas width={18} height={16} {...canvas}>
    <G stroke={fill} strokeWidth={1.4} {...line}>
      <Path d="M1 8.3 9 1l8 7.3M3.3 6.5v8.7h11.4V6.5" />
      <Path d="M7.1 15v-4.6h3.8V15" />
    </G>
  </Canvas>
);

/**
 * The handle starts about 5.1 from the centre of the lens. The ring covers 4.1 to 5.7, so the two
 * join without a gap.
 */
export const Search: Drawing = ({ fill = 'rgb(68,68,68)', ...canvas }) => (
  <Canvas width={14} height={14} {...canvas}>
    <G stroke={fill} strokeWidth={1.6} {...line}>
      <Circle cx={5.9} cy={5.9} r={4.9} />
      <Path d="m9.5 9.5 3.6 3.6" />
    </G>
  </Canvas>
);

/**
 * The binding ends at y 2.6 and the page starts at 3.3, which leaves a clear strip between them.
 */
export const FilledCalendarIcon: Drawing = (canvas) => (
  <Canvas width={9} height={8} {...canvas}>
    <Path
      d="M2 0h1.1v1H5.9V0H7v1h1.2c.4 0 .8.4.8.8v.8H0v-.8C0 1.4.4 1 .8 1H2zM0 3.3h9v3.9c0 .4-.4.8-.8.8H.8c-.4 0-.8-.4-.8-.8z"
      fill="#A1A1A1"
    />
  </Canvas>
);

/**
 * The hands lie inside the disc, so the even-odd rule cuts them out and the background shows
 * through. With the default rule they could fill in.
 */
export const FilledClockIcon: Drawing = (canvas) => (
  <Canvas width={8} height={8} {...canvas}>
    <Path
      d="M4 0a4 4 0 1 1 0 8 4 4 0 0 1 0-8zm-.4 1.5v2.9l2.1 1.3.5-.7-1.7-1.1V1.5z"
      fill="#A1A1A1"
      fillRule="evenodd"
    />
  </Canvas>
);

/**
 * The exclamation mark is a hole in the disc, by the even-odd rule: its bar runs from y 18.3 to
 * 24.8 and its dot from 26.3 to 29.3. The calendar's lower edge, with half its stroke, reaches
 * 39.7 of 40.
 */
export const ScheduleErrorIcon: Drawing = (canvas) => (
  <Canvas width={37} height={40} {...canvas}>
    <G stroke="#F04433" strokeWidth={2.4} {...line}>
      <Rect x={1.5} y={5} width={34} height={33.5} rx={4} />
      <Path d="M10.5 1.5v7M26.5 1.5v7" />
    </G>
    <Path
      d="M18.5 14a9.5 9.5 0 1 1 0 19 9.5 9.5 0 0 1 0-19zm-1.5 4.3.4 6.5h2.2l.4-6.5zm1.5 8a1.5 1.5 0 1 0 0 3 1.5 1.5 0 0 0 0-3z"
      fill="#F04433"
      fillRule="evenodd"
    />
  </Canvas>
);

/**
 * `||` lets an empty or null colour fall back to the green too, which a default value would not.
 * The rear sheet is cut to an L, so that a gap of 1.6 separates it from the front one: 15.6 − 14
 * on the right and 6 − 4.4 on top.
 */
export const DuplicateIcon: Drawing = ({ color, ...canvas }) => (
  <Canvas width={20} height={21} {...canvas}>
    <G fill={color || '#02751A'}>
      <Rect y={6} width={14} height={15} rx={2} />
      <Path d="M8 0h10a2 2 0 0 1 2 2v11a2 2 0 0 1-2 2h-2.4V8A3.6 3.6 0 0 0 12 4.4H6V2a2 2 0 0 1 2-2z" />
    </G>
  </Canvas>
);

/**
 * One path holds the lid, the bin and the slits. The even-odd rule turns the inner outlines into
 * holes, so each must stay within the shape around it.
 */
export const TrashIcon: Drawing = ({ color = '#A1A1A1', ...canvas }) => (
  <Canvas width={15} height={21} {...canvas}>
    <Path
      d="M4.8 1.3C4.8.6 5.4 0 6.1 0h2.8c.7 0 1.3.6 1.3 1.3v1h3.7c.6 0 1.1.5 1.1 1.1s-.5 1.1-1.1 1.1H1.1C.5 4.5 0 4 0 3.4s.5-1.1 1.1-1.1h3.7zm1.5.2v.8h2.4v-.8zM1.3 6h12.4l-.8 13.1c-.1 1.1-.9 1.9-2 1.9H4.1c-1.1 0-1.9-.8-2-1.9zm2.9 2.8.5 9h1.2l-.4-9zm2.7 0v9h1.2v-9zm2.6 0-.4 9h1.2l.5-9z"
      fill={color}
      fillRule="evenodd"
    />
  </Canvas>
);

/**
 * `dotColor` and `isFinish` aren't read by the two pins below; they travel on to `MapPin` with the
 * rest of the props.
 */
type PinProps = { pinColor?: string; dotColor?: string; isFinish?: boolean; label?: string };

/** Lies under the other markers of a map, whatever style its caller gives. */
const UNDER_OTHERS = { zIndex: -999 };

/**
 * `style` comes after the spread and so replaces a caller's style as a whole, not just its zIndex.
 * `labelX` is passed as a constant, whatever the label is.
 */
export const LocationPinPicker: Drawing<PinProps> = ({
  pinColor = '#00B9E6',
  label = 'FR',
  ...pin
}) => (
  <MapPin
    {...pin}
    pinColor={pinColor}
    label={label}
    labelX={9.542}
    labelColor="#FFF"
    style={UNDER_OTHERS}
  />
);

/**
 * Unlike the picker's pin, this one sets no style, so a caller's style passes through. `fontColor`
 * is handed on as `labelColor`.
 */
export const LocationPinDestination: Drawing<PinProps & { fontColor?: string }> = ({
  pinColor = '#FD0',
  fontColor = '#282828',
  label = 'TO',
  ...pin
}) => <MapPin {...pin} pinColor={pinColor} label={label} labelX={8.793} labelColor={fontColor} />;

/**
 * The plus is centred on the front sheet at 6, 9.75. The rear sheet is an open line, drawn just
 * where the front one doesn't cover it.
 */
export const Duplicate: Drawing = (canvas) => (
  <Canvas width={15} height={16} {...canvas}>
    <G stroke="#424242" strokeWidth={1.3} {...line}>
      <Rect x={0.7} y={4.2} width={10.6} height={11.1} rx={1.8} />
      <Path d="M6 7.3v4.9M3.5 9.75h5M4 1.9C4.3 1.2 4.9.7 5.7.7h6.8c1 0 1.8.8 1.8 1.8v7.4c0 .8-.5 1.4-1.2 1.7" />
    </G>
  </Canvas>
);

/**
 * The notch rises to 15.1 − 4.2 = 10.9 in the middle of the lower edge. With half the stroke
 * added, the outline spans 0.1 to 12.9 of 13.
 */
export const Save: Drawing = ({ color = '#424242', ...canvas }) => (
  <Canvas width={13} height={16} {...canvas}>
    <Path
      d="M2.3.8h8.4c.8 0 1.5.7 1.5 1.5v12.8l-5.7-4.2-5.7 4.2V2.3C.8 1.5 1.5.8 2.3.8z"
      stroke={color}
      strokeWidth={1.4}
      {...line}
    />
  </Canvas>
);

/**
 * The frame's stroke of 4 fills the box exactly: 2 + 69 + 2 = 73 across, and 10 + 50 + 2 = 62
 * down.
 */
export const CombinedIcon: Drawing = (canvas) => (
  <Canvas width={73} height={62} {...canvas}>
    <G stroke="#C4C4C4" strokeWidth={4} {...line}>
      <Rect x={2} y={10} width={69} height={50} rx={7} />
      <Circle cx={23} cy={36} r={8} />
    </G>
    <G fill="#C4C4C4">
      <Rect x={28} width={17} height={17} rx={4} />
      <Rect x={39} y={28} width={22} height={5} rx={2.5} />
      <Rect x={39} y={39} width={15} height={5} rx={2.5} />
    </G>
  </Canvas>
);

/**
 * One row of the list below. Every part is placed relative to `y`, so the row moves as one; the
 * dot sits at half its height of 18.
 */
const ListCard = ({ y }: { y: number }) => (
  <>
    <Rect y={y} width={64} height={18} rx={3} fill="#E0E0E0" />
    <Circle cx={10} cy={y + 9} r={4.5} fill="#F7F7F7" />
    <Rect x={19} y={y + 4.5} width={37} height={3.6} rx={1.8} fill="#F7F7F7" />
    <Rect x={19} y={y + 10.5} width={24} height={3.6} rx={1.8} fill="#F7F7F7" />
  </>
);

/**
 * Rows 18 high at steps of 21 leave gaps of 3, and the last one ends at 60 of 64. The lens must
 * come after the rows, since its white fill hides what lies beneath it.
 */
export const Group53Icon: Drawing = (canvas) => (
  <Canvas width={82} height={64} {...canvas}>
    <ListCard y={0} />
    <ListCard y={21} />
    <ListCard y={42} />
    <Path d="m69.5 51.5 9 9" stroke="#C4C4C4" strokeWidth={5} {...line} />
    <Circle cx={60} cy={42} r={12} fill="#FFF" stroke="#C4C4C4" strokeWidth={4} />
  </Canvas>
);

export const Call: Drawing = (canvas) => (
  <Canvas width={11} height={12} {...canvas}>
    <Path d={HANDSET} transform="translate(-1 -.4) scale(.53)" fill="#3AAA36" />
  </Canvas>
);

/**
 * The shank starts at y 4, where the ring ends: 2.4 + 1.6. The two tips are filled shapes of their
 * own, outside the stroked group.
 */
export const Anchor: Drawing = (canvas) => (
  <Canvas width={12} height={16} {...canvas}>
    <G stroke="#CECECE" strokeWidth={1.5} {...line}>
      <Circle cx={6} cy={2.4} r={1.6} />
      <Path d="M6 4v11M3.2 6.6h5.6M1.3 9.6c.2 3.2 2 5.1 4.7 5.4 2.7-.3 4.5-2.2 4.7-5.4" />
    </G>
    <Path d="M0 11.3 1.2 8l2.5 2.4zM12 11.3 10.8 8l-2.5 2.4z" fill="#CECECE" />
  </Canvas>
);

const SvgUpArrowSolidIcon: Drawing = (canvas) => (
  <Canvas width={13} height={8} {...canvas}>
    <Path d="M0 8h13L6.5 0z" fill="#51AF2B" />
  </Canvas>
);
export const ArrowUpIcon = SvgUpArrowSolidIcon;

/**
 * White on a clear ground, so it needs a coloured surface behind it. The hull is two halves with a
 * slit from x 7.5 to 8.5 between them.
 */
export const VesselIcon: Drawing = (canvas) => (
  <Canvas width={16} height={16} {...canvas}>
    <Path
      d="M6.5.3h3v1.6h2.3c.5 0 .9.4.9.9v2.6L8 4 3.3 5.4V2.8c0-.5.4-.9.9-.9h2.3zM7.5 5.3v7.3c-.9-.1-1.5-.5-2.2-1-.7.6-1.5 1-2.5 1L1 7.9c-.1-.3 0-.6.4-.7zM8.5 5.3v7.3c.9-.1 1.5-.5 2.2-1 .7.6 1.5 1 2.5 1L15 7.9c.1-.3 0-.6-.4-.7z"
      fill="#FFF"
    />
    <Path
      d="M.8 14.7c1.2 0 1.7-.8 2.4-.8s1.2.8 2.4.8S7.3 13.9 8 13.9s1.2.8 2.4.8 1.7-.8 2.4-.8 1.2.8 2.4.8"
      stroke="#FFF"
      strokeWidth={1.2}
      {...line}
    />
  </Canvas>
);
/**
 * The same component under a second name, so a change to the one shows in both.
 */
export const Vessel = VesselIcon;

export const PackageIcon: Drawing = (canvas) => (
  <Canvas width={19} height={20} {...canvas}>
    <Parcel />
  </Canvas>
);

/**
 * The parcel of the icon above, enlarged: its width of 19 becomes 21.8, and the shift of 9.1
 * centres that in 40. The circle's radius and half its stroke make 19.99, just inside the edge.
 */
export const TrolleyIcon: Drawing = (canvas) => (
  <Canvas width={40} height={40} {...canvas}>
    <Circle cx={20} cy={20} r={19.68} fill="#F5F5F5" stroke="#BBB" strokeWidth={0.625} />
    <G transform="translate(9.1 8.2) scale(1.148)">
      <Parcel />
    </G>
  </Canvas>
);

export const CarGroundService: Drawing = (canvas) => (
  <Canvas width={17} height={16} {...canvas}>
    <Path d={CAR_FRONT} fill="#ffffff" fillRule="evenodd" />
  </Canvas>
);
