/*
 * Lays a notice over the top of the map for saver bookings, which the customer can fold into a
 * round button and open again. The store decides whether anything is shown, while the fold is
 * local state, so a freshly mounted label starts unfolded.
 */
import { Icons } from '@common/icons/Icons';
import { useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { shadowStyle } from '@common/ui/sizes';
import { spoken } from '@common/ui/spoken';
import { Text } from '@common/ui/Text';
import { translate } from '@vehicle/translate';
import { Images } from '@vehicle/ui/images';
import { useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { selectIsSaverBooking } from '../selectors';

/** Why the driver may take a detour. Folds into a button. */
export const SimultaneouslySaverBookingLabel = () => {
  const isShown = useAppSelector(selectIsSaverBooking);
  const [isFolded, setFolded] = useState(false);
  // Must come after the hooks, which have to run in the same order on each render. The component
  // stays mounted while it draws nothing, so a folded notice is still folded when the flag
  // returns.
  if (!isShown) return null;

  if (isFolded) {
    return (
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={spoken('moreInformation')}
        onPress={() => setFolded(false)}
        style={styles.info}
        testID="saver_info"
      >
        <Image source={Images.infoSolidGreenIcon} style={styles.infoIcon} />
      </TouchableOpacity>
    );
  }
  // Only the cross folds the notice; its `hitSlop` of 8 widens the small target on each side.
  return (
    <View style={styles.row} testID="saver_notice">
      <Text size={14} style={styles.text}>
        {translate('simultaneouslySaverBookingText')}
      </Text>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={spoken('close')}
        hitSlop={8}
        onPress={() => setFolded(true)}
        testID="saver_close"
      >
        <Icons.X />
      </TouchableOpacity>
    </View>
  );
};

/**
 * Both forms are positioned absolutely, so folding does not shift what lies beneath. The radius of
 * 19 is half of 38, which makes the button a circle.
 */
const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 3,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingVertical: 12,
    paddingLeft: 16,
    paddingRight: 20,
    backgroundColor: Colors.white,
    ...shadowStyle.ELEVATION_2,
  },
  text: { flex: 1 },
  info: {
    position: 'absolute',
    top: 16,
    right: 16,
    zIndex: 3,
    width: 38,
    height: 38,
    borderRadius: 19,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.white,
    ...shadowStyle.ELEVATION_4,
  },
  infoIcon: { width: 20, height: 20 },
});
