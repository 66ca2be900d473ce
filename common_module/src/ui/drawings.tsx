import Svg, { Circle, Path, Rect, type SvgProps } from 'react-native-svg';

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

export const UncheckedIcon = (canvas: SvgProps) => (
  <Svg width={17} height={17} viewBox="0 0 17 17" {...canvas}>
    <Rect x={0.5} y={0.5} width={16} height={16} rx={2.5} stroke="#A1A1A1" fill="#FFF" />
  </Svg>
);

/** The first brand's mark: the letter K, whose arm sets off along the road. */
export const KarvellonIcon = (canvas: SvgProps) => (
  <Svg width={40} height={40} viewBox="0 0 40 40" {...canvas}>
    <Path d="M8 6h7v28H8z" fill="#0E730F" />
    <Path d="M27 6h8.5L24 20l11.5 14H27L15.6 20z" fill="#51AF2B" />
    <Circle cx={20.2} cy={20} r={2.1} fill="#FFDD00" />
  </Svg>
);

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
