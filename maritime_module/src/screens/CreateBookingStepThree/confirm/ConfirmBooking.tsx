import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDebounce } from '../../../core/useDebounce';
import { useEditMode } from '../../../state/createBooking/hooks';
import { selectIsWaiting } from '../../../state/createBooking/prices';
import { useSelector } from '../../../state/hooks';
import { translate } from '../../../translate';
import { MaritimeColors } from '../../../ui/colors';
import { MainBtn } from '../../../ui/MainBtn';
import { NextStepButton } from '../../../ui/NextStepButton';

const PADDING = 10;
/** Longer than the gap between one load and the next. */
const OPENING_DELAY = 300;

type ConfirmBookingProps = { triggerFormValidate: () => void; onBack: () => void };

export const ConfirmBooking = ({ triggerFormValidate, onBack }: ConfirmBookingProps) => {
  const isEdit = useEditMode();
  const isWaiting = useSelector(selectIsWaiting);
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
