/*
 * Shows a month as rows of seven cells and reports a pressed day. Only the month on display is
 * state; the chosen day is the owner's `value`, so the mark moves once the owner passes the new
 * day back. `turn` builds the buttons that change the month, and `isClosed` applies the same
 * limits to them and to the days.
 */
import { Icons } from '@common/icons/Icons';
import dayjs, { type Dayjs } from 'dayjs';
import { useState } from 'react';
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { Colors } from './colors';
import { spoken } from './spoken';
import { Text } from './Text';

export type CalendarProps = {
  /**
   * Without it the calendar opens at the current month, marks no day, and a chosen day gets the
   * present time.
   */
  value?: Date;
  /** The chosen day, at the time of day of `value`. */
  onChange?: (day: Date) => void;
  minimumDate?: Date;
  maximumDate?: Date;
  locale?: string;
  style?: StyleProp<ViewStyle>;
};

const DAYS = [0, 1, 2, 3, 4, 5, 6];
const FULL_DATE = { weekday: 'long', day: 'numeric', month: 'long', year: 'numeric' } as const;

/** One month at a time, weeks from Sunday. */
export const Calendar = ({
  value,
  onChange,
  minimumDate,
  maximumDate,
  locale = 'en',
  style,
}: CalendarProps) => {
  // Worked out once: a later `value` in another month does not turn the page.
  const [month, setMonth] = useState(() => dayjs(value).startOf('month'));
  // `toLocaleDateString` wants a hyphen: `pt_BR` becomes `pt-BR`.
  const language = locale.replace('_', '-');
  const named = (day: Dayjs, options: Intl.DateTimeFormatOptions) =>
    day.toDate().toLocaleDateString(language, options);

  const first = month.startOf('week');
  // Six rows are the most a month can touch, as one of 31 days does that begins on a Saturday.
  // Rows that start after the month's end are dropped, so a February of 28 days that begins on a
  // Sunday has four.
  const weeks = DAYS.slice(0, 6)
    .map((week) => first.add(week, 'week'))
    .filter((start) => start.isBefore(month.endOf('month')));
  // Compared by whole days, so both limits can be chosen themselves, whatever their time of day.
  const isClosed = (day: Dayjs) =>
    (minimumDate !== undefined && day.isBefore(minimumDate, 'day')) ||
    (maximumDate !== undefined && day.isAfter(maximumDate, 'day'));

  // With a `value` at 14:35:20, pressing the 9th yields the 9th at 14:35:00.
  const choose = (day: Dayjs) => {
    const time = dayjs(value);
    onChange?.(day.hour(time.hour()).minute(time.minute()).second(0).toDate());
  };

  const turn = (months: 1 | -1) => {
    const other = month.add(months, 'month');
    // The nearest day of the other month is tested: with a maximum of 1 May, April still leads on
    // to May; with 30 April it does not.
    const isShut = isClosed(months > 0 ? other : other.endOf('month'));
    return (
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={spoken(months > 0 ? 'nextMonth' : 'previousMonth')}
        disabled={isShut}
        onPress={() => setMonth(other)}
        style={[styles.turn, isShut && styles.shut, months < 0 && styles.back]}
        testID={months > 0 ? 'next_month' : 'previous_month'}
      >
        <Icons.ChevronRight />
      </TouchableOpacity>
    );
  };

  return (
    <View style={style}>
      <View style={styles.row}>
        {turn(-1)}
        <Text h5 medium>
          {named(month, { month: 'long', year: 'numeric' })}
        </Text>
        {turn(1)}
      </View>
      <View style={styles.row}>
        {DAYS.map((day) => (
          <Text
            key={day}
            h7
            color={Colors.warmGreyTwo}
            maxFontSizeMultiplier={1.1}
            style={styles.weekday}
          >
            {named(first.add(day, 'day'), { weekday: 'short' })}
          </Text>
        ))}
      </View>
      {weeks.map((start) => (
        <View key={start.valueOf()} style={styles.row}>
          {DAYS.map((offset) => {
            const day = start.add(offset, 'day');
            // Days of the neighbouring months leave an empty cell, which keeps the others under
            // their weekday.
            if (!day.isSame(month, 'month')) return <View key={offset} style={styles.day} />;
            const selected = value !== undefined && day.isSame(value, 'day');
            const disabled = isClosed(day);
            // A chosen day beyond the limits keeps its coloured ground, but its figure is grey,
            // since `disabled` is asked first.
            return (
              <TouchableOpacity
                key={offset}
                accessibilityRole="button"
                accessibilityLabel={named(day, FULL_DATE)}
                accessibilityState={{ selected }}
                disabled={disabled}
                onPress={() => choose(day)}
                style={[styles.day, selected && styles.selected]}
                testID={`day_${day.format('YYYY-MM-DD')}`}
              >
                <Text
                  h6
                  medium={selected}
                  color={
                    disabled ? Colors.pinkishGrey : selected ? Colors.greenSecondary : Colors.text
                  }
                >
                  {day.date()}
                </Text>
              </TouchableOpacity>
            );
          })}
        </View>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  turn: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  back: { transform: [{ rotate: '180deg' }] },
  shut: { opacity: 0.25 },
  weekday: { flex: 1, textAlign: 'center', paddingVertical: 4 },
  day: { flex: 1, minHeight: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 20 },
  selected: { backgroundColor: Colors.calendarActiveBackground },
});
