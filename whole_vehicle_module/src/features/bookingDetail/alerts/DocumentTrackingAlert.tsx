/*
 * Tells the customer about the courier who returns the signed documents: either that tracking will
 * come soon, or the carrier and tracking code with a button to follow them. The outer component
 * decides whether the band is due at all, the inner one which of the two it shows.
 */
import { isStatusCompleted } from '@common/booking/statusGroups';
import { useAppNavigation } from '@common/navigation/navigation';
import { copyAndTell } from '@common/ui/copyAndTell';
import { NormalText } from '@common/ui/Text';
import { useBookingField, useFromBooking } from '@vehicle/booking/hooks/fields';
import { ROOT_STACK, type TrackingScreens } from '@vehicle/booking/routes';
import { translate } from '@vehicle/translate';
import { TouchableOpacity, View } from 'react-native';
import { styles } from './styles';

const DocumentTrackingAlert = () => {
  const { navigate } = useAppNavigation<TrackingScreens>();
  const code = useBookingField('booking_tracking_code') ?? '';
  const courier = useBookingField('pod_shipping_courier');
  const isPending = useFromBooking(
    ({ booking_tracking }) => booking_tracking?.status === 'pending',
  );

  // Without a courier the code alone is not shown. With a courier but no code yet, the message
  // stays for as long as the tracking is pending.
  if (!courier || (!code && isPending)) {
    return (
      <View pointerEvents="none" style={styles.band}>
        <NormalText size={14} italic style={styles.centred}>
          {translate('documentTrackingWillBeAvailableSoon')}
        </NormalText>
      </View>
    );
  }

  const track = () => {
    const { tracking_url: uri } = courier;
    // A courier without a page of its own is asked elsewhere, with the code.
    if (uri) navigate(ROOT_STACK.WEB_VIEW_SCREEN, { uri, title: translate('trackDocument') });
    // Runs after the page was opened as well, so the code is at hand to paste there.
    copyAndTell(code, translate('trackingCodeCopied'));
  };
  return (
    <View pointerEvents="box-none" style={[styles.band, styles.row]}>
      <NormalText size={14} pointerEvents="none" style={styles.fill}>
        {translate('yourTrackingNumberIs', { value: courier.carrier_name ?? '' })}
        <NormalText size={14} bold>
          {code}
        </NormalText>
      </NormalText>
      <TouchableOpacity
        accessibilityRole="button"
        onPress={track}
        style={styles.button}
        testID="btn_track_document"
      >
        <NormalText size={14} medium>
          {translate('track')}
        </NormalText>
      </TouchableOpacity>
    </View>
  );
};

/** Where the signed documents are, which a courier brings back. */
export const Wrapper = () => {
  // While the customer still has claims to confirm, the documents wait, even if the booking is
  // completed.
  const isSentBack = useFromBooking(({ new_gen_pod, status, need_confirmation }) =>
    Boolean(new_gen_pod && isStatusCompleted(status) && !need_confirmation),
  );
  return isSentBack ? <DocumentTrackingAlert /> : null;
};
