/*
 * Asks the server how long the driver still needs and whether he stands at the next stop, and
 * hands the answers to callbacks. Each request notes from the map state whom and what it is about,
 * and compares that with the current state once the reply is in, because driver or stop can change
 * during the wait. The travel time is lengthened by a traffic percentage fetched first, then
 * passed on to the tally service.
 */
import type { MapRegion } from '@common/platform/map/types';
import { createAppThunk } from '@common/state/store';
import type { ApiError, Id, RootState, UserInfo } from '@common/state/types';
import { getCustomerLiveTrackingDepartInfoApi } from '@vehicle/booking/state/api';
import { ensureFollowToken } from '@vehicle/booking/state/followToken';
import { getCurrentAccount, isBpUser, isLoggedUser } from '@vehicle/booking/userRole';
import { handleError } from '@vehicle/core/errors';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { VehicleNativeFunction } from '@vehicle/core/VehicleNativeFunction';
import { getETAApi, getMapboxConversion, type TransitTime, updateTallyTransitTimeApi } from './api';
import { withTrafficBuffer } from './etaRules';
import { getDriverDistanceFromLastToCurrentLocation, toPoint } from './geometry';
import { selectMap } from './selectors';

/** Who drives where. An answer about another driver or an earlier stop is worthless. */
const selectLeg = (state: RootState) => {
  const { followedKey, nextLocation } = selectMap(state);
  return `${followedKey}/${nextLocation?.id}`;
};

const reportETARequest = ({ id, time_type }: VehicleBookingRecord, user: UserInfo) => {
  const is_logined = isLoggedUser(user);
  const is_company = isBpUser(user);
  // Business users are reported under their company's id, others under their own. The event
  // carries it only when the user is logged in.
  const customer_id = is_company ? getCurrentAccount(user)?.company?.id : user.id;
  VehicleNativeFunction.trackMoengageEvent(
    'Mapbox_DistanceMatrix',
    { booking_id: id, time_type, is_logined, ...(is_logined && { is_company, customer_id }) },
    'firebase',
  );
};

export const updateTallyTransitTime = createAppThunk(
  'MAP/UPDATE_TALLY_TRANSIT_TIME',
  async (transitTime: TransitTime) => {
    try {
      await updateTallyTransitTimeApi(transitTime);
    } catch (error) {
      // The error ends here, so a failed update does not reject this thunk.
      handleError((error as ApiError).status);
    }
  },
);

type ETARequest = { booking?: VehicleBookingRecord | null; callback?: (eta: number) => void };

/** The seconds until the driver is at the next stop. The tally service is told of them too. */
export const getETAForRoutes = createAppThunk(
  'MAP/GET_ETA_FOR_ROUTES',
  async ({ booking, callback }: ETARequest, { dispatch, getState, rejectWithValue }) => {
    const state = getState();
    const { driverLocation, preDriverLocation, nextLocation, showDepartETA } = selectMap(state);
    // Leaving early returns undefined and does not call the callback, so a caller cannot count on
    // being called back.
    if (!booking?.id || !driverLocation || !toPoint(driverLocation)) return;
    if (!nextLocation || showDepartETA) return;

    // `state` is the snapshot from the start, while getState() reads the present one. The check is
    // repeated after both awaits, since either wait can outlast the leg.
    const isWanted = () => selectLeg(getState()) === selectLeg(state);
    try {
      reportETARequest(booking, state.user);
      const countryCode = booking.country_code;
      const buffer = await getMapboxConversion({ pickupTime: booking.pickup_time, countryCode });
      if (!isWanted()) return;
      const avoidMode = booking.vehicle_type?.settings?.route_options_avoid;
      const reply = await getETAApi({ driverLocation, nextLocation, avoidMode, countryCode });
      if (!isWanted()) return;
      if (!reply) return rejectWithValue({ message: 'Somethings wrong!' } as ApiError);

      const travelTime = Number(reply.route?.travel_time) || 0;
      // Missing or unreadable numbers count as 0. For example, 601 s with a buffer of 15 percent
      // gives 691.15, rounded down to 691.
      const duration = withTrafficBuffer(travelTime, Number(buffer?.result) || 0);
      const distance = getDriverDistanceFromLastToCurrentLocation(
        preDriverLocation,
        driverLocation,
      );
      // Not awaited: the callback gets its duration without waiting for the tally service.
      dispatch(updateTallyTransitTime({ bookingId: booking.id, duration, distance }));
      callback?.(duration);
      return duration;
    } catch (error) {
      // An error about an outdated leg is not shown to the user, but the thunk still rejects.
      if (isWanted()) handleError((error as ApiError).status);
      return rejectWithValue(error as ApiError);
    }
  },
);

type DepartureRequest = {
  bookingId: Id;
  isInbound?: boolean | null;
  callback: (isAtStop: boolean) => void;
};

/** Whether the driver has reached the next stop and not yet left it. */
export const getCustomerLiveTrackingDepartInfo = createAppThunk(
  'GET_CUSTOMER_LIVE_TRACKING_DEPART_INFO',
  async (
    { bookingId, isInbound, callback }: DepartureRequest,
    { dispatch, getState, rejectWithValue },
  ) => {
    const { followedKey, nextLocation } = selectMap(getState());
    // Only booking and driver are compared here. A change of stop does not drop the answer but
    // turns it into false further down, so the callback still hears of it.
    const isWanted = () => selectMap(getState()).followedKey === followedKey;
    try {
      const token = await dispatch(ensureFollowToken(bookingId, Boolean(isInbound)));
      const reply = await getCustomerLiveTrackingDepartInfoApi(bookingId, token);
      if (!isWanted()) return;
      const stop = reply?.object?.locations?.find(({ id }) => id === nextLocation?.id);
      // The booking may have told meanwhile that this stop is done.
      const isStillNext = selectMap(getState()).nextLocation?.id === nextLocation?.id;
      // A stop with an arrival time but neither departure nor signature gives true; once one of
      // those two is set, or if the stop is not in the reply, it gives false.
      const isAtStop = Boolean(
        isStillNext && stop?.arrived_at && !stop.departure_time && !stop.signature_updated_at,
      );
      callback(isAtStop);
      return isAtStop;
    } catch (error) {
      if (isWanted()) handleError((error as ApiError).status);
      return rejectWithValue(error as ApiError);
    }
  },
);

export const mapRegionChangeCompleted = createAppThunk(
  'MAP/MAP_CHANGE_COMPLETED',
  (region: MapRegion) => region,
);
