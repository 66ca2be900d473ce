import { fitInsets } from '@common/platform/map/insets';
import { useAppSelector } from '@common/state/store';
import { SCREEN_WIDTH } from '@common/ui/sizes';
import { useDebounced } from '@common/utils/useDebounced';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { type RefObject, useEffect, useEffectEvent, useRef } from 'react';
import type { DriverPosition } from '../driver';
import { selectMapHeight } from '../selectors';
import { getPlacesToFit, withRoom } from './camera';
import type { MapRef } from './useTrailingSide';

/** The footer lies over the map's lower edge. */
const EDGES = { top: 200, bottom: 200, left: 40, right: 40 };

/** What stands on a place is seen up to this near the map's edges. */
const NEAREST = { top: 40, side: 16 };
/** A place that was fitted may lie a little beyond its edge. */
const SLACK = 8;

const isInSight = ({ x, y }: { x: number; y: number }, height: number) => {
  const { bottom } = fitInsets(EDGES, { width: SCREEN_WIDTH, height });
  return (
    x >= NEAREST.side &&
    x <= SCREEN_WIDTH - NEAREST.side &&
    y >= NEAREST.top &&
    y <= height - bottom + SLACK
  );
};

export type CameraOptions = {
  mapRef: MapRef;
  /** The customer has moved the map, and it stays where they put it. */
  isMovedByHand: RefObject<boolean>;
};

/** Fits the driver and the stop ahead into the map, and again when one of them leaves it. */
export const useCamera = (
  booking: VehicleBookingRecord,
  driverLocation: DriverPosition | null,
  { mapRef, isMovedByHand }: CameraOptions,
) => {
  const mapHeight = useAppSelector(selectMapHeight);
  const places = getPlacesToFit(booking, driverLocation);
  const fitSoon = useDebounced(() => {
    mapRef.current?.fitToCoordinates(withRoom(places), { edgePadding: EDGES, animated: false });
  }, 150);

  const isOutOfSight = useEffectEvent(async () => {
    const points = await Promise.all(
      places.map((place) => mapRef.current?.pointForCoordinate(place)),
    );
    return points.some((point) => point && !isInSight(point, mapHeight));
  });

  const isFitted = useRef(false);
  useEffect(() => {
    if (!isFitted.current) {
      isFitted.current = true;
      return fitSoon();
    }
    let isNewest = true;
    const fitAgain = (isNeeded: boolean) => {
      if (isNeeded && isNewest && !isMovedByHand.current) fitSoon();
    };
    // A map that has just gone refuses to answer.
    isOutOfSight().then(fitAgain, () => undefined);
    return () => {
      isNewest = false;
    };
  }, [JSON.stringify(places)]);
};
