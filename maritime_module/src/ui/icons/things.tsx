/*
 * Holds the pictures of things: a few drawn in several colours, and many line drawings kept as
 * bare paths in `SHAPES`. `outlined` makes a one-colour icon from such a path, and `stage` puts it
 * on a disc that is green or grey. `stage` moves the grid of 24 by 8 inside one of 40, which
 * leaves 8 on each side. Later shapes are painted over earlier ones, so the order of the elements
 * matters in the coloured pictures.
 */
import { Canvas, Line, ROUND } from '@common/icons/drawings/pen';
import type { Drawing } from '@common/icons/types';
import { Circle, G, Path, Rect } from 'react-native-svg';
import { MaritimeColors } from '../colors';
import { GREEN, GREY, INK, NAVY, ORANGE, SKY, WHITE } from './palette';

/**
 * Spread on single shapes or on a group, whose children inherit it unless they set a value of
 * their own.
 */
const OUTLINE = { stroke: '#000', strokeWidth: 1.2, ...ROUND } as const;

/**
 * The button and the feet come first, so that the orange disc covers their inner ends: a foot
 * starts about 14.9 from the centre, just within the radius of 15. The blue face, the marks, the
 * hand and the hub then go on top in that order.
 */
export const ClockIcon: Drawing = (canvas) => (
  <Canvas grid={[34, 37]} {...canvas}>
    <Line d="M13.5 1.5h7M17 1.5V6M27 10l2.5-2.5M7 10 4.5 7.5" color={INK} width={2.6} />
    <Circle cx={17} cy={21} r={15} fill={ORANGE} {...OUTLINE} />
    <Circle cx={17} cy={21} r={11} fill={SKY} {...OUTLINE} />
    <Line d="M17 12v1.5M17 28.5V30M8 21h1.5" color={INK} width={1.2} />
    <Line d="M17 21h7.5" color={NAVY} />
    <Circle cx={17} cy={21} r={2} fill={INK} />
  </Canvas>
);

/**
 * The tag comes after the box and overlaps it, with a white dot for its hole. The short line needs
 * no `fill`, since a straight stroke encloses no area.
 */
export const SvgTargetPriceIcon: Drawing = (canvas) => (
  <Canvas grid={[38, 30]} {...canvas}>
    <G {...OUTLINE}>
      <Path d="M5 9h23v20H5zM5 9 1 3h11l4.5 6zM28 9l4-6H21l-4.5 6z" fill={ORANGE} />
      <Path d="M9 24.5h6" />
      <Path d="M22 12h7l8 8-7 7-8-8z" fill={SKY} />
      <Circle cx={25.8} cy={15.8} r={1.3} fill={WHITE} />
    </G>
  </Canvas>
);

/**
 * The curved sign on the coin and the arrow have `fill="none"`, because an SVG shape without a
 * fill is painted black inside. The arrow's width of 1.6 overrides the group's 1.2.
 */
export const SvgQuoteIcon: Drawing = (canvas) => (
  <Canvas grid={[39, 36]} {...canvas}>
    <G {...OUTLINE}>
      <Circle cx={18} cy={10} r={9} fill={ORANGE} />
      <Path d="M20.5 7.3c-1-1.5-5-1.3-5 .7 0 2.6 5 1.2 5 4 0 2-4 2.2-5.2.6M18 4.5v11" fill="none" />
      <Path
        d="M7 25c4-3 7-2 10-.5h5c2 0 2.5 2 1.5 3l7.5-3c2.5-1 4 1.5 2 3L22 34.5 7 32z"
        fill={WHITE}
      />
      <Path d="M16 28h6.5" />
      <Rect x={1} y={23} width={6} height={12} rx={1} fill={SKY} />
      <Path d="M34.5 4v12M31 12.5l3.5 3.5 3.5-3.5" fill="none" strokeWidth={1.6} />
    </G>
  </Canvas>
);

/**
 * The inner rectangle is enclosed twice, so the even-odd rule leaves the page of the calendar
 * open. The size of 16 stands before the spread and a caller can change it.
 */
export const CalendarIcon: Drawing = (canvas) => (
  <Canvas grid={[24, 24]} width={16} height={16} {...canvas}>
    <Path
      d="M6 1h2v2h8V1h2v2h2a2 2 0 0 1 2 2v16a2 2 0 0 1-2 2H4a2 2 0 0 1-2-2V5a2 2 0 0 1 2-2h2zM4 8v13h16V8z"
      fill={MaritimeColors.warmGrey}
      fillRule="evenodd"
    />
  </Canvas>
);

/**
 * A wide frame with pointed ends and nothing inside; its stroke colour is fixed, whatever the
 * caller passes.
 */
export const PayCashIcon: Drawing = (canvas) => (
  <Canvas grid={[262, 39]} {...canvas}>
    <Path d="M1 19.5 16 1h230l15 18.5L246 38H16z" fill="none" stroke="#3FAE29" {...ROUND} />
  </Canvas>
);

/**
 * A dashed frame, set 1 inside the grid on all sides so that its stroke is not cut off.
 */
export const RectangleLayout: Drawing = (canvas) => (
  <Canvas grid={[48, 32]} {...canvas}>
    <Rect
      x={1}
      y={1}
      width={46}
      height={30}
      rx={4}
      fill="none"
      stroke={GREY}
      strokeDasharray="4 3"
    />
  </Canvas>
);

/**
 * A circle as path text, so that it can be joined to other strokes in one string. It takes two
 * half arcs, because an SVG arc that ends where it starts draws nothing. `ring(12, 12, 2.8)`
 * starts at 9.2, goes 5.6 to the right and comes back. It begins with an absolute move, so it can
 * follow any other path; what comes after it has to begin with a move too.
 */
const ring = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0`;

/** Line drawings on a grid of 24. */
const SHAPES = {
  bank: 'M3 9l9-6 9 6zM5.5 12v6M10 12v6M14 12v6M18.5 12v6M3 21h18',
  gavel: 'M13 3l7 7-4 4-7-7zM12.5 10.5 4 19M13 21h8',
  invoice: 'M5 3h14v18l-3.5-2-3.5 2-3.5-2L5 21zM9 8h6M9 12h6',
  cash: `M2 6h20v12H2zM5.5 12h.1M18.4 12h.1${ring(12, 12, 2.8)}`,
  card: 'M2 5h20v14H2zM2 10h20M6 15h4',
  dollar: `${ring(12, 12, 10)}M15 9c-1-2-6-1.8-6 .7 0 3 6 1.5 6 4.7 0 2.4-5 2.6-6.2.6M12 5.5v13`,
  sheetAndPen: 'M11 21H4V3h13v6M8 8h5M8 12h3M14 21l.7-3.3 5.5-5.5 2.6 2.6-5.5 5.5z',
  sheet: 'M6 4H4v18h16V4h-2M9 2h6v4H9zM8.5 14l2.5 2.5 4.5-5',
  crates: 'M3 13h9v8H3zM12 13h9v8h-9zM7.5 5h9v8h-9zM12 5v3M7.5 13v3M16.5 13v3',
  parcel: 'M12 2l9 5v10l-9 5-9-5V7zM3 7l9 5 9-5M12 12v10',
  person: `${ring(12, 7.5, 4)}M4 21c0-8.5 16-8.5 16 0`,
  people: `${ring(9, 8, 3.5)}M2 20c0-7.5 14-7.5 14 0M16 4.7a3.5 3.5 0 0 1 0 6.6M18.5 15c2 .8 3.5 2.5 3.5 5`,
  photo: `M3 4h18v16H3zM3 17l6-6 5 5 2.5-2.5L21 18${ring(16, 8.5, 1.3)}`,
  route: `${ring(5, 19, 2.5)}${ring(19, 5, 2.5)}M7.5 19h9a3.5 3.5 0 0 0 0-7h-9a3.5 3.5 0 0 1 0-7h9`,
  truck: `M4.5 17H2V5h12v12H9M14 9h4.5l3.5 4.5V17h-2M14 17h1.5${ring(6.8, 17.5, 2.2)}${ring(17.8, 17.5, 2.2)}`,
  van: `M4.5 17H2v-5h10V7h5l5 6v4h-2M9 17h6.5M12 12h9${ring(6.8, 17.5, 2.2)}${ring(17.8, 17.5, 2.2)}`,
  flag: 'M5 22V3h15l-3.5 5L20 13H5',
  speech: 'M3 4h18v13H11l-5 4v-4H3zM7.5 9h9M7.5 12.5h5',
  refusal: `${ring(12, 12, 10)}M8.5 8.5l7 7M15.5 8.5l-7 7`,
  heart:
    'M12 20.5C5.5 16 2.5 12.5 2.5 8.7c0-5 7-6.7 9.5-1.7 2.5-5 9.5-3.3 9.5 1.7 0 3.8-3 7.3-9.5 11.8z',
};

/**
 * The colour is chosen in two steps: `ink` when the icon is made, and the `color` prop when it is
 * drawn, which wins if given. `shape` is typed by the keys of `SHAPES`, so a misspelt name fails
 * to compile.
 */
export const outlined =
  (shape: keyof typeof SHAPES, ink: string = INK): Drawing =>
  ({ color = ink, ...canvas }) => (
    <Canvas grid={[24, 24]} {...canvas}>
      <Line d={SHAPES[shape]} color={color} width={1.6} />
    </Canvas>
  );

/** A stage of a shipment's way, green once it is reached. */
export const stage =
  (shape: keyof typeof SHAPES, isReached: boolean): Drawing =>
  (canvas) => (
    <Canvas grid={[40, 40]} {...canvas}>
      <Circle cx={20} cy={20} r={20} fill={isReached ? GREEN : MaritimeColors.silverOne} />
      <G transform="translate(8 8)">
        <Line d={SHAPES[shape]} color={isReached ? WHITE : GREY} width={1.6} />
      </G>
    </Canvas>
  );

/**
 * These calls run while the module loads, so they have to stay below `outlined`, a constant that
 * cannot be used before its own line. They keep the default `INK`, apart from `CashIcon`.
 */
export const BankTransferIcon = outlined('bank');
export const BidIcon = outlined('gavel');
export const BusinessProgramInvoiceIcon = outlined('invoice');
/**
 * Green by default, but a `color` prop still replaces it.
 */
export const CashIcon = outlined('cash', GREEN);
export const DollarIcon = outlined('dollar');
export const EditBooking = outlined('sheetAndPen');
export const PartialLoadIcon = outlined('crates');
export const PeopleIcon = outlined('people');
export const PhotoDocuments = outlined('photo');
export const RouteIcon = outlined('route');
/**
 * Draws the van; the truck shape goes to `TruckIcon`.
 */
export const SmallTruckIcon = outlined('van');
export const TruckIcon = outlined('truck');
