import { useAppSelector } from '@common/state/store';
import type { RootState } from '@common/state/types';

type MyBookingsState = RootState['general']['myBookings'];

/** Reads one value of My bookings' own state. */
export const useMyBookings = <Value>(select: (state: MyBookingsState) => Value) =>
  useAppSelector(({ general }) => select(general.myBookings));

/** The booking that the whole-vehicle module has open. */
export const selectVehicleBookingId = ({ vehicle }: RootState) => vehicle.booking.detail?.id;
