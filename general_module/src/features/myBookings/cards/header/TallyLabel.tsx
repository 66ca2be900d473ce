/*
 * Shows a tally time in a label and moves it up or down by the minute. `eta` is the starting value
 * in milliseconds; the state holds only the minutes passed since, and each render combines the
 * two. A new `eta` doesn't reset those minutes, so the caller has to mount the label anew for it.
 */
import { Text } from '@common/ui/Text';
import { now } from '@common/utils/now';
import { myBookingsTranslate as t } from '@general/translate';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TallyBadge } from '../../rules/cardData';
import { formatEtaTime } from '../../rules/dates';

const MINUTE = 60_000;
/**
 * A status not listed here yields 0 below: no timer runs and the time stands still.
 */
const DIRECTIONS: Record<string, number> = { tallyOvertime: 1, tallyRemaining: -1 };

/** Without a status it only keeps its place. */
export const TallyLabel = ({ tallyStatus, eta = 0, tallyStyle }: Partial<TallyBadge>) => {
  const direction = DIRECTIONS[tallyStatus ?? ''] ?? 0;
  const [minutes, setMinutes] = useState(0);
  useEffect(() => {
    if (!direction) return;
    // By the clock: timers stand still while the application is away.
    const since = now();
    const timer = setInterval(() => setMinutes(Math.round((now() - since) / MINUTE)), MINUTE);
    return () => clearInterval(timer);
  }, [direction]);

  const { color, ...box } = tallyStyle ?? {};
  // With 180000 remaining, two minutes leave 60000; after five it stays at 0 and doesn't turn
  // negative.
  const shown = Math.max(0, eta + direction * minutes * MINUTE);
  return (
    <View
      aria-hidden={!tallyStatus}
      style={[styles.label, box, !tallyStatus && styles.invisible]}
      testID="tallyLabel"
    >
      <Text medium size={13} color={color}>
        {t(tallyStatus ?? 'now', { eta: formatEtaTime(shown) })}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  label: {
    alignSelf: 'flex-start',
    justifyContent: 'center',
    minHeight: 24,
    marginHorizontal: 10,
    marginBottom: 10,
    paddingHorizontal: 8,
    borderRadius: 4,
  },
  invisible: { opacity: 0 },
});
