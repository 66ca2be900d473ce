/*
 * Confirms a changed booking in a sheet that repeats its number, brand, picture and time from the
 * layer's data. The action goes through openVan to that booking's live map and then closes the
 * sheet, while going back just closes it.
 */
import { Icons } from '@common/icons/Icons';
import { VEHICLE_SCREENS } from '@common/navigation/routes';
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { Text } from '@common/ui/Text';
import type { LAYER_NAME, LayerProps } from '@general/core/layers';
import { myBookingsTranslate } from '@general/translate';
import { StyleSheet, View } from 'react-native';
import { openVan, vanBooking } from '../openVan';
import { BadgeSheet } from '../ui/BadgeSheet';

export const ChangeConfirmed = ({ data, onClose }: LayerProps<LAYER_NAME.CHANGE_CONFIRMED>) => {
  // A layer without data still renders: the number line is then a bare "#", and the action has no
  // booking to open.
  const { bookingId, avatar, cardBrandName, time } = data ?? {};
  const track = () => {
    // Without an id there is no map to show, so the tap does no more than close the sheet. onClose
    // stands outside the condition for that reason.
    if (bookingId) {
      openVan({ stack: VEHICLE_SCREENS.LIVE_MAP_SCREEN, booking: vanBooking(bookingId) });
    }
    onClose();
  };
  return (
    <BadgeSheet
      icon={<Icons.EdittingBookingIcon />}
      title={myBookingsTranslate('changeConfirmed')}
      message={myBookingsTranslate('changesToYourBookingIsSuccessfullyUpdated')}
      actionTitle={myBookingsTranslate('trackBooking')}
      onAction={track}
      onBack={onClose}
      testID="change_confirmed"
    >
      <View style={styles.booking}>
        <View style={styles.frame}>
          <Image source={{ uri: avatar }} resizeMode="contain" style={styles.picture} />
        </View>
        <View style={styles.lines}>
          <Text medium size={15}>{`#${bookingId ?? ''}`}</Text>
          <Text medium size={15}>
            {cardBrandName}
          </Text>
          <Text size={15}>{time}</Text>
        </View>
      </View>
    </BadgeSheet>
  );
};

const styles = StyleSheet.create({
  booking: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginTop: 4,
    padding: 16,
    backgroundColor: Colors.whiteSix,
  },
  frame: {
    paddingVertical: 12,
    paddingHorizontal: 4,
    borderRadius: 4,
    backgroundColor: Colors.white,
  },
  picture: { width: 100, height: 40 },
  lines: { flex: 1, gap: 2 },
});
