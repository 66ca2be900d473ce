/*
 * Listens for the driver's realtime position and works out how long the driver still needs. One
 * hook checks each incoming record and writes it to the store; the other is handed a position and
 * a target, dispatches the driving-time operation and keeps its answer in local state. That answer
 * sets a period, and from then on an interval does the asking.
 */
import type { MapPoint } from '@common/platform/map/types';
import type { DriverLocationRecord } from '@common/realtime/driverLocation';
import { useListen } from '@common/realtime/useListen';
import { useAppDispatch } from '@common/state/store';
import type { Id } from '@common/state/types';
import { setDriverLocation } from '@maritime/state/driver/driverSlice';
import { calculateDrivingTimeByCoords } from '@maritime/state/driver/operations';
import { useEffect, useEffectEvent, useState } from 'react';
import { calculateScheduleForFetchMovingTime, type Estimate, NO_ESTIMATE } from '../markers/rules';

/** Keeps the driver's position in the store current. */
export const useDriverFirebase = (driverId?: Id | null) => {
  const dispatch = useAppDispatch();
  useListen<DriverLocationRecord>(driverId ? ['drivers', driverId] : null, (record) => {
    if (!Array.isArray(record?.l) || record.l.length !== 2) return;
    // `Number(null)` is 0, a real coordinate, so a missing entry becomes NaN and falls to the
    // finite check below.
    const latitude = Number(record.l[0] ?? Number.NaN);
    const longitude = Number(record.l[1] ?? Number.NaN);
    // A phone's map throws at a coordinate that is no number.
    if (!Number.isFinite(latitude) || !Number.isFinite(longitude)) return;
    const [online, bearing] = [Boolean(record.online), Number(record.bearing) || 0];
    dispatch(setDriverLocation({ latitude, longitude, online, bearing }));
  });
};

/**
 * How long the driver still needs. Until the first answer every position asks; then a timer does,
 * which runs on while the driver is offline.
 */
export const useMovingTime = (
  driverLocation: MapPoint | undefined,
  target: MapPoint | undefined,
  online: boolean,
) => {
  const dispatch = useAppDispatch();
  const [estimate, setEstimate] = useState<Estimate>(NO_ESTIMATE);
  const [period, setPeriod] = useState<number>();

  // An effect event sees the latest `driverLocation`, so the interval needn't restart whenever the
  // driver moves.
  const fetchDriverMovingTime = useEffectEvent(async () => {
    if (!driverLocation) return;
    const outcome = await dispatch(calculateDrivingTimeByCoords());
    // After a failed request the estimate stays as it was; while that is NO_ESTIMATE, the next
    // position asks again.
    if (calculateDrivingTimeByCoords.fulfilled.match(outcome)) setEstimate(outcome.payload);
  });

  useEffect(() => {
    if (!driverLocation || !target || !online) return;
    if (estimate === NO_ESTIMATE) fetchDriverMovingTime();
    else setPeriod(calculateScheduleForFetchMovingTime(estimate));
  }, [driverLocation, target, estimate, online]);

  useEffect(() => {
    // A new estimate that gives the same period leaves the running timer alone.
    if (!period) return;
    const timer = setInterval(() => fetchDriverMovingTime(), period);
    return () => clearInterval(timer);
  }, [period]);

  return estimate;
};
