/*
 * Shows the pickup, the drop-offs and the return leg in one white card, with the footer's actions
 * below them. The card picks between two lists: a plain scroll view, and `DraggedStops` once there
 * has been more than one drop-off to reorder. The drop-offs come in as props, while the pickup and
 * return rows read their own data from the store. The footer's two actions are dispatched from
 * here.
 */
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { useHasBeen } from '@common/utils/useHasBeen';
import type { FirstStepLocation } from '@vehicle/core/firstStepTypes';
import { LOCATION_TYPE } from '@vehicle/core/locationKeys';
import { setIsShowMapOptions } from '@vehicle/features/createBooking/state/firstStepSlice';
import { BUTTON_GROUP_HEIGHT, CARD_PADDING, DIVIDER_HEIGHT } from '@vehicle/ui/layout';
import { ScrollView, StyleSheet, View } from 'react-native';
import { DraggedStops } from './DraggedStops';
import { FooterCard } from './FooterCard';
import { LocationPickupInput, RoundTripLocation } from './fixedRows';
import { LocationPickerInput } from './LocationPickerInput';
import { SLOT } from './reorder';
import { addStop } from './stopActions';
import { STOP_LIST } from './stopList';

type LocationPickerCardProps = { data: FirstStepLocation[]; isReturnDiscountChecked: boolean };

/** The stops in visiting order. */
export const LocationPickerCard = ({ data, isReturnDiscountChecked }: LocationPickerCardProps) => {
  const dispatch = useAppDispatch();
  // Drop-offs alone, without pickup or return leg. In the plain list they take one `SLOT` each,
  // less the divider that would follow the last: one stop gives `SLOT - DIVIDER_HEIGHT`. With no
  // stops that would be negative, so the height is held at 0.
  const total = data.length;
  // What drags the stops is costly, and one stop has no other place to go to.
  const isDragged = useHasBeen(total > 1);
  // The card gets its bottom padding from the first drop-off on. The footer stands outside the
  // scrolled list, so it stays in place however many stops there are.
  return (
    <View style={[styles.card, total > 0 && styles.padded]}>
      {isDragged ? (
        <DraggedStops data={data} isReturnDiscountChecked={isReturnDiscountChecked} />
      ) : (
        <ScrollView {...STOP_LIST}>
          <LocationPickupInput totalLocation={total} />
          <View style={{ height: Math.max(0, total * SLOT - DIVIDER_HEIGHT) }}>
            {data.map((stop, index) => (
              <LocationPickerInput
                key={stop.key}
                type={LOCATION_TYPE.DROP_OFF}
                data={stop}
                index={index}
                totalLocation={total}
                isHasRoundTripLocation={isReturnDiscountChecked}
              />
            ))}
          </View>
          <RoundTripLocation totalLocation={total} />
          <View style={styles.spacer} />
        </ScrollView>
      )}
      <FooterCard
        onOptions={() => dispatch(setIsShowMapOptions(true))}
        addLocation={() => dispatch(addStop)}
      />
    </View>
  );
};

/**
 * `overflow` cuts the scrolled rows off at the rounded corners.
 */
const styles = StyleSheet.create({
  card: {
    flex: 1,
    paddingTop: CARD_PADDING,
    borderRadius: 6,
    overflow: 'hidden',
    backgroundColor: Colors.white,
  },
  padded: { paddingBottom: CARD_PADDING },
  /** Lets the last row clear the footer. */
  spacer: { height: BUTTON_GROUP_HEIGHT },
});
