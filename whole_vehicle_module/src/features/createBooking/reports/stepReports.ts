/*
 * Reports the passage from one booking step to the next, the press on confirm and the booking that
 * comes of it. The step reports take their figures from getEstimate, which fills gaps with zeros,
 * so they can run before an estimate has arrived. Confirming and creating read the price record
 * instead, since by then the full price counts rather than the estimate.
 */
import { AppFlyerUtils } from '@common/analytics/appsflyer';
import { FirebaseTracker } from '@common/analytics/firebaseTracker';
import { OpenPanelUtils } from '@common/analytics/openPanel';
import { PINPOINT_EVENT, PinpointUtils } from '@common/analytics/pinpoint';
import type { AppThunk, Id, RootState } from '@common/state/types';
import { MOENGAGE_EVT, VehicleMoengage } from '@vehicle/core/analytics';
import { VehicleNativeFunction } from '@vehicle/core/VehicleNativeFunction';
import { getPriceRecord } from '../state/selectors';
import { getFunnelAttributes } from './funnel';

const getEstimate = ({ vehicle: { createBooking } }: RootState) => {
  const { subtotal, total_distance, transit_time } = createBooking.tallyResponse ?? {};
  // The transit time comes in seconds: 5400 gives 90 minutes, left unrounded because the services
  // round differently.
  return {
    fare: subtotal || 0,
    withExtras: createBooking.totalExtraPrice + (subtotal || 0) || 0,
    distance: total_distance || 0,
    minutes: (transit_time || 0) / 60,
  };
};

/**
 * Moengage gets whole minutes rounded down, the others rounded to the nearest: 90 seconds are 1
 * here and 2 there.
 */
const forMoengage = (total: number, { distance, minutes }: ReturnType<typeof getEstimate>) => ({
  'Total Fees': total,
  Distance: distance,
  Duration: Math.floor(minutes),
});

/** Step two or step three has appeared. */
export const checkOpenPanelEvent =
  (eventName: string): AppThunk =>
  (_dispatch, getState) => {
    const estimate = getEstimate(getState());
    const way = { distance: estimate.distance, duration: Math.round(estimate.minutes) };

    // Leaving step two counts the extras in the total, while leaving step one reports the bare
    // fare. Another event name sends nothing.
    if (eventName === PINPOINT_EVENT.STEP_2_TO_STEP_3_SUCCESS) {
      const data = { total_fees: estimate.withExtras, ...way };
      OpenPanelUtils.trackingStep2ToStep3Success(data);
      PinpointUtils.trackingStep2ToStep3Success(data);
    } else if (eventName === PINPOINT_EVENT.STEP_1_TO_STEP_2_SUCCESS) {
      const data = { total_fees: estimate.fare, ...way };
      OpenPanelUtils.trackingStep1ToStep2Success(data);
      PinpointUtils.trackingStep1ToStep2Success(data);
      VehicleNativeFunction.trackMoengageEvent(
        MOENGAGE_EVT.STEP_1_TO_STEP_2_SUCCESS,
        forMoengage(estimate.fare, estimate),
        'moengage',
      );
    }
  };

/** Next of step two leads on. */
export const reportStepTwoDone = (state: RootState) => {
  const estimate = getEstimate(state);
  // Moengage gets the total as it stands; the funnel attributes below convert the same total to
  // dollars.
  VehicleMoengage.trackingStepTwoToStep3Success(forMoengage(estimate.withExtras, estimate));
  AppFlyerUtils.trackBooking2ServicePress(getFunnelAttributes(state, estimate.withExtras));
};

export const reportConfirmPress = (state: RootState) => {
  const attributes = getFunnelAttributes(state, getPriceRecord(state.vehicle)?.total_fees);
  // The attributes are the same either way; a customer without an id is counted under an event of
  // his own.
  if (state.user.id) AppFlyerUtils.trackBooking3ConfirmPress(attributes);
  else AppFlyerUtils.trackBooking3ConfirmPressBeforeSignedIn(attributes);
};

export const reportNewBooking = (booking_id: Id, { vehicle }: RootState) => {
  const price = getPriceRecord(vehicle);
  OpenPanelUtils.trackingCreateBooking(booking_id);
  PinpointUtils.trackingCreateBooking(booking_id);
  // Without a price record the booking is still reported, with zeros and empty strings in its
  // place.
  FirebaseTracker.trackCreateNewBooking({
    booking_id,
    booking_price: price?.subtotal || 0,
    vehicle_type_id: price?.vehicle_type_id || 0,
    country_code: price?.country_code || '',
    vehicle_type_name: vehicle.firstStep.vehicleSelected?.name || '',
  });
};
