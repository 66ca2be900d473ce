import { View } from 'react-native';
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { Colors } from './colors';

/** A traffic cone. */
export const BrokenDrawing = () => (
  <View aria-hidden style={{ alignSelf: 'center' }}>
    <Svg width={112} height={112} viewBox="0 0 112 112">
      <Circle cx={56} cy={56} r={56} fill={Colors.forest} opacity={0.1} />
      <Path d="M51 25a3 3 0 0 1 3-2h4a3 3 0 0 1 3 2l16 55H35z" fill="#f58a2b" />
      <Path d="M46.6 40h18.8l2.9 10H43.7zM40.8 60h30.4l2.9 10H37.9z" fill="white" />
      <Rect x={26} y={79} width={60} height={7} rx={3.5} fill={Colors.lightBlack} />
    </Svg>
  </View>
);
