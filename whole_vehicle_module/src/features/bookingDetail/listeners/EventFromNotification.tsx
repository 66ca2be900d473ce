/*
 * Follows up a notification that concerns a booking. The component takes event and booking id from
 * the store and dispatches reactToNotification, which fetches the booking afresh and then picks
 * one of three ways: received fees, news of a driver, or the REACTIONS table. Popups go through
 * afterInteractions. A flag cleared by the effect's cleanup stops the work if event or booking
 * changes while a request is under way.
 */
import { FTL_STATUS } from '@common/booking/enums';
import { oneOf } from '@common/booking/statusGroups';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import type { AppThunk, Id } from '@common/state/types';
import { onReceiveFeePushNoti } from '@vehicle/booking/commands/reactions';
import { checkIsOnGoing } from '@vehicle/booking/price/statusGroups';
import { fetchBooking, fetchDriverAndFleetInfo } from '@vehicle/booking/state/api';
import { selectNotificationBookingId } from '@vehicle/core/appSlice';
import { editFetchCheckingCancel } from '@vehicle/features/cancellation/retry';
import { useEffect } from 'react';
import { selectNotificationEvent } from '../selectors';
import {
  afterInteractions,
  openCanceled,
  openChangesConfirmed,
  openDriverAssigned,
  openDriverNotAvailable,
} from './popups';

/**
 * These events share one popup and hold for any status under way, so they are kept out of the
 * table, where an event is tied to a single status.
 */
const tellsOfDriver = oneOf(
  'booking_new_driver_assigned',
  'booking_driver_changed',
  'booking_driver_accept_booking',
  'booking_replaced_new_driver',
  'booking_fleet_accept_booking_cs_finding_driver',
  'booking_fleet_accept_booking_locating_driver',
  'booking_driver_accept_booking_cs_finding_driver',
  'booking_driver_accept_booking_locating_driver',
);

/**
 * Wraps the plain action in a thunk, as the table holds thunks.
 */
const showCanceled: AppThunk<unknown> = (dispatch) => dispatch(openCanceled());

/** By event: the status in which its news still holds, and what it leads to. */
const REACTIONS = new Map<string, [string, AppThunk<unknown>]>([
  [
    'booking_reconfirmed',
    [FTL_STATUS.driver_accept_booking, (dispatch) => dispatch(openChangesConfirmed())],
  ],
  [
    'booking_driver_declined_booking_assigning_driver',
    [FTL_STATUS.driver_declined_booking, openDriverNotAvailable({ forceCancelToEdit: true })],
  ],
  ['booking_canceled_cs_finding_driver', [FTL_STATUS.canceled, editFetchCheckingCancel]],
  ['booking_canceled_by_assign_driver', [FTL_STATUS.canceled, showCanceled]],
  ['booking_canceled_by_driver', [FTL_STATUS.canceled, showCanceled]],
]);

/** A notification may be old: the server says whether it still holds. */
const reactToNotification =
  (event: string, bookingId: Id, isWanted: () => boolean): AppThunk<Promise<unknown>> =>
  async (dispatch) => {
    // A failed fetch counts as no booking, and the news is dropped without a message.
    const booking = await fetchBooking(bookingId).catch(() => undefined);
    // Asked again after the second request too, since the wait may have outlived the event.
    if (!booking || !isWanted()) return;
    // Fees go ahead whatever the status of the booking.
    if (event === 'fees_received') return dispatch(onReceiveFeePushNoti);

    if (tellsOfDriver(event) && checkIsOnGoing(booking.status)) {
      const carrier = await fetchDriverAndFleetInfo(bookingId).catch(() => undefined);
      // The server decides whether there is a popup at all: no type, no popup. The type
      // 'new_driver_assigned' gives the title for a replacement, another type the one for a first
      // assignment.
      const type = carrier?.driver_assigned_popup_type;
      if (!type || !isWanted()) return;
      return afterInteractions(() => dispatch(openDriverAssigned(type === 'new_driver_assigned')));
    }

    // An event that isn't in the table leaves both undefined, and nothing happens.
    // 'booking_canceled_by_driver' opens its popup if the booking is still canceled, but not if it
    // has moved on since.
    const [status, react] = REACTIONS.get(event) ?? [];
    if (react && booking.status === status) afterInteractions(() => dispatch(react));
  };

export const EventFromNotification = () => {
  const dispatch = useAppDispatch();
  const event = useAppSelector(selectNotificationEvent);
  const bookingId = useAppSelector(selectNotificationBookingId);

  useEffect(() => {
    // The cleanup belongs to this one event and id, so a newer pair gets a flag of its own.
    if (!event || !bookingId || event === 'deeplink') return;
    let isWanted = true;
    dispatch(reactToNotification(event, bookingId, () => isWanted));
    return () => {
      isWanted = false;
    };
  }, [event, bookingId]);
  return null;
};
