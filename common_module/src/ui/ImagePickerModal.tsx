/*
 * Draws the sheet with the two buttons for choosing where a picture comes from. It keeps no state:
 * `visible` decides whether anything is drawn, and each press goes straight to the owner's
 * handler. A press does not close the sheet by itself; `ImagePicker` does that at the start of its
 * pick.
 */
import { useContext } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { BottomSheet } from './BottomSheet';
import { Colors } from './colors';
import { responsiveHeight } from './sizes';
import { Text } from './Text';

export type ImagePickerTexts = { title?: string; takePhotoText?: string; libraryText?: string };

export type ImagePickerModalProps = {
  visible?: boolean;
  onClose?: () => void;
  onOpenCamera?: () => void;
  onOpenLibrary?: () => void;
  /** Used as it stands: a text that is left out is not replaced by the default. */
  dialogText?: ImagePickerTexts;
};

/**
 * Steps in as a whole, when no `dialogText` is given. With `{ title: 'Proof' }` neither button has
 * a label.
 */
const DEFAULT_TEXTS: ImagePickerTexts = {
  title: 'Select image',
  takePhotoText: 'Take Photo',
  libraryText: 'Library',
};

/** Offers the camera and the photo library. */
export const ImagePickerModal = ({
  visible = false,
  onClose,
  onOpenCamera,
  onOpenLibrary,
  dialogText = DEFAULT_TEXTS,
}: ImagePickerModalProps) => {
  // Reading the context directly gives 0 where there is no provider, while the `useSafeAreaInsets`
  // hook would throw. An inset of 34 makes the bottom padding 24 + 34 = 58, which keeps the
  // buttons clear of the system's bar.
  const bottom = useContext(SafeAreaInsetsContext)?.bottom ?? 0;
  // Has to stay below the hook, which must run on every render, visible or not.
  if (!visible) return null;
  return (
    <BottomSheet allowCollapse visible onClose={onClose}>
      <View style={[styles.sheet, { paddingBottom: 24 + bottom }]}>
        <Text bold size={20} style={styles.centred}>
          {dialogText.title}
        </Text>
        <View style={styles.row}>
          <TouchableOpacity
            accessibilityRole="button"
            onPress={onOpenCamera}
            style={[styles.button, styles.camera]}
            testID="take_photo"
          >
            <Text bold size={16} color={Colors.grass} style={styles.centred}>
              {dialogText.takePhotoText}
            </Text>
          </TouchableOpacity>
          <TouchableOpacity
            accessibilityRole="button"
            onPress={onOpenLibrary}
            style={[styles.button, styles.library]}
            testID="photo_library"
          >
            <Text bold size={16} color={Colors.white} style={styles.centred}>
              {dialogText.libraryText}
            </Text>
          </TouchableOpacity>
        </View>
      </View>
    </BottomSheet>
  );
};

/**
 * The buttons share the row equally through `flex: 1`. The row has a least height, not a fixed
 * one, so a long text that wraps can make both buttons taller.
 */
const styles = StyleSheet.create({
  sheet: {
    padding: 16,
    paddingTop: 20,
    gap: 20,
    backgroundColor: 'white',
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
  },
  centred: { textAlign: 'center' },
  row: { flexDirection: 'row', minHeight: responsiveHeight(48), gap: 12 },
  button: { flex: 1, justifyContent: 'center', padding: 8, borderRadius: 6 },
  camera: { backgroundColor: 'white', borderWidth: 1, borderColor: 'rgb(81,175,43)' },
  library: { backgroundColor: 'rgb(14,115,15)' },
});
