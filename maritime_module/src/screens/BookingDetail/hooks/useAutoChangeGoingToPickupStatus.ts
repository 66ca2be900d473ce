import { useAppDispatch } from '@common/state/store';
import { now } from '@common/utils/now';
import { HEADER_STATUS, LIVE_TRACKING_STATUS_ID } from '@maritime/core/constants';
import { useActiveStage, useBookingId } from '@maritime/state/bookingDetail/hooks';
import { changeStageToGoingToPickup } from '@maritime/state/bookingDetail/operations';
import { getActivateStage } from '@maritime/state/bookingDetail/selectors';
import { type MaritimeState, useSelector } from '@maritime/state/hooks';
import dayjs from 'dayjs';
import { useEffect, useRef } from 'react';

const HOUR = 3_600_000;
/** A timer that is asked for more fires at once. No screen stays open for that long. */
const LONGEST_DELAY = 2 ** 31 - 1;

/** When the driver has to set out, while that is still to come for the booking. */
const selectDueTime = (state: MaritimeState) => {
  const { pickupDate, ftlRelation, headerStatusId } = state.bookingDetail;
  const period = Number(ftlRelation?.settings?.sendingEtaPeriod);
  const isBooked = getActivateStage(state)?.stageId === LIVE_TRACKING_STATUS_ID.BOOKED;
  // On the newer timeline that stage lasts until the driver has arrived.
  if (!isBooked || headerStatusId === HEADER_STATUS.GOING_TO_PICKUP) return undefined;
  const pickup = dayjs(pickupDate || null);
  return period && pickup.isValid() ? pickup.valueOf() - period * HOUR : undefined;
};

/** Asks the service to send the driver on the way when the pickup draws near. */
export const useAutoChangeGoingToPickupStatus = () => {
  const dispatch = useAppDispatch();
  const id = useBookingId();
  const dueTime = useSelector(selectDueTime);
  // A new record at every reload, which so repeats an overdue request.
  const stage = useActiveStage();
  const servedTime = useRef<number>(undefined);

  useEffect(() => {
    if (!id || dueTime === undefined || dueTime === servedTime.current) return undefined;
    const send = () => void dispatch(changeStageToGoingToPickup(id));
    const delay = dueTime - now();
    if (delay <= 0) return send();
    if (delay > LONGEST_DELAY) return undefined;
    const timer = setTimeout(() => {
      servedTime.current = dueTime;
      send();
    }, delay);
    return () => clearTimeout(timer);
  }, [dispatch, id, dueTime, stage]);
};
