/*
 * Gives components their view of the portal's state. `select` lifts a selector over the portal's
 * branch into one over the root state, the hooks run such selectors, and `useEwallet` also turns
 * the wallet into text. `useUser` alone reads the root's own `user` branch, which is not the
 * portal's `user`.
 */
import { useAppSelector as useRootSelector } from '@common/state/store';
import type { RootState } from '@common/state/types';
import { getFeeString } from '../core/money';
import type { PortalState } from '../portalReducer';
import { translate } from '../translate';

export const select =
  <Value>(selector: (portal: PortalState) => Value) =>
  (state: RootState) =>
    selector(state.portal);

/** Reads the portal's own branch. */
export const useAppSelector = <Value>(selector: (portal: PortalState) => Value) =>
  useRootSelector(select(selector));

/**
 * True for anything but a filled array: `null`, an object and `[]` all ask for an update, `[1]`
 * does not.
 */
export const shouldUpdateData = (value: unknown) => !(Array.isArray(value) && value.length > 0);
export const getUser = <Value>(value: Value) => value;

const selectBookings = ({ bookings }: PortalState) => bookings.bookings;
const selectOngoing = ({ bookings }: PortalState) => bookings.numberOfOngoingBooking;
const selectWallet = ({ user }: PortalState) => user.ewallet;
const selectIsWalletStale = ({ user }: PortalState) => Boolean(user.isWalletStale);
/**
 * Missing settings give `NaN`, which `||` turns into 0, so a badge always gets a number.
 */
const selectUnread = ({ user }: PortalState) =>
  Number(user.setting_notifications?.unreadNumber) || 0;
const selectContact = ({ serverConfig }: PortalState) => serverConfig.fleetAndDriver;
const selectUser = ({ user }: RootState) => user;

export const useUser = () => useRootSelector(selectUser);
export const useBookingList = () => useAppSelector(selectBookings);
export const useNumberOfOngoingBookings = () => useAppSelector(selectOngoing);
export const useUnreadNumberNotifications = () => useAppSelector(selectUnread);
export const useIsWalletStale = () => useAppSelector(selectIsWalletStale);
export const useFleetAndDriver = () => useAppSelector(selectContact);

/** Without credit there is no `price`. */
export const useEwallet = () => {
  const wallet = useAppSelector(selectWallet);
  // A missing wallet and an amount of 0 or less both end as an empty text, never as a zero price.
  const price = wallet && wallet.amount > 0 ? getFeeString(wallet.amount, wallet.currency) : '';
  return { subText: translate('creditAvailable'), price: price ?? '' };
};
