/*
 * Shows the yellow band that says how long the customer can still dispute claims. The end of the
 * window is worked out from the booking and the server config, and a countdown runs towards it.
 * When the window closes, the driver popup is closed, the need for confirmation is cleared and the
 * parent is told to hide its button. Once the parent passes isClosed, the band asks to complete
 * the booking instead.
 */
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { unbroken } from '@common/ui/largeText';
import { NormalText } from '@common/ui/Text';
import { now } from '@common/utils/now';
import { useIsBpBooking } from '@vehicle/booking/hooks/fields';
import { useCountdown } from '@vehicle/booking/hooks/useCountdown';
import { getTextColor } from '@vehicle/booking/price/timeLeft';
import { setNeedConfirmation } from '@vehicle/booking/state/actions';
import { translate } from '@vehicle/translate';
import { useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getDisputeEnd } from '../disputeWindow';
import { closeDriverPopup } from '../finishReview';

const SECOND = 1000;

const Band = ({ text, color = Colors.lightBlack }: { text: string; color?: string }) => (
  <View style={styles.band}>
    <NormalText size={12} color={color} style={styles.text} testID="dispute_window">
      {text}
    </NormalText>
  </View>
);

const CountTime = ({ end, onClose }: { end: number; onClose: () => void }) => {
  const isBusiness = useIsBpBooking();
  // The initializer runs once for each mount, so a later render does not restart the countdown
  // from a new length.
  const [milliseconds] = useState(() => end - now());
  const { text, left } = useCountdown(milliseconds, onClose);
  // Before the first frame, so that Confirm never shows for a window that has closed.
  useLayoutEffect(() => {
    // A window that ended earlier gives a negative number here, and one with less than a second
    // left is treated as closed too.
    if (milliseconds < SECOND) onClose();
  }, []);
  return (
    <Band
      text={translate('timeToDispute', { time: unbroken(text) })}
      color={getTextColor(isBusiness, left)}
    />
  );
};

/** How long claims can still be disputed. When that is not known, the server will say. */
export const Alert = ({ isClosed, hideButton }: { isClosed: boolean; hideButton: () => void }) => {
  const dispatch = useAppDispatch();
  const end = useAppSelector(({ vehicle, setting }) =>
    getDisputeEnd(vehicle.booking.detail, setting.serverConfig),
  );
  const close = () => {
    // closeDriverPopup is itself a thunk, so it is dispatched without being called.
    dispatch(closeDriverPopup);
    dispatch(setNeedConfirmation(false));
    hideButton();
  };
  if (isClosed) return <Band text={translate('completeBookingByReimbursingYourDriver')} />;
  // The key remounts CountTime when the end changes; otherwise it would keep the length measured
  // for the old end.
  return end === undefined ? null : <CountTime key={end} end={end} onClose={close} />;
};

const styles = StyleSheet.create({
  band: { paddingVertical: 10, paddingHorizontal: 15, backgroundColor: Colors.sunflowerYellow },
  text: { textAlign: 'center' },
});
