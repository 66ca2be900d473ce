/*
 * Offers the way to the recent drivers in two forms: a bare button, used when the list is empty,
 * and a bar with a line of text around that same button, placed under the list. The button asks a
 * guest to log in and takes anyone else to another module. The bar follows the keyboard on Android
 * and disappears while it is open.
 */
import { openRoutes, pushRoute } from '@common/navigation/navigation';
import { CREATE_STACK, DRIVER_PREFERENCE_STACK, Modules } from '@common/navigation/routes';
import { isIOS } from '@common/platform/os';
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import { useUser } from '@vehicle/booking/hooks/store';
import { VehicleNativeFunction } from '@vehicle/core/VehicleNativeFunction';
import { translate } from '@vehicle/translate';
import { Button } from '@vehicle/ui/Button';
import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

/** Leads to the drivers of earlier bookings, who can be made favourites there. */
export const RecentDriverButton = () => {
  const { id } = useUser();
  const open = () => {
    // The callback is empty, so logging in does not lead on to the recent drivers by itself.
    if (!id) return VehicleNativeFunction.openLoginPopup(() => {});
    // The last open route is the one on top. If the module is already there, a second tap must not
    // push it again.
    if (openRoutes().at(-1) === Modules.GENERAL_MODULE) return;
    // My bookings may lie under the form, and going back to it would lose the booking.
    pushRoute(Modules.GENERAL_MODULE, {
      stack: DRIVER_PREFERENCE_STACK.DRIVER_RECENT,
      wentFrom: CREATE_STACK.FAVORITE_OR_ASSIGNED_DRIVER,
    });
  };
  return (
    <Button
      title={translate('recentDrivers')}
      onPress={open}
      containerStyle={styles.button}
      testID="btn_recent_drivers"
    />
  );
};

/** Under the list. Android's keyboard would push it up, over the drivers. */
export const RecientDriver = () => {
  // The keyboard may already be open when the bar mounts, and no show event would come for that,
  // so the first value is asked for directly.
  const [isTyping, setTyping] = useState(() => !isIOS && Keyboard.isVisible());
  useEffect(() => {
    // Without listeners the state stays false on iOS, so the bar is not hidden there.
    if (isIOS) return;
    const shown = Keyboard.addListener('keyboardDidShow', () => setTyping(true));
    const hidden = Keyboard.addListener('keyboardDidHide', () => setTyping(false));
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, []);
  if (isTyping) return null;
  return (
    <View style={styles.block}>
      <NormalText size={14} color={Colors.dimGray} style={styles.line}>
        {translate('addMoreFavoriteDrivers')}
      </NormalText>
      <RecentDriverButton />
    </View>
  );
};

const styles = StyleSheet.create({
  button: { alignSelf: 'stretch', borderWidth: 1, borderColor: Colors.gray1 },
  block: {
    gap: 8,
    padding: 15,
    paddingTop: 10,
    borderTopWidth: 1,
    borderTopColor: Colors.grayBorder,
  },
  line: { textAlign: 'center' },
});
