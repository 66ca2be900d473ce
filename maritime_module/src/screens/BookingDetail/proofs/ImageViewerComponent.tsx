/*
 * Shows pictures over the whole screen, with a header that holds a counter, a download button and
 * a close button. The modal turns plain addresses into the records that the shared viewer takes,
 * and the viewer tells the header which picture is current. Closing goes through one callback,
 * whether it comes from the header's button or from the system's request to close the modal. The
 * modal holds no open or closed state, so the parent must stop drawing it in that callback.
 */
import { Icons } from '@common/icons/Icons';
import { NativeModal } from '@common/platform/NativeModal';
import { Colors } from '@common/ui/colors';
import {
  type ViewedImage,
  ImageViewerComponent as Viewer,
  WIDE_PICTURE,
} from '@common/ui/ImageViewerComponent';
import { shadowStyle } from '@common/ui/sizes';
import { spoken } from '@common/ui/spoken';
import { NormalText } from '@common/ui/Text';
import type { ComponentProps } from 'react';
import { Pressable, StyleSheet, TouchableOpacity, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { downloadImage } from './downloads';

type HeaderProps = { imageUrls: ViewedImage[]; current: number; onCancel?: () => void };

/**
 * `current` counts from zero, so 0 of three pictures reads "1/3".
 */
const ImageViewHeader = ({ imageUrls, current, onCancel }: HeaderProps) => {
  // The header is absolutely placed and gets no inset from its parent, so it adds the inset
  // itself: 47 puts it at 57.
  const { top } = useSafeAreaInsets();
  // An index outside the list, or a picture with an empty address, makes the download button do
  // nothing.
  const url = imageUrls[current]?.url;
  return (
    <View style={[styles.header, { top: top + 10 }]}>
      <NormalText size={16} color={Colors.white} accessibilityLiveRegion="polite">
        {`${current + 1}/${imageUrls.length}`}
      </NormalText>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={spoken('download')}
        onPress={() => url && downloadImage(url)}
        style={[styles.button, styles.download]}
        testID="btn_download_image"
      >
        <Icons.Download />
      </TouchableOpacity>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={spoken('close')}
        onPress={() => onCancel?.()}
        style={styles.button}
        testID="btn_close_image"
      >
        <Icons.XIcon mainColor={Colors.grassThree} />
      </TouchableOpacity>
    </View>
  );
};

/**
 * `top` can't be passed, as the header works out its own offset. Other viewer props are spread
 * last, so a caller that passes `renderHeader`, `pictureStyle` or `initialIndex` replaces the
 * value set here.
 */
type ViewerProps = Omit<ComponentProps<typeof Viewer>, 'top'> & { index?: number };

/** The kit's viewer with a counter and a download in place of its dots. */
export const ImageViewerComponent = ({ index = 0, ...viewer }: ViewerProps) => (
  <Viewer
    initialIndex={index}
    pictureStyle={WIDE_PICTURE}
    pictureFit="shrink"
    renderHeader={(current) => (
      <ImageViewHeader imageUrls={viewer.imageUrls} current={current} onCancel={viewer.onCancel} />
    )}
    {...viewer}
  />
);

/**
 * Without an `index` the viewer opens at the first picture.
 */
type ImageModalProps = { images: string[]; index?: number; onClose: () => void };

/** Pictures over the whole screen, for as long as it is drawn. */
export const ImageModal = ({ images, index, onClose }: ImageModalProps) => (
  // Keeps taps from a card around it: one would fold the card, and the viewer would go with it.
  <Pressable accessible={false} focusable={false} style={styles.outOfFlow}>
    <NativeModal transparent animationType="fade" onRequestClose={onClose}>
      <GestureHandlerRootView style={styles.window}>
        <ImageViewerComponent
          imageUrls={images.map((url) => ({ url }))}
          index={index}
          onCancel={onClose}
        />
      </GestureHandlerRootView>
    </NativeModal>
  </Pressable>
);

/**
 * `box-none` lets touches between the header's buttons reach the picture below while the buttons
 * still answer. Both buttons share one style at the right edge, and `download` must follow it in
 * the style array for its 50 to win over the 0.
 */
const styles = StyleSheet.create({
  outOfFlow: { position: 'absolute' },
  window: { flex: 1, backgroundColor: Colors.black },
  header: {
    position: 'absolute',
    left: 0,
    right: 0,
    zIndex: 2,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  button: { position: 'absolute', top: 0, right: 0, padding: 12, ...shadowStyle.ELEVATION_2 },
  download: { right: 50 },
});
