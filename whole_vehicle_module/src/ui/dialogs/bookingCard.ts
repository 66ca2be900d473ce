import { formatPriceByCountryV2 } from '@common/utils/formatPrice';
import { formatDayRange } from '@vehicle/booking/dates';
import { useCountryCode, useFromBooking } from '@vehicle/booking/hooks/fields';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { shallowEqual } from 'react-redux';

const getBookingCard = (booking: VehicleBookingRecord) => ({
  bookingId: booking.id,
  cardBrandName: booking.vehicle_type?.name ?? '',
  pickupTime: booking.pickup_time ? formatDayRange(booking.pickup_time) : '',
  avatar: booking.service_type?.active_icon_url ?? '',
});

/** The open booking, as a dialog's `vehicle`. */
export const useBookingCard = () => useFromBooking(getBookingCard, shallowEqual);

/** An amount for a dialog's text: with the sign of the booking's currency. */
export const useBookingPrice = (amount?: number | string | null) =>
  formatPriceByCountryV2(amount ?? 0, useCountryCode(), false);
