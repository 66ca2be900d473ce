/*
 * Shows a refresh icon, a message and one button in a DialogV2. The opener's message wins; a
 * missing or empty one gives way to the module's own text. The opener's onClose is handed to the
 * dialog, and the button gets no handler of its own.
 */
import { Colors } from '@common/ui/colors';
import { translate } from '@vehicle/translate';
import { Images } from '@vehicle/ui/images';
import { StyleSheet } from 'react-native';
import { DialogV2, PopupArea } from './DialogV2';

type ForceRefreshDialogProps = { message?: string; onClose: () => void };

/** The price on the screen is out of date. */
export const ForceRefreshDialog = ({ message, onClose }: ForceRefreshDialogProps) => (
  <PopupArea>
    <DialogV2
      onClose={onClose}
      mainIcon={Images.icRefresh}
      subTitle={message || translate('aPriceUpdateHasOccurred')}
      firstTitleBtn={translate('ok')}
      firstBtnContainerStyle={styles.button}
      firstBtnTextStyle={styles.text}
    />
  </PopupArea>
);

const styles = StyleSheet.create({
  button: { backgroundColor: Colors.white },
  text: { color: Colors.grassTwo },
});
