/*
 * Holds the two requests of the review: loading the claims and confirming them. The load passes
 * the reply through readClaims, and the confirmation later sends the stops that the store holds by
 * then, disputes included.
 */
import { fullViewScreenAction } from '@common/state/actions';
import { REIMBURSEMENT_INFO } from '@vehicle/booking/state/actions';
import { fetchReimbursementInfoApi } from '@vehicle/booking/state/api';
import { createBookingCommand } from '@vehicle/booking/state/createBookingCommand';
import { createBookingLoad } from '@vehicle/booking/state/createBookingLoad';
import { SOMETHING_WRONG } from '@vehicle/booking/state/failures';
import type { LocationReimbursement } from '@vehicle/core/types';
import { sendConfirmation } from './confirmation';
import { readClaims } from './readClaims';

/**
 * An empty list passes, since it says that there are no claims; a null or missing one fails, as
 * does a missing stop.
 */
const isWhole = (stop?: LocationReimbursement | null) =>
  [stop?.tolls, stop?.parking, stop?.waiting_time, stop?.custom].every(Array.isArray);

export const fetchReimbursementInfo = createBookingLoad<ReturnType<typeof readClaims>>(
  REIMBURSEMENT_INFO.type,
  {
    ask: async (_, { bookingId, getState }) => {
      const reply = await fetchReimbursementInfoApi(bookingId);
      const stops = reply?.location_reimbursements;
      // A list that is left out would be confirmed unseen.
      if (!Array.isArray(stops) || !stops.every(isWhole)) throw SOMETHING_WRONG;
      // The state is read after the reply has come, so the claims are matched with the booking as
      // it is then.
      return readClaims(getState().vehicle, { ...reply, location_reimbursements: stops });
    },
  },
);

export const ConfirmReimbursement = createBookingCommand<unknown>(
  'VEHICLE/CONFIRM_REIMBURSEMENT',
  async (_, { booking, bookingId, dispatch, getState }) => {
    const { vehicle, setting } = getState();
    const stops = vehicle.booking.reimbursement?.location_reimbursements;
    // Nothing can be confirmed before the claims have been loaded.
    if (!stops) throw SOMETHING_WRONG;
    const isDispatching = Boolean(setting.serverConfig.enable_booking_dispatching_service);
    const confirmation = { id: bookingId, stops, timeType: booking.time_type, isDispatching };
    dispatch(fullViewScreenAction.showAppLoading());
    try {
      // The await is needed: without it the finally block would hide the loading screen before the
      // request had settled.
      return await sendConfirmation(confirmation);
    } finally {
      dispatch(fullViewScreenAction.hideAppLoading());
    }
  },
);
