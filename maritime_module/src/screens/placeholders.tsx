// These stand where the module's screens will be.
import { Colors } from '@common/ui/colors';
import { Header } from '@common/ui/Header';
import { Text } from '@common/ui/Text';
import { StyleSheet, View } from 'react-native';
import { useBackDetail } from '../state/bookingDetail/useBackDetail';
import { type MaritimeState, useSelector } from '../state/hooks';

/**
 * `isDetail` picks the way back, nothing else.
 */
type Props = { name: string; isDetail?: boolean };

/**
 * Draws the name and, if there is one, the booking, so that it can be seen which shipment is open.
 */
const ScreenPlaceholder = ({ name, isDetail, booking }: Props & { booking?: string }) => {
  const { onBack, handleGoBackFromDetailScreen } = useBackDetail();
  return (
    <View style={styles.screen} testID={`screen_${name}`}>
      <Header onBackPress={isDetail ? handleGoBackFromDetailScreen : onBack} />
      <View style={styles.content}>
        <Text medium style={styles.name}>
          {name}
        </Text>
        {!!booking && <Text testID="tv_shipment_id">{booking}</Text>}
      </View>
    </View>
  );
};

/**
 * The id goes first, then the carrier's booking number: id 12 gives '12', and with neither the
 * line is hidden. The result is a string, so equal answers compare as equal and cause no new
 * render.
 */
const selectOpenBooking = ({ bookingDetail }: MaritimeState) =>
  String(bookingDetail.id || bookingDetail.providerRelation?.bookingNumber || '');

/**
 * Reads the store here, so that ScreenPlaceholder gets the booking as a plain prop.
 */
const BookingPlaceholder = (props: Props) => (
  <ScreenPlaceholder {...props} booking={useSelector(selectOpenBooking)} />
);

export const BookingDetailPlaceholder = () => (
  <BookingPlaceholder name="Shipment detail" isDetail />
);
/**
 * Without `isDetail` its header leaves by onBack.
 */
export const ReviewReimbursementPlaceholder = () => (
  <BookingPlaceholder name="Shipment reimbursements" />
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8, padding: 16 },
  name: { fontSize: 20 },
});
