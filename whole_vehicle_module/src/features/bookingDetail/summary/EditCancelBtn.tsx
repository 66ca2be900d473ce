/*
 * Shows the edit and cancel buttons side by side while the booking is under way. The pair
 * disappears once the booking is over or its payment has failed; until then an action that is not
 * allowed is greyed out, not hidden.
 */
import type { FtlStatus } from '@common/booking/enums';
import { isPaymentFailed, oneOf } from '@common/booking/statusGroups';
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { useBookingField, useBookingStatus } from '@vehicle/booking/hooks/fields';
import { useGetIsAllowTipping, usePaymentStatus } from '@vehicle/booking/hooks/payment';
import { useIsEnableEditButton } from '@vehicle/booking/hooks/rules';
import { onPressCancelBooking } from '@vehicle/features/cancellation/cancel';
import { translate } from '@vehicle/translate';
import { View } from 'react-native';
import { OutlinedButton, styles } from './OutlinedButton';
import { pressEdit } from './pressEdit';

const isOver = oneOf<FtlStatus>(
  'completed',
  'canceled',
  'delivery_completed',
  'assigning_driver_timeout',
);

export const EditCancelBtn = () => {
  const dispatch = useAppDispatch();
  const status = useBookingStatus();
  const paymentStatus = usePaymentStatus();
  const canEdit = useIsEnableEditButton();
  const canCancel = useBookingField('allow_customer_cancel');
  // Read during render because a press handler cannot call a hook. The cancel press passes on the
  // value of the latest render.
  const canTip = useGetIsAllowTipping();
  // Has to stay below the hooks: returning earlier would change how many of them run when the
  // status changes.
  if (isOver(status) || isPaymentFailed(paymentStatus)) return null;

  return (
    <View style={styles.row} testID="edit_cancel_btn_group">
      <OutlinedButton
        title={translate('editBooking')}
        color={Colors.lightBlack}
        disabled={!canEdit}
        onPress={() => dispatch(pressEdit)}
        testID="btn_edit_booking"
      />
      <OutlinedButton
        title={translate('cancelBooking')}
        color={Colors.tomato}
        disabled={!canCancel}
        onPress={() => dispatch(onPressCancelBooking(canTip))}
        testID="btn_cancel_booking"
      />
    </View>
  );
};
