/*
 * Puts a port's dot on the map in the colour of its side, and draws nothing while the position is
 * unknown.
 */
import type { MapPoint } from '@common/platform/map/types';
import { PortDot } from '@maritime/ui/map/pins';
import { ViewMarker } from '@maritime/ui/map/ViewMarker';
import { SIDE_COLOR, type Side } from '../sides';

const DOT_MIDDLE = { x: 0.5, y: 0.6 };

/** A port. */
export const DotMap = ({ position, type }: { position?: MapPoint; type: Side }) =>
  position && (
    <ViewMarker coordinate={position} anchor={DOT_MIDDLE}>
      <PortDot type={type} color={SIDE_COLOR[type]} />
    </ViewMarker>
  );
