/*
 * Shows the page at `uri` inside an opaque white modal that fills the screen, under a header that
 * holds one back button. The component keeps no state: the header button and the modal's own back
 * press both call `onBack`, and the modal stays up until the caller passes `visible` as false.
 */
import { Icons } from '@common/icons/Icons';
import { WebView } from '@common/platform/WebView';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Colors } from './colors';
import { Modal } from './Modal';
import { spoken } from './spoken';

type WebViewModalProps = { visible?: boolean; onBack?: () => void; uri: string };

/** A web page over the whole screen. */
export const WebViewModal = ({ visible = false, onBack, uri }: WebViewModalProps) => {
  // The top inset becomes padding inside the modal, so the header starts below the status bar or
  // notch.
  const { top } = useSafeAreaInsets();
  return (
    <Modal
      isVisible={visible}
      onBackButtonPress={onBack}
      backdropColor="white"
      backdropOpacity={1}
      style={[styles.page, { paddingTop: top }]}
    >
      <View style={styles.header}>
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={spoken('back')}
          onPress={onBack}
          style={styles.back}
          testID="backBtn"
        >
          <Icons.BackIcon />
        </TouchableOpacity>
      </View>
      <WebView source={{ uri }} />
    </Modal>
  );
};

const styles = StyleSheet.create({
  page: { margin: 0, justifyContent: 'flex-start', backgroundColor: 'white' },
  header: {
    flexDirection: 'row',
    backgroundColor: 'white',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.lightGray,
  },
  back: { padding: 12, minWidth: 48, minHeight: 48, justifyContent: 'center' },
});
