import { Colors } from '@common/ui/colors';
import { unbroken } from '@common/ui/largeText';
import { Text } from '@common/ui/Text';
import { now } from '@common/utils/now';
import { myBookingsTranslate as t } from '@general/translate';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { MILLIS_IN_1_HOUR, MILLIS_IN_10_MINUTE } from '../../constants';
import { useCountdown } from './useCountdown';

type Props = {
  /** In milliseconds. It is read once: give another deadline another key. */
  deadline: number;
  isBusiness: boolean;
  size: number;
  /** It counts all the same. */
  isSilent?: boolean;
  onFinish: () => void;
  onMissed?: () => void;
};

/** The end of a line. The countdown lives here, so that a tick draws nothing else. */
export const TimeLeft = ({ deadline, isBusiness, size, isSilent, onFinish, onMissed }: Props) => {
  const [remaining] = useState(() => deadline - now());
  const { text, left } = useCountdown(remaining, onFinish, onMissed);
  if (!text || isSilent) return null;
  const isUrgent = left <= (isBusiness ? MILLIS_IN_1_HOUR : MILLIS_IN_10_MINUTE);
  return (
    <Text
      medium
      size={size}
      color={isUrgent ? Colors.red : Colors.lightBlack}
      style={styles.steady}
      testID="timeLeft"
    >
      {` ${unbroken(t('timeLeft', { value: text }))}`}
    </Text>
  );
};

const styles = StyleSheet.create({
  // A centred line would else twitch with every second.
  steady: { fontVariant: ['tabular-nums'] },
});
