/*
 * Puts the open booking on screen. On mount it starts loading the detail and three supporting
 * lists, follows the booking's events, and arms the timed move to pickup. Until the store holds a
 * status value, a placeholder takes the place of the tab.
 */
import { selectStatusValue } from '@maritime/state/bookingDetail/selectors';
import { useListenBookingEvent } from '@maritime/state/bookingDetail/useListenBookingEvent';
import { useLoadDetail } from '@maritime/state/bookingDetail/useLoadDetail';
import { useSelector } from '@maritime/state/hooks';
import {
  useLoadBankList,
  useLoadCommodities,
  useLoadHandlingUnits,
} from '@maritime/state/serverConfig/hooks';
import { LoadingBookingPlaceholder } from '@maritime/ui/booking/LoadingBookingPlaceholder';
import { useAutoChangeGoingToPickupStatus } from './hooks/useAutoChangeGoingToPickupStatus';
import { useNotificationNavigator } from './hooks/useNotificationNavigator';
import { CombinedTab } from './tabs/CombinedTab';

/** All that is known of the open shipment, kept current while it is shown. */
export const BookingDetail = () => {
  const { isError, loadBookingDetail } = useLoadDetail();
  useLoadHandlingUnits();
  useLoadCommodities();
  useLoadBankList();
  const statusValue = useSelector(selectStatusValue);
  useListenBookingEvent();
  useAutoChangeGoingToPickupStatus();
  useNotificationNavigator(statusValue);

  // This return stays below the hooks: React needs the same hooks in the same order at every
  // render, with or without a status.
  if (!statusValue) return <LoadingBookingPlaceholder isError={isError} />;
  return <CombinedTab onRefresh={loadBookingDetail} />;
};
