/*
 * Stands in for the driver list when there is nothing to show, and tells two cases apart. After a
 * search it is one line saying that no driver was found; otherwise it is a picture, two texts and
 * the button that leads to recent drivers.
 */
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { SCREEN_HEIGHT } from '@common/ui/sizes';
import { NormalText } from '@common/ui/Text';
import { ASSIGN_DRIVER_TYPE } from '@vehicle/core/enums';
import { useVehicleSelector } from '@vehicle/features/createBooking/state/selectors';
import { translate } from '@vehicle/translate';
import { Images } from '@vehicle/ui/images';
import { StyleSheet, View } from 'react-native';
import type { DriverListType } from '../routes';
import { RecentDriverButton } from './RecentDrivers';

export const EmptyList = ({ type }: { type?: DriverListType }) => {
  const hasSearched = useVehicleSelector(
    ({ createBooking }) => createBooking.isSearchingAssignDriver,
  );
  if (hasSearched) {
    return (
      <NormalText size={16} color={Colors.dimGray} style={styles.notFound}>
        {translate('noDriverFound')}
      </NormalText>
    );
  }
  // Only the picture depends on this. An undefined type gets the same picture as the favourites
  // list, and the texts are shared.
  const isAssigning = type === ASSIGN_DRIVER_TYPE.ASSIGN;
  return (
    <View style={styles.block}>
      <Image
        source={isAssigning ? Images.noFavoriteDriverAssign : Images.noFavoriteDriver}
        resizeMode="contain"
        style={styles.picture}
      />
      <NormalText medium size={18} accessibilityRole="header" style={styles.centred}>
        {translate('noFavoriteDrivers')}
      </NormalText>
      <NormalText size={14} color={Colors.dimGray} style={styles.centred}>
        {translate('directlyAssignToYour')}
      </NormalText>
      <RecentDriverButton />
    </View>
  );
};

/**
 * The minimum height centres the block in the space left by the rest of the screen: on a screen
 * 800 high it is at least 550.
 */
const styles = StyleSheet.create({
  notFound: { margin: 30, textAlign: 'center' },
  block: {
    minHeight: SCREEN_HEIGHT - 250,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 15,
    padding: 20,
  },
  picture: { width: 160, height: 120 },
  centred: { textAlign: 'center' },
});
