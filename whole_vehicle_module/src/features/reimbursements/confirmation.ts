/*
 * Sends the customer's decisions on the claims to one of three addresses, each with its own form
 * of body. The dispatching setting picks the gateway; without it, the time type picks between the
 * full-day call and the one by stop.
 */
import { FTL_TIME_TYPE } from '@common/booking/enums';
import type { Id } from '@common/state/types';
import {
  confirmReimbursementApi,
  confirmReimbursementFullDayApi,
  confirmReimbursementV2Api,
} from '@vehicle/booking/state/api';
import type { LocationReimbursement, ReimbursementItem } from '@vehicle/core/types';

type Items = ReimbursementItem[] | null | undefined;

/** Outside a full day, the first claim of a kind speaks for the stop. */
const markOf = (items: Items) => (items?.[0] ? Boolean(items[0].is_confirmed) : true);

/**
 * waitingTimeItems is read here rather than waiting_time, which holds the merged entry for the
 * screen. The service needs the id of each single claim.
 */
const everyClaimOf = ({ tolls, parking, waitingTimeItems, custom }: LocationReimbursement) =>
  [tolls, parking, waitingTimeItems, custom].flatMap((items) => items ?? []);

/**
 * Anything but a truthy is_confirmed is sent as false.
 */
const forCore = (items: Items) =>
  (items ?? []).map(({ id, is_confirmed }) => ({ id, is_confirmed: Boolean(is_confirmed) }));

const stopForCore = (stop: LocationReimbursement) => ({
  id: stop.id,
  parking_confirmed: markOf(stop.parking),
  waiting_time_confirmed: markOf(stop.waiting_time),
  tolls_confirmed: markOf(stop.tolls),
  reimbursements_attributes: forCore(stop.custom),
});

/**
 * On a full day the three marks are true whatever was disputed, and the decision travels claim by
 * claim: a disputed toll gives tollsConfirmed true and an attribute with isConfirmed false. On
 * another booking the same toll, if first in its list, gives tollsConfirmed false.
 */
const stopForGateway = (stop: LocationReimbursement, isFullDay: boolean) => ({
  id: stop.id,
  parkingConfirmed: isFullDay || markOf(stop.parking),
  waitingTimeConfirmed: isFullDay || markOf(stop.waiting_time),
  tollsConfirmed: isFullDay || markOf(stop.tolls),
  reimbursementsAttributes: forCore(isFullDay ? everyClaimOf(stop) : stop.custom).map(
    ({ id, is_confirmed }) => ({ id, isConfirmed: is_confirmed }),
  ),
});

type Confirmation = {
  id: Id;
  stops: LocationReimbursement[];
  timeType?: string | null;
  isDispatching: boolean;
};

export const sendConfirmation = ({ id, stops, timeType, isDispatching }: Confirmation) => {
  const isFullDay = timeType === FTL_TIME_TYPE.FULL_DAY;
  // This test comes first, because the gateway takes full-day bookings too.
  if (isDispatching) {
    return confirmReimbursementV2Api(id, {
      locationsAttributes: stops.map((stop) => stopForGateway(stop, isFullDay)),
    });
  }
  if (isFullDay) {
    return confirmReimbursementFullDayApi(id, {
      id,
      reimbursements_attributes: forCore(stops.flatMap(everyClaimOf)),
    });
  }
  return confirmReimbursementApi(id, { id, locations_attributes: stops.map(stopForCore) });
};
