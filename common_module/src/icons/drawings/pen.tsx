import { FONTS } from '@common/ui/fonts';
import type { ReactNode } from 'react';
import type { ColorValue } from 'react-native';
import { Path, type SvgProps, Text } from 'react-native-svg';
import { Canvas as Root } from '../Canvas';

type CanvasProps = SvgProps & { grid: readonly [width: number, height: number] };

/** A root canvas that scales its drawing. Left alone, a unit of the grid is a point. */
export const Canvas = ({
  grid: [gridWidth, gridHeight],
  width = gridWidth,
  height = gridHeight,
  viewBox,
  ...canvas
}: CanvasProps) => (
  <Root
    width={width}
    height={height}
    viewBox={viewBox ?? `0 0 ${gridWidth} ${gridHeight}`}
    {...canvas}
  />
);

export const ROUND = { strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

type LineProps = { d: string; color?: ColorValue; width?: number };

/** An open stroke with round ends. */
export const Line = ({ d, color, width = 2 }: LineProps) => (
  <Path d={d} fill="none" stroke={color} strokeWidth={width} {...ROUND} />
);

type LabelProps = {
  x: number;
  y: number;
  size: number;
  /** Longer texts shrink to this width. */
  room: number;
  color?: ColorValue;
  children: ReactNode;
};

const LETTER_WIDTH = 0.62;
const HALF_CAPITAL = 0.355;

/** A short text centred on a point. */
export const Label = ({ x, y, size, room, color, children }: LabelProps) => {
  const text = String(children ?? '');
  const fontSize = Math.min(size, room / (LETTER_WIDTH * text.length || 1));
  return (
    <Text
      x={x}
      y={y + HALF_CAPITAL * fontSize}
      fill={color}
      fontFamily={FONTS.MEDIUM}
      fontSize={fontSize}
      textAnchor="middle"
    >
      {text}
    </Text>
  );
};
