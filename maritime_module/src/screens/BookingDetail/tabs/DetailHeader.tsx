/*
 * Shows the booking's status as the screen title, with a back button, and below it the reminder
 * about notifications. The reminder is told whether the booking is over.
 */
import { NotificationReminderBar } from '@common/ui/NotificationReminderBar';
import { HEADER_STATUS } from '@maritime/core/constants';
import { useBookingStatus, useHeaderStatusId } from '@maritime/state/bookingDetail/hooks';
import { useBackDetail } from '@maritime/state/bookingDetail/useBackDetail';
import { SupportHeader } from '@maritime/ui/booking/SupportHeader';
import { useDetailParams } from './useDetailParams';

export const DetailHeader = () => {
  const title = useBookingStatus();
  const status = useHeaderStatusId();
  const { isOnGoingBooking } = useDetailParams();
  const { handleGoBackFromDetailScreen } = useBackDetail();
  // Being completed or canceled isn't enough for the reminder: if the screen was opened with
  // isOnGoingBooking, the booking is still passed as not over.
  const isOver = status === HEADER_STATUS.COMPLETED || status === HEADER_STATUS.CANCELED;
  return (
    <>
      <SupportHeader title={title} onBackPress={handleGoBackFromDetailScreen} />
      <NotificationReminderBar
        isOnNotificationCenter={false}
        isCancelledOrCompleted={isOver && !isOnGoingBooking}
      />
    </>
  );
};
