import type { MapRegion } from '@common/platform/map/types';
import type { ComponentProps } from 'react';
import { knownPoint } from '../../../core/seaRoute';
import { useRegionPoint } from '../../../state/driver/hooks';
import { MarkerComponent } from './MarkerComponent';
import { TrackingMap } from './TrackingMap';

/** A phone's map can't be sent to a region without a centre. */
const toCamera = (region: ReturnType<typeof useRegionPoint>): MapRegion | undefined => {
  const centre = knownPoint(region);
  return region && centre && { ...region, ...centre };
};

const drawOverlay: ComponentProps<typeof TrackingMap>['children'] = (mapRef, childRef) => (
  <MarkerComponent mapRef={mapRef} childRef={childRef} />
);

export const MapWrapper = () => (
  <TrackingMap regionPoint={toCamera(useRegionPoint())}>{drawOverlay}</TrackingMap>
);
