/*
 * Loads the reimbursements of a booking's trucking leg, grouped by location, and sends back the
 * outcome of their review. Both thunks read the trucking id from the booking they are handed. The
 * confirming one picks its endpoint and payload shape by a server setting, then passes the booking
 * number on in a further action.
 */
import { unreadableAnswer } from '@common/api/replies';
import { confirmReimbursementsLCL } from '@common/state/actions';
import type { Id } from '@common/state/types';
import { isSameId } from '@common/utils/isSameId';
import { endLoading, openLoading } from '@maritime/core/fullScreen';
import * as TYPE from '../actionTypes';
import * as api from '../api';
import type { LclBookingDetail, LocationReimbursements, ReimbursementItem } from '../types';
import { createChange, createLoad } from './bookingThunks';

/**
 * Throws a plain string, not an Error, and does so for an empty or zero id as well as a missing
 * one.
 */
const truckingIdOf = ({ ftlRelation }: LclBookingDetail) => {
  if (!ftlRelation?.ftlId) throw 'FTL ID is null';
  return ftlRelation.ftlId;
};

export const fetchReimbursement = createLoad<LocationReimbursements[]>(
  TYPE.FETCH_REIMBURSEMENT,
  async (_, { booking }) => {
    const stops = (await api.fetchReimbursementApi(truckingIdOf(booking)))?.location_reimbursements;
    // An empty list passes, since only a missing reply or list counts as unreadable.
    if (!stops) throw unreadableAnswer();
    return stops;
  },
  '',
);

type Review = { data: ReimbursementItem[]; locationIds: Id[] };

/**
 * A ticked item goes out as not confirmed. A location without items still gets an entry with an
 * empty list, and items of locations outside locationIds are dropped.
 */
const byLocation = ({ data, locationIds }: Review) =>
  locationIds.map((id) => ({
    id,
    parkingConfirmed: true,
    waitingTimeConfirmed: true,
    tollsConfirmed: true,
    reimbursementsAttributes: data
      .filter((item) => isSameId(item.location_id, id))
      .map((item) => ({
        id: item.id,
        isConfirmed: !item.isChecked,
        reimbursementType: item.reimbursement_type,
      })),
  }));

export const confirmReimbursement = createChange<boolean, Review>(
  TYPE.CONFIRM_REIMBURSEMENT,
  async (review, { booking, dispatch, getState }) => {
    // Read before the overlay opens, so a booking without a trucking id fails without showing it.
    const ftlId = truckingIdOf(booking);
    dispatch(openLoading());
    if (getState().setting.serverConfig.enable_booking_dispatching_service) {
      const locationsAttributes = byLocation(review);
      await api.confirmReimbursemenEntryApi(ftlId, { locationsAttributes });
    } else {
      // This endpoint takes one flat list without locations, but isChecked is inverted here too.
      const items = review.data.map(({ id, isChecked }) => ({ id, is_confirmed: !isChecked }));
      await api.confirmReimbursementApi(ftlId, items);
    }
    dispatch(confirmReimbursementsLCL({ id: booking.providerRelation?.bookingNumber }));
    dispatch(endLoading());
    return true;
  },
  '',
);
