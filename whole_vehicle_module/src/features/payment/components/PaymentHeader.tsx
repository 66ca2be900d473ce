/*
 * Draws the bar above the transfer page, with a title that follows the payment's state and a
 * support button at the right. The title is a paid mark, a running countdown or plain text, in
 * that order of preference. The countdown calls onExpired a second after it reaches zero, provided
 * that it is still on the screen.
 */
import { HostImage } from '@common/platform/HostImage';
import { isIOS } from '@common/platform/os';
import { toggleFullScreenView } from '@common/state/actions';
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { Text } from '@common/ui/Text';
import { useSecondsLeft } from '@common/utils/useSecondsLeft';
import { getTimeDiff, getTimeLabel } from '@vehicle/booking/price/timeLeft';
import { translate } from '@vehicle/translate';
import { IconButton } from '@vehicle/ui/PlainButtons';
import { SupportIcon } from '@vehicle/ui/SupportIcon';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

type CountdownProps = { expiry: number; onExpired: () => void };

const Countdown = ({ expiry, onExpired }: CountdownProps) => {
  const left = useSecondsLeft(() => getTimeDiff(expiry));
  // Only exactly 0 counts as over; a negative value would not start the timer below.
  const isOver = left === 0;
  // Lets the timer call the newest onExpired without listing it as a dependency. Otherwise a new
  // function from the parent could restart the wait.
  const expire = useEffectEvent(onExpired);

  useEffect(() => {
    if (!isOver) return;
    // Leaves the zero visible for a second. If the payment is paid meanwhile, Title drops the
    // countdown and the cleanup cancels the call.
    const timer = setTimeout(expire, 1000);
    return () => clearTimeout(timer);
  }, [isOver]);

  // The minutes are compared as a number, so a label such as '00' counts as none and just the
  // seconds are shown.
  const { minutes: minute, seconds } = getTimeLabel(left);
  return (
    <View accessible accessibilityRole="timer" style={styles.centre}>
      <Text size={14} color={Colors.dimGray}>
        {translate('paymentExpiresIn')}
      </Text>
      <Text size={18} medium color={Colors.redSecondary} style={styles.time} testID="txt_time_left">
        {Number(minute) > 0
          ? translate('tallyMinuteSecond', { minute, seconds })
          : translate('tallySeconds', { seconds })}
      </Text>
    </View>
  );
};

type PaymentHeaderProps = { isPaid: boolean; expiry?: number | null; onExpired: () => void };

const Title = ({ isPaid, expiry, onExpired }: PaymentHeaderProps) => {
  // Comes first because a paid payment may still have an expiry, and its countdown must not go on.
  if (isPaid) {
    return (
      <View
        accessible
        accessibilityLabel={translate('paidByVirtualAccount')}
        testID="ic_payment_paid"
      >
        <HostImage name={isIOS ? 'ic_paid' : 'ic_payment_paid'} style={styles.paid} />
      </View>
    );
  }
  // A null, missing or zero expiry falls through to the plain title, so no countdown starts that
  // would be over at once.
  if (expiry) return <Countdown expiry={expiry} onExpired={onExpired} />;
  return (
    <Text size={18} accessibilityRole="header">
      {translate('virtualAccount')}
    </Text>
  );
};

/** Not the common header, which would take the phone's back button. */
export const PaymentHeader = (props: PaymentHeaderProps) => {
  const dispatch = useAppDispatch();
  return (
    <View style={[styles.centre, styles.bar]}>
      <Title {...props} />
      <IconButton
        icon={<SupportIcon hasUnread={false} />}
        onPress={() => dispatch(toggleFullScreenView({ name: 'SUPPORT_CONTACT' }))}
        style={[styles.centre, styles.support]}
        testID="btn_call_cs"
      />
    </View>
  );
};

/**
 * Serves as the support button's width and as the bar's padding on both sides. The title thus
 * stays centred and never runs under the button, which is positioned absolutely.
 */
const BUTTON = 52;

const styles = StyleSheet.create({
  centre: { alignItems: 'center', justifyContent: 'center' },
  bar: {
    minHeight: 56,
    paddingVertical: 6,
    paddingHorizontal: BUTTON,
    borderBottomWidth: 1,
    borderBottomColor: Colors.grayBorder,
  },
  time: { fontVariant: ['tabular-nums'] },
  paid: { width: 100, height: 30 },
  support: { position: 'absolute', top: 0, right: 0, bottom: 0, width: BUTTON },
});
