/*
 * Offers three ways on while the search for a driver continues: going back, cancelling, or handing
 * the matter to customer service. Cancelling from here sends nothing yet; it replaces this layer
 * with the question whether to cancel.
 */
import { useAppDispatch } from '@common/state/store';
import { openLayer } from '@vehicle/core/appSlice';
import type { LAYER_NAME } from '@vehicle/core/layerNames';
import type { LayerProps } from '@vehicle/core/layers';
import { translate } from '@vehicle/translate';
import { useBookingCard } from '@vehicle/ui/dialogs/bookingCard';
import { DialogV1 } from '@vehicle/ui/dialogs/DialogV1';
import { Images } from '@vehicle/ui/images';
import { cancelQuestion } from '../cancel';
import { GREEN_THIRD, GREY_FIRST, RED_SECOND, stayOpen, useHelpButton } from './parts';

/** A driver may yet be found: asks the customer to wait, or to let customer service look. */
export const LetUsHelp = ({ paymentRefundFee, onClose }: LayerProps<LAYER_NAME.LET_US_HELP>) => {
  const dispatch = useAppDispatch();
  const vehicle = useBookingCard();
  // Label and handler come as a pair, so they must be used together. Asking for help leaves this
  // dialog open beneath the chat.
  const help = useHelpButton();
  // The refund fee isn't shown here. It is passed through to the question that follows, which
  // tells the customer the sum: 900 in Thailand reads as ฿ 900.
  return (
    <DialogV1
      onClose={stayOpen}
      mainIcon={Images.letUsHelp}
      title={translate('letUsHelp')}
      subTitle={translate('mostBookingsGetFulfiledWithinAFew')}
      vehicle={vehicle}
      {...GREY_FIRST}
      firstTitleBtn={translate('back')}
      onPressFirstBtn={onClose}
      {...RED_SECOND}
      secondTitleBtn={translate('cancelAndSave')}
      onPressSecondBtn={() => dispatch(openLayer(cancelQuestion(paymentRefundFee)))}
      {...GREEN_THIRD}
      thirdTitleBtn={help.title}
      onPressThirdBtn={help.onPress}
    />
  );
};
