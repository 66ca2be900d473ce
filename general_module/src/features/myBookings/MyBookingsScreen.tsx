/*
 * Shows the customer's bookings in tabs under a support header. Opening it loads the sub-accounts
 * and, unless a vehicle booking is open, clears that booking's record; closing it empties the
 * lists and the filter. ActionHandler renders nothing and sits here so that requested reviews are
 * opened while the screen is mounted.
 */
import { backToRoot, openRoutes, useBackRN } from '@common/navigation/navigation';
import { Modules } from '@common/navigation/routes';
import { vehicleClearBooking } from '@common/state/actions';
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { resetLayer } from '@general/core/appSlice';
import { useGeneralNavigation, useGeneralParams } from '@general/core/navigation';
import { myBookingsTranslate } from '@general/translate';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ActionHandler } from './ActionHandler';
import { BookingTabContainer } from './lists/BookingTabContainer';
import { getSubAccounts } from './state/operations';
import { clearBookings, insertFilter } from './state/slice';
import { SupportHeader } from './ui/SupportHeader';

export const MyBookingsScreen = () => {
  const dispatch = useAppDispatch();
  const { notification } = useGeneralParams<'MyBookingsScreen'>();
  const { canGoBack } = useGeneralNavigation();
  const { goBack } = useBackRN();
  // The inset is taken back as a negative margin, so the white screen reaches down to the edge.
  const { bottom } = useSafeAreaInsets();

  useEffect(() => {
    dispatch(getSubAccounts());
    // A push can lay the lists over an open booking, which would be left without its record.
    if (!openRoutes().includes(Modules.WHOLE_VEHICLE_MODULE)) dispatch(vehicleClearBooking());
    return () => {
      dispatch(clearBookings());
      // The filter lives in the store, so without this reset it would still apply when the screen
      // is opened again.
      dispatch(insertFilter(null));
    };
  }, [dispatch]);

  const leave = () => {
    // A screen opened from a notification returns to the root, provided there is something to go
    // back to. Otherwise the ordinary back applies.
    if (notification?.event && canGoBack()) backToRoot();
    else goBack();
    dispatch(resetLayer());
  };

  return (
    <View style={[styles.screen, { marginBottom: -bottom }]} testID="my_bookings_screen">
      <SupportHeader
        title={myBookingsTranslate('title')}
        containerStyle={styles.header}
        onBackPress={leave}
      />
      <BookingTabContainer />
      <ActionHandler />
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  header: { borderBottomWidth: 0 },
});
