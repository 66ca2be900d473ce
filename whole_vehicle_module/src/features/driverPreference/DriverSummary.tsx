/*
 * Shows a driver or a fleet as one row, with texts that getDriverOrFleetInfo has already made
 * ready. The two differ in their picture: a fleet's is a name that HostImage looks up, a driver's
 * is an image source with a default. A fleet's vehicle name is left out.
 */
import { HostImage } from '@common/platform/HostImage';
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { NormalText } from '@common/ui/Text';
import { Images } from '@vehicle/ui/images';
import { StyleSheet, View } from 'react-native';
import type { PreferenceDriver } from '../createBooking/state/types';
import { getDriverOrFleetInfo, isFleet } from './driverInfo';

/**
 * Exported with the gap, so that Content can indent its remarks to where the texts begin.
 */
export const AVATAR = 52;
export const AVATAR_GAP = 12;

/**
 * Empty text gives no element at all, so the column spends no line or gap on it.
 */
const Detail = ({ text }: { text: string }) =>
  text ? (
    <NormalText size={14} color={Colors.dimGray} numberOfLines={1}>
      {text}
    </NormalText>
  ) : null;

/** Picture, name, vehicle and plate. It fills the row that it stands in. */
export const DriverSummary = ({ driver }: { driver: PreferenceDriver }) => {
  const { name, driverImage, vehicleName, plateNumber } = getDriverOrFleetInfo(driver);
  return (
    <View style={styles.row}>
      <View style={styles.avatar}>
        {isFleet(driver) ? (
          <HostImage name={driverImage.uri} style={styles.picture} />
        ) : (
          <Image source={driverImage} defaultSource={Images.noAvatarImage} style={styles.picture} />
        )}
      </View>
      <View style={styles.texts}>
        {name ? (
          <NormalText medium size={16} numberOfLines={1} testID="txt_driver_name">
            {name}
          </NormalText>
        ) : null}
        <Detail text={isFleet(driver) ? '' : vehicleName} />
        <Detail text={plateNumber} />
      </View>
    </View>
  );
};

/**
 * A radius of half the size, 26 of 52, with hidden overflow cuts the square picture to a circle.
 */
const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: AVATAR_GAP },
  avatar: { borderRadius: AVATAR / 2, overflow: 'hidden' },
  picture: { width: AVATAR, height: AVATAR },
  texts: { flex: 1, gap: 1 },
});
