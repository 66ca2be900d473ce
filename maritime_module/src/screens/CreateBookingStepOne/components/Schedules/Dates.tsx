/*
 * Shows the sailing days as a horizontal strip with the month beside it. The month has two
 * sources: a scroll by hand sets it from the offset, and a new selection sets it from the chosen
 * day, which the strip then scrolls to.
 */
import { useHandScroll } from '@common/platform/handScroll';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { Day, MonthLabel } from './Day';
import { layOutDays, monthAt, monthOf, type SailingListProps } from './rules';

/** The strip has been laid out by then. */
const FIRST_SCROLL_DELAY = 300;

export const Dates = ({ data, activeIndexes, editable, onSelectActiveIndex }: SailingListProps) => {
  const list = useRef<ScrollViewInstance>(null);
  const days = layOutDays(data);
  const [month, setMonth] = useState(() => monthOf(data[0]));
  // Scrolls made by code are ignored here, or the months they pass would replace the one that
  // follow has just set.
  const { scrollTo, listProps } = useHandScroll(list, {
    onScroll: (x, isByHand) => isByHand && setMonth(monthAt(days, x)),
  });

  const first = activeIndexes[0];
  const hasFollowed = useRef(false);
  // Does nothing for a position without a day. The first scroll waits for the layout, later ones
  // don't. The returned cleanup cancels a scroll still pending when the selection changes.
  const follow = useEffectEvent((position: number) => {
    const day = days[position];
    if (!day) return;
    setMonth(day.month);
    const delay = hasFollowed.current ? 0 : FIRST_SCROLL_DELAY;
    hasFollowed.current = true;
    const timer = setTimeout(() => scrollTo(day.x), delay);
    return () => clearTimeout(timer);
  });
  // Compared with undefined because 0 is a valid position.
  useEffect(() => (first === undefined ? undefined : follow(first)), [first]);

  return (
    <View style={styles.row}>
      <View testID="sailing_month">
        <MonthLabel month={month} />
      </View>
      <ScrollView
        {...listProps}
        ref={list}
        testID="sailing_days"
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.days}
      >
        {days.map(({ sailing, newMonth, x }, position) => (
          <Day
            key={x}
            sailing={sailing}
            position={position}
            newMonth={newMonth}
            activeIndexes={activeIndexes}
            editable={editable}
            onPress={() => onSelectActiveIndex(position)}
          />
        ))}
      </ScrollView>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingLeft: 8 },
  days: { alignItems: 'center', paddingRight: 10 },
});
