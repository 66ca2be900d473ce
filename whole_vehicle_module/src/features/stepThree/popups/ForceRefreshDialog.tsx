/*
 * Shows a dialog with one button that loads the prices again. The reload is put off by CLOSING_MS,
 * so that it starts after the time the dialog takes to close.
 */
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { reCallPricing } from '@vehicle/features/createBooking/confirm/stepThreeLoads';
import { translate } from '@vehicle/translate';
import { DialogV2, PopupArea } from '@vehicle/ui/dialogs/DialogV2';
import { CLOSING_MS } from '@vehicle/ui/dialogs/useCloseFirst';
import { Images } from '@vehicle/ui/images';
import { StyleSheet } from 'react-native';

/**
 * An empty message counts as none: both give the translated standard text.
 */
type ForceRefreshDialogProps = { message?: string; onClose: () => void };

/** The price on the screen is out of date. */
export const ForceRefreshDialog = ({ message, onClose }: ForceRefreshDialogProps) => {
  // The timer is not tied to the component, so the reload is still dispatched once the dialog is
  // gone.
  const dispatch = useAppDispatch();
  return (
    <PopupArea>
      <DialogV2
        onClose={onClose}
        mainIcon={Images.icRefresh}
        subTitle={message || translate('aPriceUpdateHasOccurred')}
        firstTitleBtn={translate('ok')}
        onPressFirstBtn={() => setTimeout(() => dispatch(reCallPricing), CLOSING_MS)}
        firstBtnContainerStyle={styles.button}
        firstBtnTextStyle={styles.text}
      />
    </PopupArea>
  );
};

const styles = StyleSheet.create({
  button: { backgroundColor: Colors.white },
  text: { color: Colors.grassTwo },
});
