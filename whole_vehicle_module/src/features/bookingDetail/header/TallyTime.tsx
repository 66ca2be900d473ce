/*
 * Shows the second line of the header, such as time remaining, overtime or delay. getLabel turns
 * the parsed tally into a text key and a number of seconds, and for a running time adds a step by
 * which countMinutes moves the seconds on between two tallies. TITLE_LINE is shared with the title
 * in HeaderScreen, so both lines wrap and scale alike.
 */
import { Colors } from '@common/ui/colors';
import { lineLimit } from '@common/ui/largeText';
import { NormalText } from '@common/ui/Text';
import { convertSecondsToHoursAndMinutes, getCurrentTimestampSecs } from '@vehicle/booking/dates';
import { type parseTally, useParseTally } from '@vehicle/booking/hooks/rules';
import { firstSecond } from '@vehicle/booking/tallyStatus';
import { TALLY_STATUS } from '@vehicle/core/enums';
import { translate, type VehicleTextKey } from '@vehicle/translate';
import { useLayoutEffect, useState } from 'react';
import { countMinutes } from '../countMinutes';

export const TITLE_LINE = {
  numberOfLines: lineLimit(2),
  maxFontSizeMultiplier: 1.3,
  style: { textAlign: 'center' },
} as const;

/**
 * A label without a step stands still until the next tally.
 */
type Label = { key: VehicleTextKey; seconds?: number; step?: (seconds: number) => number };

const getLabel = (tally: ReturnType<typeof parseTally>): Label | undefined => {
  const { status, originalETAValues, currentETAValues } = tally;
  if (status === TALLY_STATUS.waiting_for_pickup) return { key: 'tallyStatus.waitingForPickup' };
  if (status === TALLY_STATUS.now) return { key: 'tallyStatus.now' };
  // The statuses above need no estimate; from here on, one without an original ETA gives no label.
  if (!originalETAValues?.length) return;
  if (status === TALLY_STATUS.on_schedule) return { key: 'tallyStatus.onSchedule' };

  const original = firstSecond(originalETAValues);
  // The distance to the estimate, whichever side of it the clock is on: an original of 10000 gives
  // 600 both at 9400 and at 10600. The status tells which of the two it is.
  const seconds = Math.abs(original - getCurrentTimestampSecs());
  if (status === TALLY_STATUS.remaining) {
    // Steps down a minute, 600 to 540. Below a minute the absolute value keeps it from going
    // negative: 30 stays 30.
    return { key: 'tallyStatus.tallyRemaining', seconds, step: (held) => Math.abs(held - 60) };
  }
  if (status === TALLY_STATUS.overTime) {
    return { key: 'tallyStatus.tallyOvertime', seconds, step: (held) => held + 60 };
  }
  if (!currentETAValues?.length) return;

  // Positive means later than first estimated. With an original of 1000, a current of 1300 gives
  // late by 300, and 700 gives -300, negated to early by 300.
  const delay = firstSecond(currentETAValues) - original;
  if (status === TALLY_STATUS.early) return { key: 'tallyStatus.earlyBy', seconds: -delay };
  if (status === TALLY_STATUS.late && delay > 0)
    return { key: 'tallyStatus.lateBy', seconds: delay };
};

/** How the booking keeps to its estimate. News that says too little leaves the line as it was. */
export const TallyTime = () => {
  const tally = useParseTally();
  const [label, setLabel] = useState<Label>();

  // A layout effect sets the label before the screen is painted. What countMinutes returns serves
  // as the cleanup, which React runs before the effect handles the next tally.
  useLayoutEffect(() => {
    const next = getLabel(tally);
    if (!next) return;
    setLabel(next);
    if (!next.step) return;
    return countMinutes(next.seconds ?? 0, next.step, (seconds) => setLabel({ ...next, seconds }));
  }, [tally]);

  if (!label) return null;
  const time = convertSecondsToHoursAndMinutes(label.seconds);
  return (
    <NormalText size={18} color={Colors.lightBlack} {...TITLE_LINE} testID="top_bar_title_large">
      {translate(label.key, { value: time.trim(), eta: time })}
    </NormalText>
  );
};
