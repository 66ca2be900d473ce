/*
 * Sends AppsFlyer the presses made on the first step, reading the state and dispatching nothing.
 */
import { AppFlyerUtils } from '@common/analytics/appsflyer';
import type { AppThunk } from '@common/state/types';
import { describeCustomer, getFunnelAttributes } from './funnel';

/** Comes first on every press of Next, and never stops it. */
export const trackNextButtonPress: AppThunk = (_dispatch, getState) => {
  const state = getState();
  try {
    // The route event goes out only when the stops have changed, and before the general one.
    if (state.vehicle.firstStep.areLocationChanged) {
      AppFlyerUtils.trackBooking1RoutePress(describeCustomer(state));
    }
    // Stays undefined without an estimate; the funnel then reports a price of 0.
    const estimate = state.vehicle.createBooking.tallyResponse?.subtotal;
    AppFlyerUtils.trackBooking1NextPress(getFunnelAttributes(state, estimate));
  } catch (error) {
    console.log('Tracking Error', error);
  }
};

export const trackScheduleTimeTypePress: AppThunk = (_dispatch, getState) =>
  AppFlyerUtils.trackBooking1ScheduledPress(describeCustomer(getState()));
