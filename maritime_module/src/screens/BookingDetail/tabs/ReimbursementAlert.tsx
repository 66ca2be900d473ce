/*
 * Shows a banner with the time left and a button that leads to the review of the reimbursement.
 * The outer component decides from the trucking data whether a review is due, and the inner one
 * runs the countdown and draws. Because of this split, the countdown hook is mounted only while
 * there is a deadline.
 */
import { unbroken } from '@common/ui/largeText';
import { Text } from '@common/ui/Text';
import { BOOKING_STACK, useBookingNavigation } from '@maritime/core/navigation';
import { useFTLRelation, useReviewTimeOut } from '@maritime/state/bookingDetail/hooks';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import { ActivityIndicator, StyleSheet, TouchableOpacity, View } from 'react-native';

const Banner = ({ isWaiting }: { isWaiting: boolean }) => {
  const { navigate } = useBookingNavigation();
  const { reviewTimeout: time } = useReviewTimeOut();
  // The hooks above must run before this return, so that their order stays the same when the time
  // turns null.
  if (time === null) return null;
  return (
    <View pointerEvents="box-none" style={styles.banner} testID="reimbursement_alert">
      <Text size={14} pointerEvents="none" style={styles.centred}>
        {translate('pleaseReviewReimbursement')}
      </Text>
      <TouchableOpacity
        accessibilityRole="button"
        disabled={isWaiting}
        onPress={() => navigate(BOOKING_STACK.REVIEW_REIMBURSEMENT)}
        style={styles.button}
        testID="btn_review_reimbursement"
      >
        <Text size={15} bold style={styles.centred}>
          {`${translate('reviewReimbursement')} (${unbroken(translate('timeLeft', { time }))})`}
        </Text>
      </TouchableOpacity>
      {isWaiting && (
        <View style={[StyleSheet.absoluteFill, styles.veil]} testID="reimbursement_waiting">
          <ActivityIndicator size="large" color={MaritimeColors.grass} />
        </View>
      )}
    </View>
  );
};

/** Asks for the review of the driver's claims, while there is time for it. */
export const ReimbursementAlert = () => {
  const trucking = useFTLRelation();
  // Both conditions count: a deadline must be set, and the reimbursement must not be confirmed
  // yet. Missing trucking data hides the banner too.
  if (!trucking?.reviewTimeoutAt || trucking.isReimbursementConfirmed) return null;
  return <Banner isWaiting={Boolean(trucking.isWaitingForUpdateReimburse)} />;
};

/**
 * The veil is stretched over the whole banner while an update is awaited. The button is also
 * disabled then, so it doesn't depend on the veil to stop presses.
 */
const styles = StyleSheet.create({
  banner: { gap: 10, padding: 12, backgroundColor: 'rgb(254, 249, 219)' },
  centred: { textAlign: 'center' },
  button: {
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: 8,
    paddingVertical: 6,
    borderRadius: 6,
    backgroundColor: MaritimeColors.sunflowerYellow,
  },
  veil: { alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.1)' },
});
