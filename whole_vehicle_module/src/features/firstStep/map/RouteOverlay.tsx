import type { MapHandle } from '@common/platform/map/types';
import { isIOS } from '@common/platform/os';
import { getStore, useAppDispatch, useAppSelector } from '@common/state/store';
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
import { type Ref, type RefObject, useDeferredValue, useEffect, useImperativeHandle } from 'react';
import { getFitInsets, getRoutePoints } from './camera';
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
  const points = getRoutePoints([pickup, ...dropOffs]);
  const last = points.at(-1);

  const centerMarker = () => {
    if (points.length > 1) {
      if (isIOS) {
        dispatch(setIsMapMoving(true));
        checkClearTimeout();
      }
      const state = getStore().getState();
      const edgePadding = getFitInsets(state.vehicle.firstStep, selectIsEditing(state));
      mapRef.current?.fitToCoordinates(points, { edgePadding, animated: false });
      if (isIOS) {
        animationTimeoutRef.current = setTimeout(() => dispatch(setIsMapMoving(false)), 500);
      }
    } else if (isLocated(pickup)) {
      const { latitude, longitude } = pickup;
      mapRef.current?.animateCamera({ center: { latitude, longitude }, zoom: ZOOM });
    }
  };
  useImperativeHandle(ref, () => ({ onMapReady: centerMarker }));

  // Another account's settings may name the area, which was not known before.
  useEffect(() => {
    if (isLocated(pickup) || points.length > 1) return;
    const { isFallback, ...center } = getDefaultCenterLocation(defaultCenter);
    mapRef.current?.setCamera({ center, zoom: isFallback ? FALLBACK_ZOOM : ZOOM });
  }, [defaultCenter]);

  // Compared by value: a redraw leaves the camera where the customer put it.
  useEffect(centerMarker, [JSON.stringify(points), isOptimizeRoute, isReturnDiscount]);

  return (
    <>
      <Pins locations={dropOffs} isReturnDiscountChecked={isReturnDiscount} />
      {isOptimizeRoute || isReturnDiscount ? (
        <OptimizeRoutes />
      ) : (
        // Dashes are measured on the ground on iOS: while the map zooms they would crawl.
        !isMapMoving && <FlightPathRoute locations={points} pickup={pickup} />
      )}
      {isReturnDiscount && last && dropOffs.some(isLocated) && (
        <ReturnDiscountDesMarker coordinate={last} />
      )}
    </>
  );
};
