/*
 * Asks the customer to change a system setting, either the location or the clock, with one dialog
 * whose icon and texts depend on `type`. Confirming opens the matching settings page. Cancelling
 * the location question leads to the pickup prompt, while cancelling the time zone question has no
 * further effect.
 */
import { openSystemSettings } from '@common/platform/systemSettings';
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { setIsShowPickupOSA } from '@vehicle/features/createBooking/state/firstStepSlice';
import { translate } from '@vehicle/translate';
import { DialogV2, PopupArea } from '@vehicle/ui/dialogs/DialogV2';
import { CLOSING_MS } from '@vehicle/ui/dialogs/useCloseFirst';
import { Images } from '@vehicle/ui/images';
import { StyleSheet } from 'react-native';

/**
 * A missing `type` is handled as `GPS`, since the code asks only whether it is `TIME_ZONE`.
 */
type ConfirmationDialogProps = { type?: 'GPS' | 'TIME_ZONE'; onClose: () => void };

/** Booking needs the phone's position, or a clock that runs in the zone of its area. */
export const ConfirmationDialog = ({ type, onClose }: ConfirmationDialogProps) => {
  const dispatch = useAppDispatch();
  const isTimeZone = type === 'TIME_ZONE';

  // Without a position the first step asks for the pickup address.
  const onCancel = () => {
    // Waits for the closing time, so that the prompt does not open over a dialog on its way out.
    // The timer is not tied to this component and still fires after it is gone.
    if (!isTimeZone) setTimeout(() => dispatch(setIsShowPickupOSA(true)), CLOSING_MS);
  };
  // Opens the page and no more: whether the setting was changed is not checked here.
  const onConfirm = () => openSystemSettings(isTimeZone ? 'time' : 'location');

  return (
    <PopupArea>
      <DialogV2
        onClose={onClose}
        mainIcon={isTimeZone ? Images.karvellonIcon : Images.GPSPopupIcon}
        subTitle={translate(isTimeZone ? 'textEnableAutomaticTimeZone' : 'textTurnOnGPS')}
        horizontalBtn
        buttonGroupContainerStyle={styles.buttons}
        firstTitleBtn={translate('textBtnGPSCancel')}
        firstBtnContainerStyle={[styles.button, styles.cancel]}
        firstBtnTextStyle={styles.cancelText}
        onPressFirstBtn={onCancel}
        secondTitleBtn={translate(isTimeZone ? 'ok' : 'textLocationOn')}
        secondBtnContainerStyle={[styles.button, styles.confirm]}
        secondBtnTextStyle={styles.confirmText}
        onPressSecondBtn={onConfirm}
      />
    </PopupArea>
  );
};

/**
 * Two buttons of 49% with the space between them leave a gap of 2% of the row.
 */
const styles = StyleSheet.create({
  buttons: { justifyContent: 'space-between' },
  button: { width: '49%' },
  cancel: { backgroundColor: Colors.warmGrey },
  cancelText: { color: Colors.white },
  confirm: { backgroundColor: Colors.white },
  confirmText: { color: Colors.grassTwo },
});
