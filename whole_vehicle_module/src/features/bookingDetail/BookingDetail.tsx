/*
 * Waits for the id of the open booking, then draws its tabs together with listeners for popups,
 * notifications, deep links and the connection. A forced reload takes all of these down until the
 * booking has been loaded again, so they start afresh with the new record.
 */
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { useBookingId, useTimeType } from '@vehicle/booking/hooks/fields';
import { ROOT_STACK } from '@vehicle/booking/routes';
import { setForceReload } from '@vehicle/booking/state/actions';
import { getBookingDetail } from '@vehicle/booking/state/getBookingDetail';
import { fetchFootNotes, getPopupAreaBySection } from '@vehicle/booking/state/loads';
import { getSubAccounts } from '@vehicle/features/subAccounts/operations';
import { MissingBooking } from '@vehicle/ui/MissingBooking';
import { useEffect } from 'react';
import { EventFromNotification } from './listeners/EventFromNotification';
import { ListenPopup } from './listeners/ListenPopup';
import { CheckingConnection, EventFromDeeplink, WatchForceUpdate } from './listeners/watchers';
import { selectForceReload } from './selectors';
import { TabView } from './tabs/TabView';

/**
 * Fetches the foot notes once the time type is known, and again when it changes. As a component of
 * its own it is mounted only beside a loaded booking.
 */
const EffectController = () => {
  const dispatch = useAppDispatch();
  const timeType = useTimeType();
  useEffect(() => {
    if (timeType) dispatch(fetchFootNotes());
  }, [timeType]);
  return null;
};

/** All that is known of the open booking, and what the customer can do about it. */
export const BookingDetail = () => {
  const dispatch = useAppDispatch();
  const id = useBookingId();
  const forceReload = useAppSelector(selectForceReload);

  useEffect(() => {
    if (!id) return;
    dispatch(getSubAccounts());
    dispatch(getPopupAreaBySection());
  }, [id]);

  // A reload that is asked for before the booking has come waits for its id.
  useEffect(() => {
    if (!forceReload || !id) return;
    dispatch(getBookingDetail({})).then((outcome) => {
      // A failed load leaves the flag up, so the placeholder stays rather than the old booking
      // coming back.
      if (getBookingDetail.fulfilled.match(outcome)) dispatch(setForceReload(false));
    });
  }, [forceReload, id]);

  if (!id || forceReload)
    return <MissingBooking loading screen={ROOT_STACK.BOOKING_DETAIL_SCREEN} />;
  return (
    <>
      <TabView />
      <ListenPopup />
      <WatchForceUpdate />
      <EventFromNotification />
      <EventFromDeeplink />
      <CheckingConnection />
      <EffectController />
    </>
  );
};
