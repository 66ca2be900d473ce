/*
 * Draws the line that tells how a stop ended, with an optional time, optional content at its right
 * and, for a failure, the reason below. Status and reason are read from the store by position,
 * whereas the caller supplies the time.
 */
import { Colors } from '@common/ui/colors';
import { keepDateWhole } from '@common/ui/largeText';
import { NormalText } from '@common/ui/Text';
import { formatDayRange } from '@vehicle/booking/dates';
import { translate } from '@vehicle/translate';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsStopFailed, useStopField } from '../useStopField';

const GREY = '#7b7c7c';

type OutcomeProps = {
  position: number;
  /**
   * Null or 0 leaves out the time and the joint before it.
   */
  time: number | null;
  /** What stands between "Completed" and the time. */
  joint?: string;
  /** At the right of the line. */
  children?: ReactNode;
};

/**
 * The joint is for completed stops alone: with ", " a completed stop reads "Completed, " and the
 * time, while a failed one keeps a plain space.
 */
export const Outcome = ({ position, time, joint = ' ', children }: OutcomeProps) => {
  const isFailed = useIsStopFailed(position);
  const reason = useStopField(position, 'failed_delivery_reason');
  return (
    <View style={styles.outcome}>
      <View style={styles.line}>
        <NormalText size={12} color={GREY} style={styles.text} testID="txt_outcome">
          <NormalText size={12} color={isFailed ? Colors.redSecondary : GREY}>
            {translate(isFailed ? 'Unsuccessful' : 'completed')}
          </NormalText>
          {time ? `${isFailed ? ' ' : joint}${keepDateWhole(formatDayRange(time))}` : ''}
        </NormalText>
        {children}
      </View>
      {isFailed && reason && (
        <NormalText size={12} color={Colors.gray1}>
          {reason}
        </NormalText>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  outcome: { gap: 4, marginTop: 12 },
  line: { flexDirection: 'row', alignItems: 'center' },
  text: { flex: 1 },
});
