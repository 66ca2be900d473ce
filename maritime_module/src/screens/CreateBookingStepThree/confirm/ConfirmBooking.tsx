/*
 * Keeps the closing bar at the foot of the step, with Confirm and, for an edit, a Back button. It
 * checks nothing itself: a press goes to the screen's validation, while the store's waiting state
 * decides whether the button shows as loading.
 */
import { useDebounce } from '@maritime/core/useDebounce';
import { useEditMode } from '@maritime/state/createBooking/hooks';
import { selectIsWaiting } from '@maritime/state/createBooking/prices';
import { useSelector } from '@maritime/state/hooks';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import { MainBtn } from '@maritime/ui/MainBtn';
import { NextStepButton } from '@maritime/ui/NextStepButton';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/**
 * Also the least space below the buttons: an inset of 34 gives 34, an inset of 0 gives 10.
 */
const PADDING = 10;
/** Longer than the gap between one load and the next. */
const OPENING_DELAY = 300;

type ConfirmBookingProps = { triggerFormValidate: () => void; onBack: () => void };

export const ConfirmBooking = ({ triggerFormValidate, onBack }: ConfirmBookingProps) => {
  const isEdit = useEditMode();
  const isWaiting = useSelector(selectIsWaiting);
  // Trails `isWaiting` by 300 ms. Joined with it below, loading starts at once but ends late, so a
  // gap of 200 ms between two loads does not open the button.
  const hasWaited = useDebounce(isWaiting, OPENING_DELAY);
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { paddingBottom: Math.max(bottom, PADDING) }]}>
      {isEdit && <MainBtn title={translate('back')} onPress={onBack} testID="btn_back_step_3" />}
      <NextStepButton
        title={translate(isEdit ? 'confirmEdit' : 'confirmBooking')}
        loading={isWaiting || hasWaited}
        onPressNextStep={triggerFormValidate}
        containerStyle={styles.confirm}
        testID="btn_confirm_shipment"
      />
    </View>
  );
};

/**
 * `padding` covers all four sides, and the inline `paddingBottom` overrides the lower one.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    padding: PADDING,
    borderTopWidth: 1,
    borderTopColor: MaritimeColors.whiteTwo,
    backgroundColor: MaritimeColors.white,
  },
  confirm: { flex: 1 },
});
