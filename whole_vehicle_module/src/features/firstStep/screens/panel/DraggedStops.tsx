/*
 * Lays out the scrolling list of stops: the pickup first, then the drop-offs, then the round trip
 * row. useReorder supplies the scroll handlers and the shared drag values, which go to each row
 * and to the floating copy. That copy is drawn beside the ScrollView, not in it, so the list can
 * scroll beneath it.
 */
import type { FirstStepLocation } from '@vehicle/core/firstStepTypes';
import { BUTTON_GROUP_HEIGHT, DIVIDER_HEIGHT } from '@vehicle/ui/layout';
import { View } from 'react-native';
import Animated from 'react-native-reanimated';
import { DropOffRow } from './DropOffRow';
import { LocationPickupInput, RoundTripLocation } from './fixedRows';
import { HoverInputItem } from './HoverInputItem';
import { SLOT } from './reorder';
import { STOP_LIST } from './stopList';
import { useReorder } from './useReorder';

type DraggedStopsProps = { data: FirstStepLocation[]; isReturnDiscountChecked: boolean };

/** Several stops. Drop-offs are put into another order by holding and dragging them. */
export const DraggedStops = ({ data, isReturnDiscountChecked }: DraggedStopsProps) => {
  const { list, onScroll, onListLayout, onListDataChange, drag } = useReorder(data);
  // Rows are placed absolutely and add no height, so their container is sized from this count:
  // three stops take three slots less one divider, and an empty list is held at 0.
  const total = data.length;
  return (
    <>
      {total > 1 && <HoverInputItem {...drag} />}
      <Animated.ScrollView
        {...STOP_LIST}
        ref={list}
        onScroll={onScroll}
        scrollEventThrottle={1}
        onLayout={onListLayout}
        onContentSizeChange={onListDataChange}
      >
        <LocationPickupInput totalLocation={total} />
        <View style={{ height: Math.max(0, total * SLOT - DIVIDER_HEIGHT) }}>
          {data.map((stop, index) => (
            <DropOffRow
              key={stop.key}
              data={stop}
              index={index}
              totalLocation={total}
              isHasRoundTripLocation={isReturnDiscountChecked}
              drag={drag}
            />
          ))}
        </View>
        <RoundTripLocation totalLocation={total} />
        <View style={{ height: BUTTON_GROUP_HEIGHT }} />
      </Animated.ScrollView>
    </>
  );
};
