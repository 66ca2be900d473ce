/*
 * Draws the side menu and decides when it's worth drawing at all. The header switches the body
 * between the menu rows and the list of accounts through `showsAccounts`, which is kept here.
 * Opening the drawer refreshes the numbers that the rows display, and choosing an account goes
 * through the host screen first if it asked for that.
 */
import type { SideMenuProps } from '@common/navigation/sideMenu';
import { useAppDispatch } from '@common/state/store';
import { switchAccount } from '@common/state/switchAccount';
import { Colors } from '@common/ui/colors';
import { useIsFirstDrawing } from '@common/utils/useIsFirstDrawing';
import { useLinger } from '@common/utils/useLinger';
import { useDrawerStatus } from '@react-navigation/drawer';
import { useEffect, useState } from 'react';
import { Platform, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useUser } from '../state/hooks';
import { getNumberOfOngoingBookings, getSettingNotifications } from '../state/operations';
import { DrawerFooter } from './DrawerFooter';
import { DrawerHeader } from './DrawerHeader';
import { ListAccounts } from './ListAccounts';
import { ListMenuItems } from './ListMenuItems';

/** The side menu of the front page and of a booking's first step. */
export const DrawerCustom = ({ navigation, onNewBooking, onPreChangeAccount }: SideMenuProps) => {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const { id, company } = useUser();
  const companyId = company?.id;
  const isOpen = useDrawerStatus() === 'open';
  // The screen goes first.
  const isFirstDrawing = useIsFirstDrawing();
  // A finger pulls the drawer in while it counts as closed. In a browser the Tab key would reach it.
  const isShown = useLinger(isOpen || undefined) || (Platform.OS !== 'web' && !isFirstDrawing);
  const [showsAccounts, setShowsAccounts] = useState(false);

  // `companyId` isn't read inside, but it makes both requests run again when the account changes
  // while the drawer is open. Closing the drawer, or having no user id, sends no request and puts
  // the menu rows back, so the next opening doesn't start on the accounts.
  useEffect(() => {
    if (!isOpen || !id) return setShowsAccounts(false);
    dispatch(getNumberOfOngoingBookings());
    dispatch(getSettingNotifications());
  }, [dispatch, isOpen, id, companyId]);

  const closeDrawer = () => navigation.closeDrawer();

  // With `onPreChangeAccount` given, the switch waits until that callback calls `proceed`. If it
  // never does, the account stays and the list remains open.
  const chooseAccount = (chosen: number) => {
    const proceed = () => {
      dispatch(switchAccount(chosen));
      setShowsAccounts(false);
    };
    if (onPreChangeAccount) onPreChangeAccount(proceed);
    else proceed();
  };

  // This return has to stay below all the hooks, since React needs the same hooks in the same
  // order on each render.
  if (!isShown) return null;
  return (
    <View style={styles.menu} testID="side_menu">
      <DrawerHeader
        showsAccounts={showsAccounts}
        onToggleAccounts={() => setShowsAccounts(!showsAccounts)}
        closeDrawer={closeDrawer}
      />
      <ScrollView contentContainerStyle={[styles.body, { paddingBottom: bottom }]}>
        {showsAccounts ? (
          <ListAccounts onChoose={chooseAccount} />
        ) : (
          <>
            <ListMenuItems closeDrawer={closeDrawer} onNewBooking={onNewBooking} />
            <DrawerFooter />
          </>
        )}
      </ScrollView>
    </View>
  );
};

const styles = StyleSheet.create({
  menu: { flex: 1, backgroundColor: Colors.white },
  body: { flexGrow: 1 },
});
