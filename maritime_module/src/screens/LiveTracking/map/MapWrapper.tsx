/*
 * Joins the driver state's region to the tracking map and its stage overlay. A region whose centre
 * isn't known becomes undefined, so the map gets no region at all.
 */
import type { MapRegion } from '@common/platform/map/types';
import { knownPoint } from '@maritime/core/seaRoute';
import { useRegionPoint } from '@maritime/state/driver/hooks';
import type { ComponentProps } from 'react';
import { MarkerComponent } from './MarkerComponent';
import { TrackingMap } from './TrackingMap';

/** A phone's map can't be sent to a region without a centre. */
const toCamera = (region: ReturnType<typeof useRegionPoint>): MapRegion | undefined => {
  const centre = knownPoint(region);
  return region && centre && { ...region, ...centre };
};

/**
 * Kept outside the component so that its identity never changes: TrackingMap's memo compares
 * children by reference, and a new function on each render would defeat it.
 */
const drawOverlay: ComponentProps<typeof TrackingMap>['children'] = (mapRef, childRef) => (
  <MarkerComponent mapRef={mapRef} childRef={childRef} />
);

export const MapWrapper = () => (
  <TrackingMap regionPoint={toCamera(useRegionPoint())}>{drawOverlay}</TrackingMap>
);
