/*
 * Lists the booking's stages as a scrolling timeline, one StatusRow for each. While the booking
 * has a payment link, the row of the goods acceptance acts as that link. Pressing it closes the
 * timeline and then opens the payment screen.
 */
import { Colors } from '@common/ui/colors';
import { LIVE_TRACKING_STATUS_ID } from '@maritime/core/constants';
import { BOOKING_STACK, useBookingNavigation } from '@maritime/core/navigation';
import {
  useFromBooking,
  useIsLiveTrackingV2,
  useStages,
} from '@maritime/state/bookingDetail/hooks';
import { translateStage } from '@maritime/state/bookingDetail/rules/translateStage';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { hasPaymentLink, hiddenLineOf } from './rules';
import { StatusRow } from './StatusRow';

/** The timeline has begun to fade by then. */
const PAYMENT_DELAY = 200;

/** The stages as the server lists them. */
export const LiveTrackingRoute = ({ toggleStatusRoute }: { toggleStatusRoute: () => void }) => {
  const navigation = useBookingNavigation();
  // Pads the content, not the scroll view: rows may pass under the bottom edge, yet the last one
  // can be scrolled clear of it.
  const { bottom } = useSafeAreaInsets();
  // Empty entries go first, because the index and the length below tell hiddenLineOf which row is
  // the first and which the last.
  const stages = useStages().filter(Boolean);
  const isNewTimeline = useIsLiveTrackingV2();
  const canPay = useFromBooking(hasPaymentLink);

  const pay = () => {
    // The timeline lies above the app's screens, so it has to close before the payment screen can
    // be seen.
    toggleStatusRoute();
    // The 200 ms run from the request to close, not from the end of the fade.
    setTimeout(() => navigation.navigate(BOOKING_STACK.PAYMENT), PAYMENT_DELAY);
  };

  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ paddingBottom: bottom }}
    >
      {stages.map(({ stageId, status, subTitle, subTitleKey, params }, index) => {
        // The other rows get no onPress and do not react to a touch.
        const isLink = canPay && stageId === LIVE_TRACKING_STATUS_ID.GOODS_ACCEPTANCE;
        return (
          <StatusRow
            key={stageId}
            stageId={stageId}
            title={translateStage(stageId, isNewTimeline)}
            subTitle={subTitle}
            subTitleKey={subTitleKey}
            params={params}
            type={status}
            whereHideLine={hiddenLineOf(status, index, stages.length)}
            onPress={isLink ? pay : undefined}
            subTitleStyles={isLink && styles.link}
            testID={`stage_${stageId}`}
          />
        );
      })}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  link: {
    color: Colors.emeraldGreen,
    textDecorationLine: 'underline',
    textDecorationStyle: 'solid',
    textDecorationColor: Colors.emeraldGreen,
  },
});
