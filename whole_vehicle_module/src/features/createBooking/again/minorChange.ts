import type { AppThunk } from '@common/state/types';
import { formatDayRange } from '@vehicle/booking/dates';
import { navigateToMyBookingOnMinorChangeCase } from '@vehicle/core/myBookings';

/** Leads to the ongoing bookings, which say that the open one has been changed. */
export const openChangeMinorMybookingThunk: AppThunk = (_, getState) => {
  const booking = getState().vehicle.booking.detail;
  navigateToMyBookingOnMinorChangeCase({
    avatar: booking?.service_type?.active_icon_url ?? '',
    time: booking?.pickup_time ? formatDayRange(booking.pickup_time) : '',
    cardBrandName: booking?.vehicle_type?.name ?? '',
    bookingId: booking?.id,
  });
};
