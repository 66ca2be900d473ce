import type { MapPoint } from '@common/platform/map/types';
import type { Projection } from '@maritime/ui/map/legs';
import { useEffect, useState } from 'react';
import { directionAt, type LabelDirection } from '../markers/rules';

/** Tells on which side of a place its label goes. */
export const useCoorDirection = (
  map: Projection | undefined,
  point: MapPoint | undefined,
  setDirection: (direction: LabelDirection) => void,
) => {
  // By value: a reload of the booking doesn't turn the labels of a map that has been panned.
  const { latitude, longitude } = point ?? {};
  useEffect(() => {
    if (!map || latitude === undefined || longitude === undefined) return;
    let isCurrent = true;
    map.pointForCoordinate({ latitude, longitude }).then(
      (onScreen) => isCurrent && setDirection(directionAt(onScreen)),
      // It is asked again when the map has been framed.
      () => {},
    );
    return () => {
      isCurrent = false;
    };
  }, [map, latitude, longitude, setDirection]);
};

export const useLabelDirection = (map: Projection | undefined, point: MapPoint | undefined) => {
  const [direction, setDirection] = useState<LabelDirection>();
  useCoorDirection(map, point, setDirection);
  return direction;
};
