/*
 * Shows a list of photos in a modal that is opened through a ref handle instead of props. Calling
 * openImage stores the photos, the start index and a raised counter, then makes the modal visible;
 * the close button and the system's close request both lead to hide. The bands above and below the
 * gallery fill the safe area insets, or collapse to 0 without a provider.
 */
import { NativeModal } from '@common/platform/NativeModal';
import { type Ref, useContext, useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Colors } from './colors';
import { ImageViewerComponent, type ViewedImage } from './ImageViewerComponent';

export type PhotoListHandle = { openImage: (urls: ViewedImage[], index?: number) => void };

/** The full-screen photo gallery: a screen mounts one and opens it by its handle. */
export const PhotoList = ({ ref }: { ref?: Ref<PhotoListHandle> }) => {
  const [visible, setVisible] = useState(false);
  const [{ urls, index, opening }, setShown] = useState({
    urls: [] as ViewedImage[],
    index: 0,
    opening: 0,
  });
  // Stays 0 until the content is laid out, so top is -24 at first; a measured height of 600 gives
  // 576.
  const [height, setHeight] = useState(0);
  const insets = useContext(SafeAreaInsetsContext);
  const hide = () => setVisible(false);

  useImperativeHandle(ref, () => ({
    openImage: (newUrls, newIndex = 0) => {
      // The counter becomes the gallery's key, so every opening mounts a new one that reads its
      // index afresh. Opening at 2 and then at 0 would otherwise stay at 2. Counting from the
      // previous state keeps the keys different even for two calls in a row.
      setShown((before) => ({ urls: newUrls, index: newIndex, opening: before.opening + 1 }));
      setVisible(true);
    },
  }));

  return (
    <NativeModal visible={visible} transparent animationType="fade" onRequestClose={hide}>
      <View style={[styles.band, { height: insets?.top ?? 0 }]} />
      <View
        style={styles.content}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      >
        <ImageViewerComponent
          // The gallery reads its start position once.
          key={opening}
          imageUrls={urls}
          initialIndex={index}
          top={height - 24}
          onCancel={hide}
        />
      </View>
      <View style={[styles.band, { height: insets?.bottom ?? 0 }]} />
    </NativeModal>
  );
};

const styles = StyleSheet.create({
  band: { backgroundColor: Colors.white },
  content: { flex: 1 },
});
