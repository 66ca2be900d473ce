import type { AppThunk } from '@common/state/types';
import { OPEN_EXP_RATING, ROOT_STACK, type TrackingRouteParams } from './booking/routes';
import { clearBooking, setNeedPayMore } from './booking/state/actions';
import { isDropped } from './booking/state/failures';
import { fetchInitData } from './booking/state/fetchInitData';
import { cancelBookingTimers } from './booking/state/timers';
import {
  clearAppData,
  closeContactPopup,
  closeNetWorkerErrorModal,
  resetLayer,
  setDeeplinkEvent,
  setNotificationEvent,
  setWentFrom,
  showNetWorkerErrorModal,
} from './core/appSlice';
import { ERROR_CODE } from './core/errors';
import { clearMapData } from './features/liveTracking/mapSlice';
import { clearVendorTipping, updateTouchAddTip } from './features/vendorTipping/actions';

/** Keeps why the booking was opened, for the screens that act on it. */
export const noteOccasion =
  ({ booking, navigationFromModule, notification }: TrackingRouteParams): AppThunk =>
  (dispatch) => {
    if (typeof booking?.needPayMore === 'boolean') dispatch(setNeedPayMore(booking.needPayMore));
    if (navigationFromModule) dispatch(setWentFrom(navigationFromModule));
    // The push that the host's view was opened for comes along with every booking after it.
    const about = notification?.booking_id || notification?.object_id || booking?.bookingId;
    if (notification && String(about) === String(booking?.bookingId)) {
      dispatch(setNotificationEvent(notification));
    }
    if (booking?.openExpRating) dispatch(setDeeplinkEvent(OPEN_EXP_RATING));
  };

/**
 * Loads the booking, and gives the function that gives up on it. `onLoaded` is also called after a
 * failure, unless the network's dialog takes over.
 */
export const loadBooking =
  ({ booking }: TrackingRouteParams, onLoaded: () => void): AppThunk<() => void> =>
  (dispatch, getState) => {
    const { bookingId, isInbound } = booking ?? {};
    const getBookingDetailParams = { bookingId, loading: true, isInbound };
    let isStopped = false;
    let request: { abort: () => void };

    const ask = async () => {
      const asking = dispatch(fetchInitData({ getBookingDetailParams }));
      request = asking;
      const outcome = await asking;
      if (isStopped) return;
      const error = fetchInitData.rejected.match(outcome) ? outcome.payload : undefined;
      if (error?.status === ERROR_CODE.NETWORK_ERROR) dispatch(showNetWorkerErrorModal());
      // A screen that was on its way out has cleared the state under this load.
      else if (isDropped(error) && bookingId && !getState().vehicle.booking.openId) ask();
      else onLoaded();
    };
    ask();
    return () => {
      isStopped = true;
      request.abort();
    };
  };

/** Forgets the booking, so that the next one starts clean. */
export const closeBooking =
  ({ stack }: TrackingRouteParams): AppThunk =>
  (dispatch) => {
    cancelBookingTimers();
    if (stack === ROOT_STACK.CUSTOMER_SERVICE_SCREEN) return;
    dispatch(clearBooking());
    dispatch(resetLayer());
    dispatch(clearMapData());
    dispatch(clearAppData());
    dispatch(clearVendorTipping());
    dispatch(resetLayer());
    dispatch(updateTouchAddTip(false));
    dispatch(closeContactPopup());
    dispatch(closeNetWorkerErrorModal());
  };

type Visit = { open: () => void; close: () => void };

let visits: Visit[] = [];

/**
 * The state holds one booking, but a second entry may be mounted before the first is gone. The
 * newest has the state, and gives it back when it leaves. Gives the function that leaves.
 */
export const beginVisit = (visit: Visit) => {
  visits.at(-1)?.close();
  visits = [...visits, visit];
  visit.open();
  return () => {
    const isNewest = visits.at(-1) === visit;
    visits = visits.filter((other) => other !== visit);
    if (!isNewest) return;
    visit.close();
    visits.at(-1)?.open();
  };
};
