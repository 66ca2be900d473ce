/*
 * Draws one sailing as a round button with its day and weekday, preceded by the dashed line, and
 * at a new month the month's name, that join it to the sailing before. It keeps no state: position
 * and activeIndexes decide whether it is chosen, and a press goes out through onPress. The widths
 * come from STRIP, with which layOutDays works out where each bubble begins, so the parts drawn
 * here and the sum there have to change together.
 */
import { Colors } from '@common/ui/colors';
import { DashedLine } from '@common/ui/DashedLine';
import { NormalText } from '@common/ui/Text';
import { FORMAT_TYPE, formatDate } from '@maritime/core/dates';
import type { VesselScheduleInfo } from '@maritime/state/createBooking/types';
import { MaritimeColors } from '@maritime/ui/colors';
import { Pressable, StyleSheet, View } from 'react-native';
import { dayOf, STRIP } from './rules';

const LOOKS = {
  chosen: { border: Colors.grassTwo, ground: Colors.grassTen, weekday: Colors.text },
  other: { border: MaritimeColors.whiteTwo, ground: Colors.white, weekday: Colors.warmGreyThree },
  locked: { border: Colors.warmGrey, ground: Colors.whiteFour, weekday: Colors.warmGrey },
};

/** Reads upwards. */
export const MonthLabel = ({ month }: { month: string }) => (
  <View style={styles.monthPlace}>
    <NormalText medium size={11} numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.month}>
      {month}
    </NormalText>
  </View>
);

type DayProps = {
  sailing: VesselScheduleInfo;
  position: number;
  /** The month that begins with this sailing, if one does. */
  newMonth: string;
  activeIndexes: number[];
  editable: boolean;
  onPress: () => void;
};

export const Day = ({
  sailing,
  position,
  newMonth,
  activeIndexes,
  editable,
  onPress,
}: DayProps) => {
  const day = dayOf(sailing);
  const isChosen = activeIndexes.includes(position);
  // The locked look wins over the choice: without editable a chosen day has the same colours as
  // the others.
  const lookOf = (isOn: boolean) => (editable ? LOOKS[isOn ? 'chosen' : 'other'] : LOOKS.locked);
  const look = lookOf(isChosen);
  // The line leads to this bubble from the left, so the first chosen day keeps the plain colour:
  // with 2, 3 and 4 chosen, the lines before 3 and 4 are green. A new month draws it twice, around
  // the label: 16 + 16 + 16 points before the bubble.
  const connector = (
    <DashedLine.Horizontal
      height={2}
      width={STRIP.connector}
      color={lookOf(isChosen && position !== activeIndexes[0]).border}
      lineProps={{ y1: 1, y2: 1 }}
    />
  );

  return (
    <>
      {!!newMonth && connector}
      {!!newMonth && <MonthLabel month={newMonth} />}
      {position > 0 && connector}
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={formatDate(day)}
        accessibilityState={{ selected: isChosen }}
        aria-pressed={isChosen}
        testID={`sailing_day_${position}`}
        disabled={!editable}
        hitSlop={STRIP.connector / 2}
        style={[styles.bubble, { borderColor: look.border, backgroundColor: look.ground }]}
        onPress={onPress}
      >
        <NormalText medium size={12} maxFontSizeMultiplier={1.2}>
          {day.isValid() ? day.date() : ''}
        </NormalText>
        <NormalText size={8} color={look.weekday} maxFontSizeMultiplier={1.2}>
          {formatDate(day, FORMAT_TYPE.DAY)}
        </NormalText>
      </Pressable>
    </>
  );
};

/**
 * The rotation does not change the layout: the label is laid out at least 36 points wide, centred
 * on a place that takes 16 in the row.
 */
const styles = StyleSheet.create({
  bubble: {
    width: STRIP.bubble,
    height: STRIP.bubble,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: STRIP.bubble / 2,
  },
  monthPlace: { width: STRIP.month, alignItems: 'center' },
  month: {
    minWidth: STRIP.bubble,
    textAlign: 'center',
    color: MaritimeColors.warmGrey,
    transform: [{ rotate: '270deg' }],
  },
});
