/*
 * Draws the map with the pickup, the route and the full-day zone, and reports its height and
 * movement to the store. `RouteOverlay` moves the camera; on iOS it marks the map as moving and
 * starts a timer in a ref owned here. When the region comes to rest, that timer is stopped and the
 * mark is taken off shortly after. The height and the last region are also kept in refs, so that
 * they can be sent again after the store has lost or not yet received them.
 */
import { MapView } from '@common/platform/map/MapView';
import type { MapRegion } from '@common/platform/map/types';
import { isIOS } from '@common/platform/os';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { PERMISSION_REQUEST_ACTIONS } from '@common/utils/notificationPermission';
import { useAppChange } from '@common/utils/useAppChange';
import { useIsFirstDrawing } from '@common/utils/useIsFirstDrawing';
import { calculateZoomLevel } from '@vehicle/core/mapMath';
import {
  setFirstStepMapHeight,
  setIsMapMoving,
  updateFirstStepIOSDashLine,
} from '@vehicle/features/createBooking/state/firstStepSlice';
import {
  checkLocationPermission,
  setShouldShowLocationPermissionCustomPopup,
} from '@vehicle/features/createBooking/stops/location';
import { MegaZone } from '@vehicle/features/routeMap/MegaZone';
import { PickupMarker } from '@vehicle/features/routeMap/PickupMarker';
import { MAP_Z_INDEX } from '@vehicle/ui/layout';
import { useMapValues } from '@vehicle/ui/MapValueProvider';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { RouteOverlay, type RouteOverlayHandle, type Timer } from './RouteOverlay';

/** The map behind the first step. */
export const MapContainer = () => {
  const dispatch = useAppDispatch();
  const { mapRef, translateWithTiming } = useMapValues();
  const isShowMap = useAppSelector(({ vehicle }) => vehicle.firstStep.isShowMap);
  const pickup = useAppSelector(({ vehicle }) => vehicle.firstStep.pickupLocation);
  const mapStyles = useAppSelector(({ setting }) => setting.mapStyles);
  const [isPositionShown, setPositionShown] = useState(false);
  const overlay = useRef<RouteOverlayHandle>(null);
  // Shared with `RouteOverlay`, which starts it; either side can stop it.
  const movingTimer = useRef<Timer>(undefined);
  // Empty at first, so the first region to come to rest counts as a new zoom.
  const lastZoom = useRef('');
  const lastRegion = useRef<MapRegion>(undefined);
  const height = useRef(0);
  const isHeightKnown = useAppSelector(({ vehicle }) => vehicle.firstStep.mapHeight > 0);
  // Starts with the current value: a map that is visible from the beginning has not been switched
  // on.
  const wasShown = useRef(isShowMap);
  // The form goes first: making a map holds up whatever is drawn with it.
  const isFirstDrawing = useIsFirstDrawing();

  // Asks for the permission state and turns the position dot on when it is granted. Any other
  // answer leaves the dot as it was.
  const showPosition = async () => {
    const action = await checkLocationPermission();
    if (action !== PERMISSION_REQUEST_ACTIONS.GOOD_TO_GO) return;
    setPositionShown(true);
    setShouldShowLocationPermissionCustomPopup(false);
  };
  const stopMovingTimer = () => clearTimeout(movingTimer.current);

  // The permission may have been changed in the system settings while the app was in the
  // background.
  useAppChange({ onActiveCallback: showPosition });
  useEffect(() => {
    showPosition();
    return stopMovingTimer;
  }, []);

  useEffect(() => {
    // Must be read before the ref is overwritten in the next line, or no switch would ever be
    // seen.
    const isSwitchedOn = isShowMap && !wasShown.current;
    wasShown.current = isShowMap;
    if (!isSwitchedOn) return;
    // The handle is read when the timer fires, since the overlay has to be mounted again first.
    // Hiding the map within the 200 ms cancels the fit.
    const timer = setTimeout(() => overlay.current?.onMapReady(), 200);
    return () => clearTimeout(timer);
  }, [isShowMap]);

  // A new booking forgets the map's measures, while the map stays as it is.
  useEffect(() => {
    if (!isHeightKnown && height.current) dispatch(setFirstStepMapHeight(height.current));
  }, [isHeightKnown]);

  // Dashes are measured by the height, which may be known only after the map has come to rest.
  useEffect(() => {
    if (!isIOS || !isHeightKnown || !lastRegion.current) return;
    dispatch(updateFirstStepIOSDashLine(lastRegion.current));
  }, [isHeightKnown]);

  // Puts the shift made by dragging back to 0 on both platforms. What follows serves the dashes on
  // iOS.
  const onRegionChangeComplete = (region: MapRegion) => {
    translateWithTiming(0);
    if (!isIOS) return;
    // One decimal filters out tiny changes: 12.31 and 12.34 both become "12.3", so the dashes are
    // not measured again, while 12.36 becomes "12.4" and they are.
    const zoom = calculateZoomLevel(region.longitudeDelta).toFixed(1);
    if (zoom !== lastZoom.current) dispatch(updateFirstStepIOSDashLine(region));
    lastZoom.current = zoom;
    lastRegion.current = region;
    // The move has been reported as complete, so the overlay's 500 ms fallback is no longer
    // needed.
    stopMovingTimer();
    setTimeout(() => dispatch(setIsMapMoving(false)), 100);
  };

  // Stands below all hooks, because they must run in the same order in every drawing.
  if (!isShowMap || isFirstDrawing) return null;
  return (
    <MapView
      ref={mapRef}
      style={styles.map}
      customMapStyle={mapStyles}
      maxZoomLevel={isIOS ? 16 : undefined}
      showsUserLocation={isPositionShown}
      onDragStart={() => translateWithTiming(100)}
      onRegionChangeComplete={onRegionChangeComplete}
      onLayout={({ nativeEvent }) => {
        // The ref keeps the height for the time after a reset, when an unchanged layout reports
        // nothing new.
        height.current = nativeEvent.layout.height;
        dispatch(setFirstStepMapHeight(height.current));
      }}
      testID="first_step_map"
    >
      <PickupMarker data={pickup} />
      <RouteOverlay
        ref={overlay}
        mapRef={mapRef}
        pickup={pickup}
        animationTimeoutRef={movingTimer}
        checkClearTimeout={stopMovingTimer}
      />
      <MegaZone pickup={pickup} />
    </MapView>
  );
};

const styles = StyleSheet.create({
  map: { ...StyleSheet.absoluteFill, zIndex: MAP_Z_INDEX.MAP },
});
