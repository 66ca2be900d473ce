/*
 * Asks the customer to pay the driver back, naming the total from the booking's reimbursement
 * summary, and lets them confirm that it is done.
 */
import { Colors } from '@common/ui/colors';
import { SCREEN_HEIGHT } from '@common/ui/sizes';
import { Text } from '@common/ui/Text';
import { useVehicleSelector } from '@vehicle/booking/hooks/store';
import type { LAYER_NAME } from '@vehicle/core/layerNames';
import type { LayerProps } from '@vehicle/core/layers';
import { translate } from '@vehicle/translate';
import { Button } from '@vehicle/ui/Button';
import { useBookingPrice } from '@vehicle/ui/dialogs/bookingCard';
import { PopupBadge } from '@vehicle/ui/dialogs/PopupBadge';
import { Images } from '@vehicle/ui/images';
import { Pressable, StyleSheet, View } from 'react-native';
import { getReimbursementTotal } from '../selectors';

/** Its button leaves it open: `onback` takes it away once the server has the confirmation. */
export const ReimburseDriver = ({
  onClose,
  onback,
}: LayerProps<LAYER_NAME.REIMBURSEMENT_DRIVER>) => {
  // Undefined while the booking has no reimbursement summary. In the replacement below, a plain
  // string as the pattern changes only the first space.
  const total = useVehicleSelector(getReimbursementTotal);
  // No line ends between the sign and its amount.
  const value = useBookingPrice(total).replace(' ', '\u00a0');
  // The whole area closes the popup when pressed, card included, while the nested button takes its
  // own press and calls only `onback`. A `Pressable` is one accessible element by default, which
  // would hide the header and the button from screen readers, hence `accessible={false}`.
  return (
    <Pressable accessible={false} onPress={onClose} style={styles.area} testID="popup_view">
      <PopupBadge icon={Images.customerReimbursementIcon} />
      <View style={styles.card}>
        <Text
          size={22}
          medium
          color={Colors.sunflowerYellowTwo}
          accessibilityRole="header"
          style={styles.text}
        >
          {translate('reimburseDriver')}
        </Text>
        <Text size={18} color={Colors.white} style={styles.text}>
          {translate('pleaseReimburseYourDriver', { value })}
        </Text>
      </View>
      <Button
        title={translate('reimbursementComplete')}
        onPress={() => onback()}
        containerStyle={styles.button}
        textStyle={styles.buttonText}
        testID="btn_reimbursement_complete"
      />
    </Pressable>
  );
};

/**
 * The area asks for the full screen height, but `flexShrink` lets it give way in a shorter parent.
 */
const styles = StyleSheet.create({
  area: { height: SCREEN_HEIGHT, flexShrink: 1, justifyContent: 'center', paddingHorizontal: 20 },
  card: {
    gap: 15,
    padding: 20,
    paddingTop: 45,
    borderRadius: 10,
    backgroundColor: Colors.mediumGreen,
  },
  text: { textAlign: 'center' },
  button: { minHeight: 48, marginTop: 15, backgroundColor: Colors.white },
  buttonText: { color: Colors.mediumGreen },
});
