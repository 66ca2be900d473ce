import { openSystemSettings } from '@common/platform/systemSettings';
import { useAppDispatch } from '@common/state/store';
import type { AppThunk } from '@common/state/types';
import { Colors } from '@common/ui/colors';
import { setIsShowPickupOSA } from '@vehicle/features/createBooking/state/firstStepSlice';
import { isLocated } from '@vehicle/features/createBooking/stops/stops';
import { translate } from '@vehicle/translate';
import { DialogV2, PopupArea } from '@vehicle/ui/dialogs/DialogV2';
import { CLOSING_MS } from '@vehicle/ui/dialogs/useCloseFirst';
import { Images } from '@vehicle/ui/images';
import { StyleSheet } from 'react-native';

type ConfirmationDialogProps = { type?: 'GPS' | 'TIME_ZONE'; onClose: () => void };

const askForPickup: AppThunk = (dispatch, getState) => {
  if (!isLocated(getState().vehicle.firstStep.pickupLocation)) dispatch(setIsShowPickupOSA(true));
};

/** Booking needs the phone's position, or a clock that runs in the zone of its area. */
export const ConfirmationDialog = ({ type, onClose }: ConfirmationDialogProps) => {
  const dispatch = useAppDispatch();
  const isTimeZone = type === 'TIME_ZONE';

  // Without a position the first step asks for the pickup address, if it has none by then.
  const decline = () => {
    if (!isTimeZone) setTimeout(() => dispatch(askForPickup), CLOSING_MS);
  };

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
        onPressFirstBtn={decline}
        secondTitleBtn={translate(isTimeZone ? 'ok' : 'textLocationOn')}
        secondBtnContainerStyle={[styles.button, styles.confirm]}
        secondBtnTextStyle={styles.confirmText}
        onPressSecondBtn={() => openSystemSettings(isTimeZone ? 'time' : 'location')}
      />
    </PopupArea>
  );
};

const styles = StyleSheet.create({
  buttons: { justifyContent: 'space-between' },
  button: { width: '49%' },
  cancel: { backgroundColor: Colors.warmGrey },
  cancelText: { color: Colors.white },
  confirm: { backgroundColor: Colors.white },
  confirmText: { color: Colors.grassTwo },
});
