// What the cards of a sailing have in common, before and after it is booked.
import { Icons } from '@common/icons/Icons';
import { Text, type TextProps } from '@common/ui/Text';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DATE_FORMAT, formatDate, formatHour, readDate } from '../core/dates';
import type { VesselScheduleInfo } from '../state/createBooking/types';
import { translate } from '../translate';

type Sailing = VesselScheduleInfo | null | undefined;
type Moment = { date: string; hour: string };

/**
 * Missing parts are dropped before joining, so a lone vessel or voyage number gets no stray space,
 * and no sailing gives an empty string.
 */
export const voyageOf = (sailing: Sailing) =>
  [sailing?.vesselId, sailing?.voyageNumber].filter(Boolean).join(' ');

/**
 * Date and hour both come from one text, unlike in `departureOf`, where a sailing holds them in
 * separate fields.
 */
export const momentOf = (text?: string | null): Moment => {
  const time = readDate(text);
  return { date: formatDate(time), hour: formatHour(time) };
};

/**
 * Only the date is parsed, using `DATE_FORMAT`; the time goes to `formatHour` as it stands.
 */
export const departureOf = (sailing: Sailing): Moment => ({
  date: formatDate(readDate(sailing?.scheduleDate, DATE_FORMAT)),
  hour: formatHour(sailing?.scheduleTime),
});

/** Who brings the cargo to the port needs the closing time, not the departure. */
export const keyMomentOf = (sailing: Sailing, isD2D: boolean) =>
  isD2D
    ? { label: translate('departs'), ...departureOf(sailing) }
    : { label: translate('closes'), ...momentOf(sailing?.closingDate) };

/**
 * `medium` and `style` follow the spread, so they win over the caller's. The text itself arrives
 * as `children` within it.
 */
const Fact = ({ icon, ...text }: TextProps & { icon: ReactNode }) => (
  <View style={styles.fact}>
    {icon}
    <Text {...text} medium style={styles.value} />
  </View>
);

/**
 * Returns a fragment, so the parent's layout decides whether the two facts stand side by side or
 * one below the other.
 */
export const DateAndHour = ({ date, hour, textProps }: Moment & { textProps: TextProps }) => (
  <>
    <Fact {...textProps} icon={<Icons.FilledCalendarIcon />}>
      {date}
    </Fact>
    <Fact {...textProps} icon={<Icons.FilledClockIcon />}>
      {hour}
    </Fact>
  </>
);

const styles = StyleSheet.create({
  fact: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  value: { flexShrink: 1 },
});
