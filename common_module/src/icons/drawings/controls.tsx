/*
 * Draws booking, wallet and attachment pictures as SVG function components. Outside the time-type
 * badges, a drawing spreads the caller's properties after its own defaults, so a width from the
 * caller wins; colours it reads itself are taken out of that spread first. The badges work the
 * other way round: they read only their choice flags and hand a colour, with a function that draws
 * the symbol, to one shared badge of fixed size, which settles the colours for the selected and
 * the unselected state. Shapes are painted in the order written, later ones over earlier ones.
 */
import { Colors } from '@common/ui/colors';
import { type ReactNode, useId } from 'react';
import { Circle, Defs, G, Mask, Path, Rect, Text } from 'react-native-svg';
import { Canvas } from '../Canvas';
import type { Drawing } from '../types';
import { line, MapPin, Parcel } from './figures';

/**
 * The lens reaches past the card: its handle ends at 76.5, 61.5, and half the stroke adds 2.25, so
 * the picture needs about 79 by 64 units although the card is 73 by 57. The handle comes before
 * the circle so that the ring covers its inner end. The word on the button is fixed English text.
 */
export const EmptySavedBooking: Drawing = (canvas) => (
  <Canvas {...canvas}>
    <Rect width={73} height={57} rx={5} fill="#E0E0E0" />
    <G fill="#F7F7F7">
      <Circle cx={12} cy={11} r={5.5} />
      <Rect x={22} y={8.5} width={34} height={5} rx={2.5} />
      <Rect x={6} y={20} width={61} height={1} />
      <Rect x={6} y={23.5} width={27} height={13} rx={2.5} />
      <Rect x={36.5} y={23.5} width={30.5} height={13} rx={2.5} />
      <Rect x={6} y={42} width={61} height={8} rx={2.5} />
    </G>
    <Text
      x={39.81}
      y={33.42}
      fill="#40AE29"
      fontFamily="Roboto-Bold, Roboto"
      fontSize={10.105}
      fontWeight="bold"
    >
      Save
    </Text>
    <Path d="m70 55.5 6.5 6" stroke="#C4C4C4" strokeWidth={4.5} {...line} />
    <Circle cx={63.5} cy={49} r={8.5} fill="#F7F7F7" stroke="#C4C4C4" strokeWidth={3.4} />
  </Canvas>
);

/**
 * The lettering is made of strokes, so it needs no font. White and yellow are fixed in the shapes,
 * which means the picture needs a dark ground behind it.
 */
export const QuelvantropeIcon: Drawing = (canvas) => (
  <Canvas width={176} height={31} {...canvas}>
    <G stroke="#FFF" strokeWidth={2.6} {...line}>
      <Path d="M31 13a8.5 8.5 0 1 0-17 0 8.5 8.5 0 0 0 17 0zM25.5 16.5l6 5.5M2 9h7M5 13.5h4M1.5 18H11" />
      <Path d="M38.5 9.5V17.5A4 4 0 0 0 46.5 17.5V9.5M57.6 9.5H51.4V21.5H57.6M51.4 15.5H56.7M62.5 9.5V21.5H68.3M73.2 9.5L77.8 21.5L82.4 9.5M87.3 21.5L91.9 9.5L96.5 21.5M89 17.7H94.8M101.4 21.5V9.5L109.4 21.5V9.5M114.3 9.5H122.3M118.3 9.5V21.5M127.2 21.5V9.5H130.8A3.5 3.5 0 0 1 130.8 16.5H127.2M131 16.5L134.4 21.5" />
    </G>
    <Circle cx={17.5} cy={26.5} r={2.5} fill="#FFF" />
    <Circle cx={27} cy={26.5} r={2.5} fill="#FFF" />
    <Path
      d="M144.8 9.5A5 6 0 1 0 144.8 21.5A5 6 0 1 0 144.8 9.5zM154.7 21.5V9.5H158.4A3.6 3.6 0 0 1 158.4 16.7H154.7M173 9.5H166.8V21.5H173M166.8 15.5H172.1"
      stroke="#FDDB00"
      strokeWidth={2.6}
      {...line}
    />
  </Canvas>
);

/**
 * The dot stands outside the group on purpose: inside it would inherit the stroke of 2 and grow
 * from a radius of 1.3 to 2.3.
 */
export const FAQIcon: Drawing = (canvas) => (
  <Canvas width={24} height={24} {...canvas}>
    <G stroke="#3FAE29" strokeWidth={2} {...line}>
      <Circle cx={12} cy={12} r={10} />
      <Path d="M9.2 9.4a2.9 2.9 0 1 1 4.4 2.5c-1 .6-1.6 1.2-1.6 2.3" />
    </G>
    <Circle cx={12} cy={17.3} r={1.3} fill="#3FAE29" />
  </Canvas>
);

export const WalletCashBack: Drawing = (canvas) => (
  <Canvas width={24} height={24} {...canvas}>
    <Path
      d="M58.52 33.17Q60 30 61.48 33.17L68.69 48.55Q69.11 49.46 70.1 49.58L86.96 51.68Q90.43 52.11 87.88 54.5L75.47 66.11Q74.74 66.79 74.93 67.77L78.15 84.45Q78.81 87.89 75.75 86.2L60.88 77.98Q60 77.5 59.12 77.98L44.25 86.2Q41.19 87.89 41.85 84.45L45.07 67.77Q45.26 66.79 44.53 66.11L32.12 54.5Q29.57 52.11 33.04 51.68L49.9 49.58Q50.89 49.46 51.31 48.55z"
      fill="#FFFFFF"
    />
    <Path
      d="M73.6 20.15L76.69 10.64M95.6 36.14L103.69 30.26M104 62L114 62M95.6 87.86L103.69 93.74M73.6 103.85L76.69 113.36M46.4 103.85L43.31 113.36M24.4 87.86L16.31 93.74M16 62L6 62M24.4 36.14L16.31 30.26M46.4 20.15L43.31 10.64"
      stroke="#FFFFFF"
      strokeWidth={6}
      {...line}
    />
  </Canvas>
);

/**
 * Shared by the mask and the visible cross, which must coincide. The lines run from 2.5 to 13.5,
 * and half the stroke of 2.2 brings them to 1.4 and 14.6, inside the 16 units.
 */
const CROSS = 'm2.5 2.5 11 11M13.5 2.5l-11 11';

/**
 * The fill is never painted itself. It strokes the cross inside the mask, where its brightness
 * decides how much of the grey square shows over the dark cross: white lets the grey through in
 * full, black leaves the dark cross as it is.
 */
export const CloseIcon: Drawing = ({ fill = '#282828', ...canvas }) => {
  // Gives each mounted icon a mask id of its own, so that two icons with different fills don't
  // refer to the same mask.
  const mask = useId();
  return (
    <Canvas width={16} height={16} {...canvas}>
      <Defs>
        <Mask id={mask} x={0} y={0} width={16} height={16} maskUnits="userSpaceOnUse">
          <Path d={CROSS} stroke={fill} strokeWidth={2.2} {...line} />
        </Mask>
      </Defs>
      <Path d={CROSS} stroke="#111" strokeWidth={2.2} {...line} />
      <G mask={`url(#${mask})`}>
        <Rect width={16} height={16} fill="#afafaf" />
      </G>
    </Canvas>
  );
};

/**
 * The start of the text depends on the digits: 9 starts at 13.793 and 10 at 10, which keeps both
 * near the middle. From 100 on the text has more than two characters, so MapPin centres it at 17.5
 * and ignores labelX. The pin's own values follow the spread, so a caller can't override them
 * through it.
 */
export const PinToNumber: Drawing<{ textColor?: string; number?: number }> = ({
  color = '#FD0',
  textColor = '#282828',
  number = 0,
  ...canvas
}) => (
  <MapPin
    {...canvas}
    pinColor={color}
    label={number}
    labelX={number > 9 ? 10 : 13.793}
    labelColor={textColor}
  />
);

/**
 * The ring on the ground is left open between x 6 and x 14, where the pin comes down to its tip at
 * y 13.5, so no line crosses the pin.
 */
export const OutsideMegaZoneIcon: Drawing = (canvas) => (
  <Canvas {...canvas}>
    <G stroke="#282828" strokeWidth={1.5} {...line}>
      <Path d="M10 .8a4.8 4.8 0 0 1 4.8 4.8c0 3-2.8 5.5-4.8 7.9-2-2.4-4.8-4.9-4.8-7.9A4.8 4.8 0 0 1 10 .8z" />
      <Path d="M6 12.7c-2.2.7-3.5 1.8-3.5 3.2 0 2.7 3.4 4.9 7.5 4.9s7.5-2.2 7.5-4.9c0-1.4-1.3-2.5-3.5-3.2" />
    </G>
    <Circle cx={10} cy={5.6} r={1.6} fill="#282828" />
    <Circle cx={10} cy={16.7} r={1.3} fill="#282828" />
  </Canvas>
);

/**
 * An empty fill counts as missing here, which a default parameter would not do, since that covers
 * undefined alone. The shift by 8.5 and 8 centres the carton of 19 by 20 units: 8.5 + 9.5 and 8 +
 * 10 both give 18, the middle of the disc.
 */
export const TimelineDeliveryIcon: Drawing = ({ fill, ...canvas }) => (
  <Canvas width={36} height={36} viewBox="0 0 36 36" {...canvas}>
    <Circle cx={18} cy={18} r={18} fill={fill || '#DBDBDB'} />
    <G transform="translate(8.5 8)">
      <Parcel />
    </G>
  </Canvas>
);

/**
 * The even-odd rule turns the small circle at 9.5, 10 into a hole in the label. The string starts
 * at that same point, so the two must be moved together.
 */
export const Tag: Drawing = (canvas) => (
  <Canvas width={24} height={20} {...canvas}>
    <Path
      d="M10.5 3.5h11c.8 0 1.5.7 1.5 1.5v10c0 .8-.7 1.5-1.5 1.5h-11c-.5 0-.9-.2-1.2-.5L4.4 11c-.6-.6-.6-1.4 0-2l4.9-5c.3-.3.7-.5 1.2-.5zM9.5 8a2 2 0 1 0 0 4 2 2 0 0 0 0-4z"
      fill="#444"
      fillRule="evenodd"
      stroke="#444"
      strokeWidth={0.7}
    />
    <Path d="M9.5 10C7 13 1 14 1 10.5 1 8 3 7 5 7" stroke="#444" strokeWidth={0.7} {...line} />
  </Canvas>
);

export const ArrowAndLineUp: Drawing = (canvas) => (
  <Canvas width={19} height={24} {...canvas}>
    <Path d="M9.5 22V2.5M2 10l7.5-7.5L17 10" stroke="#282828" strokeWidth={2.4} {...line} />
  </Canvas>
);

/**
 * Only the body takes the caller's fill; the thin white edge stays. An empty string is not
 * replaced by the default here.
 */
export const Star: Drawing = ({ fill = '#FEDE00', ...canvas }) => (
  <Canvas width={30} height={28} {...canvas}>
    <Path
      d="M14.23 2.63Q15 1 15.77 2.63L18.8 9.07Q19.06 9.62 19.65 9.69L26.72 10.59Q28.51 10.81 27.19 12.04L22 16.92Q21.56 17.33 21.67 17.92L23.01 24.92Q23.35 26.69 21.77 25.82L15.53 22.39Q15 22.1 14.47 22.39L8.23 25.82Q6.65 26.69 6.99 24.92L8.33 17.92Q8.44 17.33 8 16.92L2.81 12.04Q1.49 10.81 3.28 10.59L10.35 9.69Q10.94 9.62 11.2 9.07z"
      fill={fill}
      stroke="#FFF"
      strokeWidth={0.75}
    />
  </Canvas>
);

/**
 * Only grey outlines are drawn, with nothing filled, so the ground shows through the circle.
 */
export const CirclePlusWhiteIcon: Drawing = (canvas) => (
  <Canvas width={31} height={30} viewBox="0 0 31 30" {...canvas}>
    <G stroke="#A1A1A1" strokeWidth={2} {...line}>
      <Circle cx={15.5} cy={15} r={13.5} />
      <Path d="M15.5 8.5v13M9 15h13" />
    </G>
  </Canvas>
);

export const RemoveAttachmentIcon: Drawing = (canvas) => (
  <Canvas width={24} height={24} viewBox="0 0 24 24" {...canvas}>
    <G stroke="#F04433" strokeWidth={2} {...line}>
      <Circle cx={12} cy={12} r={10} />
      <Path d="M7.5 12h9" />
    </G>
  </Canvas>
);

/**
 * The lens is a stack of discs around 16, 16.5 with radii 9, 7 and 4.5. They must stay in falling
 * order, or a larger disc would hide the smaller ones.
 */
export const CameraIcon: Drawing = (canvas) => (
  <Canvas width={32} height={30} {...canvas}>
    <Path
      d="M11.2 1.2C11.5.5 12.2 0 13 0h6c.8 0 1.5.5 1.8 1.2L22 4h7a3 3 0 0 1 3 3v7H0V7a3 3 0 0 1 3-3h7z"
      fill="#464646"
    />
    <Path d="M0 13h32v14a3 3 0 0 1-3 3H3a3 3 0 0 1-3-3z" fill="#D9D9D9" />
    <Rect x={13} y={2.2} width={6} height={2.6} rx={1} fill="#FFF" />
    <Circle cx={27} cy={8.5} r={1.7} fill="#C6C6C6" />
    <Circle cx={16} cy={16.5} r={9} fill="#C6C6C6" />
    <Circle cx={16} cy={16.5} r={7} fill="#666" />
    <Circle cx={16} cy={16.5} r={4.5} fill="#444" />
    <Path d="M13.5 16.5a2.5 2.5 0 0 1 2.5-2.5" stroke="#C6C6C6" strokeWidth={1} {...line} />
  </Canvas>
);

/**
 * The pictogram is a function rather than a finished node because its colour is known only after
 * the badge has looked at isSelected.
 */
type BadgeProps = {
  color: string;
  isSelected?: boolean;
  ring?: string;
  isBeta?: boolean;
  pictogram: (color: string) => ReactNode;
};

/** The lower segment of a badge's disc, with the word BETA. */
const BetaBand = () => (
  <>
    <Path d="M2.83 33h42.34A23 23 0 0 1 30.71 46H17.29A23 23 0 0 1 2.83 33z" fill="#FFDB00" />
    <Path
      d="M13.55 36.55V42.35H15.35A1.6 1.55 0 0 0 15.35 39.35H13.55M15.25 39.35A1.45 1.4 0 0 0 15.25 36.55H13.55M21.85 36.55H18.75V42.35H21.85M18.75 39.45H21.4M23.85 36.55H27.85M25.85 36.55V42.35M29.85 42.35L32.15 36.55L34.45 42.35M30.7 40.51H33.6"
      stroke="#000"
      strokeWidth={1.3}
      {...line}
      strokeLinecap="butt"
    />
  </>
);

/**
 * Selected means a disc in the badge colour with a white symbol; unselected means a white disc
 * with a coloured symbol and the ring colour as its edge. A missing isSelected counts as selected.
 * The ring falls back to color, so color must stand before it in the parameter list. The beta band
 * comes last because it covers the lower part of the symbol; its arcs have radius 23, just inside
 * the edge, which runs from 23 to 24.
 */
const TimeTypeBadge = ({
  color,
  isSelected = true,
  ring = color,
  isBeta,
  pictogram,
}: BadgeProps) => (
  <Canvas width={48} height={48} viewBox="0 0 48 48">
    <Circle
      cx={24}
      cy={24}
      r={23.5}
      fill={isSelected ? color : Colors.white}
      stroke={isSelected ? color : ring}
    />
    {pictogram(isSelected ? Colors.white : color)}
    {isBeta && <BetaBand />}
  </Canvas>
);

/**
 * Size, style and test id are not read by the badges that use this type, so passing them changes
 * nothing.
 */
type Choice = { isSelected?: boolean };

export const QuickChoiceSelectedIcon: Drawing<Choice> = ({ isSelected }) => (
  <TimeTypeBadge
    color={Colors.time_type_quick}
    isSelected={isSelected}
    pictogram={(color) => (
      <G stroke={color} strokeWidth={2.4} {...line}>
        <Circle cx={24} cy={24} r={11.5} />
        <Path d="M24 17v7.5l5 3" />
      </G>
    )}
  />
);

export const QuickSelectedIcon: Drawing<Choice> = ({ isSelected }) => (
  <TimeTypeBadge
    color={Colors.time_type_quick}
    isSelected={isSelected}
    pictogram={(color) => (
      <G stroke={color} strokeWidth={2.4} {...line}>
        <Circle cx={24} cy={25.5} r={9.5} />
        <Path d="M24 20v6l3.5 2M17.3 33l-2.3 2.5M30.7 33l2.3 2.5M12.5 17.5l5.5-4.7M35.5 17.5 30 12.8" />
      </G>
    )}
  />
);

/**
 * The day square is filled with the colour it is handed, so it turns white along with the outlines
 * when the badge is selected.
 */
export const ScheduleSelectedIcon: Drawing<Choice> = ({ isSelected }) => (
  <TimeTypeBadge
    color={Colors.time_type_schedule}
    isSelected={isSelected}
    pictogram={(color) => (
      <>
        <G stroke={color} strokeWidth={2.4} {...line}>
          <Rect x={13} y={14} width={22} height={21} rx={2.5} />
          <Path d="M13.5 20h21M18.5 11.5v4.5M29.5 11.5v4.5" />
        </G>
        <Rect x={26} y={26} width={5.5} height={5.5} rx={1} fill={color} />
      </>
    )}
  />
);

type BetaChoice = Choice & { isBeta?: boolean };

/**
 * The clock's arc and the four dots share one circle of radius 11.3 around 24, 24; the dots close
 * its open right side. Each dot is a line of 0.01 units that shows only through its round ends, so
 * its stroke width of 2.6 is its diameter.
 */
export const FullDaySelectedIcon: Drawing<BetaChoice> = ({ isSelected, isBeta }) => (
  <TimeTypeBadge
    color={Colors.time_type_full_day}
    isSelected={isSelected}
    isBeta={isBeta}
    pictogram={(color) => (
      <>
        <G stroke={color} {...line}>
          <Path d="M29.3 34A11.3 11.3 0 1 1 25 12.7M22.3 9.3l3.2 3.4-3.4 3.2" strokeWidth={2.2} />
          <Path
            d="M32.53 31.41h.01M34.75 27.49h.01M35.26 23.02h.01M33.98 18.69h.01"
            strokeWidth={2.6}
          />
          <Path d="M20.3 18.2h7.4M20.3 29.8h7.4" strokeWidth={1.6} />
        </G>
        <Path
          d="M21 18h6c0 3.3-2.3 4-2.3 6s2.3 2.7 2.3 6h-6c0-3.3 2.3-4 2.3-6S21 21.3 21 18z"
          fill={color}
        />
      </>
    )}
  />
);

/**
 * With a white ring the unselected badge has no visible edge, unlike the badges that let the ring
 * follow their colour. Even-odd filling keeps the hole in the pin's head open.
 */
export const LongHaulIcon: Drawing<BetaChoice> = ({ isSelected, isBeta }) => (
  <TimeTypeBadge
    color={Colors.time_type_long_haul}
    isSelected={isSelected}
    ring={Colors.white}
    isBeta={isBeta}
    pictogram={(color) => (
      <Path
        d="M24 11a6.5 6.5 0 0 1 6.5 6.5c0 4.2-4 7.5-6.5 11.5-2.5-4-6.5-7.3-6.5-11.5A6.5 6.5 0 0 1 24 11zm0 4a2.5 2.5 0 1 0 0 5 2.5 2.5 0 0 0 0-5zM11.5 22l7 2.5v12l-7-2.5zM20 26l4 6.5 4-6.5v8l-8 2.5zM29.5 24.5l7-2.5v12l-7 2.5z"
        fill={color}
        fillRule="evenodd"
        stroke={color}
        strokeWidth={0.375}
      />
    )}
  />
);

export const Minus2: Drawing = ({ fill, ...canvas }) => (
  <Canvas width={14} height={2} {...canvas}>
    <Rect width={14} height={2} rx={1} fill={fill || '#fff'} />
  </Canvas>
);

/**
 * Both bars start at 6 and are 2 thick, so they cross in the middle of the 14 units. An empty fill
 * gives white, as in Minus2.
 */
export const Plus2: Drawing = ({ fill, ...canvas }) => (
  <Canvas width={14} height={14} {...canvas}>
    <G fill={fill || '#fff'}>
      <Rect y={6} width={14} height={2} rx={1} />
      <Rect x={6} width={2} height={14} rx={1} />
    </G>
  </Canvas>
);

/**
 * The wallet's outline begins and ends beneath the warning disc, so the disc has to be drawn after
 * it. The disc's white edge separates it from the black lines; with half that edge its radius is
 * about 32.6, which just fits around the centre at 33.
 */
export const TopUpFailedIcon: Drawing = (canvas) => (
  <Canvas width={106} height={118} viewBox="0 0 106 118" {...canvas}>
    <G stroke="#000000" strokeWidth={5} {...line}>
      <Path d="M14 48v54a9 9 0 0 0 9 9h68a9 9 0 0 0 9-9V54a9 9 0 0 0-9-9H23" />
      <Path d="M60 45l28-13v13" />
      <Path d="M100 68H80a10 10 0 0 0 0 20h20" />
    </G>
    <Circle cx={81} cy={78} r={3.5} fill="#000000" />
    <Circle cx={33} cy={33} r={30.5} fill="#F39C12" stroke="#FFFFFF" strokeWidth={4.1667} />
    <Path d="M33 16v19" stroke="#FFFFFF" strokeWidth={7} {...line} />
    <Circle cx={33} cy={48} r={4.2} fill="#FFFFFF" />
  </Canvas>
);
