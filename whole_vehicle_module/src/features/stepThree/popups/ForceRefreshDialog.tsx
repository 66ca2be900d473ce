import { Colors } from '@common/ui/colors';
import { translate } from '@vehicle/translate';
import { DialogV2, PopupArea } from '@vehicle/ui/dialogs/DialogV2';
import { Images } from '@vehicle/ui/images';
import { StyleSheet } from 'react-native';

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
