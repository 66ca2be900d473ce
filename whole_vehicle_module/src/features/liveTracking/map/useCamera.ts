import { useDebounced } from '@common/utils/useDebounced';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { useEffect } from 'react';
import type { DriverPosition } from '../driver';
import { getPlacesToFit, withRoom } from './camera';
import type { MapRef } from './useTrailingSide';

/** The footer lies over the map's lower edge. */
const EDGES = { top: 200, bottom: 200, left: 40, right: 40 };

/** Fits the driver and the stop ahead into the map, once. */
export const useCamera = (
  booking: VehicleBookingRecord,
  driverLocation: DriverPosition | null,
  mapRef: MapRef,
) => {
  const fitSoon = useDebounced(() => {
    const places = withRoom(getPlacesToFit(booking, driverLocation));
    mapRef.current?.fitToCoordinates(places, { edgePadding: EDGES, animated: false });
  }, 150);
  useEffect(() => fitSoon(), []);
};
