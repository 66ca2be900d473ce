/*
 * Shows a blocking dialog when the store says that the connection failed, with one button for the
 * phone's settings and one that repeats what failed. Both the visibility and the function to
 * repeat come from the store.
 */
import { openAppSettings } from '@common/platform/openAddress';
import { closeNetWorkingPopup } from '@common/state/actions';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { Button } from '@common/ui/Button';
import { Colors } from '@common/ui/colors';
import { Text } from '@common/ui/Text';
import { quelvantropeOrKarvellon } from '@vehicle/core/errors';
import { translate } from '@vehicle/translate';
import { Modal, StyleSheet, View } from 'react-native';

/** The network is lost: the customer checks the settings, or tries again. */
export const CreationNetworkErrorModal = () => {
  const { isVisible, fn } = useAppSelector((state) => state.vehicle.app.networkErrorModalProps);
  const dispatch = useAppDispatch();

  // The popup closes before the call: if fn fails at once and opens it again, a close that came
  // afterwards would hide the new popup.
  const retry = () => {
    dispatch(closeNetWorkingPopup());
    fn();
  };

  // The settings button does not dispatch the close, so the customer can still press retry on
  // coming back.
  return (
    <Modal transparent visible={isVisible}>
      <View style={styles.backdrop}>
        <View style={styles.dialog}>
          <Text style={styles.text}>
            {translate('lostNetworkConnection', { value: quelvantropeOrKarvellon() })}
          </Text>
          <Button btnType="secondary" title={translate('settings')} onPress={openAppSettings} />
          <Button btnType="primary" title={translate('retry')} onPress={retry} />
        </View>
      </View>
    </Modal>
  );
};

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    justifyContent: 'center',
    padding: 24,
    backgroundColor: 'rgba(0, 0, 0, 0.8)',
  },
  dialog: { gap: 12, padding: 24, borderRadius: 8, backgroundColor: Colors.white },
  text: { fontSize: 16, textAlign: 'center' },
});
