/*
 * Tells the customer of an edit that waits for its payment, and leads on to that payment.
 */
import { Icons } from '@common/icons/Icons';
import { useAppDispatch } from '@common/state/store';
import { translate } from '@vehicle/translate';
import { useBookingCard } from '@vehicle/ui/dialogs/bookingCard';
import { DialogV1 } from '@vehicle/ui/dialogs/DialogV1';
import { backAndOn } from '@vehicle/ui/dialogs/styles';
import { openPayment } from '../openPayment';

/**
 * Pay goes through `openPayment`, which chooses the card or transfer screen. The purpose travels
 * along, so that screen loads the edit's payment without first working out what is due.
 */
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
      {...backAndOn}
      firstTitleBtn={translate('back')}
      secondTitleBtn={translate('pay')}
      onPressSecondBtn={() => dispatch(openPayment('edit'))}
    />
  );
};
