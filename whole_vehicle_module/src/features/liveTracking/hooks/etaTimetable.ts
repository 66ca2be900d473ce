import type { AppThunk } from '@common/state/types';
import { now } from '@common/utils/now';
import { TIME_1_MINUTE } from '@vehicle/booking/dates';
import { isAlwaysTold } from '@vehicle/booking/state/failures';
import {
  getBookingCurrentDestinationLocation,
  isSameInboundAndOutboundDestination,
} from '@vehicle/booking/stops';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { getCustomerLiveTrackingDepartInfo, getETAForRoutes } from '../etaOperations';
import { checkConditionToCallDepart, getTimeUpdateEta } from '../etaRules';
import { setInitETAValue } from '../mapSlice';
import { selectEtaTime, selectMap, selectServerConfig } from '../selectors';

type Timer = ReturnType<typeof setTimeout>;

const EXTRA_SECOND = 1000;
const DEPARTURE_INTERVAL = 7000;

/** For a question that could not be asked, or went unanswered. */
const SECOND_TRY = TIME_1_MINUTE;

export type ETATimetable = {
  bookingChanged: (booking: VehicleBookingRecord) => void;
  /** Also once at the start. */
  onlineChanged: (isOnline: boolean) => void;
  /** Timers stand still while the app is in the background. */
  resume: () => void;
  stop: () => void;
};

/**
 * Asks for the ETA, and again the sooner the nearer the driver is. In the last half hour it also
 * asks every few seconds whether the driver has reached the stop. While there is no network, or no
 * word from the driver, it tries again: the last ETA would otherwise stand for the rest of the way.
 */
export const startETATimetable =
  (firstBooking: VehicleBookingRecord, isOnlineAtStart: boolean): AppThunk<ETATimetable> =>
  (dispatch, getState) => {
    let booking = firstBooking;
    let isOnline = isOnlineAtStart;
    let isStopped = false;
    /** Stays set when it has run out or was stopped. */
    let etaTimer: Timer | undefined;
    let etaDueAt = 0;
    let departureTimer: Timer | undefined;

    const showBubble = () => {
      if (!selectMap(getState()).initETAValue) dispatch(setInitETAValue());
    };

    const askETA = async (onAnswer: (eta: number) => void) => {
      const callback = (eta: number) => {
        if (isStopped) return;
        onAnswer(eta);
        // A near driver may be at the stop already: then the bubble waits to be told.
        if (!checkConditionToCallDepart(eta)) showBubble();
      };
      const outcome = await dispatch(getETAForRoutes({ booking, callback }));
      if (isStopped || !getETAForRoutes.rejected.match(outcome)) return;
      // A message that has been shown must not come back every minute.
      if (!isAlwaysTold(outcome.payload?.status)) planETA(SECOND_TRY);
    };

    const askDeparture = () => {
      const { id: bookingId, isInbound } = booking;
      const callback = (isAtStop: boolean) => {
        if (isStopped) return;
        watchDeparture(isAtStop);
        showBubble();
      };
      if (bookingId)
        dispatch(getCustomerLiveTrackingDepartInfo({ bookingId, isInbound, callback }));
    };

    const refreshETA = () => {
      if (booking.isInbound && !isSameInboundAndOutboundDestination(booking)) return;
      if (isOnline) askETA(schedule);
      else planETA(SECOND_TRY);
    };

    const planETA = (delay: number) => {
      clearTimeout(etaTimer);
      etaTimer = setTimeout(refreshETA, delay + EXTRA_SECOND);
      etaDueAt = now() + delay;
    };

    const schedule = (eta: number, delay = getTimeUpdateEta(eta)) => {
      planETA(delay);
      if (checkConditionToCallDepart(eta)) watchDeparture(false);
    };

    const watchDeparture = (isAtStop: boolean) => {
      clearTimeout(departureTimer);
      if (isAtStop) clearTimeout(etaTimer);
      else if (etaTimer === undefined) return refreshETA();
      const interval = selectServerConfig(getState()).update_booking_interval;
      departureTimer = setTimeout(askDeparture, Number(interval ?? DEPARTURE_INTERVAL));
    };

    askETA((eta) => {
      if (checkConditionToCallDepart(eta)) askDeparture();
      planETA(getTimeUpdateEta(eta));
    });

    return {
      bookingChanged: (changed) => {
        const before = getBookingCurrentDestinationLocation(booking);
        const next = getBookingCurrentDestinationLocation(changed);
        booking = changed;
        if (next?.id !== before?.id) refreshETA();
      },
      onlineChanged: (isOnlineNow) => {
        if (!selectEtaTime(getState())) refreshETA();
        isOnline = isOnlineNow;
      },
      resume: () => {
        const eta = selectEtaTime(getState());
        if (isOnline && eta !== undefined) schedule(eta, Math.max(etaDueAt - now(), 0));
      },
      stop: () => {
        isStopped = true;
        clearTimeout(etaTimer);
        clearTimeout(departureTimer);
      },
    };
  };
