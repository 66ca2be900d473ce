/*
 * Shows the timeline in a white modal under a title bar of its own, with a cross on the left and
 * support on the right. It keeps no state: the caller decides whether it is visible, and each way
 * out, the payment link included, goes through onClose.
 */
import { Icons } from '@common/icons/Icons';
import { Colors } from '@common/ui/colors';
import { Modal } from '@common/ui/Modal';
import { spoken } from '@common/ui/spoken';
import { SupportHeader } from '@maritime/ui/booking/SupportHeader';
import { openCSSupportPopup } from '@maritime/ui/support';
import { StyleSheet, View } from 'react-native';
import { LiveTrackingRoute } from './LiveTrackingRoute';

type Props = { isVisible: boolean; onClose: () => void; top: number; titleScreen: string };

export const LiveTrackingRouteModal = ({ isVisible, onClose, top, titleScreen }: Props) => {
  // The contact sheet is drawn in the app's own window, which this one would hide.
  const openSupport = () => {
    // Closing comes first, so the popup is not opened behind a timeline that stays.
    onClose();
    openCSSupportPopup();
  };

  return (
    <Modal
      isVisible={isVisible}
      animationIn="fadeIn"
      animationOut="fadeOut"
      backdropColor={Colors.white}
      backdropOpacity={1}
      onBackButtonPress={onClose}
      style={[styles.modal, { marginTop: top }]}
      testID="stage_timeline"
    >
      <SupportHeader
        title={titleScreen}
        leftIcon={
          <View accessibilityLabel={spoken('close')} testID="btn_close_timeline">
            <Icons.XIcon mainColor={Colors.text} />
          </View>
        }
        onBackPress={onClose}
        onRightIconPress={openSupport}
      />
      <LiveTrackingRoute toggleStatusRoute={onClose} />
    </Modal>
  );
};

/**
 * No margin lets the timeline reach the edges; the more specific marginTop set above still holds
 * at the top.
 */
const styles = StyleSheet.create({ modal: { margin: 0, backgroundColor: Colors.white } });
