/*
 * Fetches what the form needs to know about a route: its sailings, the service area around the
 * pickup, the popups of that area, and the last completed booking. Sailings guard against
 * overtaken requests through isAwaited, so an old search reports nothing. The popups depend on the
 * area, which is fetched anew each time, and confirming a booking later looks among them when it
 * is refused.
 */
import { unreadableAnswer } from '@common/api/replies';
import { createAppOperation, createAppThunk } from '@common/state/store';
import type { ApiError } from '@common/state/types';
import { MOENGAGE_EVT } from '@maritime/core/analytics';
import { showError } from '@maritime/core/fullScreen';
import { MaritimeHostBridge } from '@maritime/core/MaritimeHostBridge';
import * as TYPE from '../actionTypes';
import * as api from '../api';
import { prepareShipScheduleParams } from '../requests/queries';
import { getParamForNoScheduleEvent } from '../rules/events';
import type { LastCompletedBooking, ShipScheduleResult } from '../types';
import { isAwaited } from './awaited';

export const fetchShipSchedule = createAppThunk<ShipScheduleResult | undefined>(
  TYPE.FETCH_SHIP_SCHEDULE,
  async (_, thunk) => {
    // Taken before the request, so the event below describes the route that was asked about, even
    // if the form has changed since.
    const { maritime } = thunk.getState();
    try {
      const reply = await api.fetchShipScheduleApi(prepareShipScheduleParams(maritime));
      if (!reply?.data && isAwaited(TYPE.FETCH_SHIP_SCHEDULE, thunk)) {
        MaritimeHostBridge.trackMoengageEvent(
          MOENGAGE_EVT.NO_SCHEDULE_ON_SELECTED_LOCATIONS,
          getParamForNoScheduleEvent(maritime),
        );
      }
      // No answer at all is a failure. An answer without data means that there are no sailings,
      // and succeeds with undefined.
      if (!reply) throw unreadableAnswer();
      return reply.data ?? undefined;
    } catch (failure) {
      if (isAwaited(TYPE.FETCH_SHIP_SCHEDULE, thunk)) thunk.dispatch(showError(failure));
      return thunk.rejectWithValue(failure as ApiError);
    }
  },
);

export const getCurrentServiceAreaThunk = createAppOperation(
  TYPE.GET_CURRENT_SERVICE_AREA,
  async (_: undefined, { getState }) => {
    const { createBooking, user } = getState().maritime;
    const { latitude, longitude } = createBooking.pickUpAddress?.location ?? {};
    // Testing the type, not the truth, lets a coordinate of 0 through.
    if (typeof latitude !== 'number' || typeof longitude !== 'number') {
      console.warn('Invalid latitude or longitude:', latitude, longitude);
      throw null;
    }
    const reply = await api.getCurrentServiceAreaApi(latitude, longitude, user?.company?.id);
    if (!reply?.object) throw null;
    console.log('Current service area:', reply.object);
    return reply.object;
  },
);

/** The popups with which the pickup's area may refuse a confirmation. */
export const getPopupAreaBySectionThunk = createAppOperation(
  TYPE.GET_AREA_POPUPS,
  async (_: undefined, { dispatch }) => {
    // Unwrapping turns a failed area lookup into a failure of this operation, so no popups are
    // requested without an area.
    const area = await dispatch(getCurrentServiceAreaThunk()).unwrap();
    if (!area.id) throw 'No service area found or missing area ID';
    const popups = await api.getPopupAreaBySectionApi(area.id);
    console.log('Popup area by section:', popups);
    return popups;
  },
);

export const fetchLastBookingCompleted = createAppOperation<LastCompletedBooking | undefined>(
  TYPE.FETCH_LAST_COMPLETED,
  async (_, { getState }) => {
    const { createBooking, user } = getState().maritime;
    // An address already in the form ends this before any request is made.
    if (createBooking.pickUpAddress) throw 'has pickup address';
    const reply = await api.lastCompletedApi();
    // The user is read again after the request: if the account changed meanwhile, the booking
    // belongs to someone else and is dropped.
    return (user?.id === getState().maritime.user?.id && reply?.data) || undefined;
  },
);
