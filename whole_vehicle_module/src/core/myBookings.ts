import { MY_BOOKING_TAB } from '@common/booking/enums';
import { beginAtHome } from '@common/navigation/home';
import { Modules, MY_BOOKING_STACK } from '@common/navigation/routes';
import type { AppThunk, Id } from '@common/state/types';

/** The booking that was changed, as the list's popup shows it. */
type EditData = { avatar: string; time: string; cardBrandName: string; bookingId?: Id | null };

/** Back from the list leads home, never into the booking that was left. */
const resetToMyBookings = (params: { tabSelected: MY_BOOKING_TAB; editData?: EditData }) =>
  beginAtHome({
    name: Modules.GENERAL_MODULE,
    params: { stack: MY_BOOKING_STACK.MY_BOOKINGS_SCREEN, ...params },
  });

export const navigateToMyBookings =
  (tabSelected = MY_BOOKING_TAB.PAST): AppThunk =>
  () =>
    resetToMyBookings({ tabSelected });

export const navigateToMyBookingOnMinorChangeCase = (editData: EditData) =>
  resetToMyBookings({ tabSelected: MY_BOOKING_TAB.ON_GOING, editData });
