import { Icons } from '@common/icons/Icons';
import { useIsGuest } from '@common/state/business';
import { useAppSelector } from '@common/state/store';
import type { RootState } from '@common/state/types';
import { PortalHostBridge } from '../core/PortalHostBridge';
import { useNumberOfOngoingBookings, useUnreadNumberNotifications } from '../state/hooks';
import { translate } from '../translate';
import { DrawerItem } from './DrawerItem';
import { type MenuRow, menuKeys, rowsFor } from './drawerList';

const selectCanRefer = ({ setting }: RootState) => !!setting.serverConfig.enable_referral_function;

type ListMenuItemsProps = { closeDrawer: () => void; onNewBooking?: () => void };

export const ListMenuItems = ({ closeDrawer, onNewBooking }: ListMenuItemsProps) => {
  const isSignedIn = !useIsGuest();
  const canRefer = useAppSelector(selectCanRefer);
  const ongoing = useNumberOfOngoingBookings();
  const unread = useUnreadNumberNotifications();

  const choose = ({ id, event, act }: MenuRow) => {
    closeDrawer();
    const data = id === menuKeys.NOTIFICATIONS ? { 'Unread number': unread } : {};
    PortalHostBridge.trackMoengageEvent(event, data);
    act({ isSignedIn, onNewBooking });
  };

  return rowsFor(isSignedIn, canRefer).map((row) => {
    const Icon = Icons[row.icon];
    const hasTag = row.id === menuKeys.MY_BOOKINGS && ongoing > 0;
    return (
      <DrawerItem
        key={row.id}
        icon={<Icon />}
        label={translate(row.label)}
        isFocused={row.isFocused}
        unreadNumber={row.id === menuKeys.NOTIFICATIONS ? unread : 0}
        rightTag={hasTag ? translate('numberOngoing', { number: ongoing }) : undefined}
        onPress={() => choose(row)}
        testID={row.id}
      />
    );
  });
};
