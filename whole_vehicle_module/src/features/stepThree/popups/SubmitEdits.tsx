/*
 * Asks for a last confirmation before an edit is submitted, and says how long the wait may be,
 * from a timer in the server settings. Submitting dispatches onConfirmProceed with a callback, and
 * that callback hands the booking info it receives to afterMajorEdit.
 */
import { Icons } from '@common/icons/Icons';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { NormalText } from '@common/ui/Text';
import { onConfirmProceed } from '@vehicle/features/createBooking/confirm/confirmBooking';
import type { BookingCreatedInfo } from '@vehicle/features/createBooking/confirm/types';
import { translate } from '@vehicle/translate';
import { DialogV1 } from '@vehicle/ui/dialogs/DialogV1';
import { backAndOn, styles } from '@vehicle/ui/dialogs/styles';
import { afterMajorEdit } from '../confirm/afterBooking';

const Explanation = () => {
  // A missing or non-numeric setting becomes 0, so the sentence never shows NaN.
  const seconds = useAppSelector(
    ({ setting }) => Number(setting.serverConfig.ceb_waiting_accept_timer) || 0,
  );
  // Seconds become whole minutes: 90 gives 2 and the plural, 80 gives 1 and the singular.
  const time = Math.round(seconds / 60);
  // The first %s marks where the bold time goes. Without one, after is empty and no time is drawn;
  // further ones are put back by the join.
  const [before, ...after] = translate('submitEditPopupContent').split('%s');
  return (
    <NormalText style={styles.submitEditSubTitle}>
      {before}
      {after.length > 0 && (
        <NormalText bold size={16}>
          {translate(time > 1 ? 'minutes' : 'minuteWithOutS', { time })}
        </NormalText>
      )}
      {after.join('%s')}
    </NormalText>
  );
};

/** The driver has to agree to this change, and the booking may go to another one if he doesn't. */
export const SubmitEdits = ({ onClose }: { onClose: () => void }) => {
  const dispatch = useAppDispatch();
  const handleNavigation = (info: BookingCreatedInfo) => dispatch(afterMajorEdit(info));
  return (
    <DialogV1
      onClose={onClose}
      mainIcon={<Icons.EdittingBookingIcon width={65} height={65} />}
      title={translate('submitEdits')}
      subTitle={<Explanation />}
      {...backAndOn}
      firstTitleBtn={translate('back')}
      secondTitleBtn={translate('submit')}
      onPressSecondBtn={() => dispatch(onConfirmProceed(handleNavigation))}
    />
  );
};
