/*
 * Chooses the text keys for a list's count line, its empty message and its empty button. The
 * functions are pure, and the order of their checks decides which wording wins.
 */
import type { MyBookingsTextKey } from '@general/translate';
import { KEY_VIEW, type KeyView } from '../constants';

type Counted = { total: number; hasFilter: boolean; showsInbound: boolean };

/** `showsInbound`: the tab is Ongoing, and there are inbound bookings. */
export const countKeyOf = ({ total, hasFilter, showsInbound }: Counted): MyBookingsTextKey | '' => {
  // Comes before the check for zero, so the tab's own bookings are named apart from the inbound
  // ones even when there are none.
  if (showsInbound) return hasFilter ? 'outboundFound' : 'outbound';
  if (!total) return '';
  if (hasFilter) return total > 1 ? 'bookingsFound' : 'bookingFound';
  return total > 1 ? 'bookings' : 'booking';
};

type Emptiness = {
  keyView: KeyView;
  /** The host may not know. */
  hasBookings: unknown;
  isSearching: boolean;
  showsInbound: boolean;
};

export const emptyKeyOf = (list: Emptiness): MyBookingsTextKey | '' => {
  const { keyView, hasBookings, isSearching, showsInbound } = list;
  if (showsInbound) return 'whenYouHaveOutboundBookingsTheyWillAppearHere.';
  if (keyView === KEY_VIEW.SAVED) return isSearching ? 'noBookingsToShow' : 'emptySavedBooking';
  if (hasBookings === false) return 'hasNotBooking';
  // Neither true nor false means unknown, so nothing is claimed.
  if (hasBookings !== true) return '';
  if (isSearching) return 'noBookingsToShow';
  return keyView === KEY_VIEW.ON_GOING ? 'noOngoingBookings' : 'noPastBookings';
};

export const emptyButtonOf = ({ keyView, hasBookings, isSearching, showsInbound }: Emptiness) => {
  // An empty saved tab gets no button, since a new booking wouldn't fill it.
  if (keyView === KEY_VIEW.SAVED && !isSearching) return undefined;
  // Removing the filter is offered only when bookings are known to exist and a search may be
  // hiding them.
  if (hasBookings !== true || !isSearching || showsInbound) return 'createNewBooking';
  if (keyView === KEY_VIEW.SAVED) return 'allSavedBookings';
  return keyView === KEY_VIEW.ON_GOING ? 'allOngoingBookings' : 'allPastBookings';
};
