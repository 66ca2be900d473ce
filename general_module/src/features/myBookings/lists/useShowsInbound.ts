import { KEY_VIEW, type KeyView } from '../constants';
import { useMyBookings } from '../state/selectors';

/** Whether inbound bookings stand above a tab's own. */
export const useShowsInbound = (keyView: KeyView) =>
  useMyBookings(
    ({ bookings }) =>
      keyView === KEY_VIEW.ON_GOING && Boolean(bookings.upcoming_inbound.list?.length),
  );
