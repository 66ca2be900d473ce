/*
 * Loads what the third booking step needs from the server and passes on the customer's choice of
 * pickup time. For a door pickup the extra services come first, the vehicle type they return goes
 * into the request for pickup windows, and the price is asked for last; otherwise only the price
 * is fetched. The results reach the form through the reducers registered in answers.ts, which drop
 * a reply whose request id is no longer the current one. The three fetches show an error only
 * while they are still awaited, but reject in either case, so a caller that unwraps them stops.
 */
import { onClockAt } from '@common/booking/placeClock';
import { createAppOperation, createAppThunk } from '@common/state/store';
import type { ApiError, AppThunk, Id } from '@common/state/types';
import { now } from '@common/utils/now';
import { MOENGAGE_EVT } from '@maritime/core/analytics';
import { showError } from '@maritime/core/fullScreen';
import { MaritimeHostBridge } from '@maritime/core/MaritimeHostBridge';
import { parseDataFromDetailToCreate } from '@maritime/state/bookingDetail/rules/toForm';
import type { MaritimeState } from '@maritime/state/hooks';
import { translate } from '@maritime/translate';
import dayjs from 'dayjs';
import isEqual from 'lodash/isEqual';
import * as TYPE from '../actionTypes';
import * as api from '../api';
import { createBookingSlice, setCustomReimbursements } from '../createBookingSlice';
import {
  prepareCoreDataService,
  prepareFetchPriceData,
  preparePickupTime,
} from '../requests/queries';
import { getParamForCannotGetPickupTimeEvent } from '../rules/events';
import { proposePickupTime } from '../rules/pickupWindows';
import { selectEditedBooking } from '../selectors';
import type { ExtraServicesResult, LclTargetPrice, PickupTimeResult, WindowsByDay } from '../types';
import { isAwaited } from './awaited';

/** Has no words of its own, so the customer reads those of the operation. */
const UNUSABLE: ApiError = { message: '' };
const NO_EXTRAS = 'Cannot fetch extra services';

export const fetchExtraService = createAppThunk<ExtraServicesResult>(
  TYPE.FETCH_EXTRA_SERVICES,
  async (_, thunk) => {
    const { maritime } = thunk.getState();
    try {
      // Thrown inside the try, so a missing depot takes the same path as a failed call: shown if
      // still awaited, then rejected.
      if (!maritime.createBooking.departDepot) throw UNUSABLE;
      const reply = await api.extraServiceApi(prepareCoreDataService(maritime));
      // A call can resolve and still carry an error, and an empty reply counts as a failure too.
      if (!reply || reply.error) throw { message: reply?.error };
      // This dispatch is a separate action without a request id, so the reducers' check for
      // outdated replies doesn't cover it. The value returned below needs no such test here.
      if (isAwaited(TYPE.FETCH_EXTRA_SERVICES, thunk)) {
        thunk.dispatch(setCustomReimbursements(reply.custom_reimbursements));
      }
      return {
        extraServices: reply.extra_services,
        vehicleTypeId: reply.vehicle_type_id,
        timeType: reply.time_type,
      };
    } catch (failure) {
      if (isAwaited(TYPE.FETCH_EXTRA_SERVICES, thunk))
        thunk.dispatch(showError(failure, NO_EXTRAS));
      return thunk.rejectWithValue(failure as ApiError);
    }
  },
);

/**
 * An edit leaves its pickup time alone until the customer changes it. On the day itself no window has
 * it any more, and the truck may be on its way.
 */
const keepsPickupTime = (state: MaritimeState, windows: WindowsByDay) => {
  const booking = selectEditedBooking(state);
  const { createBooking: form } = state;
  // takeSailings clears selectedSchedules when the reply names other ports than the booked ones,
  // so an edit moved to another route gets a newly proposed time.
  const isOnOwnShip = Boolean(form.selectedSchedules);
  if (!booking || !isOnOwnShip) return false;
  const booked = parseDataFromDetailToCreate(booking);
  const held = form.pickupTimeSelected;
  if (booked.pickupTimeSelected !== held) return false;
  const { pickUpAddress = null, items } = booked;
  // Only the pickup address and the items are put back as booked. Comparing the two request bodies
  // then shows whether a change to these matters to the server, whatever else in the form has
  // changed.
  const asBooked = { ...state, createBooking: { ...form, pickUpAddress, items } };
  const isSameTrip = isEqual(prepareCoreDataService(state), prepareCoreDataService(asBooked));
  // From another place, or with other cargo, the truck may come too late for the ship: the windows
  // tell, from their first day on. Where there are none, every day after today is too late.
  const today = onClockAt(booked.pickUpAddress?.location, now());
  // The default applies when there are no windows at all: on the 10th, firstDay becomes the 11th.
  // Otherwise the first key counts, so the windows must arrive in day order.
  const [firstDay = today.add(1, 'day').format('YYYY-MM-DD')] = Object.keys(windows);
  // This compares text, so the held time must begin with the same year-month-day form. A time on
  // the 10th sorts before a firstDay of the 11th and is kept; 09:00 on the 11th is the longer
  // text, sorts after it, and is not kept.
  return isSameTrip || held < firstDay;
};

export const fetchPickupTime = createAppThunk<
  PickupTimeResult,
  { vehicleTypeId?: Id | null; isD2d: boolean }
>(TYPE.FETCH_PICKUP_TIME, async ({ vehicleTypeId, isD2d }, thunk) => {
  const { maritime } = thunk.getState();
  // A function rather than a value, because the customer may pick another time while the request
  // runs.
  const held = () => thunk.getState().maritime.createBooking.pickupTimeSelected;
  const isPickedUp = selectEditedBooking(maritime)?.ftlRelation?.locations?.[0]?.completedAt;
  // Once the first stop is completed, the time is settled and no request is made. The result has
  // no windows, so the reducer clears those in the form.
  if (isPickedUp) return { pickupTimeSelected: held() };
  try {
    if (!maritime.createBooking.departDepot) throw UNUSABLE;
    const reply = await api.pickupTimeApi(preparePickupTime(maritime, vehicleTypeId));
    const pickupTime = reply?.data?.pickupWindows ?? {};
    const pickupTimeSelected = keepsPickupTime(thunk.getState().maritime, pickupTime)
      ? held()
      : proposePickupTime(pickupTime, held());
    // An empty time means that none was kept and none could be proposed, which is treated as a
    // failure below.
    if (pickupTimeSelected) {
      return { pickupTime, pickupTimeSelected, scheduleInfoValid: reply?.data?.scheduleInfoValid };
    }
    if (isD2d && isAwaited(TYPE.FETCH_PICKUP_TIME, thunk)) {
      MaritimeHostBridge.trackMoengageEvent(
        MOENGAGE_EVT.CAN_NOT_GET_PICKUP_TIME_FROM_SCHEDULE,
        getParamForCannotGetPickupTimeEvent(thunk.getState(), vehicleTypeId),
      );
    }
    throw translate('itIsTooCloseToContainer');
  } catch (failure) {
    if (isAwaited(TYPE.FETCH_PICKUP_TIME, thunk)) thunk.dispatch(showError(failure, NO_EXTRAS));
    return thunk.rejectWithValue(failure as ApiError);
  }
});

/**
 * The isLoading argument is not read here: the pending reducer takes it from the action and blanks
 * the earlier price when it is set.
 */
export const fetchTargetPrice = createAppThunk<
  LclTargetPrice,
  { method?: string; isLoading?: boolean }
>(TYPE.FETCH_TARGET_PRICE, async ({ method }, thunk) => {
  const form = thunk.getState().maritime.createBooking;
  try {
    // Without a sailing the contract that the form holds is an earlier route's, or none.
    if (!form.activeSchedules.length) throw UNUSABLE;
    const quote = await api.fetchTargetPriceApi(prepareFetchPriceData(method, form));
    // Number(null) is 0, so a missing total is turned into NaN first and fails instead of passing
    // as a free shipment. A real 0 is accepted.
    if (!quote || !Number.isFinite(Number(quote.totalPrice ?? Number.NaN))) throw UNUSABLE;
    return quote;
  } catch (failure) {
    if (isAwaited(TYPE.FETCH_TARGET_PRICE, thunk))
      thunk.dispatch(showError(failure, 'Cannot fetch target time'));
    return thunk.rejectWithValue(failure as ApiError);
  }
});

/** The truck decides the pickup windows, and the pickup day the price. */
export const fetchInitialStepThree = createAppOperation<void, { isD2d: boolean }>(
  TYPE.INIT_STEP_THREE,
  async ({ isD2d }, thunk) => {
    if (isD2d) {
      // A rejection is thrown again by unwrap, so neither the windows nor the price are requested
      // after a failure.
      const { vehicleTypeId } = await thunk.dispatch(fetchExtraService()).unwrap();
      if (!isAwaited(TYPE.INIT_STEP_THREE, thunk)) return;
      await thunk.dispatch(fetchPickupTime({ vehicleTypeId, isD2d })).unwrap();
      if (!isAwaited(TYPE.INIT_STEP_THREE, thunk)) return;
    }
    // Not awaited: the operation ends while the price is still loading, and a failed price doesn't
    // reject it.
    thunk.dispatch(fetchTargetPrice({ method: 'fetch', isLoading: true }));
  },
);

export const setPickupTime =
  (choice: { pickupTime: string }): AppThunk =>
  (dispatch, getState) => {
    const held = getState().maritime.createBooking.pickupTimeSelected;
    // Negative when the choice lies before the held time: 09:00 against 10:00 gives -3600, hence
    // "Earlier". Equal times give 0, and an unreadable held time gives NaN; both end as "Default".
    const seconds = dayjs(choice.pickupTime).diff(held, 'second');
    const change = (seconds < 0 && 'Earlier') || (seconds > 0 && 'Later') || 'Default';
    MaritimeHostBridge.trackMoengageEvent(MOENGAGE_EVT.CHANGE_PICKUP_DATE, {
      'Pickup Date': change,
    });
    dispatch(createBookingSlice.actions.setPickupTime(choice));
  };
