/*
 * Lists recent drivers, who can be made favourites or banned from their rows, and offers a way to
 * the past bookings for those who aren't listed. The rows come from the slice's recent list, which
 * getRecentDrivers fills on mount, on a pull and on a retry. The slice takes a driver out of that
 * list once adding him elsewhere has succeeded. The wentFrom route parameter goes to the rows,
 * where it decides whether a driver must be online, and along with favour.
 */
import { MY_BOOKING_TAB } from '@common/booking/enums';
import { useBackRN } from '@common/navigation/navigation';
import { useAppDispatch } from '@common/state/store';
import { Button } from '@common/ui/Button';
import { Header } from '@common/ui/Header';
import { Text } from '@common/ui/Text';
import { Colors } from '@general/core/colors';
import { useGeneralNavigation, useGeneralParams } from '@general/core/navigation';
import { translate } from '@general/translate';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { setDefaultTab } from '../myBookings/state/slice';
import { DriverList, ScreenLoading } from './components/DriverList';
import { RecentDriverItem } from './components/RecentDriverItem';
import { clearRecentDrivers } from './driverSlice';
import { addBannedDriver, favour, getRecentDrivers } from './operations';

/**
 * The arrow is a 12 by 12 square turned by 45 degrees. With bottom at -6, its centre lies on the
 * bubble's lower edge, so the lower half sticks out as a point.
 */
const DriverTooltip = ({ content }: { content: string }) => (
  <View style={styles.bubble}>
    <Text size={13} style={styles.hint}>
      {content}
    </Text>
    <View style={styles.arrow} />
  </View>
);

export const RecentDriverScreen = () => {
  const dispatch = useAppDispatch();
  const { goBack } = useBackRN();
  const { navigate } = useGeneralNavigation();
  const { wentFrom } = useGeneralParams<'RecentDriver'>();

  // Clearing on the way out also removes the request id, so an answer that arrives later is
  // dropped instead of filling the list again.
  useEffect(() => {
    dispatch(getRecentDrivers({ loading: true }));
    return () => {
      dispatch(clearRecentDrivers());
    };
  }, [dispatch]);

  // The tab is set before navigating, so that the bookings screen can find PAST in the store as it
  // opens.
  const openPastBookings = () => {
    dispatch(setDefaultTab(MY_BOOKING_TAB.PAST));
    navigate('MyBookingsScreen');
  };

  return (
    <View style={styles.screen} testID="recent_drivers_screen">
      <Header title={translate('recentDrivers')} onBackPress={goBack} />
      <View style={styles.screen}>
        <DriverList
          name="recent"
          emptyText={translate('noRecentDrivers')}
          onRefresh={() => dispatch(getRecentDrivers({ refreshing: true }))}
          onRetry={() => dispatch(getRecentDrivers({ loading: true }))}
          renderItem={({ item }) => (
            <RecentDriverItem
              data={item}
              wentFrom={wentFrom}
              onHeartIconPress={(driver) => dispatch(favour(driver, wentFrom))}
              onBanPress={(driver) => dispatch(addBannedDriver(driver))}
            />
          )}
        />
        <View style={styles.footer}>
          <DriverTooltip content={translate('didNotFindDriversYouWant')} />
          <Button
            btnType="primary"
            size="md"
            title={translate('addMoreFavoriteDrivers')}
            onPress={openPastBookings}
            testID="btn_add_more_drivers"
          />
        </View>
        <ScreenLoading screen="recent" />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  footer: { gap: 14, padding: 12, backgroundColor: Colors.whiteEight },
  bubble: { padding: 10, borderRadius: 8, backgroundColor: Colors.white },
  hint: { textAlign: 'center' },
  arrow: {
    position: 'absolute',
    bottom: -6,
    alignSelf: 'center',
    width: 12,
    height: 12,
    backgroundColor: Colors.white,
    transform: [{ rotate: '45deg' }],
  },
});
