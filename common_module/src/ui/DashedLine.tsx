/*
 * Draws a dashed line as a small SVG, upright or level, sized by the caller. Both variants are
 * offered through one object, as `DashedLine.Vertical` and `DashedLine.Horizontal`.
 */
import { View } from 'react-native';
import Svg, { Line, type LineProps, type NumberProp } from 'react-native-svg';

type VerticalProps = {
  height?: NumberProp;
  width?: NumberProp;
  color?: string;
  strokWidth?: NumberProp;
  strokeDasharray?: string;
  x1?: NumberProp;
  y1?: NumberProp;
  x2?: NumberProp;
};

/**
 * The line is as thick as the drawing is wide unless `strokWidth` says otherwise. The default
 * pattern draws 4 units and skips 2.
 */
const VerticalDashedLine = ({
  height,
  width,
  color,
  strokWidth = width,
  strokeDasharray = '4, 2',
  x1 = 0,
  y1 = 0,
  x2 = 0,
}: VerticalProps) => (
  <Svg height={height} width={width}>
    <Line
      x1={x1}
      y1={y1}
      x2={x2}
      y2={height}
      stroke={color}
      strokeWidth={strokWidth}
      strokeDasharray={strokeDasharray}
    />
  </Svg>
);

type HorizontalProps = {
  height?: NumberProp;
  width?: NumberProp;
  color?: string;
  lineProps?: LineProps;
};

/**
 * Here `height` is the thickness. `lineProps` is spread last, so it wins: a `strokeDasharray` in
 * it replaces the "3, 2".
 */
const HorizontalDashedLine = ({ height, width, color, lineProps }: HorizontalProps) => (
  <View style={{ alignItems: 'center' }}>
    <Svg height={height} width={width}>
      <Line
        x1={0}
        y1={0}
        x2={width}
        y2={0}
        stroke={color}
        strokeWidth={height}
        strokeDasharray="3, 2"
        {...lineProps}
      />
    </Svg>
  </View>
);

export const DashedLine = { Vertical: VerticalDashedLine, Horizontal: HorizontalDashedLine };
