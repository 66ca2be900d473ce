/*
 * Offers a way on after a payment problem, and which one depends on whether a booking is being
 * edited. For a new booking the only button closes the dialog and loads the prices again. For an
 * edit the customer can open the booking's details or turn to the live chat.
 */
import { Icons } from '@common/icons/Icons';
import { VEHICLE_SCREENS } from '@common/navigation/routes';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { useVehicleSelector } from '@vehicle/booking/hooks/store';
import { selectIsEditing } from '@vehicle/core/appSlice';
import { openLiveChatCsThunk } from '@vehicle/features/createBooking/confirm/liveChat';
import { reCallPricing } from '@vehicle/features/createBooking/confirm/stepThreeLoads';
import { translate } from '@vehicle/translate';
import { DialogV1 } from '@vehicle/ui/dialogs/DialogV1';
import { backAndOn, styles } from '@vehicle/ui/dialogs/styles';
import { CLOSING_MS } from '@vehicle/ui/dialogs/useCloseFirst';
import { Images } from '@vehicle/ui/images';
import { goToBookingScreen } from '../confirm/afterBooking';

/**
 * Milliseconds between the press and the opening of the chat.
 */
const CHAT_DELAY = 400;

/** The gateway can't take the chosen payment. An edit has no other way to pay: support can help. */
export const PaymentGatewayIssue = ({ onClose }: { onClose: () => void }) => {
  const dispatch = useAppDispatch();
  const isEditing = useAppSelector(selectIsEditing);
  const bookingId = useVehicleSelector(({ createBooking }) => createBooking.bookingId);

  // Reloads at once after closing, without the wait that showBooking has.
  const chooseAgain = () => {
    onClose();
    dispatch(reCallPricing);
  };
  // Without a booking id the dialog only closes. Otherwise the screen changes after the closing
  // time, with the id from the render in which the button was pressed; the timer goes on although
  // the dialog has been closed.
  const showBooking = () => {
    onClose();
    if (!bookingId) return;
    setTimeout(
      () => dispatch(goToBookingScreen(VEHICLE_SCREENS.BOOKING_DETAIL_SCREEN, bookingId)),
      CLOSING_MS,
    );
  };

  // The template gets no `onClose`: the dialog stays while support is contacted.
  return isEditing ? (
    <DialogV1
      mainIcon={Images.letUsHelp}
      title={translate('paymentGatewayIssue')}
      subTitle={translate('weAreFacingSomeIssuesWithCeb')}
      {...backAndOn}
      firstTitleBtn={translate('bookingDetails')}
      onPressFirstBtn={showBooking}
      secondTitleBtn={translate('contactCs')}
      onPressSecondBtn={() => setTimeout(() => dispatch(openLiveChatCsThunk), CHAT_DELAY)}
    />
  ) : (
    <DialogV1
      mainIcon={<Icons.RetryBooking />}
      title={translate('paymentGatewayIssue')}
      subTitle={translate('weAreFacingSomeIssuesWith')}
      thirdTitleBtn={translate('ok')}
      thirdBtnContainerStyle={styles.thirdGrassBtn}
      thirdBtnTextStyle={styles.textWhiteColor}
      onPressThirdBtn={chooseAgain}
    />
  );
};
