import Svg, { Rect, type SvgProps } from 'react-native-svg';

/** Stands in for a drawing that isn't there yet. */
export const Placeholder = (props: SvgProps) => (
  <Svg width={24} height={24} viewBox="0 0 24 24" {...props}>
    <Rect x={3} y={3} width={18} height={18} rx={5} fill="#dbdbdb" />
  </Svg>
);
