/*
 * Shows the map, moves its camera to each new region and gives the overlay what it needs to
 * measure and draw. The overlay is drawn once the map is ready and receives a projection, which is
 * renewed after camera moves that the customer did not make. In the other direction, the map calls
 * the overlay's handle after a zoom so that its dashes are measured again. The first change of
 * zoom found at the end of a move is also reported to analytics, once per mount.
 */
import { MapView } from '@common/platform/map/MapView';
import type { MapHandle, MapMoveDetails, MapRegion } from '@common/platform/map/types';
import { isIOS } from '@common/platform/os';
import { useDebounced } from '@common/utils/useDebounced';
import { MOENGAGE_EVT } from '@maritime/core/analytics';
import { MaritimeHostBridge } from '@maritime/core/MaritimeHostBridge';
import { useMapStyle } from '@maritime/state/serverConfig/hooks';
import type { Projection } from '@maritime/ui/map/legs';
import { useMapReady } from '@maritime/ui/map/useMapReady';
import isEqual from 'lodash/isEqual';
import { memo, type ReactNode, type Ref, useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { OverlayHandle } from '../overlays/types';

const PADDING = { top: 0, right: 0, bottom: 50, left: 0 };
const DASH_DELAY = 300;

type TrackingMapProps = {
  regionPoint?: MapRegion;
  /** Only iOS tells the region. */
  onDrag?: (region?: MapRegion) => void;
  /** Only on Android. */
  onFinishDrag?: () => void;
  children: (map: Projection | undefined, overlay: Ref<OverlayHandle>) => ReactNode;
};

/**
 * The measure of zoom: widths of 5.9° and 5.1° both give 5 and count as the same, 4.9° does not.
 * Without a region it is undefined, which differs from any number.
 */
const wholeDegrees = (region?: MapRegion) => region && Math.trunc(region.longitudeDelta);

const Overlay = ({
  draw,
  map,
  ref,
}: {
  draw: TrackingMapProps['children'];
  map?: Projection;
  ref: Ref<OverlayHandle>;
}) => draw(map, ref);

const ShownMap = ({ regionPoint, onDrag, onFinishDrag, children }: TrackingMapProps) => {
  const map = useRef<MapHandle>(null);
  const overlay = useRef<OverlayHandle>(null);
  const mapStyle = useMapStyle();
  const isReady = useMapReady();

  // Fixed at mount; later regions reach the map through the state below.
  const [initialRegion] = useState(regionPoint);
  // iOS takes a region that has been withdrawn for one at 0°, 0°.
  const [region, setRegion] = useState(regionPoint);
  // Setting state while rendering is allowed here because the comparison stops it on the next
  // pass. It compares by value, so an equal region in a new object doesn't move the camera.
  if (regionPoint && !isEqual(regionPoint, region)) setRegion(regionPoint);

  // A new one whenever the camera has reached a region: what an overlay measured on the way is void.
  const [projection, setProjection] = useState<Projection>();
  const renewProjection = () => {
    // The fresh object matters, not just the function in it: effects that depend on the projection
    // run again because its identity has changed.
    if (map.current) setProjection({ pointForCoordinate: map.current.pointForCoordinate });
  };
  useEffect(() => renewProjection(), []);

  const lastDegrees = useRef(wholeDegrees(regionPoint));
  const isZoomReported = useRef(false);
  const noteZoom = (shown: MapRegion) => {
    // Compares and stores in one go, so a second call with the same region returns false.
    const isOther = wholeDegrees(shown) !== lastDegrees.current;
    lastDegrees.current = wholeDegrees(shown);
    return isOther;
  };
  // The handle is looked up when the delay is over, so the call goes to whichever overlay is
  // mounted by then, or to none.
  const refreshDashes = useDebounced(() => overlay.current?.resizePolylineIOS(), DASH_DELAY);

  const onRegionChange = (shown: MapRegion) => {
    onDrag?.(shown);
    if (noteZoom(shown)) refreshDashes();
  };
  const onRegionChangeComplete = (shown: MapRegion, { isGesture }: MapMoveDetails) => {
    // After a gesture the projection stays as it is, and only Android's callback runs.
    if (!isGesture) renewProjection();
    else if (!isIOS) onFinishDrag?.();
    // Once the zoom is reported, the first test ends the function and the stored degrees are left
    // to onRegionChange.
    if (isZoomReported.current || !noteZoom(shown)) return;
    isZoomReported.current = true;
    MaritimeHostBridge.trackMoengageEvent(MOENGAGE_EVT.MAP_ZOOM_LIVE_TRACKING);
  };

  return (
    <MapView
      ref={map}
      testID="shipment_live_map"
      style={styles.map}
      initialRegion={initialRegion}
      region={region}
      mapPadding={PADDING}
      customMapStyle={mapStyle}
      rotateEnabled
      pitchEnabled={false}
      showsCompass
      showsUserLocation
      onPanDrag={isIOS ? undefined : onDrag}
      onRegionChange={isIOS ? onRegionChange : undefined}
      onRegionChangeComplete={onRegionChangeComplete}
    >
      {isReady && <Overlay draw={children} map={projection} ref={overlay} />}
    </MapView>
  );
};

/** The live map itself. Every new region replaces the customer's own panning and zooming. */
export const TrackingMap = memo(
  ShownMap,
  (before, now) => before.children === now.children && isEqual(before.regionPoint, now.regionPoint),
);

const styles = StyleSheet.create({
  map: { flex: 1 },
});
