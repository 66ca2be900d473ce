/*
 * Shows pictures in a modal on black, opened at a given index. The caller mounts it to open it and
 * unmounts it in onClose, which both the viewer and the system's request to close, such as
 * Android's back button, call.
 */
import { NativeModal } from '@common/platform/NativeModal';
import { Colors } from '@common/ui/colors';
import type { ViewedImage } from '@common/ui/ImageViewerComponent';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ImageViewerComponent } from './ImageViewerComponent';

type ImageModalProps = { imageUrls: ViewedImage[]; currentIndex?: number; onClose: () => void };

/** Pictures over the whole screen, for as long as it is drawn. */
export const ImageModal = ({ imageUrls, currentIndex = 0, onClose }: ImageModalProps) => {
  const { top, bottom } = useSafeAreaInsets();
  // A modal has a window of its own, so gestures need a root inside it; the insets keep the viewer
  // clear of notch and system bars.
  return (
    <NativeModal transparent animationType="fade" onRequestClose={onClose}>
      <GestureHandlerRootView style={[styles.window, { paddingTop: top, paddingBottom: bottom }]}>
        <ImageViewerComponent
          imageUrls={imageUrls}
          initialIndex={currentIndex}
          onCancel={onClose}
        />
      </GestureHandlerRootView>
    </NativeModal>
  );
};

const styles = StyleSheet.create({ window: { flex: 1, backgroundColor: Colors.black } });
