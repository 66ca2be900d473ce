/*
 * Loads one booking, listens for its events and stacks a header, a map and a footer. Until the
 * booking is loaded, a placeholder takes the whole screen and is told whether loading failed. The
 * screen also leaves by itself while the booking is being assigned.
 */
import { Colors } from '@common/ui/colors';
import { HEADER_STATUS } from '@maritime/core/constants';
import { useBookingLoaded, useHeaderStatusId } from '@maritime/state/bookingDetail/hooks';
import { useBackDetail } from '@maritime/state/bookingDetail/useBackDetail';
import { useListenBookingEvent } from '@maritime/state/bookingDetail/useListenBookingEvent';
import { useLoadDetail } from '@maritime/state/bookingDetail/useLoadDetail';
import { LoadingBookingPlaceholder } from '@maritime/ui/booking/LoadingBookingPlaceholder';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { Footer } from './footer/Footer';
import { Header } from './header/Header';
import { MapWrapper } from './map/MapWrapper';

/** Follows a shipment on the map, from its confirmation to its delivery. */
export const LiveTracking = () => {
  const { onBack } = useBackDetail();
  const { isError } = useLoadDetail();
  useListenBookingEvent();
  const isLoaded = useBookingLoaded();

  // Without a driver there is nothing to follow. Under another screen, back would close that one.
  const isAssigning = useHeaderStatusId() === HEADER_STATUS.ASSIGNING;
  const isFocused = useIsFocused();
  // Calls the onBack of the latest render without being a dependency, so a new onBack does not run
  // the effect again.
  const leave = useEffectEvent(onBack);
  useEffect(() => {
    // Focus is a dependency too: a booking that turns to ASSIGNING under another screen is left
    // once this one has focus again.
    if (isAssigning && isFocused) leave();
  }, [isAssigning, isFocused]);

  // Stays below the hooks, since returning above one would change their order between renders.
  if (!isLoaded) return <LoadingBookingPlaceholder isError={isError} />;
  return (
    <View style={styles.screen} testID="shipment_tracking">
      <Header onBackPress={onBack} />
      <MapWrapper />
      <Footer />
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
});
