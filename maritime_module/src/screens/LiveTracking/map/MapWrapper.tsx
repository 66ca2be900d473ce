import type { MapRegion } from '@common/platform/map/types';
import type { ComponentProps } from 'react';
import { knownPoint } from '../../../core/seaRoute';
import { useRegionPoint } from '../../../state/driver/hooks';
import { MarkerComponent } from './MarkerComponent';
import { TrackingMap } from './TrackingMap';

/** Some 500 metres. Framing a truck that has reached its stop, the map would show one roof. */
const SMALLEST_SPAN = 0.005;

const toCamera = (region: ReturnType<typeof useRegionPoint>): MapRegion | undefined => {
  const centre = knownPoint(region);
  if (!region || !centre) return undefined;
  return {
    ...centre,
    latitudeDelta: Math.max(region.latitudeDelta, SMALLEST_SPAN),
    longitudeDelta: Math.max(region.longitudeDelta, SMALLEST_SPAN),
  };
};

const drawOverlay: ComponentProps<typeof TrackingMap>['children'] = (mapRef, childRef) => (
  <MarkerComponent mapRef={mapRef} childRef={childRef} />
);

export const MapWrapper = () => (
  <TrackingMap regionPoint={toCamera(useRegionPoint())}>{drawOverlay}</TrackingMap>
);
