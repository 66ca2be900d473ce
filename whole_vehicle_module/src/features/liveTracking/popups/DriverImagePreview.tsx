/*
 * Fills the screen with a square photo, as wide as the screen and centred from top to bottom, and
 * lays a close button over the top right corner. It keeps no state: the opener passes the
 * picture's address and takes the view away in `onClose`.
 */
import { HostImage } from '@common/platform/HostImage';
import { isIOS } from '@common/platform/os';
import { Image } from '@common/ui/Image';
import { SCREEN_HEIGHT, SCREEN_WIDTH } from '@common/ui/sizes';
import { spoken } from '@common/ui/spoken';
import { Images } from '@vehicle/ui/images';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** The driver's photo over the whole screen. */
export const DriverImagePreview = ({ url, onClose }: { url?: string; onClose: () => void }) => {
  // An absolutely placed button ignores the safe area, so the inset is added by hand: with a top
  // inset of 47 the button sits at 57.
  const { top } = useSafeAreaInsets();
  return (
    <View style={styles.screen} accessibilityViewIsModal testID="popup_view">
      <Image
        source={{ uri: url }}
        defaultSource={Images.defaultImage}
        accessibilityLabel={spoken('photo')}
        style={styles.photo}
      />
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={spoken('close')}
        hitSlop={10}
        onPress={onClose}
        style={[styles.close, { top: top + 10 }]}
        testID="popup_close_btn"
      >
        <HostImage
          name={isIOS ? 'ic_green_delete.png' : 'preview_btn_close'}
          style={styles.closeIcon}
        />
      </TouchableOpacity>
    </View>
  );
};

/**
 * The view asks for the full screen height, but grows or shrinks to what its parent has.
 */
const styles = StyleSheet.create({
  screen: {
    flexBasis: SCREEN_HEIGHT,
    flexGrow: 1,
    flexShrink: 1,
    justifyContent: 'center',
  },
  photo: { width: SCREEN_WIDTH, height: SCREEN_WIDTH },
  close: { position: 'absolute', right: 10 },
  closeIcon: { width: 30, height: 30 },
});
