import { StyleSheet } from 'react-native';
import Svg, { type SvgProps } from 'react-native-svg';

/** The root of a drawing. The phones ignore a root's `rotation`, so it becomes a style. */
export const Canvas = ({ rotation, style, ...canvas }: SvgProps) => (
  <Svg
    {...canvas}
    style={
      rotation ? StyleSheet.flatten([style, { transform: [{ rotate: `${rotation}deg` }] }]) : style
    }
  />
);
