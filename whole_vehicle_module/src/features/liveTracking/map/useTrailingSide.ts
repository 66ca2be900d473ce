import type { MapHandle } from '@common/platform/map/types';
import { useAppDispatch } from '@common/state/store';
import type { RefObject } from 'react';
import { calculateTrailingTextAction } from '../mapWatcher';

export type MapRef = RefObject<MapHandle | null>;

/** Gives the function that moves the driver's label to a side where it is seen whole. */
export const useTrailingSide = (mapRef: MapRef) => {
  const dispatch = useAppDispatch();
  return () => {
    dispatch(
      calculateTrailingTextAction({
        callback: (place) => mapRef.current?.pointForCoordinate(place),
      }),
    );
  };
};
