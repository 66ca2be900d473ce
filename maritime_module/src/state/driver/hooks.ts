/*
 * Hooks through which components read the driver and the map points of each stage. Apart from the
 * one that loads the avatar, they just subscribe to a selector and cause no request.
 */
import { useAppDispatch } from '@common/state/store';
import { useEffect } from 'react';
import { useSelector } from '../hooks';
import * as map from './mapPoints';
import { loadDriverAvatar } from './operations';
import * as read from './selectors';

export const useDriver = () => useSelector(read.selectDriver);
export const useDriverLocation = () => useSelector(read.selectDriverLocation);
export const useDriverInfoForChat = () => useSelector(read.selectDriverChatInfo);

/**
 * Loads the driver's picture when the selector reports a key for one that is missing. The effect
 * depends on the key, so a load that failed is not repeated while the component stays mounted and
 * the key stays the same.
 */
export const useLoadDriverAvatar = () => {
  const dispatch = useAppDispatch();
  const s3Key = useSelector(read.selectMissingAvatar);
  useEffect(() => {
    if (s3Key) dispatch(loadDriverAvatar({ s3Key }));
  }, [dispatch, s3Key]);
};

export const usePointsBooked = () => useSelector(map.selectPointsBooked);
export const usePointsGoingToPickup = () => useSelector(map.selectPointsGoingToPickup);
export const usePointsAtPickup = () => useSelector(map.selectPointsAtPickup);
export const usePointsGoingToDepot = () => useSelector(map.selectPointsGoingToDepot);
export const usePointsAtDepot = () => useSelector(map.selectPointsAtDepot);
export const usePointsGoingToDes = () => useSelector(map.selectPointsGoingToDes);
export const usePointsAtGoingToDes = () => useSelector(map.selectPointsAtGoingToDes);
export const useRegionPoint = () => useSelector(map.selectRegion);
