import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';

type ColorBandProps = {
  from: string;
  to: string;
  /** Phones ignore the alpha of a gradient's colours. */
  toOpacity?: number;
  /** From left to right, not from top to bottom. */
  isSideways?: boolean;
};

/** Fills its parent, behind the content, with a colour that runs into another. */
export const ColorBand = ({ from, to, toOpacity = 1, isSideways = false }: ColorBandProps) => {
  const id = useId().replace(/\W/g, '');
  return (
    <View style={StyleSheet.absoluteFill}>
      <Svg width="100%" height="100%">
        <Defs>
          <LinearGradient id={id} x1={0} y1={0} x2={isSideways ? 1 : 0} y2={isSideways ? 0 : 1}>
            <Stop offset="0" stopColor={from} />
            <Stop offset="1" stopColor={to} stopOpacity={toOpacity} />
          </LinearGradient>
        </Defs>
        <Rect width="100%" height="100%" fill={`url(#${id})`} />
      </Svg>
    </View>
  );
};
