import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import type { FirstStepLocation } from '@vehicle/core/firstStepTypes';
import { setIsShowMapOptions } from '@vehicle/features/createBooking/state/firstStepSlice';
import { BUTTON_GROUP_HEIGHT, CARD_PADDING, DIVIDER_HEIGHT } from '@vehicle/ui/layout';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { DropOffRow } from './DropOffRow';
import { FooterCard } from './FooterCard';
import { LocationPickupInput, RoundTripLocation } from './fixedRows';
import { HoverInputItem } from './HoverInputItem';
import { SLOT } from './reorder';
import { addStop } from './stopActions';
import { useReorder } from './useReorder';

type LocationPickerCardProps = { data: FirstStepLocation[]; isReturnDiscountChecked: boolean };

/** The stops in visiting order. Drop-offs are put into another one by holding and dragging them. */
export const LocationPickerCard = ({ data, isReturnDiscountChecked }: LocationPickerCardProps) => {
  const dispatch = useAppDispatch();
  const { list, onScroll, onListLayout, onListDataChange, drag } = useReorder(data);
  const total = data.length;
  return (
    <View style={[styles.card, total > 0 && styles.padded]}>
      {total > 1 && <HoverInputItem {...drag} />}
      <Animated.ScrollView
        ref={list}
        onScroll={onScroll}
        scrollEventThrottle={1}
        onLayout={onListLayout}
        onContentSizeChange={onListDataChange}
        bounces={false}
        overScrollMode="never"
        decelerationRate={0.1}
        removeClippedSubviews={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
        testID="rcv_locations"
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
        <View style={styles.spacer} />
      </Animated.ScrollView>
      <FooterCard
        onOptions={() => dispatch(setIsShowMapOptions(true))}
        addLocation={() => dispatch(addStop)}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    flex: 1,
    paddingTop: CARD_PADDING,
    borderRadius: 6,
    overflow: 'hidden',
    backgroundColor: Colors.white,
  },
  padded: { paddingBottom: CARD_PADDING },
  content: { paddingLeft: CARD_PADDING, paddingRight: 12 },
  /** Lets the last row clear the footer. */
  spacer: { height: BUTTON_GROUP_HEIGHT },
});
