/*
 * Shows the sailings as a row of cards that snaps into place, and keeps that row and the chosen
 * window together in both directions. A fling by hand or a tap reports a position upwards; a new
 * first position from outside scrolls the row to it.
 */
import { useHandScroll } from '@common/platform/handScroll';
import { hapticImpact } from '@common/platform/haptics';
import { Dimension } from '@common/ui/sizes';
import { useGetIsD2D } from '@maritime/state/createBooking/hooks';
import { useEffect, useEffectEvent, useRef } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet } from 'react-native';
import { positionAfterFling, type SailingListProps } from './rules';
import { CARD_WIDTH, VesselCard } from './VesselCard';

/**
 * From the start of one card to the start of the next. Snapping, reading a fling and scrolling to
 * the window all count with it; if they differed, a fling would choose another card than the one
 * it stops at.
 */
const STEP = CARD_WIDTH + Dimension.D3;

export const Vessels = (props: SailingListProps) => {
  const { data, activeIndexes, editable, onSelectActiveIndex } = props;
  const isD2D = useGetIsD2D();
  const list = useRef<ScrollViewInstance>(null);
  // A ref, so that scrolling does not render the cards again.
  const offset = useRef(0);
  const { scrollTo, listProps } = useHandScroll(list, {
    onScroll: (x) => {
      offset.current = x;
    },
    onFling: (x) => editable && onSelectActiveIndex(positionAfterFling(x, STEP)),
  });

  const first = activeIndexes[0];
  // Moves of up to half a card are left out, so a row that a fling has already brought to its
  // window stays put. Without a window it goes to the start.
  const showWindow = () => {
    const x = (first ?? 0) * STEP;
    if (Math.abs(x - offset.current) > CARD_WIDTH / 2) scrollTo(x);
  };
  const lastSeen = useRef(first);
  // Starts out knowing the first position, so mounting gives no haptic. An empty window is
  // remembered too, without a move: when the same position comes back, it counts as new.
  const follow = useEffectEvent((position?: number) => {
    if (position === lastSeen.current) return;
    lastSeen.current = position;
    if (position === undefined) return;
    hapticImpact();
    showWindow();
  });
  useEffect(() => follow(first), [first]);

  return (
    <ScrollView
      {...listProps}
      ref={list}
      testID="sailing_cards"
      horizontal
      snapToInterval={STEP}
      decelerationRate="fast"
      bounces={false}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.cards}
      onContentSizeChange={showWindow}
    >
      {data.map((sailing, position) => (
        <VesselCard
          // biome-ignore lint/suspicious/noArrayIndexKey: the window is a list of positions
          key={position}
          testID={`sailing_card_${position}`}
          sailing={sailing}
          isD2D={isD2D}
          isChosen={activeIndexes.includes(position)}
          editable={editable}
          onPress={() => onSelectActiveIndex(position)}
        />
      ))}
    </ScrollView>
  );
};

const styles = StyleSheet.create({ cards: { gap: Dimension.D3, paddingHorizontal: 10 } });
