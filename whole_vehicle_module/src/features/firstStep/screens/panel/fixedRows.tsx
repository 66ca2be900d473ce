/*
 * Wraps the shared stop row for the two ends of the trip, which can't be dragged. Both read their
 * stop from the store, so the lists that hold them pass no more than the number of drop-offs.
 */
import { useAppSelector } from '@common/state/store';
import { LOCATION_TYPE } from '@vehicle/core/locationKeys';
import { DIVIDER_HEIGHT } from '@vehicle/ui/layout';
import { StyleSheet, View } from 'react-native';
import { LocationPickerInput } from './LocationPickerInput';

type LocationPickupInputProps = {
  /** The number of drop-offs. */
  totalLocation: number;
  showError?: boolean;
};

export const LocationPickupInput = ({
  totalLocation,
  showError = false,
}: LocationPickupInputProps) => {
  // The row is drawn even without an address, and then shows the hint to choose one.
  const pickup = useAppSelector(({ vehicle }) => vehicle.firstStep.pickupLocation);
  return (
    <View style={styles.pickup}>
      <LocationPickerInput
        type={LOCATION_TYPE.PICKUP}
        data={pickup}
        index={-1}
        totalLocation={totalLocation}
        showError={showError}
      />
    </View>
  );
};

/** The way back to the pickup, where the customer has chosen it. */
export const RoundTripLocation = ({ totalLocation }: { totalLocation: number }) => {
  const returnLeg = useAppSelector(({ vehicle }) => vehicle.firstStep.returnDiscountLocation);
  // Without a stored return leg the row takes no room, margin included. With one, its index is the
  // number of drop-offs: after two of them it is 2, which reads "3".
  if (!returnLeg) return null;
  return (
    <View style={styles.returnLeg}>
      <LocationPickerInput
        type={LOCATION_TYPE.RETURN_DISCOUNT}
        data={returnLeg}
        index={totalLocation}
        totalLocation={totalLocation}
        isHasRoundTripLocation
      />
    </View>
  );
};

const styles = StyleSheet.create({
  pickup: { marginBottom: DIVIDER_HEIGHT },
  returnLeg: { marginTop: DIVIDER_HEIGHT },
});
