/*
 * Tells the customer how the driver's claims stand, and offers the review while its window is
 * open. The deadline comes from the store, getMainTile turns it and the booking into a message,
 * and a countdown inside the button reports the end. That end is kept locally and also sent to the
 * store as need_confirmation.
 */
import { useAppNavigation } from '@common/navigation/navigation';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { unbroken } from '@common/ui/largeText';
import { NormalText } from '@common/ui/Text';
import { now } from '@common/utils/now';
import { useClockText } from '@common/utils/useClockText';
import { useFromBooking, useIsBpBooking } from '@vehicle/booking/hooks/fields';
import { useCountdown } from '@vehicle/booking/hooks/useCountdown';
import { getTextColor } from '@vehicle/booking/price/timeLeft';
import { ROOT_STACK, type TrackingScreens } from '@vehicle/booking/routes';
import { setNeedConfirmation } from '@vehicle/booking/state/actions';
import { translate } from '@vehicle/translate';
import { useState } from 'react';
import { TouchableOpacity, View } from 'react-native';
import { getMainTile, selectReviewDeadline } from './reimbursementRules';
import { styles } from './styles';

const CountTime = ({ deadline, onFinish }: { deadline: number; onFinish: () => void }) => {
  const { navigate } = useAppNavigation<TrackingScreens>();
  const isBusiness = useIsBpBooking();
  // Measured once at mounting: the countdown runs from this length, and later renders must not
  // restart it.
  const [start] = useState(() => deadline - now());
  const { text, left } = useCountdown(start, onFinish);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      onPress={() => navigate(ROOT_STACK.REVIEW_REIMBURSEMENT_SCREEN)}
      style={styles.button}
      testID="btn_review_reimbursement"
    >
      <NormalText size={14} medium style={styles.centred}>
        {translate('reviewReimbursement')}
        {text ? (
          <NormalText size={14} color={getTextColor(isBusiness, left)}>
            {` (${unbroken(translate('timeLeft', { value: text }))})`}
          </NormalText>
        ) : null}
      </NormalText>
    </TouchableOpacity>
  );
};

const ReimbursementAlert = ({ deadline }: { deadline: number }) => {
  const dispatch = useAppDispatch();
  const booking = useFromBooking((record) => record);
  // The countdown ends a moment before the clock says so.
  const [hasEnded, setHasEnded] = useState(false);
  // Once the countdown has ended, 0 stands in for the time left, so the button cannot linger for
  // the last moment before the deadline.
  const title = useClockText(() => getMainTile(booking, hasEnded ? 0 : deadline - now()));
  if (!title) return null;

  const end = () => {
    setHasEnded(true);
    dispatch(setNeedConfirmation(false));
  };
  return (
    <View pointerEvents="box-none" style={styles.band} testID="reimbursement_alert">
      <NormalText size={14} pointerEvents="none" style={styles.centred}>
        {translate(title)}
      </NormalText>
      {title === 'pleaseReviewReimbursement' && <CountTime deadline={deadline} onFinish={end} />}
    </View>
  );
};

/** How it stands with what the driver claims for a finished booking. */
export const WrapperReimbursementAlert = () => {
  const deadline = useAppSelector(selectReviewDeadline);
  // Compared with undefined because 0 is a valid deadline: the window counts as closed, yet a
  // message such as the one to reimburse the driver may still be due. The key mounts a new alert
  // when the deadline changes, which resets both hasEnded and the countdown's start.
  return deadline === undefined ? null : <ReimbursementAlert key={deadline} deadline={deadline} />;
};
