import {
  HEADER_STATUS as HEADER,
  LIVE_TRACKING_STATUS_ID as STAGE,
  STAGE_STATUS,
} from '@maritime/core/constants';
import type { LclBookingDetail } from '../types';

/** Where the cargo stands against the departure depot. */
export const CARGO_AT_DEPOT_ENUM = { NO_DATA: 0, NOT_YET: 1, COMPLETED: 2, PASSED: 3 } as const;

/** Which payment block a booking shows. */
export const PAYMENT_STATUS = { NONE: 0, NOT_YET: 1, ONGOING: 2, PAID: 3 } as const;

export const isNewTimeline = ({ detail }: LclBookingDetail) => detail?.isChangedTimeLine === true;

const STAGE_AT: Partial<Record<number, number>> = {
  [HEADER.CONFIRMED]: STAGE.BOOKED,
  [HEADER.GOING_TO_PICKUP]: STAGE.BOOKED,
  [HEADER.AT_PICKUP]: STAGE.PICKUP,
  [HEADER.GOING_TO_DEPOT]: STAGE.PICKUP,
  [HEADER.AT_DEPOT]: STAGE.DEPARTURE_PORT,
  [HEADER.GOODS_ACCEPTANCE]: STAGE.GOODS_ACCEPTANCE,
  [HEADER.AT_SEA]: STAGE.AT_SEA,
  [HEADER.AT_DESTINATION_PORT]: STAGE.DESTINATION_PORT,
  [HEADER.STRIPPING]: STAGE.STRIPPING,
  [HEADER.GOING_TO_DESTINATION]: STAGE.INLAND_DELIVERY,
  [HEADER.COMPLETED]: STAGE.INLAND_DELIVERY,
};

/** The older timeline marks its own running stage. On the newer one the header status names it. */
export const activeStageOf = (booking: LclBookingDetail) => {
  const { stages, headerStatusId } = booking;
  if (!isNewTimeline(booking) && headerStatusId !== HEADER.COMPLETED) {
    return stages?.find((stage) => stage?.status === STAGE_STATUS.ONGOING);
  }
  const stageId = STAGE_AT[headerStatusId ?? -1];
  return stageId ? stages?.find((stage) => stage?.stageId === stageId) : undefined;
};

/** The goods are off the truck and wait to be measured. Each timeline says so in its own way. */
export const hasTruckUnloaded = (booking: LclBookingDetail) => {
  const stage = activeStageOf(booking);
  return isNewTimeline(booking)
    ? stage?.stageId === STAGE.DEPARTURE_PORT && stage.status === STAGE_STATUS.PASSED
    : stage?.stageId === STAGE.GOODS_ACCEPTANCE;
};

export const cargoAtDepotOf = ({ headerStatusId: status }: LclBookingDetail) => {
  if (!status) return CARGO_AT_DEPOT_ENUM.NO_DATA;
  const isHalted = status === HEADER.CANCELED || status === HEADER.SUBMITTING_EDITS;
  if (isHalted || status <= HEADER.AT_DEPOT) return CARGO_AT_DEPOT_ENUM.NOT_YET;
  return status === HEADER.GOODS_ACCEPTANCE
    ? CARGO_AT_DEPOT_ENUM.COMPLETED
    : CARGO_AT_DEPOT_ENUM.PASSED;
};

export const isCargoAccepted = (booking: LclBookingDetail) =>
  cargoAtDepotOf(booking) > CARGO_AT_DEPOT_ENUM.NOT_YET;

export const isPaid = ({ detail }: Pick<LclBookingDetail, 'detail'>) =>
  detail?.paymentStatus === 'Paid';

/** The bank that the transfer goes to. An invoice has none, which may come as an empty record. */
export const bankOf = ({ paymentMethod }: LclBookingDetail) =>
  paymentMethod?.bankInfo?.bankCode ? paymentMethod.bankInfo : undefined;

/** The price is final, and so due, once the cargo is measured and the driver's claims are settled. */
export const paymentStatusOf = (booking: LclBookingDetail) => {
  if (booking.headerStatusId === HEADER.CANCELED) return PAYMENT_STATUS.NONE;
  if (isPaid(booking)) return PAYMENT_STATUS.PAID;
  const { isReimbursementConfirmed, reviewTimeoutAt } = booking.ftlRelation ?? {};
  const isDue = isCargoAccepted(booking) && (isReimbursementConfirmed || !reviewTimeoutAt);
  return isDue ? PAYMENT_STATUS.ONGOING : PAYMENT_STATUS.NOT_YET;
};

const LEVEL_AT: Partial<Record<number, number>> = {
  [STAGE.DEPARTURE_PORT]: 1,
  [STAGE.GOODS_ACCEPTANCE]: 2,
  [STAGE.AT_SEA]: 3,
  [STAGE.DESTINATION_PORT]: 3,
  [STAGE.STRIPPING]: 3,
  [STAGE.INLAND_DELIVERY]: 4,
};

const levelOf = (booking: LclBookingDetail) => {
  if (booking.headerStatusId === HEADER.COMPLETED) return 5;
  const stageId = activeStageOf(booking)?.stageId;
  const hasLeftPickup = isNewTimeline(booking) && booking.headerStatusId === HEADER.GOING_TO_DEPOT;
  if (stageId === STAGE.PICKUP && hasLeftPickup) return 1;
  return LEVEL_AT[stageId ?? -1] ?? 0;
};

export const progressOf = (booking: LclBookingDetail) => {
  const level = levelOf(booking);
  return {
    deliverToPickupDeport: level >= 1,
    deliverToDesDeport: level >= 3,
    deliverToWareHouse: level >= 4,
    cargoIsDelivered: level === 5,
  };
};
