/*
 * Fills the screen with white, a title bar and a spinner for as long as `isError` is not set. The
 * title bar comes after the spinner, which covers the whole screen, so it lies on top and its back
 * button can be pressed during loading.
 */
import { useTitleScreen } from '@maritime/state/bookingDetail/hooks';
import { useBackDetail } from '@maritime/state/bookingDetail/useBackDetail';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { MaritimeColors } from '../colors';
import { SupportHeader } from './SupportHeader';

/** What a booking's screen shows until the booking has come. After a failure the bar alone stays. */
export const LoadingBookingPlaceholder = ({ isError }: { isError?: boolean }) => {
  const title = useTitleScreen();
  const { handleGoBackFromDetailScreen } = useBackDetail();
  return (
    <View style={styles.screen}>
      {!isError && (
        <ActivityIndicator
          size="large"
          color={MaritimeColors.grass}
          style={StyleSheet.absoluteFill}
          testID="booking_loading"
        />
      )}
      <SupportHeader title={title} onBackPress={handleGoBackFromDetailScreen} />
    </View>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: MaritimeColors.white } });
