/*
 * Turns the rows of the menu list into drawn items and carries out what a press on them does. The
 * list supplies ids, labels and actions; the login state and the referral setting decide which
 * rows appear. Two rows show live numbers and therefore have components of their own.
 */
import { Icons } from '@common/icons/Icons';
import { useIsGuest } from '@common/state/business';
import { useAppSelector } from '@common/state/store';
import type { RootState } from '@common/state/types';
import { PortalHostBridge } from '../core/PortalHostBridge';
import { useNumberOfOngoingBookings, useUnreadNumberNotifications } from '../state/hooks';
import { translate } from '../translate';
import { DrawerItem, type DrawerItemProps } from './DrawerItem';
import { type MenuRow, menuKeys, rowsFor } from './drawerList';

const selectCanRefer = ({ setting }: RootState) => !!setting.serverConfig.enable_referral_function;

/**
 * The tag appears from one ongoing booking upwards; at 0 it's left out.
 */
const DrawerMyBookingItem = (props: DrawerItemProps) => {
  const number = useNumberOfOngoingBookings();
  const tag = number > 0 ? translate('numberOngoing', { number }) : undefined;
  return <DrawerItem {...props} rightTag={tag} />;
};

const DrawerNotificationsItem = (props: DrawerItemProps) => (
  <DrawerItem {...props} unreadNumber={useUnreadNumberNotifications()} />
);

/**
 * Ids that aren't listed fall back to the plain `DrawerItem`. The components are defined outside
 * the render, since a new function each time would make React mount the row afresh.
 */
const ITEMS: Partial<Record<string, typeof DrawerItem>> = {
  [menuKeys.MY_BOOKINGS]: DrawerMyBookingItem,
  [menuKeys.NOTIFICATIONS]: DrawerNotificationsItem,
};

type ListMenuItemsProps = { closeDrawer: () => void; onNewBooking?: () => void };

export const ListMenuItems = ({ closeDrawer, onNewBooking }: ListMenuItemsProps) => {
  const isSignedIn = !useIsGuest();
  const canRefer = useAppSelector(selectCanRefer);
  const unread = useUnreadNumberNotifications();

  // The drawer is told to close first, then the press is reported, then the row acts. Only the
  // notifications row adds the unread number to its event.
  const choose = ({ id, event, act }: MenuRow) => {
    closeDrawer();
    const data = id === menuKeys.NOTIFICATIONS ? { 'Unread number': unread } : {};
    PortalHostBridge.trackMoengageEvent(event, data);
    act({ isSignedIn, onNewBooking });
  };

  return rowsFor(isSignedIn, canRefer).map((row) => {
    const Icon = Icons[row.icon];
    const Item = ITEMS[row.id] ?? DrawerItem;
    return (
      <Item
        key={row.id}
        icon={<Icon />}
        label={translate(row.label)}
        isFocused={row.isFocused}
        onPress={() => choose(row)}
        testID={row.id}
      />
    );
  });
};
