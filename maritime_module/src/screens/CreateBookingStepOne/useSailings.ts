/*
 * Loads sailings once both ends of a route are known, and turns the load's state into flags for
 * the screen. A timer stretches short loads, so the busy flag has a lower limit but no upper one.
 */
import { useAppDispatch } from '@common/state/store';
import { useShipSchedules } from '@maritime/state/createBooking/hooks';
import { fetchShipSchedule } from '@maritime/state/createBooking/operations';
import {
  selectDestinationAddress,
  selectPickUpAddress,
} from '@maritime/state/createBooking/selectors';
import { useSelector } from '@maritime/state/hooks';
import { useEffect, useRef, useState } from 'react';

/** Next must not flicker when the answer is quick. */
const SHORTEST_WAIT = 1000;

/** Asks for the sailings of every new route. `isBusy` lasts as long as the load, a second at least. */
export const useSailings = () => {
  const dispatch = useAppDispatch();
  const pickup = useSelector(selectPickUpAddress);
  const destination = useSelector(selectDestinationAddress);
  const { isLoading, data, hasFailed } = useShipSchedules();
  const isOffered = data.length > 0;

  useEffect(() => {
    // Sailings already held stop the request. An empty answer leaves `isOffered` false, so it does
    // not set off another one.
    if (pickup && destination && !isOffered) dispatch(fetchShipSchedule());
  }, [dispatch, pickup, destination, isOffered]);

  const [hasJustBegun, setJustBegun] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => {
    // The end of a load leaves the timer running: a load of 200 ms stays busy for 1000, one of
    // 1500 for 1500.
    if (!isLoading) return;
    setJustBegun(true);
    // A load that begins within the second starts the wait afresh.
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setJustBegun(false), SHORTEST_WAIT);
  }, [isLoading]);
  useEffect(() => () => clearTimeout(timer.current), []);

  return {
    hasRoute: Boolean(pickup && destination),
    isLoading,
    isOffered,
    loadAgain: hasFailed ? () => dispatch(fetchShipSchedule()) : undefined,
    isBusy: isLoading || hasJustBegun,
  };
};
