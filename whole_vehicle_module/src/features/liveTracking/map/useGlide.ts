import type { MapPoint } from '@common/platform/map/types';
import { useLayoutEffect, useRef } from 'react';
import {
  Easing,
  type SharedValue,
  useDerivedValue,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import type { DriverPosition } from '../driver';
import { nearestAngle } from '../geometry';

export type Gliding<Value> = Readonly<SharedValue<Value>>;
type Placement = { coordinate: MapPoint; rotation?: number };
export type CoordinateStyle = Gliding<Placement>;
export type DriverStyle = Gliding<Placement>;

// Evenly: every new position redirects the glide, and the van would stop and start again.
const GLIDE = { duration: 10_000, easing: Easing.linear };
const TURN = { duration: 1000 };

/** Where the driver is drawn, frame by frame and without the script thread. */
export const useGlide = (position: DriverPosition | null) => {
  const latitude = useSharedValue(position?.latitude ?? 0);
  const longitude = useSharedValue(position?.longitude ?? 0);
  const bearing = useSharedValue(position?.bearing ?? 0);
  /** Counts on past 360, so that a turn through north is a small one. */
  const heading = useRef<number>(undefined);

  useLayoutEffect(() => {
    if (!position) return;
    if (heading.current === undefined) {
      // The first position has none to come from.
      heading.current = position.bearing;
      latitude.set(position.latitude);
      longitude.set(position.longitude);
      bearing.set(position.bearing);
      return;
    }
    heading.current = nearestAngle(heading.current, position.bearing);
    latitude.set(withTiming(position.latitude, GLIDE));
    longitude.set(withTiming(position.longitude, GLIDE));
    bearing.set(withTiming(heading.current, TURN));
  }, [position?.latitude, position?.longitude, position?.bearing]);

  const animatedPoint = useDerivedValue(() => ({
    latitude: latitude.get(),
    longitude: longitude.get(),
  }));
  const bubbleStyle = useDerivedValue<Placement>(() => ({ coordinate: animatedPoint.get() }));
  const driverStyle = useDerivedValue<Placement>(() => ({
    coordinate: animatedPoint.get(),
    rotation: ((bearing.get() % 360) + 360) % 360,
  }));
  return { animatedPoint, bubbleStyle, driverStyle };
};
