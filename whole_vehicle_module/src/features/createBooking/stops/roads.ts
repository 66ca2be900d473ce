import { CommonMoengage } from '@common/analytics/moengage';
import type { MapPoint } from '@common/platform/map/types';
import { createAppThunk } from '@common/state/store';
import type { AppThunk, RootState } from '@common/state/types';
import { createLatest } from '@common/state/underWay';
import { getDefaultPod } from '@vehicle/core/account';
import { createSilentThunk } from '@vehicle/core/createSilentThunk';
import type { FirstStepLocation } from '@vehicle/core/firstStepTypes';
import { polylineDecode } from '@vehicle/core/mapMath';
import isEqual from 'lodash/isEqual';
import { getDestinationLimit } from '../account/accountRules';
import { getDirectionRouteApi, getOptimizeRouteApi, type OptimizedRoute } from '../placesApi';
import { fetchTally } from '../price/fetchTally';
import { CHECK_LAST_LEG } from '../state/enums';
import { OUTCOMES } from '../state/firstStepOutcomes';
import {
  renewOptimizeData,
  setOptimizeRoute,
  setReturnDiscountCheck,
  setReturnDiscountLocation,
  setShowScreenLoading,
  updateDropOffs,
  updateRoundTripRoute,
} from '../state/firstStepSlice';
import { checkDistancePickUpAndLastLeg, isComplete, isLocated } from './stops';

const toPoint = ({ latitude = 0, longitude = 0 }: FirstStepLocation): MapPoint => ({
  latitude,
  longitude,
});

const placeOf = ({ address, latitude, longitude }: FirstStepLocation) => [
  address,
  latitude,
  longitude,
];
const isSameRoute = (some: FirstStepLocation[], others: FirstStepLocation[]) =>
  isEqual(some.map(placeOf), others.map(placeOf));

/**
 * The stops as they are now, in the order of an earlier list. What was entered for them since, such
 * as contacts and notes, stays. Undefined when the list was made for other stops.
 */
const inOrderOf = (order: FirstStepLocation[], stops: FirstStepLocation[]) => {
  const sorted = order.flatMap(({ key }) => stops.find((stop) => stop.key === key) ?? []);
  return sorted.length === stops.length && isSameRoute(sorted, order) ? sorted : undefined;
};

const LARGE_ROUTE = 3;

/** Long routes are optimised by another provider. */
const getUseCase = ({ setting, vehicle }: RootState) => {
  const { route_optimization_location_threshold, route_optimization_usecase_by_threshold } =
    setting.serverConfig;
  const threshold = Number(route_optimization_location_threshold) || LARGE_ROUTE;
  const isLarge = vehicle.firstStep.locationPickerList.length >= threshold;
  const useCase = route_optimization_usecase_by_threshold as string | undefined;
  return { isLarge, useCase: isLarge ? useCase || undefined : undefined };
};

/** The reply counts the stops that were sent, from the pickup on, and may come back to it. */
const readOrder = (reply: OptimizedRoute, stops: FirstStepLocation[]) => {
  const positions = new Set(reply?.routes?.slice(1));
  const order = [...positions].flatMap((position) => (position ? (stops[position] ?? []) : []));
  if (order.length !== stops.length - 1) throw new Error('The route leaves stops out');
  return order;
};

/** Puts the drop-offs into the shortest order, or back into the customer's. */
export const onOptimizeRoute = createSilentThunk(
  OUTCOMES.onOptimizeRoute.type,
  async (_: undefined, { dispatch, getState, rejectWithValue }) => {
    const state = getState();
    const {
      pickupLocation,
      locationPickerList,
      isReturnDiscount,
      isOptimizeRoute,
      routeCacheData,
    } = state.vehicle.firstStep;
    const dropOffs = locationPickerList.filter(isComplete);

    if (isOptimizeRoute) {
      const before = inOrderOf(routeCacheData?.oldLocations ?? [], dropOffs);
      if (before) dispatch(updateDropOffs(before));
      dispatch(setOptimizeRoute(false));
      if (isReturnDiscount) await dispatch(fetchDirectionRoute());
      return;
    }

    const cached = inOrderOf(routeCacheData?.locations ?? [], dropOffs);
    if (cached?.length && routeCacheData?.optimizeRoutes.length) {
      dispatch(updateDropOffs(cached));
      dispatch(setOptimizeRoute(true));
      return;
    }
    if (dropOffs.length < 2) return;

    try {
      const { isLarge, useCase } = getUseCase(state);
      dispatch(updateDropOffs(dropOffs));
      const stops = [pickupLocation, ...dropOffs];
      const reply = await getOptimizeRouteApi(stops.map(toPoint), isReturnDiscount, useCase);
      CommonMoengage.trackOptimizeRouteEnabled(isLarge ? 'Google Maps' : 'AWS');

      const locations = readOrder(reply, stops);
      const current = inOrderOf(locations, getState().vehicle.firstStep.locationPickerList);
      // The stops have changed since, and with them the best order.
      if (!current) return;
      const optimizeRoutes = polylineDecode(reply?.steps?.encoded_polyline);
      const cacheData = { optimizeRoutes, locations, oldLocations: dropOffs };
      dispatch(renewOptimizeData({ cacheData, dropOffs: current }));
      dispatch(fetchTally({}));
    } catch {
      return rejectWithValue(null);
    }
  },
);

const latestDirection = createLatest();

/** Loads the way through the stops that a round trip is drawn with. Never fails. */
export const fetchDirectionRoute = createAppThunk(
  'FETCH_DIRECTION_ROUTE',
  async (_: undefined, { dispatch, getState }) => {
    const { pickupLocation, locationPickerList, roundTripRoute } = getState().vehicle.firstStep;
    const stops = [pickupLocation, ...locationPickerList].filter(isComplete);
    if (stops.length < 2) return;
    if (roundTripRoute?.route && isSameRoute(stops, roundTripRoute.oldLocations)) return;

    const isNewest = latestDirection.begin();
    dispatch(setShowScreenLoading(true));
    const reply = await getDirectionRouteApi(stops.map(toPoint)).catch(() => undefined);
    if (!isNewest()) return;
    if (reply?.encoded_polyline) {
      const route = polylineDecode(reply.encoded_polyline);
      dispatch(updateRoundTripRoute({ route, oldLocations: stops }));
    }
    dispatch(setShowScreenLoading(false));
  },
);

/** Adds the way back to the pickup, or takes it out again. */
export const onReturnDiscountCheck = createAppThunk(
  'BOOKING_CREATION/ON_RETURN_DISCOUNT_CHECK',
  async (_: undefined, { dispatch, getState }) => {
    const { isReturnDiscount, roundTripRoute, isOptimizeRoute } = getState().vehicle.firstStep;
    if (isReturnDiscount) {
      dispatch(setReturnDiscountCheck(false));
    } else {
      if (!roundTripRoute?.route && !isOptimizeRoute) await dispatch(fetchDirectionRoute());
      // A second press while the way was loading has already done it.
      if (getState().vehicle.firstStep.isReturnDiscount) return;
      const needPodByDefault = getDefaultPod(getState());
      dispatch(
        setReturnDiscountLocation({ limit: getDestinationLimit(getState()), needPodByDefault }),
      );
      dispatch(setReturnDiscountCheck(true));
    }
    dispatch(fetchTally({}));
  },
);

/**
 * A last drop-off at the pickup's place is a way back, and becomes one where that has a discount.
 * Step two loads by the stops: wait for this before it is prepared.
 */
export const checkAutoSwitchReturnDiscount: AppThunk<Promise<void>> = async (
  dispatch,
  getState,
) => {
  const { pickupLocation, locationPickerList, isReturnDiscountVisible, isReturnDiscount } =
    getState().vehicle.firstStep;
  const isBack =
    locationPickerList.length > 1 &&
    checkDistancePickUpAndLastLeg(pickupLocation, locationPickerList.at(-1)) ===
      CHECK_LAST_LEG.LAST_LEG_SAME_AS_PICK_UP;
  if (!isLocated(pickupLocation) || !isBack) return;
  if (isReturnDiscountVisible && !isReturnDiscount) await dispatch(onReturnDiscountCheck());
};
