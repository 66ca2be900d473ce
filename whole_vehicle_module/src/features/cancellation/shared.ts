import type { Id, RootState } from '@common/state/types';
import { isSameId } from '@common/utils/isSameId';

/** An answer may come after its booking has been left, and must then open nothing. */
export const isStillOpen = ({ vehicle }: RootState, bookingId?: Id | null) =>
  Boolean(bookingId) && isSameId(vehicle.booking.detail?.id, bookingId);

export const isDispatching = ({ setting }: RootState) =>
  Boolean(setting.serverConfig.enable_booking_dispatching_service);

/** For a popup that is left by its buttons. */
export const NO_COLLAPSE = { allowCollapse: false };
