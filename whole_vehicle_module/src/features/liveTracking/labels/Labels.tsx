/*
 * Shows a strip above the map while it is too early to follow the driver, with the number of hours
 * before the pickup at which that begins.
 */
import { Colors } from '@common/ui/colors';
import { Text } from '@common/ui/Text';
import { isEarlyToTracking, trackingHours } from '@vehicle/booking/stops';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { translate } from '@vehicle/translate';
import { StyleSheet, View } from 'react-native';

/** `time`: the hours before the pickup from which the driver is followed. */
export const EarlyToTrackingLabel = ({ time }: { time: number }) => (
  <View style={styles.strip} testID="early_to_tracking">
    <Text size={14} style={styles.text}>
      {translate('earlyToTracking', { hour: time })}
    </Text>
  </View>
);

/**
 * Yields `false` when it is not early, which React draws as nothing. Unknown hours are shown as 0.
 */
export const Labels = ({ booking }: { booking: VehicleBookingRecord }) =>
  isEarlyToTracking(booking) && <EarlyToTrackingLabel time={trackingHours(booking) ?? 0} />;

const styles = StyleSheet.create({
  strip: {
    zIndex: 2,
    paddingVertical: 10,
    paddingHorizontal: 16,
    backgroundColor: Colors.yellowTag,
  },
  text: { textAlign: 'center' },
});
