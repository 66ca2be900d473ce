/*
 * Tells the customer that a booking has been assigned, with the pickup time and place, the vehicle
 * and the driver. Booking and driver come from the state, while the title and the closing function
 * come from the layer. The footer offers a way back or goes on to live tracking.
 */
import { Icons } from '@common/icons/Icons';
import { openInnerScreen } from '@common/navigation/navigation';
import { Avatar } from '@common/ui/Avatar';
import { unbroken } from '@common/ui/largeText';
import { Text } from '@common/ui/Text';
import { formatDateAt } from '@maritime/core/dates';
import type { LayerProps } from '@maritime/core/layers';
import { BOOKING_STACK } from '@maritime/core/navigation';
import { useBooking } from '@maritime/state/bookingDetail/hooks';
import { useDriver } from '@maritime/state/driver/hooks';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import { BackAnd, Badge, Notice, SheetButton } from '@maritime/ui/Sheet';
import { StyleSheet, View } from 'react-native';
import { CarrierCard } from './CarrierCard';

export const BookingAssigned = ({ title, onClose }: LayerProps<'bookingAssigned'>) => {
  const { pickupDate, pickupAddress, ftlRelation } = useBooking();
  const driver = useDriver();
  // The notice stays empty until a driver id is known. The check comes after the hooks so that
  // their order holds between renders.
  if (!driver.id) return null;

  // Closes the popup before opening the tracking screen, so that it does not stay over the screen
  // the customer asked for.
  const follow = () => {
    onClose();
    // The popups stand beside the module's stack, and not in it.
    openInnerScreen(BOOKING_STACK.LIVE_TRACKING);
  };

  // The pickup time is formatted for the pickup location. A missing or an empty licence plate
  // gives way to the 'plateVaries' text, since `||` also catches the empty string. The avatar
  // depends on `isDriver`, while the name is shown either way.
  return (
    <Notice
      badge={
        <Badge>
          <Icons.Note width={30} height={50} />
        </Badge>
      }
      title={title}
      footer={
        <BackAnd onBack={onClose}>
          <SheetButton title={translate('liveProgress')} onPress={follow} />
        </BackAnd>
      }
    >
      <View style={styles.pickup}>
        <View style={styles.pin}>
          <Icons.From label={translate('FR')} />
          <View style={styles.line} />
        </View>
        <View style={styles.place}>
          <Text h6 medium>
            {`${translate('pickup')}: ${unbroken(formatDateAt(pickupAddress?.location, pickupDate))}`}
          </Text>
          <Text h6>{pickupAddress?.address}</Text>
        </View>
      </View>
      <CarrierCard>
        <Text h6 medium>
          {ftlRelation?.vehicleType?.name}
        </Text>
        <Text h6>{ftlRelation?.vehicle?.licencePlate || translate('plateVaries')}</Text>
        <View style={styles.driver}>
          {driver.isDriver && <Avatar rounded uri={driver.imageUrl} size={20} />}
          <Text h6 style={styles.place}>
            {driver.name}
          </Text>
        </View>
      </CarrierCard>
    </Notice>
  );
};

/**
 * `pin` stretches to the height of the row, and `line` takes what the icon leaves of it, so the
 * line grows with a long address and keeps at least 8 for a short one. `place` takes the remaining
 * width, which lets its text wrap.
 */
const styles = StyleSheet.create({
  pickup: { flexDirection: 'row', gap: 12 },
  pin: { alignItems: 'center', gap: 2 },
  line: { flex: 1, width: 1, minHeight: 8, backgroundColor: MaritimeColors.whiteTwo },
  place: { flex: 1, gap: 2 },
  driver: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
