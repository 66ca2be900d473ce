/*
 * Runs the side effects of the first step from a component with no output of its own. It
 * subscribes to the pickup, drop-offs, vehicle, time type and a few flags in the store, and its
 * effects answer changes by dispatching route, service, tally and account work. Those dispatches
 * can change the same slice, so each effect is guarded by its dependency list or by a condition
 * that keeps it from answering itself endlessly.
 */
import { AppFlyerUtils } from '@common/analytics/appsflyer';
import { FTL_TIME_TYPE } from '@common/booking/enums';
import { changeUserAtStepOne } from '@common/state/actions';
import { getStore, useAppDispatch, useAppSelector } from '@common/state/store';
import { onSwitchAccountThunk } from '@vehicle/features/createBooking/account/onSwitchAccount';
import { updateTally } from '@vehicle/features/createBooking/price/tally';
import { getServicesData } from '@vehicle/features/createBooking/services/loadServices';
import { areServicesCurrent } from '@vehicle/features/createBooking/services/servicesOf';
import {
  addLocationPicker,
  updateDropOffs,
} from '@vehicle/features/createBooking/state/firstStepSlice';
import { fetchDirectionRoute } from '@vehicle/features/createBooking/stops/roads';
import { isLocated } from '@vehicle/features/createBooking/stops/stops';
import { getSubAccounts } from '@vehicle/features/subAccounts/operations';
import { useEffect, useRef } from 'react';
import { useRoundTrip } from './useRoundTrip';

const trackMapShowsUp = () => {
  // Reads the store once instead of subscribing, as this runs only on mount; a missing id is sent
  // as an empty string.
  const { user } = getStore().getState();
  AppFlyerUtils.trackMapShowsUp({
    customer_id: String(user.id || ''),
    company_id: String(user.company?.id || ''),
  });
};

/** Draws nothing: keeps the rest of the step in line with what the customer changes. */
export const FirstStepController = () => {
  const dispatch = useAppDispatch();
  const pickup = useAppSelector(({ vehicle }) => vehicle.firstStep.pickupLocation);
  const dropOffs = useAppSelector(({ vehicle }) => vehicle.firstStep.locationPickerList);
  const vehicle = useAppSelector((state) => state.vehicle.firstStep.vehicleSelected);
  const timeType = useAppSelector((state) => state.vehicle.firstStep.timeTypeSelected);
  const areServicesThere = useAppSelector(areServicesCurrent);
  const isReturnDiscount = useAppSelector((state) => state.vehicle.firstStep.isReturnDiscount);
  const isOptimizeRoute = useAppSelector((state) => state.vehicle.firstStep.isOptimizeRoute);
  const isUserChanged = useAppSelector((state) => state.vehicle.firstStep.isUserChanged);
  const hasCachedRoute = useAppSelector((state) =>
    Boolean(state.vehicle.firstStep.routeCacheData?.locations),
  );
  const routedStops = useAppSelector(
    (state) => state.vehicle.firstStep.roundTripRoute?.oldLocations,
  );

  useRoundTrip({ pickup, dropOffs, vehicle, timeType });

  useEffect(() => {
    if (isReturnDiscount && !hasCachedRoute && !isOptimizeRoute) dispatch(fetchDirectionRoute());
  }, [pickup, dropOffs, routedStops, isOptimizeRoute, isReturnDiscount]);

  useEffect(trackMapShowsUp, []);

  useEffect(() => {
    dispatch(updateTally);
  }, [isOptimizeRoute]);

  const { latitude, longitude } = pickup;
  // Starts out as the pickup at mount, so the first run of the effect sees no move and loads no
  // services. The ref is updated even when the new place isn't located, so each comparison is with
  // the position just before.
  const lastPickup = useRef({ latitude, longitude });
  useEffect(() => {
    const last = lastPickup.current;
    lastPickup.current = { latitude, longitude };
    const isMoved = latitude !== last.latitude || longitude !== last.longitude;
    if (isMoved && isLocated({ latitude, longitude })) {
      dispatch(getServicesData({ lat: latitude, lng: longitude }));
    }
  }, [latitude, longitude]);

  useEffect(() => {
    dispatch(updateTally);
  }, [vehicle, timeType, areServicesThere]);

  useEffect(() => {
    // Keyed on the type alone: with one empty drop-off, FULL_DAY leaves 0 and a switch to SCHEDULE
    // adds 1 again. A single located drop-off keeps the whole list, empty entries included.
    if (timeType?.type !== FTL_TIME_TYPE.FULL_DAY) {
      if (dropOffs.length === 0) dispatch(addLocationPicker());
    } else if (!dropOffs.some(isLocated)) {
      // A full day needs no destination.
      dispatch(updateDropOffs([]));
    }
  }, [timeType?.type]);

  useEffect(() => {
    if (!isUserChanged) return;
    dispatch(onSwitchAccountThunk);
    dispatch(getSubAccounts());
    // Lowering the flag lets the next account change trigger this effect again; the rerun it
    // causes stops at the check above.
    dispatch(changeUserAtStepOne(false));
  }, [isUserChanged]);

  return null;
};
