/*
 * Decides whether the customer may add the way back to the pickup, and keeps the store in line
 * with that answer. The caller passes in the trip, while limits, flags and the account come from
 * the store. The hook writes the verdict on mount and whenever it flips, and a refusal also ends a
 * return that was already chosen.
 */
import { FTL_TIME_TYPE } from '@common/booking/enums';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import type { AppThunk, RootState } from '@common/state/types';
import { getAccountType } from '@vehicle/core/account';
import type {
  FirstStepLocation,
  TimeTypeSelection,
  VehicleType,
} from '@vehicle/core/firstStepTypes';
import { getDestinationLimit } from '@vehicle/features/createBooking/account/accountRules';
import { updateTally } from '@vehicle/features/createBooking/price/tally';
import { CHECK_LAST_LEG } from '@vehicle/features/createBooking/state/enums';
import {
  setReturnDiscountCheck,
  updateVisibleReturnDiscount,
} from '@vehicle/features/createBooking/state/firstStepSlice';
import { checkDistancePickUpAndLastLeg } from '@vehicle/features/createBooking/stops/stops';
import { useEffect } from 'react';

type Trip = {
  pickup: FirstStepLocation;
  dropOffs: FirstStepLocation[];
  vehicle: VehicleType | null;
  timeType: TimeTypeSelection | null;
};

const isOffered = ({ pickup, dropOffs, vehicle, timeType }: Trip, state: RootState) => {
  const { longHaulAddressValid, isReturnDiscount } = state.vehicle.firstStep;
  if (!timeType) return false;
  // A link only names its vehicle. What that offers comes with the services.
  if (vehicle && !vehicle.settings) return isReturnDiscount;
  // With a limit of five, a trip with five drop-offs is refused unless the last one counts as the
  // pickup's place.
  const isBack =
    checkDistancePickUpAndLastLeg(pickup, dropOffs.at(-1)) !==
    CHECK_LAST_LEG.LAST_LEG_NOT_SAME_WITH_PICK_UP;
  // No room for one more stop. A stop at the pickup's place would become the way back.
  if (dropOffs.length >= getDestinationLimit(state) && !isBack) return false;
  // One drop-off with a non-zero coordinate is enough to go on. An empty list is refused too,
  // since every() holds for it.
  if (dropOffs.every(({ latitude, longitude }) => !latitude && !longitude)) return false;
  const { type } = timeType;
  if (type === FTL_TIME_TYPE.FULL_DAY || type === FTL_TIME_TYPE.LONG_HAUL) return false;
  const accounts = vehicle?.settings?.enable_round_trip;
  return !longHaulAddressValid && Boolean(accounts?.includes(getAccountType(state.user)));
};

/**
 * The flag is read before it is cleared, so the price is updated only if a return was really on.
 */
const endRoundTrip: AppThunk = (dispatch, getState) => {
  const { isReturnDiscount } = getState().vehicle.firstStep;
  dispatch(setReturnDiscountCheck(false));
  if (isReturnDiscount) dispatch(updateTally);
};

/** Whether the customer is offered the way back to the pickup, which ends when the offer does. */
export const useRoundTrip = (trip: Trip) => {
  const dispatch = useAppDispatch();
  const visible = useAppSelector((state) => isOffered(trip, state));
  useEffect(() => {
    dispatch(updateVisibleReturnDiscount(visible));
    if (!visible) dispatch(endRoundTrip);
  }, [visible]);
  return { visible };
};
