/*
 * Draws the two ends of a route, as labelled pins or as plain port dots. `MarkerCustom` puts a
 * `Pin` on the map through `ViewMarker`, while `Pin` and `PortDot` are only views.
 */
import { Icons } from '@common/icons/Icons';
import type { MapPoint } from '@common/platform/map/types';
import { Colors } from '@common/ui/colors';
import { translate } from '@maritime/translate';
import { StyleSheet, View } from 'react-native';
import { ViewMarker } from './ViewMarker';

export type RouteEnd = 'from' | 'to';
type PinProps = { type: RouteEnd; color?: string };

/** The dot at the foot of a pin marks the place. */
export const PIN = { width: 35, height: 52, foot: 47 };
/**
 * The anchor is a fraction of the view's size: 47 / 52, about 0.9 of the way down, puts the dot
 * rather than the lower edge on the coordinate.
 */
const PIN_FOOT = { x: 0.5, y: PIN.foot / PIN.height };

/** In the colour of a travelled leg, it looks finished. */
export const Pin = ({ type, color }: PinProps) => {
  const look = { pinColor: color, dotColor: color, isFinish: color === Colors.emeraldGreen };
  return type === 'to' ? (
    <Icons.LocationPinDestination {...look} label={translate('TO')} fontColor={color && '#FFF'} />
  ) : (
    <Icons.LocationPinPicker {...look} label={translate('FR')} />
  );
};

/**
 * Draws nothing until the position is known. `look` must list whatever changes the pin's
 * appearance, or Android keeps showing the old picture.
 */
export const MarkerCustom = ({ position, type, color }: PinProps & { position?: MapPoint }) =>
  position && (
    <ViewMarker
      coordinate={position}
      anchor={PIN_FOOT}
      zIndex={1}
      look={[type, color]}
      testID={`pin_${type}`}
    >
      <Pin type={type} color={color} />
    </ViewMarker>
  );

export const PORT_DOT_SIZE = 16;

export const PortDot = ({ type, color }: PinProps) => (
  <View testID={`port_${type}`} style={[styles.dot, { backgroundColor: color }]} />
);

const styles = StyleSheet.create({
  dot: {
    width: PORT_DOT_SIZE,
    height: PORT_DOT_SIZE,
    borderRadius: PORT_DOT_SIZE / 2,
    borderWidth: 1,
    borderColor: Colors.white,
  },
});
