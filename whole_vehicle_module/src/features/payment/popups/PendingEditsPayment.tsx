import { Icons } from '@common/icons/Icons';
import { openInnerScreen } from '@common/navigation/navigation';
import { useAppDispatch } from '@common/state/store';
import type { AppThunk } from '@common/state/types';
import { ROOT_STACK } from '@vehicle/booking/routes';
import { setIsEditFlow } from '@vehicle/booking/state/actions';
import { translate } from '@vehicle/translate';
import { useBookingCard } from '@vehicle/ui/dialogs/bookingCard';
import { DialogV1 } from '@vehicle/ui/dialogs/DialogV1';
import { styles } from '@vehicle/ui/dialogs/styles';

const payForEdit: AppThunk = (dispatch, getState) => {
  dispatch(setIsEditFlow(true));
  if (getState().vehicle.booking.payment?.host) {
    const previousScreen = ROOT_STACK.BOOKING_DETAIL_SCREEN;
    openInnerScreen(ROOT_STACK.PAYMENT_2C2P_SCREEN, { previousScreen });
  } else {
    openInnerScreen(ROOT_STACK.PAYMENT_DETAIL_SCREEN);
  }
};

export const PendingEditsPayment = ({ onClose }: { onClose: () => void }) => {
  const dispatch = useAppDispatch();
  const vehicle = useBookingCard();
  return (
    <DialogV1
      onClose={onClose}
      mainIcon={<Icons.EdittingBookingIcon width={65} height={65} />}
      title={translate('pendingEditsPayment')}
      subTitle={translate('pleaseCompleteYourPaymentWithinTheExpiryTime')}
      vehicle={vehicle}
      horizontalBtn
      firstTitleBtn={translate('back')}
      firstBtnContainerStyle={styles.grayBorderBtn}
      secondTitleBtn={translate('pay')}
      secondBtnContainerStyle={styles.secondGrassBtn}
      secondBtnTextStyle={styles.textWhiteColor}
      onPressSecondBtn={() => dispatch(payForEdit)}
    />
  );
};
