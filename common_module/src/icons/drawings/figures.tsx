import { Circle, G, Path, Rect, type SvgProps, Text } from 'react-native-svg';
import { Canvas } from '../Canvas';

/** Lines with round ends, as all line drawings have them. */
export const line = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/** A telephone handset on a square of 24 units. */
export const HANDSET =
  'M6.6 2.6C4.2 3.4 2.7 5.2 2.9 7.6c.7 7.1 6.4 12.8 13.5 13.5 2.4.2 4.2-1.3 5-3.7l-4.8-3.6-2.5 2.1c-2.5-1.2-4.8-3.5-6-6l2.1-2.5z';

/** A car seen from the front, 17 by 16 units, with windscreen and lights left open. */
export const CAR_FRONT =
  'M4.5 2C4.8 1.1 5.5.5 6.5.5h4c1 0 1.7.6 2 1.5l1.4 4.2c1.5.3 2.5 1.4 2.5 2.8v3.3c0 .5-.3.8-.8.8H15v1.5c0 .5-.4.9-.9.9h-.9c-.5 0-.9-.4-.9-.9v-1.5H4.7v1.5c0 .5-.4.9-.9.9h-.9c-.5 0-.9-.4-.9-.9v-1.5h-.6c-.5 0-.8-.3-.8-.8V9c0-1.4 1-2.5 2.5-2.8zM6 2.5 4.9 6.1h7.2L11 2.5c-.1-.3-.3-.5-.6-.5H6.6c-.3 0-.5.2-.6.5zM4.1 8.3a1.1 1.1 0 1 0 0 2.2 1.1 1.1 0 0 0 0-2.2zm8.8 0a1.1 1.1 0 1 0 0 2.2 1.1 1.1 0 0 0 0-2.2z';

/** A closed carton, 19 by 20 units. */
export const Parcel = ({ strokeWidth = 0.717 }: { strokeWidth?: number }) => (
  <G fill="#FFF" stroke="#000" strokeWidth={strokeWidth} strokeLinejoin="round">
    <Path d="M4 2h11l3 5H1z" />
    <Path d="M1 7h17v10.5c0 .6-.4 1-1 1H2c-.6 0-1-.4-1-1z" />
    <Path d="M8.1 2h2.8l.8 5v4.2l-1.1-.8-1.1.8-1.1-.8-1.1.8V7z" />
    <Path d="M3.2 16.3h3" stroke="#F7941E" strokeLinecap="round" strokeWidth={strokeWidth * 1.6} />
  </G>
);

type MapPinProps = SvgProps & {
  pinColor: SvgProps['color'];
  dotColor?: string;
  isFinish?: boolean;
  label: string | number;
  labelX: number;
  labelColor: string;
};

const Stem = () => <Rect x={16.4} y={32} width={2.2} height={16.1} rx={1.1} fill="#A1A1A1" />;

/** A pin with a text in its head, standing on a dot at its lower edge. */
export const MapPin = ({
  pinColor,
  dotColor = '#F1F1F1',
  isFinish = false,
  label,
  labelX,
  labelColor,
  ...canvas
}: MapPinProps) => (
  <Canvas width={35} height={52} {...canvas}>
    <Stem />
    <Circle cx={17.5} cy={47} r={4.6} fill={isFinish ? dotColor : '#A1A1A1'} />
    <Circle cx={17.5} cy={47} r={3} fill={dotColor} />
    {!isFinish && <Stem />}
    <Circle cx={17.5} cy={17.5} r={16.8} fill="#FFF" stroke="#DBDBDB" strokeWidth={1.211} />
    <Circle cx={17.5} cy={17.5} r={13.9} fill={pinColor} />
    <Text
      // Other languages have longer words than "FR".
      {...(String(label).length > 2 ? { x: 17.5, textAnchor: 'middle' } : { x: labelX })}
      y={22.043}
      fill={labelColor}
      fontFamily="Roboto-Medium, Roboto"
      fontSize={13.565}
      fontWeight="400"
    >
      {label}
    </Text>
  </Canvas>
);
