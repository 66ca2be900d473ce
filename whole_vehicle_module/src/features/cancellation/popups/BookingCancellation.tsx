/*
 * Offers help, a tip or the cancellation itself while the search for a driver is still on. The
 * hooks read the booking and the payment state; the tip button appears only where tipping is
 * allowed, and leads to an open payment before a new tip. Cancelling isn't done here: the button
 * replaces this popup with cancelQuestion.
 */
import { Icons } from '@common/icons/Icons';
import { useAppDispatch } from '@common/state/store';
import { useBookingField } from '@vehicle/booking/hooks/fields';
import {
  useGetIsAllowTipping,
  useHaveUnpaidTipping,
  useIsHasTippedAtLeastOnce,
  useIsPayBy2c2p,
} from '@vehicle/booking/hooks/payment';
import { useVehicleSelector } from '@vehicle/booking/hooks/store';
import { openLayer } from '@vehicle/core/appSlice';
import { openPayment } from '@vehicle/features/payment/openPayment';
import { showVendorTippingPopup } from '@vehicle/features/vendorTipping/openTipSheet';
import { translate } from '@vehicle/translate';
import { DialogV3 } from '@vehicle/ui/dialogs/DialogV3';
import { styles as buttons } from '@vehicle/ui/dialogs/styles';
import { cancelQuestion } from '../cancel';
import { type Closable, stayOpen, useHelpButton } from './parts';

/** No driver has been found yet: help or a tip might find one. */
export const BookingCancellation = ({ onClose }: Closable) => {
  const dispatch = useAppDispatch();
  const help = useHelpButton();
  const refund = Number(useBookingField('payment_refund_fee'));
  const hasOffer = useVehicleSelector(
    ({ vendorTipping }) => !!vendorTipping.vendor_tipping_setting,
  );
  const isAllowTipping = useGetIsAllowTipping();
  const hasTipped = useIsHasTippedAtLeastOnce();
  const hasUnpaidTip = useHaveUnpaidTipping();
  const isPaidByCard = useIsPayBy2c2p();

  // The refund is named only if it is above 0 and there is a tipping offer. A missing refund
  // becomes NaN, which is not above 0 either.
  const cancel = () =>
    dispatch(openLayer(cancelQuestion(refund > 0 && hasOffer ? refund : undefined)));

  // Closes this popup before the payment opens; by card the payment is held back by 300, otherwise
  // by 0.
  const handleUnpaidTipping = () => {
    onClose();
    dispatch(openPayment('tip', isPaidByCard ? 300 : 0));
  };

  // Only the X leaves: the dialog's own onClose is stayOpen.
  return (
    <DialogV3
      onClose={stayOpen}
      onXiconPress={onClose}
      mainIcon={<Icons.PxCancel />}
      title={translate('bookingCancellation')}
      horizontalBtn
      firstTitleBtn={help.title}
      firstBtnContainerStyle={buttons.dialogV3FistButton}
      onPressFirstBtn={help.onPress}
      secondTitleBtn={translate('cancelThisBooking')}
      secondBtnContainerStyle={buttons.dialogV3SecondButton}
      onPressSecondBtn={cancel}
      thirdTitleBtn={isAllowTipping ? translate(hasTipped ? 'addMoreTip' : 'addTip') : undefined}
      thirdBtnContainerStyle={buttons.thirdGrassBtn}
      thirdBtnTextStyle={buttons.dialogV3ThirdText}
      onPressThirdBtn={
        hasUnpaidTip ? handleUnpaidTipping : () => dispatch(showVendorTippingPopup())
      }
    />
  );
};
