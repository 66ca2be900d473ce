/*
 * Draws the button for tipping while the booking allows it. A press opens the sheet for a new tip,
 * or the payment if an earlier tip is still unpaid, so tips do not pile up without being paid.
 */
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { NormalText } from '@common/ui/Text';
import {
  useGetIsAllowTipping,
  useHaveUnpaidTipping,
  useIsHasTippedAtLeastOnce,
  useIsPayBy2c2p,
} from '@vehicle/booking/hooks/payment';
import { openPayment } from '@vehicle/features/payment/openPayment';
import { showVendorTippingPopup } from '@vehicle/features/vendorTipping/openTipSheet';
import { translate } from '@vehicle/translate';
import { Images } from '@vehicle/ui/images';
import { StyleSheet, TouchableOpacity } from 'react-native';

/** Offers a tip while a driver is looked for. One that is unpaid has to be paid first. */
export const VendorTipping = () => {
  const dispatch = useAppDispatch();
  const hasTipped = useIsHasTippedAtLeastOnce();
  const hasUnpaidTip = useHaveUnpaidTipping();
  const isPaidByCard = useIsPayBy2c2p();
  if (!useGetIsAllowTipping()) return null;

  // The unpaid tip is asked about first; whether one was ever given plays no part here. For
  // example, an unpaid tip with useIsPayBy2c2p true calls openPayment with 300, and with it false
  // with 0.
  const press = () =>
    dispatch(
      hasUnpaidTip
        ? openPayment('tip', isPaidByCard ? 300 : 0)
        : showVendorTippingPopup('Booking Details'),
    );

  // An earlier tip changes the label and the test id, not what a press does.
  return (
    <TouchableOpacity
      accessibilityRole="button"
      onPress={press}
      style={styles.button}
      testID={hasTipped ? 'btn_add_tip_more' : 'btn_add_tip'}
    >
      <Image source={Images.circlePlus} resizeMode="contain" style={styles.icon} />
      <NormalText size={15} medium color={Colors.forest}>
        {translate(hasTipped ? 'addMoreTip' : 'addTip')}
      </NormalText>
    </TouchableOpacity>
  );
};

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 44,
    marginTop: 12,
    marginHorizontal: 10,
    borderWidth: 1,
    borderColor: Colors.forest,
    borderRadius: 6,
  },
  icon: { width: 18, height: 18 },
});
