/*
 * Draws one leg of a route as a line on the map, dashed with a fixed pattern on Android and with
 * the length given in `dash` on iOS.
 */
import { Polyline } from '@common/platform/map/MapView';
import { isIOS } from '@common/platform/os';
import { Colors } from '@common/ui/colors';
import { drawPolyLine } from '@maritime/core/seaRoute';
import type { Leg } from './legs';

const PAINTING_DISTANCE = 25;
const UNPAINTING_DISTANCE = 25;
export const LINE_DASH_PATTERN_ANDROID = [PAINTING_DISTANCE, UNPAINTING_DISTANCE];

type LegLineProps = {
  leg: Leg;
  /** For iOS, once it has been measured. */
  dash?: number;
  color?: string;
};

export const LegLine = ({ leg, dash, color = Colors.warmGreyThree }: LegLineProps) => {
  const measured = dash ? [dash, dash] : undefined;
  // Without a dash length, or with 0, iOS has no pattern and the line is solid: width 0 for the
  // pickup leg, 2 for the others. Android always has a pattern, hence width 3.
  const pattern = isIOS ? measured : LINE_DASH_PATTERN_ANDROID;
  const unmeasuredWidth = leg.name === 'pickup' ? 0 : 2;
  return (
    <Polyline
      coordinates={drawPolyLine([leg.from, leg.to], leg.direction)}
      geodesic
      strokeColor={color}
      strokeWidth={pattern ? 3 : unmeasuredWidth}
      lineDashPattern={pattern}
      lineCap="square"
      lineJoin="miter"
      miterLimit={11}
    />
  );
};
