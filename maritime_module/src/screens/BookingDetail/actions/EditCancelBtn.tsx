/*
 * Shows the edit and cancel buttons beneath a booking, with the list of cancel reasons beside
 * them. The header status decides first whether the pair is there at all, then whether it is
 * locked. Cancelling runs through useAskToCancel, which owns the visibility that the popup reads
 * and resets.
 */
import { HEADER_STATUS } from '@maritime/core/constants';
import { useHeaderStatusId } from '@maritime/state/bookingDetail/hooks';
import { useAskToEdit } from '@maritime/state/bookingDetail/useAskToEdit';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import { OutlinedButton } from '@maritime/ui/Sheet';
import { StyleSheet, View } from 'react-native';
import { ReasonPopup } from './ReasonPopup';
import { useAskToCancel } from './useAskToCancel';

const Buttons = ({ isLocked }: { isLocked: boolean }) => {
  // May be missing, which disables the edit button alone; cancelling then stays possible.
  const askToEdit = useAskToEdit();
  const { askToCancel, isReasonVisible, hideReasons } = useAskToCancel();
  return (
    <>
      <View style={styles.band}>
        <View style={styles.half}>
          <OutlinedButton
            title={translate('editBooking')}
            disabled={isLocked || !askToEdit}
            onPress={askToEdit}
            titleStyle={styles.title}
            testID="btn_edit_booking"
          />
        </View>
        <View style={styles.half}>
          <OutlinedButton
            title={translate('cancelBooking')}
            border={MaritimeColors.tomato}
            color={MaritimeColors.tomato}
            disabled={isLocked}
            onPress={askToCancel}
            titleStyle={styles.title}
            testID="btn_cancel_booking"
          />
        </View>
      </View>
      <ReasonPopup visible={isReasonVisible} onClose={hideReasons} />
    </>
  );
};

export const EditCancelBtn = () => {
  const status = useHeaderStatusId();
  // A booking cancelled while it is shown unmounts Buttons here. That runs the leave effect of
  // useAskToCancel, which stays silent for this status.
  if (status === HEADER_STATUS.CANCELED || status === HEADER_STATUS.COMPLETED) return null;
  // While edits are being submitted both buttons stay in sight, but neither can be pressed.
  return <Buttons isLocked={status === HEADER_STATUS.SUBMITTING_EDITS} />;
};

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    gap: 10,
    paddingHorizontal: 10,
    paddingVertical: 16,
    backgroundColor: MaritimeColors.whiteSix,
  },
  half: { flex: 1 },
  title: { fontSize: 15 },
});
