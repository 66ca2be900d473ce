/*
 * Assembles the proof part of a stop's card in one of three layouts. A stop still ahead gets the
 * receipts and the cash and document row. A completed one gets a single outcome line with a
 * thumbnail while folded, and the driver's note and photos while expanded. Both completed layouts
 * take their photos from getProofPhotos, and the sections receive the same ProofProps to decide
 * for themselves whether to draw.
 */
import { ImageThumbnail } from '@common/ui/ImageThumbnail';
import { NormalText } from '@common/ui/Text';
import { useVehicleSelector } from '@vehicle/booking/hooks/store';
import { getBookingCompletedAt, getBookingStop } from '@vehicle/booking/state/getters';
import type { BookingLocation } from '@vehicle/core/types';
import { translate } from '@vehicle/translate';
import { StyleSheet, View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { useStopField } from '../useStopField';
import { CODandPOD } from './CODandPOD';
import { ExpandablePhotoSection } from './ExpandablePhotoSection';
import { Outcome } from './Outcome';
import { ReimbursementPhotos } from './ReimbursementPhotos';
import { Divider, type ProofProps, urlsOf } from './shared';

/**
 * The signature leads the delivery photos unless the stop failed: a signature and two photos give
 * three addresses. In the other case the failure photos come first in choice, and the delivery
 * photos stand in only when those are null or undefined, so an empty failure list stays empty. A
 * missing stop gives an empty list.
 */
export const getProofPhotos = (stop?: BookingLocation) =>
  stop?.signature_url && stop.status !== 'failed'
    ? [stop.signature_url, ...urlsOf(stop.proof_of_delivery_photos)]
    : urlsOf(stop?.failed_delivery_photos ?? stop?.proof_of_delivery_photos);

const DriverNote = ({ position }: { position: number }) => {
  const note = useStopField(position, 'driver_note');
  if (!note) return null;
  return (
    <>
      <View style={styles.note}>
        <NormalText size={12} medium>
          {translate('driverNote')}
        </NormalText>
        <NormalText size={14}>{note.trim()}</NormalText>
      </View>
      <Divider />
    </>
  );
};

/** What the driver left at a stop, and how it ended. */
export const DriverUploads = (stop: ProofProps) => {
  const { position, locationCompleted, isExpanded } = stop;
  // getProofPhotos builds a new array at each run, so the default comparison by reference would
  // redraw after every store change; shallowEqual compares the addresses instead.
  const photos = useVehicleSelector(
    (vehicle) => getProofPhotos(getBookingStop(vehicle, position)),
    shallowEqual,
  );
  // Serves as the time at which the stop ended; null leaves the time out of the outcome line.
  const signedAt = useStopField(position, 'signature_updated_at');
  const isBookingCompleted = useVehicleSelector(getBookingCompletedAt) > 0;

  if (!locationCompleted) {
    return (
      <View style={styles.ahead}>
        <Divider />
        <ReimbursementPhotos {...stop} />
        <CODandPOD {...stop} />
      </View>
    );
  }
  if (!isExpanded) {
    return (
      <Outcome position={position} time={signedAt}>
        <ImageThumbnail images={photos} totalImages={photos.length} />
      </Outcome>
    );
  }
  return (
    <>
      <DriverNote position={position} />
      <ExpandablePhotoSection title={translate('signatureAndGood')} images={photos} />
      {/* Once the booking is completed, the footer ends the card with the booking's time. */}
      {!isBookingCompleted && (
        <>
          <ReimbursementPhotos {...stop} />
          <CODandPOD {...stop} />
          <Outcome position={position} time={signedAt} />
        </>
      )}
    </>
  );
};

const styles = StyleSheet.create({
  note: { gap: 4, paddingVertical: 12 },
  // The last line falls on the card's own border, so that none stands with nothing below it.
  ahead: { marginTop: 15, marginBottom: -16 },
});
