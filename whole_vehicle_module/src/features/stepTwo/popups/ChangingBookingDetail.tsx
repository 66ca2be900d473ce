import { useAppDispatch, useAppSelector } from '@common/state/store';
import type { RootState } from '@common/state/types';
import { setChangeWaiting } from '@vehicle/core/appSlice';
import { translate } from '@vehicle/translate';
import { DialogV1, type DialogV1Props } from '@vehicle/ui/dialogs/DialogV1';
import { styles } from '@vehicle/ui/dialogs/styles';
import { Images } from '@vehicle/ui/images';
import { StyleSheet, View } from 'react-native';

const getIsWaiting = ({ vehicle }: RootState) => vehicle.app.isChangeWaiting;

/** Takes the taps until the change is made: a quick Next would price the booking without it. */
export const ChangeShield = () =>
  useAppSelector(getIsWaiting) ? (
    <View collapsable={false} style={StyleSheet.absoluteFill} testID="change_shield" />
  ) : null;

type ChangingBookingDetailProps = DialogV1Props & { todo?: () => void };

/** The change that was asked for costs the booking its assigned driver. */
export const ChangingBookingDetail = ({ todo, onClose, ...props }: ChangingBookingDetailProps) => {
  const dispatch = useAppDispatch();
  // Either button closes first, and acts later.
  const close = () => {
    dispatch(setChangeWaiting(true));
    onClose?.();
  };
  const endWait = () => dispatch(setChangeWaiting(false));
  // Not before the sheet has gone for good: the change may draw the whole screen anew.
  const proceed = () =>
    setTimeout(() => {
      endWait();
      todo?.();
    }, 500);
  return (
    <DialogV1
      {...props}
      mainIcon={Images.changeBookingRequirment}
      title={translate('changingBookingDetails')}
      subTitle={translate('ifYouChangeTheseBookingDetails')}
      horizontalBtn
      firstTitleBtn={translate('goBack')}
      firstBtnContainerStyle={styles.grayBorderBtn}
      secondTitleBtn={translate('proceed')}
      secondBtnContainerStyle={styles.secondGrassBtn}
      secondBtnTextStyle={styles.textWhiteColor}
      onPressFirstBtn={endWait}
      onPressSecondBtn={proceed}
      onClose={close}
    />
  );
};
