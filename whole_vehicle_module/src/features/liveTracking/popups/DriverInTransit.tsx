/*
 * Draws a sheet with an icon, a title, an explanation and one button. It keeps no state and reads
 * none from the store, and the button only calls the `onClose` that the opener passes.
 */
import { Icons } from '@common/icons/Icons';
import { Colors } from '@common/ui/colors';
import { Text } from '@common/ui/Text';
import { translate } from '@vehicle/translate';
import { Button } from '@vehicle/ui/Button';
import { PopupSheet } from '@vehicle/ui/dialogs/PopupSheet';
import { StyleSheet } from 'react-native';

/** Why the driver reaches other stops first. */
export const DriverInTransit = ({ onClose }: { onClose: () => void }) => (
  <PopupSheet icon={<Icons.DriverTransitIcon />} iconSize={66}>
    <Text size={22} medium accessibilityRole="header" style={styles.title}>
      {translate('driverInTransit')}
    </Text>
    <Text size={16} style={styles.text}>
      {translate('driverInTransitDescription')}
    </Text>
    <Button
      title={translate('back')}
      onPress={onClose}
      containerStyle={styles.button}
      testID="popup_back_btn"
    />
  </PopupSheet>
);

/**
 * The 20 at the sides is padding on the texts, so that they wrap within it, but margin on the
 * button, so that its border stops short of the sheet's edges.
 */
const styles = StyleSheet.create({
  title: { marginTop: 48, paddingHorizontal: 20, textAlign: 'center' },
  text: { marginTop: 15, paddingHorizontal: 20, textAlign: 'center' },
  button: {
    marginVertical: 30,
    marginHorizontal: 20,
    paddingVertical: 14,
    borderWidth: 1,
    borderColor: Colors.gray1,
  },
});
