/*
 * Shows the free times of one day as a strip that scrolls sideways, or a line of text if there are
 * none. The slot that matches the assigned time is highlighted and scrolled into view, and a press
 * hands the slot to the parent, which does the rest.
 */
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import { Touchable } from '@common/ui/Touchable';
import { FORMAT_TYPE, formatDate } from '@vehicle/booking/dates';
import { translate } from '@vehicle/translate';
import { useEffect, useRef } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet } from 'react-native';

/**
 * Used for both the style of a slot and the scroll distance. A width changed only in the style
 * would make the strip stop at the wrong place.
 */
const WIDTH = 72;
const GAP = 10;
const LAID_OUT_MS = 300;

type SlotsProps = { slots: Date[]; assignedTime?: string; onPick: (slot: Date) => void };

export const Slots = ({ slots, assignedTime, onPick }: SlotsProps) => {
  const strip = useRef<ScrollViewInstance>(null);
  // Compares milliseconds, as two Date objects for one moment are still not equal. Without an
  // assigned time the parsing gives NaN, which matches nothing, so the index is -1.
  const chosen = slots.findIndex((slot) => slot.getTime() === Date.parse(assignedTime ?? ''));
  useEffect(() => {
    if (chosen < 0) return;
    // Each slot takes 72 plus a gap of 10, so index 3 scrolls to 246. The slot then sits 15 from
    // the left edge, which is the padding of the strip.
    const show = () => strip.current?.scrollTo({ x: (WIDTH + GAP) * chosen, animated: false });
    // The strip can only scroll once its content has a width, hence the wait. The cleanup drops
    // the timer if the slots change or the strip goes first.
    const timer = setTimeout(show, LAID_OUT_MS);
    return () => clearTimeout(timer);
  }, [slots, chosen]);

  if (!slots.length) {
    return (
      <NormalText medium size={14} style={styles.none}>
        {translate('thisDriverIsNotAvailableAtYourSelectedDate')}
      </NormalText>
    );
  }
  return (
    <ScrollView
      ref={strip}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.strip}
    >
      {slots.map((slot, index) => (
        <Touchable
          key={slot.getTime()}
          accessibilityState={{ selected: index === chosen }}
          onPress={() => onPick(slot)}
          style={[styles.slot, index === chosen && styles.chosen]}
          testID="btn_slot"
        >
          <NormalText
            medium
            size={14}
            color={index === chosen ? Colors.white : undefined}
            maxFontSizeMultiplier={1.5}
          >
            {formatDate(slot, FORMAT_TYPE.HOUR_FORMAT)}
          </NormalText>
        </Touchable>
      ))}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  strip: { gap: GAP, paddingHorizontal: 15 },
  slot: {
    width: WIDTH,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 5,
    borderColor: Colors.gray1,
    backgroundColor: Colors.white,
  },
  chosen: { borderColor: Colors.grassThree, backgroundColor: Colors.grassThree },
  none: { marginHorizontal: 15, textAlign: 'center' },
});
