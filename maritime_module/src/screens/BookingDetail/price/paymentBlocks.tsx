/*
 * Holds the blocks shown below the price for the three payment states: price not final, payment
 * asked for, and paid. Only the middle one acts: it opens the layer for choosing a bank through
 * the store and goes to the payment screen through navigation. Both it and the paid block draw
 * nothing when there is no bank to name.
 */
import { Icons } from '@common/icons/Icons';
import { useAppDispatch } from '@common/state/store';
import { ColorBand } from '@common/ui/ColorBand';
import { DashedLine } from '@common/ui/DashedLine';
import { unbroken } from '@common/ui/largeText';
import { Text } from '@common/ui/Text';
import { LAYER_NAME } from '@maritime/core/layers';
import { BOOKING_STACK, useBookingNavigation } from '@maritime/core/navigation';
import { openLayer } from '@maritime/state/app/appSlice';
import { useIsPaynow, usePaymentMethodObj } from '@maritime/state/bookingDetail/hooks';
import { formatBankName } from '@maritime/state/driver/selectors';
import { usePaymentDeadlineTime } from '@maritime/state/payment/hooks';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import { NextStepButton } from '@maritime/ui/NextStepButton';
import { PaidStamp, type PaidStampProps } from '@maritime/ui/PaidStamp';
import { StyleSheet, TouchableOpacity, View } from 'react-native';

/**
 * A plain notice with no button, as there is no final price to pay yet.
 */
export const UnMeasuredCargoPayment = () => (
  <View style={styles.panel}>
    <Text size={14} style={styles.centred}>
      {translate('priceWillBeUpdated')}
    </Text>
  </View>
);

/**
 * When the hook reports the payment as overdue, the warning takes the place of the whole sentence
 * and the deadline is not shown.
 */
const Request = () => {
  const isOverdue = useIsPaynow();
  // Read on every render, even if the overdue text is shown, because a hook may not be called
  // conditionally.
  const deadline = unbroken(usePaymentDeadlineTime());
  return (
    <Text size={14} style={styles.centred}>
      {isOverdue ? (
        translate('paymentIsSeverelyOverdue')
      ) : (
        <>
          {translate('pleaseSettleRemainingFee')} <Text medium size={14}>{`${deadline}.`}</Text>
        </>
      )}
    </Text>
  );
};

/** Asks for the transfer. A booking that goes on an invoice has no bank, and no such block. */
export const MeasuredCargoPayment = () => {
  const dispatch = useAppDispatch();
  const navigation = useBookingNavigation();
  const bank = usePaymentMethodObj();
  // Has to stay below the hooks above: returning earlier would change the number of hooks between
  // a render with a bank and one without.
  if (!bank) return null;

  // Used twice, as the caption before the bank name and as the header title of the payment screen,
  // so the two agree.
  const method = translate('virtualAccount');
  const bankName = formatBankName(bank);
  // Only opens the layer. The component keeps no choice of its own and shows whatever bank the
  // hook returns on the next render.
  const chooseBank = () =>
    dispatch(openLayer({ name: LAYER_NAME.SELECT_PAY_METHOD_DETAIL, modalProps: {} }));

  return (
    <View style={styles.panel}>
      <Request />
      <View style={styles.method}>
        <Text size={14}>{`${method} -`}</Text>
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={`${translate('payUsing')} ${bankName}`}
          hitSlop={10}
          onPress={chooseBank}
          style={styles.bank}
          testID="btn_change_bank"
        >
          <View style={styles.shrink}>
            <Text medium size={14}>
              {bankName}
            </Text>
            <View style={styles.underline}>
              <DashedLine.Horizontal height={2} width="100%" color={MaritimeColors.grass} />
            </View>
          </View>
          <View style={styles.pencil}>
            <Icons.EditIcon />
          </View>
        </TouchableOpacity>
      </View>
      <NextStepButton
        title={translate('pay')}
        onPressNextStep={() => navigation.navigate(BOOKING_STACK.PAYMENT, { headerTitle: method })}
        testID="btn_pay_shipment"
      />
    </View>
  );
};

/**
 * A paid booking without a bank name gets no stamp, so the status alone is not enough to show this
 * block.
 */
export const PaidPayment = (stamp: PaidStampProps) =>
  stamp.bankName ? (
    <View>
      <ColorBand from="#f0faf0" to="#ffffff" />
      <PaidStamp {...stamp} />
    </View>
  ) : null;

/**
 * The method line may wrap, and the bank button and the text inside it may both shrink; without
 * both, a long bank name would push the pencil out of the row. The dashed underline is placed
 * absolutely, 3 points below the text, so it adds no height.
 */
const styles = StyleSheet.create({
  panel: { gap: 12, padding: 15, backgroundColor: MaritimeColors.tomatoLight },
  centred: { textAlign: 'center' },
  method: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: 4,
    alignItems: 'center',
    justifyContent: 'center',
  },
  bank: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: 8 },
  shrink: { flexShrink: 1 },
  underline: { position: 'absolute', right: 0, bottom: -3, left: 0 },
  pencil: { padding: 6, borderRadius: 13, backgroundColor: MaritimeColors.white },
});
