import type { Id, RootState } from '@common/state/types';

/** An answer may come after its booking has been left, and must then open nothing. */
export const isStillOpen = ({ vehicle }: RootState, bookingId?: Id | null) =>
  Boolean(bookingId) && String(vehicle.booking.detail?.id) === String(bookingId);

export const isDispatching = ({ setting }: RootState) =>
  Boolean(setting.serverConfig.enable_booking_dispatching_service);

/** For a popup that is left by its buttons. */
export const NO_COLLAPSE = { allowCollapse: false };
