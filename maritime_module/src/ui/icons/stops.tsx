/*
 * Draws the round markers for the two ends of a route: a coloured disc with a white rim and a
 * short translated label. `FromIcon` and `ToIcon` choose the label and the default colours, and
 * `Badge` does the drawing.
 */
import { Canvas } from '@common/icons/drawings/pen';
import type { Drawing } from '@common/icons/types';
import { translate } from '@maritime/core/utils';
import { Circle, Text } from 'react-native-svg';
import { INK, WHITE } from './palette';

/**
 * The rim is centred on the radius of 15 and is 3 wide, so it reaches 16.5, exactly the edge of
 * the grid of 33. The size of 40 stands before the spread and gives way to a caller's.
 */
const Badge: Drawing<{ label: string; textColor: string }> = ({
  label,
  color,
  textColor,
  ...canvas
}) => (
  <Canvas grid={[33, 33]} width={40} height={40} {...canvas}>
    <Circle cx={16.5} cy={16.5} r={15} fill={color} stroke={WHITE} strokeWidth={3} />
    <Text
      x={16.5}
      y={21}
      fill={textColor}
      fontFamily="Roboto-Medium, Roboto"
      fontSize={12.5}
      fontWeight="400"
      textAnchor="middle"
    >
      {label}
    </Text>
  </Canvas>
);

/**
 * The label and its white colour stand after the spread, so a caller can change the disc's colour
 * but not these.
 */
export const FromIcon: Drawing = ({ color = '#00B9E6', ...canvas }) => (
  <Badge {...canvas} label={translate('frTitleIcon')} color={color} textColor={WHITE} />
);

export const ToIcon: Drawing<{ textColor?: string }> = ({
  color = '#FD0',
  textColor = INK,
  ...canvas
}) => <Badge {...canvas} label={translate('toTitleIcon')} color={color} textColor={textColor} />;
