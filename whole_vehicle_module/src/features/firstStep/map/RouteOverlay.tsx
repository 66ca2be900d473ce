import type { MapHandle, MapPoint } from '@common/platform/map/types';
import { isIOS } from '@common/platform/os';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { selectIsEditing } from '@vehicle/core/appSlice';
import type { FirstStepLocation } from '@vehicle/core/firstStepTypes';
import { setIsMapMoving } from '@vehicle/features/createBooking/state/firstStepSlice';
import {
  FALLBACK_ZOOM,
  getDefaultCenterLocation,
} from '@vehicle/features/createBooking/stops/location';
import { isLocated } from '@vehicle/features/createBooking/stops/stops';
import { FlightPathRoute } from '@vehicle/features/routeMap/FlightPath';
import { Pins } from '@vehicle/features/routeMap/Pins';
import isEqual from 'lodash/isEqual';
import { type Ref, type RefObject, useDeferredValue, useEffect, useImperativeHandle } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import {
  centerBelow,
  getCoveredMiddle,
  getFitInsets,
  getRoutePoints,
  hasRoomForTooltip,
  SMALLEST_VIEW,
} from './camera';
import { OptimizeRoutes } from './OptimizeRoutes';
import { ReturnDiscountDesMarker } from './ReturnDiscountDesMarker';

export type Timer = ReturnType<typeof setTimeout>;
export type RouteOverlayHandle = { onMapReady: () => void };

type RouteOverlayProps = {
  ref?: Ref<RouteOverlayHandle>;
  mapRef: RefObject<MapHandle | null>;
  pickup: FirstStepLocation;
  /** Ends a move that no one has reported as complete. */
  animationTimeoutRef: RefObject<Timer | undefined>;
  checkClearTimeout: () => void;
};

const ZOOM = 10;

/** On the left half of a map that shows all the points. */
const isInWest = ({ longitude }: MapPoint, points: MapPoint[]) => {
  const all = points.map((point) => point.longitude);
  return 2 * longitude < Math.min(...all) + Math.max(...all);
};

/** The way from the pickup on. Keeps all stops in view. */
export const RouteOverlay = ({
  ref,
  mapRef,
  pickup,
  animationTimeoutRef,
  checkClearTimeout,
}: RouteOverlayProps) => {
  const dispatch = useAppDispatch();
  // The list of stops is redrawn first: a row that was dropped must not wait for the map.
  const dropOffs = useDeferredValue(
    useAppSelector(({ vehicle }) => vehicle.firstStep.locationPickerList),
  );
  const isOptimizeRoute = useAppSelector(({ vehicle }) => vehicle.firstStep.isOptimizeRoute);
  const isReturnDiscount = useAppSelector(({ vehicle }) => vehicle.firstStep.isReturnDiscount);
  const isMapMoving = useAppSelector(({ vehicle }) => vehicle.firstStep.isMapMoving);
  const defaultCenter = useAppSelector(
    ({ setting }) => setting.serverConfig.default_center_lat_lng,
  );
  const { bottom } = useSafeAreaInsets();
  const insets = useAppSelector(
    (state) => getFitInsets(state.vehicle.firstStep, selectIsEditing(state), bottom),
    isEqual,
  );
  const covered = useAppSelector(({ vehicle }) =>
    getCoveredMiddle(insets, vehicle.firstStep.mapHeight),
  );
  const points = getRoutePoints([pickup, ...dropOffs]);
  const last = points.at(-1);

  const centerMarker = () => {
    if (points.length > 1) {
      if (isIOS) {
        dispatch(setIsMapMoving(true));
        checkClearTimeout();
      }
      mapRef.current?.fitToCoordinates(points, {
        edgePadding: insets,
        animated: false,
        smallestView: SMALLEST_VIEW,
      });
      if (isIOS) {
        animationTimeoutRef.current = setTimeout(() => dispatch(setIsMapMoving(false)), 500);
      }
    } else if (isLocated(pickup)) {
      mapRef.current?.animateCamera({ center: centerBelow(pickup, covered, ZOOM), zoom: ZOOM });
    }
  };
  useImperativeHandle(ref, () => ({ onMapReady: centerMarker }));

  // Another account's settings may name the area, which was not known before.
  useEffect(() => {
    if (isLocated(pickup) || points.length > 1) return;
    const { isFallback, ...center } = getDefaultCenterLocation(defaultCenter);
    mapRef.current?.setCamera({ center, zoom: isFallback ? FALLBACK_ZOOM : ZOOM });
  }, [defaultCenter]);

  // Only what is compared by value moves the camera: a redraw leaves it where the customer put it.
  // The stops are brought into view again when the panel has grown over them.
  const framed = JSON.stringify([points, points.length > 1 ? insets : covered]);
  useEffect(centerMarker, [framed, isOptimizeRoute, isReturnDiscount]);

  return (
    <>
      <Pins locations={dropOffs} isReturnDiscountChecked={isReturnDiscount} />
      {isOptimizeRoute || isReturnDiscount ? (
        <OptimizeRoutes />
      ) : (
        // Dashes are measured on the ground on iOS: while the map zooms they would crawl.
        !isMapMoving && <FlightPathRoute locations={points} pickup={pickup} />
      )}
      {isReturnDiscount && last && dropOffs.some(isLocated) && hasRoomForTooltip(insets) && (
        <ReturnDiscountDesMarker coordinate={last} isMirrored={isInWest(last, points)} />
      )}
    </>
  );
};
