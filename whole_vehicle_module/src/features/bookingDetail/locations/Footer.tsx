/*
 * Lays out what the driver left at a stop. DriverUploads is there in both states of the card;
 * receipts, cash and documents, and the outcome join it once the card is folded out and the
 * booking has a completion time.
 */
import { Colors } from '@common/ui/colors';
import { useLocationCompleted } from '@vehicle/booking/hooks/rules';
import { useVehicleSelector } from '@vehicle/booking/hooks/store';
import { getBookingCompletedAt } from '@vehicle/booking/state/getters';
import { StyleSheet, View } from 'react-native';
import { CODandPOD } from './proofs/CODandPOD';
import { DriverUploads } from './proofs/DriverUploads';
import { Outcome } from './proofs/Outcome';
import { ReimbursementPhotos } from './proofs/ReimbursementPhotos';

export const Footer = ({ position, isExpanded }: { position: number; isExpanded: boolean }) => {
  // Belongs to the booking, not to the stop. Anything not above zero hides the three lower parts.
  const completedAt = useVehicleSelector(getBookingCompletedAt);
  const locationCompleted = useLocationCompleted(position);
  // The same three props serve the proof components alike.
  const stop = { position, locationCompleted, isExpanded };
  return (
    <View style={isExpanded && styles.setOff} testID="footer">
      <DriverUploads {...stop} />
      {isExpanded && completedAt > 0 && (
        <>
          <ReimbursementPhotos {...stop} />
          <CODandPOD {...stop} />
          <Outcome position={position} time={completedAt} joint=":" />
        </>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  setOff: { marginTop: 15, borderTopWidth: 1, borderTopColor: Colors.grayBorder },
});
