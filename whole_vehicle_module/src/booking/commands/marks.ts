// What the customer thinks of the booking and its driver.

import { isBpBooking } from '@common/state/business';
import { createAppOperation } from '@common/state/store';
import type { RootState } from '@common/state/types';
import { VehicleNativeFunction } from '@vehicle/core/VehicleNativeFunction';
import {
  actionReasonsApi,
  type Rating,
  submitRatingApi,
  updateFavoriteBookingApi,
  updatePreferenceListDriverApi,
} from '../state/api';
import { createBookingCommand } from '../state/createBookingCommand';
import { createBookingLoad } from '../state/createBookingLoad';
import { SOMETHING_WRONG } from '../state/failures';

/** For which kind of customer the reasons of a rating or a cancellation are asked. */
export const getReasonAudience = ({ user, vehicle }: RootState) => {
  const { detail } = vehicle.booking;
  if (isBpBooking(detail)) return { company_id: detail?.company_id, customer_type: 'bp' };
  return { customer_type: user.customer_type?.toLowerCase() === 'sme' ? 'sme' : 'individual' };
};

export const getRatingReasons = createBookingLoad('VEHICLE/GET_RATING_REASONS', {
  ask: async (_, { getState }) =>
    actionReasonsApi(getState().vehicle.booking.detail?.service_type?.area_id ?? 0, {
      scope: 'customer_rating',
      ...getReasonAudience(getState()),
    }),
});

export const submitRating = createBookingCommand(
  'VEHICLE/SUBMIT_RATING',
  async (rating: Rating, { booking, bookingId }) => {
    const reply = await submitRatingApi(bookingId, rating);
    const event = { booking_id: String(bookingId), bookingtype: booking.time_type };
    VehicleNativeFunction.trackMoengageEvent('RatingDriverSubmit', event, 'appsflyer');
    return reply;
  },
  // Its popup stays open, with all that was entered.
  (error) => {
    throw error;
  },
);

type Favorite = { markedAsFavorite: boolean; isLastBriselStageCancel?: boolean };

export const updateFavoriteBooking = createBookingCommand(
  'VEHICLE/UPDATE_FAVORITE_BOOKING',
  async ({ markedAsFavorite, isLastBriselStageCancel }: Favorite, { bookingId }) => {
    const reply = await updateFavoriteBookingApi({
      id: bookingId,
      marked_as_favorite: markedAsFavorite,
      is_last_brisel_stage_cancel: isLastBriselStageCancel,
    });
    return reply?.object?.marked_as_favorite ?? markedAsFavorite;
  },
);

/** Keeps the booking among the saved ones, before a new one is made from it. */
export const createBookingStepOne = createAppOperation<void, void>(
  'VEHICLE/CREATE_BOOKING_STEP_ONE',
  async (_, { dispatch, getState }) => {
    if (getState().vehicle.booking.detail?.marked_as_favorite) return;
    await dispatch(updateFavoriteBooking({ markedAsFavorite: true })).unwrap();
  },
);

/** Puts the mark on the driver, or takes it off if it is there. Gives the mark that is left. */
export const updatePreferenceListDriver = createBookingCommand(
  'VEHICLE/UPDATE_PREFERENCE_LIST_DRIVER',
  async (item_type: 'favorite' | 'banned', { booking }) => {
    const { driver, fleet_partner, company_id, reference_type } = booking;
    if (!driver?.id) throw SOMETHING_WRONG;
    const isRemoved = item_type === reference_type || undefined;
    await updatePreferenceListDriverApi({
      customer_drivers_attributes: [
        {
          item_type,
          driver_id: driver.id,
          fleet_partner_id: fleet_partner?.id ?? undefined,
          destroy_all: isRemoved,
        },
      ],
      item_type,
      company_id: company_id || undefined,
      _destroy: isRemoved,
    });
    return isRemoved ? '' : item_type;
  },
);
