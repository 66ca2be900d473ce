/*
 * Announces the driver found for a booking, with the pickup's time and address, the vehicle, its
 * plate and the driver. What is drawn comes from the booking passed in. The store adds the user,
 * who is needed for analytics alone, and the setting that tells which parts of the address to
 * show. Mounting the component is what reports the event, so mounting it again reports it again.
 */
import { AppFlyerUtils } from '@common/analytics/appsflyer';
import { useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { keepDateWhole } from '@common/ui/largeText';
import { Text } from '@common/ui/Text';
import { getShortenAddress } from '@vehicle/booking/bookingInfo';
import { formatDayRange } from '@vehicle/booking/dates';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { translate } from '@vehicle/translate';
import { Button } from '@vehicle/ui/Button';
import { DriverLine } from '@vehicle/ui/dialogs/DriverLine';
import { PopupSheet } from '@vehicle/ui/dialogs/PopupSheet';
import { styles as buttons } from '@vehicle/ui/dialogs/styles';
import { Images } from '@vehicle/ui/images';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

/**
 * The booking itself must be there, but much of what it holds may be missing, and the sheet then
 * falls back or leaves that part out.
 */
type NewDriverAssignedProps = { booking: VehicleBookingRecord; onClose: () => void };

/** Stands over the live map, which both of its buttons leave the customer on. */
export const NewDriverAssigned = ({ booking, onClose }: NewDriverAssignedProps) => {
  const user = useAppSelector((state) => state.user);
  const addressParts = useAppSelector(
    ({ setting }) => setting.serverConfig.address_component_for_displaying_for_popup,
  ) as string[] | undefined;

  // The empty dependency list ties the event to the mount: a later change of the booking or the
  // user does not send it again. `?? ''` comes before `String`, which would otherwise send a
  // missing id as the word "undefined".
  useEffect(() => {
    AppFlyerUtils.trackDriverFound({
      customer_id: String(user.id ?? ''),
      company_id: String(user.company?.id ?? ''),
      booking_type: String(booking.time_type ?? ''),
    });
  }, []);

  const { locations, vehicle, driver, fleet_partner } = booking;
  // The first location counts as the pickup. With no locations, or an empty list, this is
  // undefined and the time below comes from the booking.
  const pickup = locations?.[0];
  // The location's own time wins over the booking's. When both are missing, the label stands
  // without a date and the formatter is not called.
  const pickupTime = pickup?.signature_updated_at || booking.pickup_time;
  // `||` also passes over an empty plate on the vehicle itself. If the attributes have none
  // either, the row is left out.
  const plate = vehicle?.plate_number || vehicle?.vehicle_attributes?.plate_number;

  // The photo and the name fall back separately, so a driver with a name but no picture appears
  // with the fleet partner's photo.
  return (
    <PopupSheet icon={<Image source={Images.assignedIcon} style={styles.icon} />}>
      <Text size={22} medium accessibilityRole="header" style={styles.title}>
        {translate('newDriverAssigned')}
      </Text>
      <View style={styles.pickup}>
        <View style={styles.line} />
        <Image source={Images.fromIcon} style={styles.from} />
        <View style={styles.fill}>
          <Text size={16}>
            {translate('pickup')}:{' '}
            <Text size={16} bold>
              {pickupTime ? keepDateWhole(formatDayRange(pickupTime)) : ''}
            </Text>
          </Text>
          <Text size={16}>{getShortenAddress(pickup, addressParts)}</Text>
        </View>
      </View>
      <View style={styles.card}>
        <View style={styles.tile}>
          <Image
            source={{ uri: booking.service_type?.active_icon_url }}
            resizeMode="contain"
            style={styles.fill}
          />
        </View>
        <View style={styles.fill}>
          <Text size={16} medium>
            {booking.vehicle_type?.name}
          </Text>
          {plate ? (
            <Text size={16} medium>
              {plate}
            </Text>
          ) : null}
          <DriverLine
            photo={driver?.driver_image_url || fleet_partner?.photo_url}
            name={driver?.name || fleet_partner?.name}
          />
        </View>
      </View>
      <View style={styles.buttons}>
        <Button
          title={translate('back')}
          onPress={onClose}
          containerStyle={buttons.grayBorderBtn}
          testID="popup_first_btn"
        />
        <Button
          title={translate('liveMap')}
          onPress={onClose}
          containerStyle={buttons.secondGrassBtn}
          textStyle={buttons.textWhiteColor}
          testID="popup_second_btn"
        />
      </View>
    </PopupSheet>
  );
};

/**
 * The line is 2 wide and starts at 8, so its middle is at 9, the middle of the 18 wide pickup
 * icon. It is rendered before the icon, which therefore covers it.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  icon: { width: 64, height: 64 },
  title: { marginTop: 47, paddingHorizontal: 20, textAlign: 'center' },
  pickup: { flexDirection: 'row', gap: 10, marginTop: 14, marginHorizontal: 20 },
  line: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 8,
    width: 2,
    backgroundColor: Colors.greyThree,
  },
  from: { width: 18, height: 18 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginTop: 20,
    marginHorizontal: 20,
    padding: 15,
    borderRadius: 6,
    backgroundColor: Colors.greyThree,
  },
  tile: { width: 94, height: 60, padding: 5, borderRadius: 4, backgroundColor: Colors.white },
  buttons: { flexDirection: 'row', marginVertical: 30, marginHorizontal: 20 },
});
