/*
 * Draws the title bar with the booking's status and pins the active stage under it. Pressing the
 * pinned row opens the whole timeline in a modal. Whether it is open is state of CurrentStage, so
 * it is lost when the booking has no active stage. A confirmed booking may also show a notice on
 * when live tracking starts.
 */
import { Colors } from '@common/ui/colors';
import { keepDateWhole } from '@common/ui/largeText';
import { Text } from '@common/ui/Text';
import { useClockText } from '@common/utils/useClockText';
import { MOENGAGE_EVT } from '@maritime/core/analytics';
import { HEADER_STATUS } from '@maritime/core/constants';
import { MaritimeHostBridge } from '@maritime/core/MaritimeHostBridge';
import {
  useActiveStage,
  useBooking,
  useBookingStatus,
  useFromBooking,
  useHeaderStatusId,
  useIsLiveTrackingV2,
} from '@maritime/state/bookingDetail/hooks';
import { translateStage } from '@maritime/state/bookingDetail/rules/translateStage';
import type { LclStage } from '@maritime/state/bookingDetail/types';
import { SupportHeader } from '@maritime/ui/booking/SupportHeader';
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { LiveTrackingRouteModal } from './LiveTrackingRouteModal';
import { pinnedTypeOf, trackingNoticeOf } from './rules';
import { StatusRow } from './StatusRow';

const Notice = () => {
  const booking = useBooking();
  // The notice says "today" or "tomorrow", so its text depends on the clock as well as on the
  // booking. It is passed as a function for that reason, not as a finished text.
  const text = useClockText(() => trackingNoticeOf(booking));
  // An empty text must not leave an empty yellow strip behind.
  if (!text) return null;
  return (
    <View style={styles.notice} testID="tracking_notice">
      <Text h6 medium style={styles.centred}>
        {keepDateWhole(text)}
      </Text>
    </View>
  );
};

const CurrentStage = ({ stage, status }: { stage: LclStage; status: string }) => {
  // Read here and handed to the modal, which keeps this much free at its top.
  const { top } = useSafeAreaInsets();
  const isNewTimeline = useIsLiveTrackingV2();
  const isConfirmed = useHeaderStatusId() === HEADER_STATUS.CONFIRMED;
  // The pinned row does not use the stage's own status: pinnedTypeOf gives it a look of its own,
  // greyed after a delivery.
  const type = useFromBooking(pinnedTypeOf);
  const [isOpen, setIsOpen] = useState(false);
  // A notification may open another screen, over which the timeline must not stay.
  const isFocused = useIsFocused();
  // Set while rendering, not in an effect, so React renders again before it shows the result. The
  // test of isOpen ends this after one round.
  if (isOpen && !isFocused) setIsOpen(false);

  const toggle = () => {
    // Only opening counts as an event; closing is not tracked.
    if (!isOpen) MaritimeHostBridge.trackMoengageEvent(MOENGAGE_EVT.EXPAND_TIME_LINE_LIVE_TRACKING);
    setIsOpen(!isOpen);
  };

  return (
    <>
      <StatusRow
        stageId={stage.stageId}
        title={translateStage(stage.stageId, isNewTimeline)}
        subTitle={stage.subTitle}
        subTitleKey={stage.subTitleKey}
        params={stage.params}
        type={type}
        whereHideLine="all"
        onPress={toggle}
        testID="current_stage"
      />
      {isConfirmed && <Notice />}
      <LiveTrackingRouteModal
        isVisible={isOpen}
        onClose={() => setIsOpen(false)}
        top={top}
        titleScreen={status}
      />
    </>
  );
};

/** The bar is there without a current stage too: on iOS it is the only way back. */
export const Header = ({ onBackPress }: { onBackPress: () => void }) => {
  const status = useBookingStatus();
  // The stage is read here, so that CurrentStage is mounted only with a stage and needs no check
  // of its own.
  const stage = useActiveStage();
  return (
    <View>
      <SupportHeader title={status} onBackPress={onBackPress} />
      {stage && <CurrentStage stage={stage} status={status} />}
    </View>
  );
};

const styles = StyleSheet.create({
  notice: { paddingHorizontal: 16, paddingVertical: 8, backgroundColor: Colors.sunflowerYellowTwo },
  centred: { textAlign: 'center' },
});
