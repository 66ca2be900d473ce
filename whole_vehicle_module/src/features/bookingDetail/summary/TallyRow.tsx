/*
 * Turns the parsed tally of a booking into one titled row: two estimates, one estimate, or a
 * running count of minutes. getContent picks the form from the tally status, an effect stores it
 * in state and keeps a count moving, and the render only formats what is stored. Because the row
 * draws from state and not from the tally, it can outlast the data it came from.
 */
import type { FtlStatus } from '@common/booking/enums';
import { oneOf } from '@common/booking/statusGroups';
import { keepDateWhole } from '@common/ui/largeText';
import { now } from '@common/utils/now';
import { formatDayRange, TIME_1_MINUTE } from '@vehicle/booking/dates';
import { useBookingStatus } from '@vehicle/booking/hooks/fields';
import { type parseTally, useParseTally } from '@vehicle/booking/hooks/rules';
import { formatEtaTime } from '@vehicle/booking/price/timeLeft';
import { firstSecond } from '@vehicle/booking/tallyStatus';
import { TALLY_STATUS } from '@vehicle/core/enums';
import type { EstimateValues } from '@vehicle/core/types';
import { translate } from '@vehicle/translate';
import { BookingInfoMultipleRows } from '@vehicle/ui/BookingInfoMultipleRows';
import { useLayoutEffect, useState } from 'react';
import { styles } from '../cardStyles';
import { countMinutes } from '../countMinutes';

type Estimate = EstimateValues | null | undefined;

type Content = {
  title: 'reachFinalStopByBD' | 'timeRemaining' | 'overtime';
  /** Beside the title stands an estimate, or a count of milliseconds. */
  estimate?: Estimate;
  count?: number;
  rows?: ['originalEstimate' | 'currentEstimate', Estimate][];
};

const isLive = oneOf<FtlStatus>(
  'driver_accept_booking',
  'delivery_in_progress',
  'fleet_accept_booking',
  'fleet_timeout',
);

const getContent = (tally: ReturnType<typeof parseTally>): Content | undefined => {
  const { status, originalETAValues: original, currentETAValues: current } = tally;
  const title = 'reachFinalStopByBD';
  const isOff = status === TALLY_STATUS.early || status === TALLY_STATUS.late;
  // The now status shows both rows even when their estimates are empty, while early and late need
  // at least one filled estimate. Without one they fall through to the next check, which ends in
  // undefined.
  if (status === TALLY_STATUS.now || (isOff && (original?.length || current?.length))) {
    return {
      title,
      rows: [
        ['originalEstimate', original],
        ['currentEstimate', current],
      ],
    };
  }
  if (!original?.length) return;
  // Milliseconds until the first original estimate, negative once it has passed. With 600 seconds
  // to go this is 600000; ten minutes after it, -600000, which the overtime case negates to count
  // upwards from 600000.
  const ahead = firstSecond(original) * 1000 - now();
  switch (status) {
    case TALLY_STATUS.waiting_for_pickup:
      return { title, estimate: original };
    case TALLY_STATUS.on_schedule:
      return { title, rows: [['originalEstimate', original]] };
    case TALLY_STATUS.remaining:
      return { title: 'timeRemaining', count: ahead };
    case TALLY_STATUS.overTime:
      return { title: 'overtime', count: -ahead };
  }
};

const estimateText = (values: Estimate) =>
  values?.[0] ? keepDateWhole(formatDayRange(values[0], values[1], true)) : '';

/** When the last stop will be reached. Once nothing more is known it keeps what it said last. */
export const TallyRow = () => {
  const tally = useParseTally();
  const isCounting = isLive(useBookingStatus());
  const [content, setContent] = useState<Content>();

  useLayoutEffect(() => {
    // No content means leaving early without touching the state, which is what keeps the last text
    // on screen.
    const next = isCounting ? getContent(tally) : undefined;
    if (!next) return;
    setContent(next);
    if (next.count === undefined) return;
    // Overtime grows by a minute per step and remaining time shrinks by one. What countMinutes
    // returns becomes the effect's cleanup, so React calls it before a new tally is taken up and
    // on unmount.
    const minute = next.title === 'overtime' ? TIME_1_MINUTE : -TIME_1_MINUTE;
    return countMinutes(
      next.count,
      (count) => count + minute,
      (count) => setContent({ ...next, count }),
    );
  }, [tally, isCounting]);

  if (!content) return null;
  // The remaining count can step below zero, say from 30000 to -30000, so it is held at zero when
  // drawn. An undefined count, unlike a count of 0, selects the estimate text.
  const { title, estimate, count, rows } = content;
  return (
    <BookingInfoMultipleRows
      mainTitle={translate(title)}
      rightMainTitle={
        count === undefined ? estimateText(estimate) : formatEtaTime(Math.max(count, 0))
      }
      list={rows?.map(([label, values]) => ({
        leftTxt: translate(label),
        rightTxt: estimateText(values),
        isReceipt: false,
      }))}
      containerStyle={styles.bookingInfoBlockCtn}
      rightTestID="time_reach_final_stop"
    />
  );
};
