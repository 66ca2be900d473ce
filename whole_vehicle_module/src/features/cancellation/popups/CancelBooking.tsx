/*
 * Shows one dialog in two forms, chosen by isCancelAndSave: a red button that cancels and saves
 * the booking, or a green one that opens the chat with support. Title, booking card and back
 * button are common to both.
 */
import { useAppDispatch } from '@common/state/store';
import { openLiveChatThunk } from '@vehicle/booking/commands/chats';
import { useVehicleSelector } from '@vehicle/booking/hooks/store';
import { checkIsDeliveryInProgress } from '@vehicle/booking/state/getters';
import type { LAYER_NAME } from '@vehicle/core/layerNames';
import type { LayerProps } from '@vehicle/core/layers';
import { translate } from '@vehicle/translate';
import { useBookingCard, useBookingPrice } from '@vehicle/ui/dialogs/bookingCard';
import { DialogV1 } from '@vehicle/ui/dialogs/DialogV1';
import { Images } from '@vehicle/ui/images';
import { cancelAndSave } from '../cancel';
import { FullBadge, GREEN_SECOND, GREY_FIRST, RED_SECOND } from './parts';

/** The last question before cancelling; or, where only customer service can cancel, the way there. */
export const CancelBooking = ({
  isCancelAndSave,
  paymentRefundFee,
  onClose,
}: LayerProps<LAYER_NAME.CONTACT_WITH_CS_TO_CANCEL>) => {
  const dispatch = useAppDispatch();
  const vehicle = useBookingCard();
  const value = useBookingPrice(paymentRefundFee);
  const isCollected = useVehicleSelector(checkIsDeliveryInProgress);

  // Nothing is added for a refund that is missing (NaN) or 0. With 900 a second line names the
  // amount, formatted by useBookingPrice.
  const refund = Number(paymentRefundFee)
    ? `\n${translate('willBeCreditedToYourKarvellon', { value })}`
    : '';
  const variant = isCancelAndSave
    ? {
        ...RED_SECOND,
        subTitle: translate('areYouSureYouWantToCancel') + refund,
        secondTitleBtn: translate('cancelAndSave'),
        // Only starts the cancellation; the next popup is opened from cancelBooking once the reply
        // is in.
        onPressSecondBtn: () => dispatch(cancelAndSave()),
      }
    : {
        ...GREEN_SECOND,
        subTitle: translate(
          isCollected ? 'ourSystemIndicatesYourGoodsHave' : 'pleaseContactCsToCancelTheBooking',
        ),
        secondTitleBtn: translate('chat'),
        // Reached when the server forbids cancelling or the goods are on their way; isCollected
        // picks the text that fits.
        onPressSecondBtn: () => dispatch(openLiveChatThunk()),
      };
  return (
    <DialogV1
      onClose={onClose}
      mainIcon={<FullBadge source={Images.circleXRedIcon} />}
      title={translate('cancelBooking')}
      vehicle={vehicle}
      {...GREY_FIRST}
      firstTitleBtn={translate('back')}
      {...variant}
    />
  );
};
