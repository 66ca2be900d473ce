/*
 * Draws the pins for the two ends of the route and the dots for its ports. Both kinds need a
 * position and draw nothing without one.
 */
import { Icons } from '@common/icons/Icons';
import { Marker } from '@common/platform/map/MapView';
import type { MapPoint } from '@common/platform/map/types';
import { isIOS } from '@common/platform/os';
import { StyleSheet, View } from 'react-native';
import { translate } from '../../../../translate';
import { SIDE_COLOR, type Side } from '../sides';

type MarkProps = { position?: MapPoint; type: Side };

/** The dot at the foot of a pin marks the place. */
const PIN_FOOT = { x: 0.5, y: 47 / 52 };
const DOT_MIDDLE = { x: 0.5, y: 0.6 };

/**
 * The zIndex keeps a pin above a port dot close by. The anchor puts the coordinate about 0.9 of
 * the way down the pin.
 */
export const MarkerCustom = ({ position, type }: MarkProps) =>
  position && (
    <Marker coordinate={position} anchor={PIN_FOOT} zIndex={1} tracksViewChanges={isIOS}>
      <View testID={`pin_${type}`}>
        {type === 'to' ? (
          <Icons.LocationPinDestination label={translate('TO')} />
        ) : (
          <Icons.LocationPinPicker label={translate('FR')} />
        )}
      </View>
    </Marker>
  );

/** A port. */
export const DotMap = ({ position, type }: MarkProps) =>
  position && (
    <Marker coordinate={position} anchor={DOT_MIDDLE} tracksViewChanges={isIOS}>
      <View testID={`port_${type}`} style={[styles.dot, { backgroundColor: SIDE_COLOR[type] }]} />
    </Marker>
  );

/**
 * A radius of half the size makes a circle. Anchored at 0.6, the coordinate lies 9.6 from its top.
 */
const styles = StyleSheet.create({
  dot: { width: 16, height: 16, borderRadius: 8, borderWidth: 1, borderColor: '#FFF' },
});
