/*
 * Draws small icons as SVG components. The caller's props are spread after the default size and
 * view box, so they override both. Colours set on the inner shapes stay as they are; `CheckedIcon`
 * alone takes `fill` out of the props and uses it as the stroke of its tick.
 */
import Svg, { Path, Rect, type SvgProps } from 'react-native-svg';

// Small drawings for the kit's own parts. The app's icons are in the icon registry.

export const CheckedIcon = ({ fill = '#FFF', ...canvas }: SvgProps) => (
  <Svg width={17} height={17} viewBox="0 0 17 17" {...canvas}>
    <Path
      d="M4 8.8l3.1 3.1 6-6.4"
      stroke={fill}
      strokeWidth={1.9}
      strokeLinecap="round"
      strokeLinejoin="round"
      fill="none"
    />
  </Svg>
);

/**
 * The square starts at 0.5 and is 16 wide, so its stroke of 1 covers exactly 0 to 17 and is not
 * cut off at the edge. The canvas is as large as that of the checked one, so swapping them moves
 * nothing.
 */
export const UncheckedIcon = (canvas: SvgProps) => (
  <Svg width={17} height={17} viewBox="0 0 17 17" {...canvas}>
    <Rect x={0.5} y={0.5} width={16} height={16} rx={2.5} stroke="#A1A1A1" fill="#FFF" />
  </Svg>
);

/** The first brand's mark: a parcel whose edges are the letter K. */
export const KarvellonIcon = (canvas: SvgProps) => (
  <Svg width={40} height={40} viewBox="0 0 40 40" {...canvas}>
    <Path
      d="M20 3.5 34.3 11.75v16.5L20 36.5 5.7 28.25v-16.5z"
      fill="#3FAE29"
      stroke="#3FAE29"
      strokeWidth={4}
      strokeLinejoin="round"
    />
    <Path
      d="M20 1.5a2 2 0 0 0-1 .27L4.7 10.02a2 2 0 0 0-1 1.73v16.5a2 2 0 0 0 1 1.73l14.3 8.25a2 2 0 0 0 1 .27z"
      fill="#0E730F"
    />
    <Path d="M23.5 20l12.8-7.3v14.6z" fill="#FFDB00" />
    <Path
      d="M18 7.5v25M31 10.5 18.5 20 31 29.5"
      fill="none"
      stroke="#FFF"
      strokeWidth={4}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);

/**
 * The cross is a second outline inside the disc. The even-odd rule makes it a hole, through which
 * the background shows.
 */
export const CloseIcon = (canvas: SvgProps) => (
  <Svg width={16} height={16} viewBox="0 0 16 16" {...canvas}>
    <Path
      fillRule="evenodd"
      clipRule="evenodd"
      fill="#D0D0D0"
      d="M8 0a8 8 0 1 1 0 16A8 8 0 0 1 8 0zM5.4 4.3L4.3 5.4 6.9 8l-2.6 2.6 1.1 1.1L8 9.1l2.6 2.6 1.1-1.1L9.1 8l2.6-2.6-1.1-1.1L8 6.9z"
    />
  </Svg>
);

/**
 * The triangle is a hole in the disc too, again by the even-odd rule.
 */
export const DemoIcon = (canvas: SvgProps) => (
  <Svg width={18} height={18} viewBox="0 0 18 18" {...canvas}>
    <Path
      fillRule="evenodd"
      clipRule="evenodd"
      fill="#51AF2B"
      d="M9 0a9 9 0 1 1 0 18A9 9 0 0 1 9 0zM7 5v8l6-4z"
    />
  </Svg>
);
