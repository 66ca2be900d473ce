/*
 * Feeds the driver's live position into the store and asks for a new direction after each usable
 * one. The followed ID is state apart from the booking: it decides which record the effect listens
 * to.
 */
import type { FtlStatus } from '@common/booking/enums';
import { oneOf } from '@common/booking/statusGroups';
import type { DriverLocationRecord } from '@common/realtime/driverLocation';
import { listen } from '@common/realtime/listen';
import { useAppDispatch } from '@common/state/store';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { useEffect, useState } from 'react';
import { getFollowedDriverId, getLivePosition } from '../driver';
import { setDriverLocation } from '../mapSlice';
import { getDirectionSagaAction } from '../mapWatcher';

const isUnderWay = oneOf<FtlStatus>(
  'driver_accept_booking',
  'fleet_accept_booking',
  'delivery_in_progress',
);

/** Follows a driver from when they may be shown until another takes over or the map closes. */
export const useFirebaseDriverLocation = (booking: VehicleBookingRecord) => {
  const dispatch = useAppDispatch();
  const driverId = String(getFollowedDriverId(booking) ?? '');
  const [followedId, setFollowedId] = useState('');
  // Status and visibility are examined only while the IDs differ. Once a driver is followed, a
  // later status alone does not end it; a new driver who may not be shown yet resets it to empty.
  if (followedId !== driverId) {
    const nextId = isUnderWay(booking.status) && booking.isShowDriver ? driverId : '';
    if (nextId !== followedId) setFollowedId(nextId);
  }

  // Returns what `listen` gives back as the cleanup, so the old driver is let go before the next
  // is followed.
  useEffect(() => {
    if (!followedId) return;
    return listen<DriverLocationRecord>(['drivers', followedId], (record) => {
      const position = getLivePosition(record);
      if (!position) return;
      dispatch(setDriverLocation(position));
      dispatch(getDirectionSagaAction());
    });
  }, [followedId]);
};
