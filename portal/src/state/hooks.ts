import { useAppSelector } from '@common/state/store';
import type { RootState } from '@common/state/types';
import { getFeeString } from '../core/money';
import type { PortalState } from '../portalReducer';
import { translate } from '../translate';

export const select =
  <Value>(selector: (portal: PortalState) => Value) =>
  (state: RootState) =>
    selector(state.portal);

const selectBookings = select(({ bookings }) => bookings.bookings);
const selectOngoing = select(({ bookings }) => bookings.numberOfOngoingBooking);
const selectWallet = select(({ user }) => user.ewallet);
const selectUnread = select(({ user }) => Number(user.setting_notifications?.unreadNumber) || 0);
const selectContact = select(({ serverConfig }) => serverConfig.fleetAndDriver);
const selectUser = ({ user }: RootState) => user;

export const useUser = () => useAppSelector(selectUser);
export const useBookingList = () => useAppSelector(selectBookings);
export const useNumberOfOngoingBookings = () => useAppSelector(selectOngoing);
export const useUnreadNumberNotifications = () => useAppSelector(selectUnread);
export const useFleetAndDriver = () => useAppSelector(selectContact);

/** Without credit there is no `price`. */
export const useEwallet = () => {
  const wallet = useAppSelector(selectWallet);
  const price = wallet && wallet.amount > 0 ? getFeeString(wallet.amount, wallet.currency) : '';
  return { subText: translate('creditAvailable'), price: price ?? '' };
};
