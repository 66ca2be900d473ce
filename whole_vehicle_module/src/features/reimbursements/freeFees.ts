/*
 * Works out how much of the claims the company's allowances cover, and stores it for the bill.
 * Three parts are added: an allowance for each type, one for parking and tolls on a full day, and
 * combinations shared by several types.
 */
import { FTL_TIME_TYPE } from '@common/booking/enums';
import type { AppThunk, Id } from '@common/state/types';
import { isSameId } from '@common/utils/isSameId';
import { updateFreeFeeReimbursement } from '@vehicle/booking/state/actions';
import { getBooking, type VehicleState } from '@vehicle/booking/state/getters';
import type { ReimbursementInfoRecord } from '@vehicle/booking/state/types';
import type { LocationReimbursement } from '@vehicle/core/types';
import { confirmedOf, isPayable, sumOf } from './amounts';

type OfType = { vehicle_type_reimbursement_id?: Id | null };

const hasType = (type: Id | null | undefined, { vehicle_type_reimbursement_id: own }: OfType) =>
  isSameId(own, type);

/** One claim counts at each stop: the first of that type. */
const feesOfType = (stops: LocationReimbursement[], type?: Id | null) =>
  sumOf(stops, ({ custom, parking, tolls, waiting_time }) => {
    // The order of the lists decides which claim counts: a custom one of 30 beats a parking one of
    // 40 at the same stop.
    const items = [custom, parking, tolls, waiting_time].flatMap((list) => list ?? []);
    return items.find((item) => isPayable(item) && hasType(type, item))?.fees;
  });

/**
 * Negative fees count as zero, so 30, -5 and 20 make 50. Predefined claims count here, as
 * is_confirmed alone is checked.
 */
const feesOnTheRoad = (stops: LocationReimbursement[]) =>
  sumOf(
    stops.flatMap(({ parking, tolls }) => [...confirmedOf(parking), ...confirmedOf(tolls)]),
    ({ fees }) => Math.max(fees ?? 0, 0),
  );

/**
 * What the company's allowances take off the claims: zero or negative. The booking's cap only says
 * that there are allowances; its amount is not applied.
 */
export const handleFreeFeeReimbursement = (
  vehicle: VehicleState,
  record: ReimbursementInfoRecord,
) => {
  const booking = getBooking(vehicle);
  if (!booking?.free_reimbursement_max_cap) return 0;
  const stops = record.location_reimbursements;
  const { custom, combinations, parking_tolls } = record.free_reimbursements ?? {};

  // An allowance never exceeds the fees: 50 against fees of 70 gives 50, against 30 gives 30.
  const ownAllowances = sumOf(custom, ({ vehicle_type_reimbursement_id: type, free_value }) =>
    free_value && free_value > 0 ? Math.min(free_value, feesOfType(stops, type)) : 0,
  );
  const isFullDay = booking.time_type === FTL_TIME_TYPE.FULL_DAY;
  const roadAllowance = isFullDay ? Math.min(parking_tolls ?? 0, feesOnTheRoad(stops)) : 0;

  // A combination covers what its types' own allowances leave.
  const excessOf = (type: Id) => {
    const free = custom?.find((entry) => hasType(type, entry))?.free_value ?? 0;
    return Math.max(feesOfType(stops, type) - free, 0);
  };
  // With 70 claimed and 50 free, 20 is left, and a combination of 10 covers 10 of it.
  const sharedAllowances = sumOf(combinations, ({ vehicle_type_reimbursement_ids, amount }) =>
    Math.min(sumOf(vehicle_type_reimbursement_ids, excessOf), amount ?? 0),
  );

  // Subtracting from 0 gives a plain 0 when nothing is covered, where a negated sum would give -0.
  return 0 - ownAllowances - roadAllowance - sharedAllowances;
};

export const caculateFreeFees =
  (record: ReimbursementInfoRecord): AppThunk =>
  (dispatch, getState) => {
    dispatch(updateFreeFeeReimbursement(handleFreeFeeReimbursement(getState().vehicle, record)));
  };
