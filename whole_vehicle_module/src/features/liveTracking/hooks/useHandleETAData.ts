/*
 * Joins the ETA timetable to the life of a component and works out whether the loss of signal
 * should be shown. The timetable is started once on mount; later changes of network, booking and
 * app state are passed to it through a ref. The ETA itself comes back by way of the store.
 */
import { convertSecondsTooMillis } from '@common/booking/stamps';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { now } from '@common/utils/now';
import { useAppChange } from '@common/utils/useAppChange';
import { TIME_1_MINUTE } from '@vehicle/booking/dates';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import type { DriverPosition } from '../driver';
import { selectEtaTime, selectServerConfig } from '../selectors';
import { type ETATimetable, startETATimetable } from './etaTimetable';

/** Whether the driver has been without a signal for long enough to tell the customer. */
const useHasNoSignal = ({ online, fromFirebase, last_offline_time }: DriverPosition) => {
  const config = useAppSelector(selectServerConfig);
  const patience = (Number(config.time_limit_to_display_no_signal_icon) || 0) * TIME_1_MINUTE;
  // With a limit of 5 the moment is five minutes after the driver was last seen going offline. A
  // missing stamp counts as 0, so that wait is long over.
  const dueAt = (convertSecondsTooMillis(last_offline_time) || 0) + patience;

  // Once the wait has run out before the customer's eyes, a later loss shows at once.
  const [hasRunOut, setRunOut] = useState(false);
  // Holds the moment itself and not a flag: a new offline stamp changes `dueAt`, and the
  // comparison below fails without a reset.
  const [pastDueAt, setPastDueAt] = useState<number>();
  // Counted only to run the effect again on return to the app, as a timer may have stood still
  // meanwhile.
  const [returns, setReturns] = useState(0);
  useAppChange({ onActiveCallback: () => setReturns((count) => count + 1) });

  useLayoutEffect(() => {
    const left = dueAt - now();
    if (left < 0) return setPastDueAt(dueAt);
    const timer = setTimeout(() => setRunOut(true), left);
    return () => clearTimeout(timer);
  }, [dueAt, returns]);

  const isWatched = Boolean(config.enable_no_signal_icon && fromFirebase);
  return isWatched && !online && (hasRunOut || pastDueAt === dueAt);
};

/** Keeps the ETA fresh for as long as the driver is drawn. */
export const useHandleETAData = (booking: VehicleBookingRecord, driverLocation: DriverPosition) => {
  const dispatch = useAppDispatch();
  const etaTime = useAppSelector(selectEtaTime);
  const timetable = useRef<ETATimetable>(undefined);
  const isOnline = Boolean(driverLocation.online);

  // Must stay before the two effects below: effects run in order, and on mount those already need
  // the ref filled.
  useEffect(() => {
    const started = dispatch(startETATimetable(booking, isOnline));
    timetable.current = started;
    return started.stop;
  }, []);
  useEffect(() => timetable.current?.onlineChanged(isOnline), [isOnline]);
  useEffect(() => timetable.current?.bookingChanged(booking), [booking]);
  useAppChange({ onActiveCallback: () => timetable.current?.resume() });

  return { isHideOffline: !useHasNoSignal(driverLocation), etaTime };
};
