/*
 * Names the fee that a cancelled booking leaves to be paid to the driver, and holds its one button
 * back for a short countdown. While the count runs, the button is pale, shows the seconds left and
 * has no handler. After that a tap reports the payment, where there is an id for it, and moves on
 * to the reason for cancelling.
 */
import { useAppDispatch } from '@common/state/store';
import type { LAYER_NAME } from '@vehicle/core/layerNames';
import type { LayerProps } from '@vehicle/core/layers';
import { translate } from '@vehicle/translate';
import { useBookingCard, useBookingPrice } from '@vehicle/ui/dialogs/bookingCard';
import { DialogV1 } from '@vehicle/ui/dialogs/DialogV1';
import { styles as buttons } from '@vehicle/ui/dialogs/styles';
import { Images } from '@vehicle/ui/images';
import { useEffect, useState } from 'react';
import { askForReason, confirmFinePayment } from '../cancel';
import { FullBadge, stayOpen } from './parts';

const WAIT_SECONDS = 5;
const PALE = { backgroundColor: '#AED4A6' };

/** The fee goes to the driver by hand. The button waits, so that this is read and not tapped away. */
export const PayCancelFee = ({
  penaltyFee,
  bookingStatus,
  cancelLogId,
}: LayerProps<LAYER_NAME.PAY_CANCEL_FEE>) => {
  const dispatch = useAppDispatch();
  const vehicle = useBookingCard();
  const value = useBookingPrice(penaltyFee);
  const [count, setCount] = useState(WAIT_SECONDS);
  // Derived from the count, so title, colour and handler change in the same render.
  const isWaiting = count > 0;

  // Depends on `isWaiting` and not on the count, so one interval serves the whole countdown, 5
  // down to 0. When the count reaches 0 the cleanup stops it, and the early return starts no
  // other; leaving the dialog sooner stops it as well.
  useEffect(() => {
    if (!isWaiting) return;
    // The updater form is needed: the callback outlives the render that made it, and a plain
    // `count - 1` would stay at 4.
    const timer = setInterval(() => setCount((left) => left - 1), 1000);
    return () => clearInterval(timer);
  }, [isWaiting]);

  const confirm = () => {
    // Where the cancellation's answer was lost, nobody knows its id.
    if (cancelLogId) dispatch(confirmFinePayment({ cancelLogId }));
    // Asked in either case, and without waiting for the confirmation, so a slow or failed report
    // doesn't hold the customer here.
    dispatch(askForReason({ bookingStatus }));
  };
  return (
    <DialogV1
      onClose={stayOpen}
      mainIcon={<FullBadge source={Images.circleXRedIcon} />}
      title={translate('payCancelFee')}
      subTitle={translate('yourBookingIsNowCanceledPleasePayYourDriver', { value })}
      vehicle={vehicle}
      thirdTitleBtn={translate('payDriverThenTapHere') + (isWaiting ? ` (${count})` : '')}
      thirdBtnContainerStyle={[buttons.thirdGrassBtn, isWaiting && PALE]}
      thirdBtnTextStyle={buttons.textWhiteColor}
      onPressThirdBtn={isWaiting ? undefined : confirm}
    />
  );
};
