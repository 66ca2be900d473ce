/*
 * Draws an overlay's legs and, on iOS, fits their dashes to the zoom. The map calls the handle
 * after a zoom, which raises a counter; each leg sees the new count, measures its dash on the
 * projection and redraws its line with the result.
 */
import type { MapPoint } from '@common/platform/map/types';
import { isIOS } from '@common/platform/os';
import { LegLine } from '@maritime/ui/map/LegLine';
import { type Leg, measureDash, type Projection } from '@maritime/ui/map/legs';
import isEqual from 'lodash/isEqual';
import { useEffect, useImperativeHandle, useReducer, useState } from 'react';
import type { OverlayProps } from './types';

type Line = { setDash: (metres: number) => void };

/** Fits a line's dashes to the map's zoom. Where they can't be measured, the line keeps its own. */
export const caculateLineDashIOS = async (
  map: Projection | undefined,
  line: Line | undefined,
  from: MapPoint | undefined,
  to: MapPoint | undefined,
  isEnabled: boolean,
) => {
  // Equal ends are left out too, as they leave no distance to measure.
  if (!isIOS || !isEnabled || !map || !line || !from || !to || isEqual(from, to)) return;
  const dash = await measureDash(map, from, to).catch(() => undefined);
  if (dash) line.setDash(dash);
};

export type ColouredLeg = Leg & { color?: string };
type DashedLegProps = { leg: ColouredLeg; mapRef?: Projection; zooms: number };

const DashedLeg = ({ leg, mapRef, zooms }: DashedLegProps) => {
  const [dash, setDash] = useState<number>();
  const { from, to } = leg;
  useEffect(() => {
    // Measuring is asynchronous. Once the zoom or the leg has changed, or the line is gone, the
    // cleanup makes a late result count for nothing.
    let isCurrent = true;
    const line = { setDash: (metres: number) => isCurrent && setDash(metres) };
    caculateLineDashIOS(mapRef, line, from, to, true);
    return () => {
      isCurrent = false;
    };
  }, [mapRef, from, to, zooms]);
  return <LegLine leg={leg} dash={dash} color={leg.color} />;
};

/** An overlay's lines, which fill its handle. */
export const Legs = ({ legs, mapRef, ref }: OverlayProps & { legs: ColouredLeg[] }) => {
  // The number itself means nothing; its change reruns the effect in every leg. React keeps the
  // dispatch function the same, so the handle needs no dependencies.
  const [zooms, resizePolylineIOS] = useReducer((count: number) => count + 1, 0);
  useImperativeHandle(ref, () => ({ resizePolylineIOS }), []);
  return legs.map((leg) => <DashedLeg key={leg.name} leg={leg} mapRef={mapRef} zooms={zooms} />);
};
