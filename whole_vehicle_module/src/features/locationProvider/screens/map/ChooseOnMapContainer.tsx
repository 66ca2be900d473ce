/*
 * Turns the resting point of a map into a selected location. A drag, a tapped point of interest or
 * the device's position ends in `handlePin`, which stores the point. An effect waits, then
 * `handleData` looks the point up, puts the result into the context and moves the camera to it.
 * The start of a drag drops both a waiting lookup and an open question for the device's position.
 * On a full-day booking the markers are told through a ref to hide and show what depends on the
 * centre.
 */
import { MapView } from '@common/platform/map/MapView';
import type { MapHandle, MapMoveDetails, MapPoint, MapRegion } from '@common/platform/map/types';
import { isIOS } from '@common/platform/os';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { Toast } from '@common/ui/Toast';
import { PERMISSION_REQUEST_ACTIONS } from '@common/utils/notificationPermission';
import { useAppChange } from '@common/utils/useAppChange';
import { checkNetworkToShowPopup } from '@vehicle/core/network';
import {
  ASIA_CENTER,
  checkLocationPermission,
  getCurrentLocation,
  safeAnimateCamera,
  setShouldShowLocationPermissionCustomPopup,
  showLocationPermissionPopupThunk,
} from '@vehicle/features/createBooking/stops/location';
import { isLocated, pointOf } from '@vehicle/features/createBooking/stops/stops';
import { selectIsFullDay } from '@vehicle/features/createBooking/time/timeTypes';
import { translate } from '@vehicle/translate';
import isEqual from 'lodash/isEqual';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLocationProviderScreenParams, useLocationProviderValues } from '../../LocationContext';
import {
  setIsPining,
  setProviderMapHeight,
  updateDashLineScaleIOS,
} from '../../locationProviderSlice';
import { onPinMap, tellFailure } from '../../search';
import { ChooseMapAddressInput } from './ChooseMapAddressInput';
import { ChooseMapMarkers, type ChooseMapMarkersHandle } from './ChooseMapMarkers';
import { ChooseMapPinOverlay } from './ChooseMapPinOverlay';
import { ErrorBox } from './ErrorBox';
import { SetButton } from './SetButton';

const STREETS = 15;
/**
 * Milliseconds of rest before a lookup. Each new pin starts the wait afresh, so several quick
 * moves lead to one request.
 */
const LOOK_UP_AFTER = 1500;
/** The zone of a full-day booking would be a dot. */
const FARTHEST_ON_FULL_DAY = 7;

/** Chooses the place that lies under a pin, by moving the map. */
export const ChooseOnMapContainer = ({ containerHeight }: { containerHeight: number }) => {
  const { locationIndex } = useLocationProviderScreenParams();
  const { selectedLocation, updateSelectedLocation, lclData } = useLocationProviderValues();
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const mapStyles = useAppSelector(({ setting }) => setting.mapStyles);
  const isPining = useAppSelector(({ vehicle }) => vehicle.locationProvider.isPining);
  const isFullDay = useAppSelector(selectIsFullDay);

  const map = useRef<MapHandle>(null);
  const markers = useRef<ChooseMapMarkersHandle>(null);
  /** Asks where the device is. Where the customer moves the map meanwhile, the map stays. */
  const question = useRef<object>(undefined);
  // Set once the map has first come to rest. Until then a change reported as a gesture isn't taken
  // for a choice unless a drag was seen to start.
  const isPositioned = useRef(false);
  const lastSpan = useRef('');
  const [pinned, setPinned] = useState<MapPoint>();
  const [isDragging, setDragging] = useState(false);
  const [isHintShown, setHintShown] = useState(true);
  const [isErrorHidden, setErrorHidden] = useState(false);
  const [isLocating, setLocating] = useState(false);
  const [isPositionShown, setPositionShown] = useState(false);
  // Read once, on the first render. Later selections move the camera and must not change the
  // region the map opened with.
  const [start] = useState(() => pointOf(selectedLocation));

  const checkLocationPermissionToShowCurrentLocation = async () => {
    const action = await checkLocationPermission();
    if (action !== PERMISSION_REQUEST_ACTIONS.GOOD_TO_GO) return;
    setPositionShown(true);
    setShouldShowLocationPermissionCustomPopup(false);
  };
  useAppChange({ onActiveCallback: checkLocationPermissionToShowCurrentLocation });

  const moveTo = (center: MapPoint, zoom?: number) =>
    safeAnimateCamera(map, zoom ? { center, zoom } : { center });

  /** With a zoom where nobody has asked for the point. */
  const handleData = async (point: MapPoint, zoom?: number): Promise<void> => {
    // Without a connection nothing is requested. The popup gets a callback that repeats this call
    // with the same point and zoom.
    const { isLostConnection } = await checkNetworkToShowPopup(() => handleData(point, zoom));
    if (isLostConnection) return;
    const request = dispatch(onPinMap({ value: point, isLCL: Boolean(lclData) }));
    const place = await request.unwrap();
    // With no result the earlier selection stays as it was, and the failure is reported under this
    // request's id.
    if (!place) return void dispatch(tellFailure(request.requestId, 'textNoResults'));
    setErrorHidden(false);
    // A place found without the customer's asking is marked as such. `SetButton` takes the mark
    // off when the customer confirms it.
    updateSelectedLocation(zoom ? { ...place, isUnasked: true } : place);
    const found = pointOf(place);
    if (!found) return;
    // Where the map has nowhere to go, it won't tell that it has come to rest.
    if (isFullDay && !isEqual(found, point)) markers.current?.hideRadius();
    moveTo(found, zoom);
  };
  // The cleanup runs before the next point takes effect and on unmount, so at most one timer is
  // pending. Setting `pinned` to undefined cancels it without starting another.
  useEffect(() => {
    if (!pinned) return;
    const timer = setTimeout(() => handleData(pinned), LOOK_UP_AFTER);
    return () => clearTimeout(timer);
  }, [pinned]);

  const hideToolTip = () => setHintShown(false);
  // Emptying the question makes an answer that is still on its way count for nothing.
  const stopLocating = () => {
    question.current = undefined;
    setLocating(false);
  };
  // Each call puts a fresh object into `question` and goes on only while that object is still
  // there. A later call, a drag or an unmount replaces or clears it, so an outdated position is
  // dropped and can't switch off the spinner of a newer question.
  const locate = async (onAnswer: (position?: MapPoint) => unknown) => {
    const mine = {};
    question.current = mine;
    setLocating(true);
    const position = await getCurrentLocation();
    if (question.current === mine) await onAnswer(position);
    // Asked again because `onAnswer` may have ended the question itself, as `handlePin` does, or a
    // drag may have begun while it was awaited.
    if (question.current === mine) stopLocating();
  };
  // The waiting state is set at once, before the delay, so the old address isn't shown as if it
  // belonged to the new point.
  const handlePin = ({ latitude, longitude }: MapPoint) => {
    dispatch(setIsPining(true));
    stopLocating();
    setPinned({ latitude, longitude });
  };

  // Runs once on mount. A known start is zoomed in on after 100 ms, otherwise the device's
  // position is looked up, with a zoom, so the result is marked as unasked.
  useEffect(() => {
    checkLocationPermissionToShowCurrentLocation();
    const timer = start && setTimeout(() => moveTo(start, STREETS), 100);
    if (!start) locate((position) => position && handleData(position, STREETS));
    return () => {
      question.current = undefined;
      clearTimeout(timer);
    };
  }, []);

  const onDragStart = () => {
    setDragging(true);
    hideToolTip();
    setErrorHidden(true);
    if (isFullDay) markers.current?.hideRadius();
    stopLocating();
    // Cancels the pending lookup of the point that is being left.
    setPinned(undefined);
  };

  const onRegionChangeComplete = (region: MapRegion, { isGesture }: MapMoveDetails) => {
    if (isFullDay) {
      // The centre is set before the radius is shown, so the zone reappears around the new point.
      markers.current?.setCenter(region);
      markers.current?.showRadius();
    }
    // Camera moves made by the code are neither drags nor gestures, so they don't pin. Otherwise
    // moving to a found address would start the next lookup, and so on without end.
    if (isDragging || (isGesture && isPositioned.current)) handlePin(region);
    setDragging(false);
    isPositioned.current = true;
    if (!isIOS) return;
    // Only a changed zoom is passed on. The span is compared as text with five decimals, so 0.012
    // and 0.012001 both give 0.01200, and plain panning at the same span dispatches nothing.
    const span = region.longitudeDelta.toFixed(5);
    if (span !== lastSpan.current) dispatch(updateDashLineScaleIOS(region));
    lastSpan.current = span;
  };

  // Without a position a toast is shown and the pin stays. Otherwise the camera goes there without
  // a zoom, and the point is pinned by hand, since this move isn't a gesture.
  const showCurrentLocation = () =>
    locate((position) => {
      if (!position) return Toast.show(translate('canNotDetectLocation'));
      moveTo(position);
      if (isFullDay) markers.current?.hideRadius();
      setErrorHidden(true);
      handlePin(position);
    });
  const onCurrentLocation = () => {
    dispatch(showLocationPermissionPopupThunk(showCurrentLocation, showCurrentLocation));
  };

  // Degrees the map first spans: a few streets around a known start, or a wide view around the
  // default centre.
  const span = start ? 0.012 : 50;
  return (
    <View style={{ height: containerHeight, paddingBottom: bottom }}>
      <View style={styles.area}>
        <MapView
          ref={map}
          style={StyleSheet.absoluteFill}
          customMapStyle={mapStyles}
          initialRegion={{
            latitude: start?.latitude ?? ASIA_CENTER.latitude,
            longitude: start?.longitude ?? ASIA_CENTER.longitude,
            latitudeDelta: span,
            longitudeDelta: span,
          }}
          minZoomLevel={isFullDay ? FARTHEST_ON_FULL_DAY : undefined}
          showsUserLocation={isPositionShown}
          onDragStart={onDragStart}
          onRegionChangeComplete={onRegionChangeComplete}
          onPoiClick={(place) => {
            // The map doesn't move yet. The camera follows when the lookup has found the place.
            if (isLocated(place)) handlePin(place);
          }}
          onLayout={({ nativeEvent }) => dispatch(setProviderMapHeight(nativeEvent.layout.height))}
          testID="choose_on_map"
        >
          <ChooseMapMarkers
            ref={markers}
            locationIndex={locationIndex}
            isPickup={locationIndex === -1}
          />
        </MapView>
        <ChooseMapPinOverlay isHintShown={isHintShown} />
        <SetButton
          location={selectedLocation}
          isWaiting={isPining || isDragging}
          isLocating={isLocating}
          onCurrentLocation={onCurrentLocation}
        />
        <ErrorBox isHidden={isErrorHidden} forLazy />
      </View>
      <ChooseMapAddressInput isErrorHidden={isErrorHidden} isWaiting={isPining} />
    </View>
  );
};

const styles = StyleSheet.create({ area: { flex: 1, overflow: 'hidden' } });
